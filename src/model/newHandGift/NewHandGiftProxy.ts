/**
 * State and requests of the newcomer pack (新手大礼), which new players can buy for a short time. Its dialog opens by
 * itself after the dialog with the offline income.
 */
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdNewHandGiftActiveBC,
  CmdNewHandGiftBuyBC,
  CmdNewHandGiftInfoRspMsg,
} from '../../gen/proto/newHandGift_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { SdkUtils } from '../../sdk/SdkUtils';
import { showGains } from '../item/showGains';
import { NewHandGiftMgr } from './NewHandGiftMgr';

export class NewHandGiftProxy extends BaseProxy {
  static override readonly NAME = 'NewHandGiftProxy';

  static get re() {
    return registered(this);
  }

  private isIncomeSeen = false;
  /**
   * Server message about a newcomer pack, kept until the player closes the offline income dialog. Then the pack's
   * dialog opens.
   */
  private waiting: CmdNewHandGiftActiveBC | null = null;

  override onRegister() {
    SocketClient.it.on(CmdCode.NewHandGiftActiveBc, this, this.onActive);
    SocketClient.it.on(CmdCode.NewHandGiftBuyBc, this, this.onBought);
    EventCenter.ED.on(NotifyName.OFFLINE_VIEW_CLOSE, this, this.onIncomeSeen);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.NewHandGiftInfo, fn: (reply: CmdNewHandGiftInfoRspMsg) => this.onInfo(reply) };
  }

  override clear() {
    this.isIncomeSeen = false;
    this.waiting = null;
    NewHandGiftMgr.it.clear();
  }

  private onInfo(reply: CmdNewHandGiftInfoRspMsg) {
    NewHandGiftMgr.it.updateInfo(reply.infos);
    this.sendNotification(CmdCode.NewHandGiftInfo, reply);
  }

  /**
   * Stores a new pack, and opens its dialog once the player has seen the offline income. The notification
   * `NewHandGiftActiveBc` closes this dialog, so it has to be sent before the dialog opens.
   */
  private onActive(push: CmdNewHandGiftActiveBC) {
    NewHandGiftMgr.it.updateInfo(push.infos);
    this.sendNotification(CmdCode.NewHandGiftActiveBc);
    if (this.isIncomeSeen) this.show(push);
    else this.waiting = push;
  }

  private onBought({ info, reward }: CmdNewHandGiftBuyBC) {
    if (info) NewHandGiftMgr.it.updateInfo([info]);
    showGains(reward, { sort: false, queued: true });
    this.sendNotification(CmdCode.NewHandGiftActiveBc);
  }

  private onIncomeSeen() {
    this.isIncomeSeen = true;
    if (this.waiting) this.show(this.waiting);
    this.waiting = null;
  }

  /**
   * Opens the dialog if the player has enough VIP experience to buy the pack. Otherwise, the pack only has an icon on
   * the city screen.
   */
  private show({ infos }: CmdNewHandGiftActiveBC) {
    if (infos.length && NewHandGiftMgr.it.isEarned && !SdkUtils.hideRecharge) ViewMgr.it.pushByName('NewHandGiftView');
  }
}
