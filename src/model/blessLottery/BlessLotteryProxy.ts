/**
 * State and requests of the fortune teller (祈福运势): players draw a fortune once a day, and get additional rewards for
 * one kind of action, such as hiring workers.
 */
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import type { CmdBlessLotteryInfoRspMsg, CmdBlessLotteryVO } from '../../gen/proto/blessLottery_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { CommonName } from '../common/CommonName';
import { CommonProxy } from '../common/CommonProxy';
import { ItemUtils } from '../item/ItemUtils';
import { BlessLotteryMgr } from './BlessLotteryMgr';

/**
 * Part of a message that carries the fortune. The field is optional, so its readers must cope with
 * a message that lacks it.
 */
type Carrier = { lotteryInfo?: CmdBlessLotteryVO };

export class BlessLotteryProxy extends BaseProxy {
  static override readonly NAME = 'BlessLotteryProxy';

  static get re() {
    return registered(this);
  }

  override onRegister() {
    SocketClient.it.on(CmdCode.BlessLotteryActiveBc, this, this.postCmdBlessLotteryActiveBC);
  }

  override getInitReqFns() {
    return [{ cmdCode: CmdCode.BlessLotteryInfo, fn: (reply: CmdBlessLotteryInfoRspMsg) => this.take(reply) }];
  }

  override dealOClock() {
    return this.sendBlessLotteryInfo();
  }

  /**
   * The state lives in the `BlessLotteryMgr` singleton, not in this proxy, so it must be reset
   * there.
   */
  override clear() {
    BlessLotteryMgr.it.clear();
  }

  async sendBlessLotteryInfo() {
    this.take(await SocketClient.it.send(CmdCode.BlessLotteryInfo));
  }

  /**
   * Handles both the initial reply and later reloads. The state is stored before the notification,
   * so that listeners read the new values.
   */
  private take(reply: CmdBlessLotteryInfoRspMsg) {
    this.updateInfo(reply.lotteryInfo);
    this.sendNotification(CmdCode.BlessLotteryInfo, reply);
  }

  /** Asks for today's fortune. `type` is the topic of the question: 1 for wealth, 2 for work, 3 for relationships. */
  async sendBlessLottery(type: number) {
    const reply = await SocketClient.it.send(CmdCode.BlessLottery, { type });
    // Runs only after the server has replied: if the request fails, the screens stay open and the
    // state stays unchanged.
    for (const name of ['BlessLotteryMainView', 'BlessLotteryView']) ViewMgr.it.getMediator(name)?.destroy();
    this.updateInfo(reply.lotteryInfo);
    if (CommonProxy.re.getIsDayFirst(CommonName.BlessLottery)) ViewMgr.it.pushByName('BlessLotteryResultView');
    this.sendNotification(CmdCode.BlessLottery, reply);
  }

  private postCmdBlessLotteryActiveBC({ lotteryInfo }: Carrier) {
    // The ids come from the message, not from the stored state. If no blessing matches both, no
    // text appears, but listeners are still notified.
    const { buffRefId = 0, buffType = 0 } = lotteryInfo ?? {};
    const blessing = BlessLotteryMgr.it.getBlessLotteryBuffRef(buffRefId, buffType);
    if (blessing) UIHelper.showBlessLottery(blessing.title);
    this.updateInfo(lotteryInfo);
    this.sendNotification(CmdCode.BlessLotteryActiveBc);
  }

  private updateInfo(info: CmdBlessLotteryVO | undefined) {
    // Without info, the previous fortune and blessing stay as they are.
    if (!info) return;
    const { lotteryRefId, buffRefId, buffType, dayTimes, reward } = info;
    const rewards = ItemUtils.server2itemList(reward);
    // Overwrites all five fields and adds nothing up: if `dayTimes` is 2 and the server sends 3,
    // it becomes 3, not 5. `rewards` is likewise replaced by the new list.
    Object.assign(BlessLotteryMgr.it, { lotteryRefId, buffRefId, buffType, dayTimes, rewards });
  }
}
