/**
 * Pop-up after the login that invites the player to the cross-server market, where players of several servers fight for
 * stalls. Players can choose not to see it again today.
 */
import { eGetWay } from '../../../../core/defs/eGetWay';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { drawsAt, type Reactions } from '../../../../framework/Mediator';
import { KFStallPushViewUI } from '../../../../gen/ui/ui/stall/kfStall/KFStallPushViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { CommonName } from '../../../../model/common/CommonName';
import { CommonProxy } from '../../../../model/common/CommonProxy';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { KFStallMgr } from '../../../../model/stall/KFStallMgr';
import { KFStallProxy } from '../../../../model/stall/KFStallProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { countDown } from '../../common/countDown';
import { KFStallServerItem } from '../kfItem/KFStallServerItem';

/**
 * The pop-up shows the competing servers and a countdown to the next Monday, and a tap on the
 * picture leads to the market. The server list is drawn twice: at once from what KFStallMgr holds,
 * and again when KfStallInfo arrives. The choice in the check box is saved only when the pop-up
 * closes.
 */
export class KFStallPushView extends BaseMediator<KFStallPushViewUI> {
  static override readonly NAME = 'KFStallPushView';
  override readonly layout = KFStallPushViewUI;

  override onInitUI() {
    // The handler reacts to one tap only, because visit jumps to the market and closes the pop-up.
    // A second tap must not start another jump.
    this.view.imgBg.once(NodeEvent.Tap, this, this.visit);
    void KFStallProxy.re.sendKFStallInfo();
    this.show();
    const textOf = (left: number) => TimerUtils.leftTimer(left, `d${Lang.xf08}hh:mm:ss`);
    // The function itself is passed, not its result, so the countdown can ask for the end time by
    // itself.
    countDown(this.view.lbWeek, TimerUtils.getNextMondayZeroTime, '', textOf);
  }

  override onClose() {
    super.onClose();
    if (!this.view.checkBox.selected) return;
    // The server's time is stored as text, not a plain yes, so the saved value tells when the
    // choice was made.
    const now = String(TimerUtils.serverTime);
    void CommonProxy.re.sendPlayerAppendInfoSave(CommonName.KfStallLoginPush, now, true);
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.KfStallInfo], () => this.show());

  private show() {
    GameUtil.setList(this.view.list, KFStallMgr.it.serverNames, KFStallServerItem);
  }

  private visit(event: PointerEvent) {
    GetWayMgr.it.pushMediatorOfId(eGetWay.kfStall, KFStallPushView.NAME, event);
    this.destroy();
  }
}
