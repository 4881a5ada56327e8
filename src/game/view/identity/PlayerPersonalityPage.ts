/** Base class of the tab pages where the player chooses a portrait, a portrait frame or a chat bubble. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { PlayerPersonalityPageUI } from '../../../gen/ui/ui/identity/PlayerPersonalityPageUI';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import type { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';
import { type Decoration, decorationsOf, isOwned, previewDecoration } from './decorations';
import { PlayerPersonalityCell } from './item/PlayerPersonalityCell';

/**
 * Lists the decorations of one kind, previews the selected one and asks the server to wear it.
 * `setData` chooses the first selection and `setData2` redraws after a change, and both call
 * `fill` before `draw`, because `draw` looks up the selected row in `rows`. The cells share
 * `selectedIndex` with the page through a callback, so refreshing the list is enough to move their
 * mark.
 */
const timeText = (row?: Decoration) => (row && row.validDays > 0 ? Lang.zz88 : Lang.xf58);

export abstract class PlayerPersonalityPage extends PlayerPersonalityPageUI {
  /**
   * Subclasses set this as a field, so it is still undefined while the constructor below runs.
   * Read it only after construction.
   */
  protected abstract readonly kind: CmdPlayerPersonalityType;
  private rows: Decoration[] = [];
  private selectedIndex = 0;
  /**
   * Id of the item to select first, or 0 to select the worn one. Choosing a row clears it.
   */
  private wanted = 0;

  constructor() {
    super();
    this.btnUse.on(NodeEvent.Tap, this, this.use);
  }

  /** Sets the item that is selected when the page opens. */
  setArg(id: number) {
    this.wanted = id;
  }

  setData() {
    this.fill();
    const id = this.wanted || PlayerProxy.re.getMyPersonalityId(this.kind);
    // If the id isn't in the list, `findIndex` returns -1, which becomes 0, the first row.
    this.selectedIndex = Math.max(
      0,
      this.rows.findIndex((row) => row.id === id),
    );
    this.draw();
  }

  /**
   * Keeps the selected position although `fill` may have sorted the rows differently, for example
   * because the worn item has moved to the top.
   */
  setData2() {
    this.fill();
    this.draw();
  }

  getSelect() {
    // The id is 0 if there is no row at the selected position.
    return { type: this.kind, id: this.rows[this.selectedIndex]?.id ?? 0 };
  }

  private fill() {
    const worn = PlayerProxy.re.getMyPersonalityId(this.kind);
    // Puts the worn item first, then owned ones, then the rest, each group by id.
    const rankOf = ({ id }: Decoration) => (id === worn ? 0 : isOwned(id) ? 1 : 2);
    this.rows = decorationsOf(this.kind).sort((a, b) => rankOf(a) - rankOf(b) || a.id - b.id);
    const wornRow = this.rows.find(({ id }) => id === worn);
    this.lblWorn.text = wornRow?.name ?? Lang.p623;
    this.lblWornTime.text = timeText(wornRow);
    GameUtil.setMouseHandlerList(
      this.list,
      this.rows.map((row) => ({ row, kind: this.kind, isSelected: () => this.rows[this.selectedIndex] === row })),
      PlayerPersonalityCell,
      (index: number) => {
        this.wanted = 0;
        this.selectedIndex = index;
        this.draw();
      },
    );
  }

  private draw() {
    const row = this.rows[this.selectedIndex];
    if (!row) return;
    previewDecoration(this, this.kind, row.id);
    this.lblName.text = row.name;
    this.lblTime.text = timeText(row);
    this.imgWorn.visible = PlayerProxy.re.isWearPersonality(this.kind, row.id);
    this.lblLock.text = isOwned(row.id) ? '' : `${Lang.p670}：${row.desc}`;
    // The lock text is empty exactly when the item is owned, so it also decides whether the button
    // is gray.
    this.btnUse.gray = !!this.lblLock.text;
    this.list.refresh();
  }

  private use() {
    const { type, id } = this.getSelect();
    // Checks ownership here as well, so that a tap on the gray button shows a tip instead of
    // sending a request.
    if (!isOwned(id)) return UIHelper.showTips(Lang.p624);
    PlayerProxy.re.requestChangePlayerPersonality(type, id);
  }
}
