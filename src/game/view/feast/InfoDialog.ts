/** Dialog that lists suppliers of ingredients with whom the player can bargain, found by the player or their guild. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { InfoDialogUI } from '../../../gen/ui/ui/feast/InfoDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { askPrice } from './askPrice';
import { InfoItem } from './item/InfoItem';
import { feastPath } from './RPFeastCtrl';

/**
 * Lists the suppliers of one tab at a time, the player's own or the guild's, and sells more
 * attempts at helping. The selected tab decides which list is read and whether the aid count is
 * visible. Opening draws what the proxy already holds and then requests a fresh list. Later
 * replies, including those about battles and purchases, redraw the dialog.
 */
const badges = ['self', 'guild'];
const SELF = 0;

export class InfoDialog extends BaseMediator<InfoDialogUI> {
  static override readonly NAME = 'InfoDialog';
  override readonly layout = InfoDialogUI;

  override onInitUI() {
    const { tab, btnAid } = this.view;
    // The index in `badges` is also the index of the tab, so both must stay in the same order.
    for (const [index, name] of badges.entries()) RPMgr.setNode(tab.children[index], feastPath('event', 'info', name));
    tab.selectHandler = () => this.draw();
    btnAid.on(NodeEvent.Tap, this, this.buyAid);
    // Selecting the tab draws at once through the handler set above; the request below then brings
    // newer data and a second drawing.
    tab.selectedIndex = SELF;
    FeastProxy.re.sendReceptionNegotiaveList();
  }

  private draw() {
    const { tab, list, lbAid, boxAid } = this.view;
    const { re } = FeastProxy;
    const isSelf = tab.selectedIndex === SELF;
    const suppliers = isSelf ? re.getSelf() : re.getGuilds();
    GameUtil.setList(list, [...suppliers], InfoItem);
    EmptyTip.checkTip(!suppliers.length, Lang.w153, list);
    // Aid is spent on the guild's suppliers, so the count is hidden on the player's own tab.
    boxAid.visible = !isSelf;
    lbAid.text = String(re.getAidCount());
  }

  /**
   * Prices depend on how many were bought before: after 2 purchases, the cost comes from row 3.
   * The request is sent from the callback, not directly from the tap.
   */
  private buyAid() {
    const { re } = FeastProxy;
    askPrice(re.getAidCountRef(re.getAidBuyCount() + 1)?.cost, Lang.w144, () => re.sendReceptionBuyAidCount());
  }

  protected override readonly reactions = drawsAt(
    [
      CmdCode.ReceptionInfo,
      CmdCode.ReceptionNegotiaveList,
      CmdCode.ReceptionBuyAidCount,
      CmdCode.ReceptionNegotiaveBattle,
    ],
    () => this.draw(),
  );
}
