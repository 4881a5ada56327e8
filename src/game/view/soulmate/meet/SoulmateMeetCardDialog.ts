/** Screen with the cards of a soulmate (知己卡牌), which players collect for story scenes and bonuses. */
import { CGuideUid } from '../../../../core/defs/CGuideUid';
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { hearTaps } from '../../../../core/util/listBinding';
import { NodeEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { drawsAt, type Reactions } from '../../../../framework/Mediator';
import { RPMgr } from '../../../../framework/RPMgr';
import { SoulmateMeetCardDialogUI } from '../../../../gen/ui/ui/soulmateMeet/SoulmateMeetCardDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { RPSoulmatePath } from '../../../../model/soulmate/RPSoulmatePath';
import type { SoulmateCardVO } from '../../../../model/soulmate/SoulmateCardVO';
import { SoulmateHeadVO } from '../../../../model/soulmate/SoulmateHeadVO';
import { SoulmateProxy } from '../../../../model/soulmate/SoulmateProxy';
import type { Ranges } from '../../../../model/soulmate/soulmateStrength';
import { RPPathMgr } from '../../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { rangeLines, showLines } from '../rangeLines';
import { soulmateIds } from '../soulmateIds';
import { meetCards } from './meetCards';
import { SoulmateMeetCardItem } from './SoulmateMeetCardItem';

/**
 * Merges into the global `ScreenArgs`, from which `getArgs` takes the type of this screen's
 * argument by the screen's name.
 */
declare global {
  interface ScreenArgs {
    /** Id of the soulmate to select. If it is missing, the first soulmate is selected. */
    SoulmateMeetCardDialog: number | undefined;
  }
}

const badgePath = (id: number) => RPPathMgr.p2(RPSoulmatePath.soulmateMeetBasePath(id), id);

/**
 * Draws at once from the cards that the client already holds, then asks the server for the list.
 * The reply draws the screen again through `reactions`, so `draw` must be able to run any number
 * of times.
 */
export class SoulmateMeetCardDialog extends BaseMediator<SoulmateMeetCardDialogUI> {
  static override readonly NAME = 'SoulmateMeetCardDialog';
  static override readonly fnId = eFnId.soulmateCard;
  override readonly layout = SoulmateMeetCardDialogUI;

  /**
   * Stays 0 until `onInitUI` sets it. Both `draw` and `shows` depend on it.
   */
  private soulmateRefId = 0;
  /** Id of the card that was opened last. */
  private chosen = 0;

  override collectGuideNode() {
    // Passes a function, so the cell is looked up when the guide needs it and not now, before the
    // list has been filled.
    this.setGuideUI(CGuideUid.uid213, () => this.view.listCard.getCell(0));
  }

  /**
   * The order matters: the head at an index belongs to the soulmate at the same index of
   * `soulmateIds`.
   */
  private get heads() {
    const { head1, head2, head3, head4 } = this.view;
    return [head1, head2, head3, head4];
  }

  override shows(soulmateRefId: number) {
    // Compares with the current selection, so the answer changes when the player taps another
    // head.
    return soulmateRefId === this.soulmateRefId;
  }

  override onInitUI() {
    this.soulmateRefId = this.getArgs<'SoulmateMeetCardDialog'>() ?? soulmateIds[0];
    this.view.res.dataSource = eItem.THE_KEY_OF_MIND;
    // The heads need their records before the first `draw`, which skips a head without one.
    for (const [index, head] of this.heads.entries()) {
      const id = soulmateIds[index];
      head.setData(new SoulmateHeadVO(id));
      head.on(NodeEvent.Tap, this, () => this.choose(id));
      RPMgr.setNode(head, badgePath(id), null, { right: 0, top: 0 });
    }
    EventCenter.ED.on(NotifyName.SOULMATE_MEET_UPDATE_CARD_LIST, this, this.draw);
    this.draw();
    SoulmateProxy.re.sendSoulmateCardList();
  }

  /**
   * A change of items doesn't redraw the screen directly. It requests the card list again, and the
   * reply to that request is what calls `draw`.
   */
  protected override readonly reactions: Reactions = {
    [CmdCode.ItemBc]: () => SoulmateProxy.re.sendSoulmateCardList(),
    ...drawsAt(
      [
        CmdCode.SoulmateCardList,
        CmdCode.SoulmateCardLevelUp,
        CmdCode.SoulmateCardUnlockBc,
        CmdCode.SoulmateCardColorEgg,
      ],
      () => this.draw(),
    ),
  };

  /**
   * A soulmate that the player hasn't met only shows a tip on how to unlock it, and the selection
   * stays as it was.
   */
  private choose(id: number) {
    const head = this.heads[soulmateIds.indexOf(id)].headVO();
    if (!SoulmateProxy.re.isHasSoulmate(id)) {
      UIHelper.showTips(head?.unLockDesc);
      return;
    }
    this.soulmateRefId = id;
    // The last opened card belongs to the previous soulmate, so its mark is dropped. No card has
    // the id 0.
    this.chosen = 0;
    this.draw();
    SoulmateProxy.re.sendSoulmateCardList();
  }

  private draw() {
    for (const head of this.heads) {
      const record = head.headVO();
      if (!record) continue;
      record.select = record.soulRefId === this.soulmateRefId;
      record.unlock = SoulmateProxy.re.isHasSoulmate(record.soulRefId);
      head.update();
    }
    // One sorted array serves the entries, the taps and the totals of this pass. The order changes
    // when a card is bought or finished, so an index is valid only together with the array from
    // the same `draw`.
    const cards = meetCards(this.soulmateRefId);
    showLines(this.view.listAttr, rangeLines(totalOf(cards)));
    const { listCard } = this.view;
    listCard.itemRender = SoulmateMeetCardItem;
    listCard.renderHandler = (cell: SoulmateMeetCardItem, index: number) => {
      cell.setData(cards[index]);
      cell.setSelect(cards[index].cardRefId === this.chosen);
    };
    hearTaps(listCard, (index) => this.open(cards[index]));
    listCard.array = cards;
  }

  /**
   * Remembers the card before the refresh, because the render handler compares each entry with
   * `chosen` to place the highlight.
   */
  private open(card: SoulmateCardVO) {
    this.chosen = card.cardRefId;
    this.view.listCard.refresh();
    ViewMgr.it.pushByName(card.isLock ? 'SoulmateLockCardInfoDialog' : 'SoulmateMeetCardInfoDialog', card);
  }
}

/** Adds up the bonuses of all cards that the player owns. */
function totalOf(cards: readonly SoulmateCardVO[]): Ranges {
  const total = { minAtk: 0, maxAtk: 0, minHp: 0, maxHp: 0 };
  for (const card of cards) {
    // The row of the current level counts as the card's whole bonus, so the rows of lower levels
    // aren't added. Cards with a `minAtk` of 10 and 15 give 25. A card that is locked or has no
    // row for its level adds nothing.
    const row = card.isLock ? null : card.levelRef(card.data.level);
    if (row) for (const field of ['minAtk', 'maxAtk', 'minHp', 'maxHp'] as const) total[field] += row[field];
  }
  return total;
}
