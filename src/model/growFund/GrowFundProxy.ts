/** The grow funds: which are offered, what the player has in each, and how far she is. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdDynamicGrowFundBuyBC,
  CmdDynamicGrowFundInfoRspMsg,
  CmdDynamicGrowFundProgressUpdateBC,
  CmdGrowFundInfo,
} from '../../gen/proto/growFund_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { ItemUtils } from '../item/ItemUtils';
import { MainlineProxy } from '../mainline/MainlineProxy';
import { GlobalData } from '../player/GlobalData';
import type { GrowFundTaskRef, GrowFundTypeRef } from './growFundTables';

/** What a fund's `openFunc` can ask for. */
const isReached: Partial<Record<string, (target: number) => boolean>> = {
  targetLevel: (target) => GlobalData.player.level >= target,
  passThisChapter: (target) => MainlineProxy.re.getCurrentChapterId() > target,
  passBargainStage: (target) => (callByName('BargainProxy', 'getLevelList')?.length ?? 0) >= target,
};

export class GrowFundProxy extends BaseProxy {
  static override readonly NAME = 'GrowFundProxy';

  static get re() {
    return registered(this);
  }

  /** By activity, in the order in which they were taken in. */
  private readonly typeRefs = new Map<string, GrowFundTypeRef>();
  private readonly taskRefs = new Map<string, readonly GrowFundTaskRef[]>();
  private readonly infos = new Map<string, CmdGrowFundInfo>();

  override onRegister() {
    SocketClient.it.on(CmdCode.DynamicGrowFundBuyBc, this, this.onBought);
    SocketClient.it.on(CmdCode.DynamicGrowFundProgressUpdateBc, this, this.onProgress);
    const { ED } = EventCenter;
    ED.on(DynamicActivityNames.ACTIVITY_ADD, this, this.init);
    ED.on(NotifyName.PlayerLevelUpdate, this, this.init);
    ED.on(DynamicActivityNames.ACTIVITY_REMOVE, this, ({ activityId }: DynamicActivityVO) => {
      this.typeRefs.delete(activityId);
      this.taskRefs.delete(activityId);
    });
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.DynamicGrowFundInfo,
      fn: (reply: CmdDynamicGrowFundInfoRspMsg) => this.onInfo(reply),
    };
  }

  override clear() {
    for (const kept of [this.typeRefs, this.taskRefs, this.infos]) kept.clear();
  }

  /** Reads what the running activities bring along. */
  init() {
    for (const activity of DynamicActivityProxy.re.getActivityVOs(CmdEnumActivityType.GrowFundActivity)) {
      const typeRef = activity.rows('growFundTypeRef').at(-1);
      if (!typeRef) continue;
      this.typeRefs.set(activity.activityId, typeRef);
      this.taskRefs.set(activity.activityId, activity.rows('growFundTaskRef'));
    }
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  // ---- what is offered

  /** What the open funds follow; without those that have nothing left, unless they are asked for as well. */
  getTypes(hideDone = true): number[] {
    const types = new Set<number>();
    for (const [activityId, row] of this.typeRefs) {
      if (this.isOpen(row) && !(hideDone && this.isComplete(activityId))) types.add(row.type);
    }
    const place = (type: number) => this.getTypeRefByType(type)?.sort ?? 0;
    return [...types].sort((a, b) => place(a) - place(b));
  }

  /** The complete pages of a type, and the one after them. */
  getActivityIdsByType(type: number): string[] {
    const pages = [...this.typeRefs].filter(([, row]) => row.type === type && this.isOpen(row));
    const ids = pages.sort(([, a], [, b]) => a.page - b.page).map(([activityId]) => activityId);
    const current = ids.findIndex((activityId) => !this.isComplete(activityId));
    return current < 0 ? ids : ids.slice(0, current + 1);
  }

  private isOpen({ openFunc, openCondition1 }: GrowFundTypeRef) {
    const { type, target } = JSON.parse(openFunc);
    return !!isReached[type]?.(target) && openCondition1 <= TimerUtils.distanceOpenServiceDay();
  }

  /** It is bought, and all that it brings is claimed. */
  private isComplete(activityId: string) {
    const info = this.infos.get(activityId);
    const tasks = this.getTaskRefs(activityId);
    return !!info?.buy && tasks.length > 0 && tasks.every(({ refId }) => info.receivedId.includes(refId));
  }

  getTypeRefById(activityId: string) {
    return this.typeRefs.get(activityId) ?? null;
  }

  getTypeRefByType(type: number) {
    return [...this.typeRefs.values()].find((row) => row.type === type) ?? null;
  }

  getTaskRefs(activityId: string) {
    return this.taskRefs.get(activityId) ?? [];
  }

  getFundInfo(activityId: string) {
    return this.infos.get(activityId) ?? null;
  }

  /** Of one type, page by page. */
  getFundInfos(type: number): CmdGrowFundInfo[] {
    const page = ({ activityId }: CmdGrowFundInfo) => this.typeRefs.get(activityId)?.page ?? 0;
    const infos = [...this.infos.values()].filter((info) => info.type === type && this.typeRefs.has(info.activityId));
    return infos.sort((a, b) => page(a) - page(b));
  }

  // ---- requests

  async sendDynamicGrowFundInfo(activityId: string) {
    this.onInfo(await SocketClient.it.send(CmdCode.DynamicGrowFundInfo, { activityId }));
  }

  async sendDynamicGrowFundBuy(activityId: string, refId: number) {
    const { info } = await SocketClient.it.send(CmdCode.DynamicGrowFundBuy, { activityId, refId });
    this.take([info]);
    this.sendNotification(CmdCode.DynamicGrowFundBuy);
  }

  /** The page shows the reward: a free one comes with what the fund would bring. */
  async sendDynamicGrowFundReward(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.DynamicGrowFundReward, { activityId, refId });
    const info = this.infos.get(activityId);
    if (!info) return;
    info.freeReceivedId = [...new Set([...info.freeReceivedId, reply.refId])];
    if (!reply.free) info.receivedId.push(reply.refId);
    this.sendNotification(CmdCode.DynamicGrowFundReward, [reply.free, ItemUtils.server2itemList(reply.reward)]);
  }

  async sendDynamicGrowFundOnceReward(activityId: string, growRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.DynamicGrowFundOnceReward, { activityId, growRefId });
    const { receivedId, freeReceivedId } = reply;
    const info = this.infos.get(activityId);
    if (info) Object.assign(info, { receivedId, freeReceivedId });
    UIHelper.showRewardView(ItemUtils.server2itemList(reply.reward));
    this.sendNotification(CmdCode.DynamicGrowFundOnceReward);
  }

  // ---- news

  private take(infos: readonly (CmdGrowFundInfo | undefined)[]) {
    for (const info of infos) if (info) this.infos.set(info.activityId, info);
  }

  private onInfo({ info: records }: CmdDynamicGrowFundInfoRspMsg) {
    if (records.length) {
      this.take(records.map(({ info }) => info));
      this.sendNotification(CmdCode.DynamicGrowFundInfo);
    }
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  private onBought({ info, reward }: CmdDynamicGrowFundBuyBC) {
    this.take([info]);
    UIHelper.showRewardView(ItemUtils.server2itemList(reward));
    this.sendNotification(CmdCode.DynamicGrowFundBuyBc);
  }

  private onProgress({ infos }: CmdDynamicGrowFundProgressUpdateBC) {
    this.take(infos);
    this.sendNotification(CmdCode.DynamicGrowFundProgressUpdateBc);
  }
}
