/**
 * List entry for a suit that a friend can lend to the player, or for a friend's request to borrow the player's suit.
 */
import { ClothingSuitRefMgr } from '../../../../core/config/ClothingSuitRefMgr';
import { ClothingSuitTypeRefMgr } from '../../../../core/config/ClothingSuitTypeRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import type { CmdClothingSuitShowChooseInfo, CmdClothingSuitShowHelp } from '../../../../gen/proto/suitShow_pb';
import { ClothingSuitShowHelpItemUI } from '../../../../gen/ui/ui/suitShow/item/ClothingSuitShowHelpItemUI';
import { ItemVO } from '../../../../model/item/ItemVO';
import { ClothingSuitShowProxy } from '../../../../model/suitShow/ClothingSuitShowProxy';
import { extraOf } from '../../../../model/suitShow/income';

/**
 * Fills an entry from one of two kinds of server message and sends the player's taps back through
 * the proxy. `setData` keeps the row, writes what both kinds share, and leaves the player's name
 * and the choice of visible box to a branch for the kind at hand. The tap handlers read the kept
 * row later, so they act on the data that was set last. Each handler ignores rows of the other
 * kind.
 */
type Row = CmdClothingSuitShowChooseInfo | CmdClothingSuitShowHelp;

/**
 * Tests whether the key exists, not its value, so an `askPlayerId` of 0 still marks a received
 * request.
 */
const isReceived = (row: Row): row is CmdClothingSuitShowHelp => 'askPlayerId' in row;

export class ClothingSuitShowHelpItem extends ClothingSuitShowHelpItemUI {
  override $varName = 'ClothingSuitShowHelpItem';
  private row: Row | null = null;

  constructor() {
    super();
    this.btnExchange.on(NodeEvent.Tap, this, this.ask);
    this.btnAgree.on(NodeEvent.Tap, this, () => this.answer(true));
    this.btnRefuse.on(NodeEvent.Tap, this, () => this.answer(false));
  }

  setData(row: Row) {
    this.row = row;
    const show = ClothingSuitShowProxy.re.getClothingSuitShowBO();
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(row.suitRefId);
    const base = show.getBase(show.getGlobalInfo().type);
    this.labSuitName.text = suit?.name ?? '';
    this.labThemeName.text = ClothingSuitTypeRefMgr.it.getClothingSuitTypeRefById(suit?.suitTypeRefId ?? 0)?.name ?? '';
    if (suit) this.uiItem.setData(new ItemVO(suit.itemId, 1));
    // Adds the numbers before the unit text is appended: a base of 100 and an extra of 20 show as
    // 120.
    this.labMinute.text = base + extraOf(base, suit?.clothingSuitShowBuff ?? 0) + Lang.hx58;
    // Hides all three boxes first, because neither branch below sets all of them. Without this, an
    // entry that is filled again could keep a box from its previous row.
    this.boxIssue.visible = this.boxRequestList.visible = this.boxRequest.visible = false;
    if (isReceived(row)) this.showReceived(row);
    else this.showChoice(row);
  }

  private showChoice({ targetId, targetName, suitRefId }: CmdClothingSuitShowChooseInfo) {
    // A negative state shows `boxIssue`, a positive one shows a status text, and 0 shows neither
    // box.
    const state = ClothingSuitShowProxy.re.getClothingSuitShowBO().isRequestClothingSuit(targetId, suitRefId);
    this.labPlayerName.text = targetName;
    this.boxIssue.visible = state < 0;
    this.boxRequest.visible = state > 0;
    this.labRequest.text = state === 1 ? Lang.x13 : Lang.x12;
  }

  private showReceived({ askName, isAgree }: CmdClothingSuitShowHelp) {
    this.labPlayerName.text = askName;
    // An open request shows the box for answering. Once agreed, the status text takes its place.
    this.boxRequestList.visible = !isAgree;
    this.boxRequest.visible = isAgree;
    this.labRequest.text = Lang.x14;
  }

  private ask() {
    const { row } = this;
    if (!row || isReceived(row)) return;
    ClothingSuitShowProxy.re.sendCmdClothingSuitShowAskForHelpReqMsg(row.targetId, row.suitRefId);
  }

  private answer(agree: boolean) {
    const { row } = this;
    if (!row || !isReceived(row)) return;
    ClothingSuitShowProxy.re.sendCmdClothingSuitShowHelpOperateReqMsg(agree, row.askPlayerId, row.suitRefId);
  }
}
