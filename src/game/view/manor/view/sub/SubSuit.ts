/** Tab page of the furniture handbook with all furniture suits (matching sets). A tap on a suit unfolds its pieces. */
import { eFnId } from '../../../../../core/defs/eFnId';
import { NotifyName } from '../../../../../core/defs/NotifyName';
import { NodeEvent } from '../../../../../engine';
import type { Reactions } from '../../../../../framework/Mediator';
import { RPMgr } from '../../../../../framework/RPMgr';
import { SubSuitUI } from '../../../../../gen/ui/ui/manor/SubSuitUI';
import { BaseSubMediator } from '../../../../../mg/view/common/BaseSubMediator';
import { type FurnitureSuitRef, ManorRefMgr } from '../../../../../model/manor/config/ManorRefMgr';
import { suitState } from '../../../../../model/manor/suitState';
import { RPPathMgr } from '../../../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../../../runtime/net/CmdCode';
import { CmdItemType } from '../../../../../runtime/net/protocol/enums';
import { ExpandItem } from '../item/ExpandItem';
import { SuitItem } from '../item/SuitItem';

const pathOf = (suitRefId: number) => RPPathMgr.p4(RPPathMgr.prePath(eFnId.manor), 'book', 'suit', suitRefId);

export class SubSuit extends BaseSubMediator<SubSuitUI> {
  static override readonly NAME = 'SubSuit';
  override readonly layout = SubSuitUI;

  /**
   * The order shown at present, as set by the last rebuild. The entry at an index of rows shows
   * the suit at the same index here.
   */
  private suits: FurnitureSuitRef[] = [];
  private rows: SuitItem[] = [];
  /**
   * One panel of pieces serves all suits. It is moved to a place below the open entry, so at most
   * one suit is unfolded.
   */
  private readonly pieces = new ExpandItem();
  /** Id of the suit that was tapped last. */
  private tapped = 0;

  override byTabChanged() {
    this.refresh();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.HomeSuitActive]: () => this.refresh(),
    [NotifyName.ItemRefresh]: (item) => {
      // Other kinds of item cannot change how many pieces of a suit are owned, so they cause no
      // refresh.
      if (item.itemType === CmdItemType.furniture) this.refresh();
    },
  };

  override onClose() {
    // While folded, the panel has no parent and would not go away together with the view, so it is
    // destroyed explicitly.
    this.pieces.destroy();
  }

  private refresh() {
    const all = ManorRefMgr.it.getFurnitureSuitRefs();
    const ready = all.filter((suit) => suitState(suit).canActivate);
    // Suits with a bonus to activate come first, and within both groups the config order stays.
    const order = [...ready, ...all.filter((suit) => !ready.includes(suit))];
    // Rebuilding folds the open suit, so it happens only if some position now holds another suit.
    // On the first call suits is empty, which leads to a rebuild as soon as there is any suit.
    if (order.some((suit, index) => suit !== this.suits[index])) this.rebuild(order);
    else for (const row of this.rows) row.update();
  }

  private rebuild(order: FurnitureSuitRef[]) {
    const { boxRows } = this.view;
    // The open panel stands at a place that belongs to the old order, so it is taken out before
    // the entries get other suits.
    this.fold();
    this.suits = order;
    for (const [index, suit] of order.entries()) {
      // Entries are created once per position and then reused with another suit.
      this.rows[index] ??= boxRows.addChild(new SuitItem());
      const row = this.rows[index];
      row.update(suit);
      // The earlier tap handler still holds the suit that this entry showed before. Without its
      // removal, one tap would call onSuit for both suits.
      row.offAllCaller(this);
      row.on(NodeEvent.Tap, this, () => this.onSuit(suit));
      // At its usual height, the badge of the first entry would reach out of the panel and be cut off.
      RPMgr.rebind(row, pathOf(suit.refId), null, { top: 0 });
    }
  }

  private onSuit(suit: FurnitureSuitRef) {
    this.sendNotification(NotifyName.ManorNew);
    // Must be read before the next two lines: one overwrites tapped and the other takes the panel
    // out of its parent. A second tap on the open suit therefore only folds it.
    const isOpen = this.tapped === suit.refId && !!this.pieces.parent;
    this.tapped = suit.refId;
    this.fold();
    if (isOpen) return;
    const { boxRows } = this.view;
    this.pieces.update(suit);
    // fold has just removed the panel, so positions in boxRows match those in suits. The suit at
    // index 2 gets its pieces at position 3, directly below it.
    boxRows.addChildAt(this.pieces, this.suits.indexOf(suit) + 1);
    // Every entry gets the id and compares it with its own suit, so only the arrow of the open one
    // turns.
    for (const row of this.rows) row.expand(suit.refId);
  }

  private fold() {
    this.pieces.parent?.removeChild(this.pieces);
    for (const row of this.rows) row.expand();
  }
}
