/**
 * State and requests of the treasure hunt (寻宝): players draw rewards from a ring of slots. Players who draw often in
 * one day can claim additional rewards.
 */
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { longToNumber } from '../../core/util/longToNumber';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdDynamicTreasureInfoRspMsg,
  CmdDynamicTreasureRspMsg,
  CmdTreasureIndexVO,
  CmdTreasureShowVO,
} from '../../gen/proto/dynamicTreasure_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType, type TreasureCostType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { showGains } from '../item/showGains';
import { DynamicTreasureRefMgr } from './DynamicTreasureRefMgr';

declare global {
  interface NewsBodies {
    [CmdCode.DynamicTreasure]: CmdDynamicTreasureRspMsg;
  }
}

const { Treasure } = CmdEnumActivityType;
const SHOWN = 6;
const TAKEN = 1000;
const OPEN = 100;

export class DynamicTreasureProxy extends BaseProxy {
  static override readonly NAME = 'DynamicTreasureProxy';

  static get re() {
    return registered(this);
  }

  nextFreeTime = 0;
  /** How many draws the player has made today. */
  countDaily = 0;
  /** Ids of the daily rewards that the player has claimed. */
  rewardList: number[] = [];
  /** True if the screen plays an animation before it shows the reward. */
  animateOpen = true;
  /** Slots whose reward is guaranteed after a number of draws. `count` is how many of these draws are left. */
  indexInfo: readonly CmdTreasureIndexVO[] = [];
  readonly round = 1;
  /** Latest rewards that players have won, the oldest first. */
  private wins: CmdTreasureShowVO[] = [];

  override onRegister() {
    const { ED } = EventCenter;
    SocketClient.it.on(CmdCode.DynamicTreasureShowBc, this, ({ showInfo }: { showInfo: CmdTreasureShowVO[] }) => {
      this.wins = [...this.wins, ...showInfo].slice(-SHOWN);
      this.sendNotification(CmdCode.DynamicTreasureShowBc);
    });
    ED.on(NotifyName.FUC_OPEN_NEW, this, (ids: readonly number[]) => {
      const activity = DynamicActivityProxy.re.getActivityVO(Treasure);
      if (activity && ids.includes(eFnId.DynamicTreasure)) this.sendDynamicTreasureInfo(activity.activityId);
    });
    ED.on(NotifyName.MAIN_CITY_UPDATE_ICON, this, (activityId?: string, type?: CmdEnumActivityType) => {
      if (activityId && type === Treasure) this.sendDynamicTreasureInfo(activityId);
    });
  }

  override getInitReqFns() {
    return [{ cmdCode: CmdCode.DynamicTreasureInfo, fn: (reply: CmdDynamicTreasureInfoRspMsg) => this.take(reply) }];
  }

  override clear() {
    this.nextFreeTime = 0;
    this.countDaily = 0;
    this.rewardList = [];
    this.animateOpen = true;
    this.indexInfo = [];
    this.wins = [];
    DynamicTreasureRefMgr.it.init('');
  }

  /** Reloads the treasure hunt at midnight, when the server resets the number of draws and the daily rewards. */
  override async dealOClock() {
    const activity = DynamicActivityProxy.re.getActivityVO(Treasure);
    if (activity) await this.sendDynamicTreasureInfo(activity.activityId);
  }

  // ---- slots, recent wins and daily rewards

  getIndexInfo(index: number) {
    return this.indexInfo.find((info) => info.index === index);
  }

  /** Returns the latest rewards that players have won, the newest first. */
  getShowInfo() {
    return [...this.wins].reverse();
  }

  /** Returns the additional rewards that players get for many prize draws in one day. Unclaimed ones come first. */
  getDailyTaskListByRound(sorted = true) {
    const rows = [...DynamicTreasureRefMgr.it.getRewardAllRefs()];
    const key = (refId: number) => (this.rewardList.includes(refId) ? TAKEN : OPEN) + refId;
    return sorted ? rows.sort((a, b) => key(a.refId) - key(b.refId)) : rows;
  }

  // ---- requests

  private take({ infos: [info] }: CmdDynamicTreasureInfoRspMsg) {
    if (!info) return;
    const { countDaily, rewardList, animateOpen, indexInfo, showInfo, activityId } = info;
    const nextFreeTime = longToNumber(info.nextFreeTime);
    this.nextFreeTime = nextFreeTime;
    this.countDaily = countDaily;
    this.rewardList = rewardList;
    this.animateOpen = animateOpen;
    this.indexInfo = indexInfo;
    this.wins = showInfo.slice(-SHOWN);
    DynamicTreasureRefMgr.it.init(activityId);
    this.sendNotification(CmdCode.DynamicTreasureInfo);
  }

  async sendDynamicTreasureInfo(activityId: string) {
    this.take(await SocketClient.it.send(CmdCode.DynamicTreasureInfo, { activityId }));
  }

  /**
   * Requests one or ten random rewards. If the animation is off, shows them at once. Otherwise, the screen shows them
   * after the animation.
   */
  async sendDynamicTreasure(activityId: string, costType: TreasureCostType) {
    const reply = await SocketClient.it.send(CmdCode.DynamicTreasure, { activityId, costType });
    this.countDaily++;
    if (!this.animateOpen) {
      this.sendDynamicTreasureInfo(activityId);
      showGains(reply.reward, { sort: false });
    }
    this.sendNotification(CmdCode.DynamicTreasure, reply);
  }

  async sendDynamicTreasureBuy(activityId: string, count: number) {
    await SocketClient.it.send(CmdCode.DynamicTreasureBuy, { activityId, count });
    this.sendNotification(CmdCode.DynamicTreasureBuy);
  }

  async sendDynamicTreasureExit(activityId: string) {
    await SocketClient.it.send(CmdCode.DynamicTreasureExit, { activityId });
    this.sendNotification(CmdCode.DynamicTreasureExit);
  }

  async sendDynamicTreasureEnter(activityId: string) {
    await SocketClient.it.send(CmdCode.DynamicTreasureEnter, { activityId });
    this.sendNotification(CmdCode.DynamicTreasureEnter);
  }

  async sendDynamicTreasureDailyReward(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.DynamicTreasureDailyReward, { activityId, refId });
    if (!this.rewardList.includes(reply.refId)) this.rewardList = [...this.rewardList, reply.refId];
    showGains(reply.reward);
    this.sendNotification(CmdCode.DynamicTreasureDailyReward);
  }

  async sendDynamicTreasureAnimateButton(activityId: string, open: boolean) {
    const reply = await SocketClient.it.send(CmdCode.DynamicTreasureAnimateButton, { activityId, open });
    this.animateOpen = reply.open;
    this.sendNotification(CmdCode.DynamicTreasureAnimateButton);
  }
}
