/**
 * State and requests of the growth funds (成长基金). Players buy a fund once, and get rewards as they progress in the game.
 */
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdDynamicGrowFundBuyBC,
  CmdDynamicGrowFundInfoRspMsg,
  CmdDynamicGrowFundProgressUpdateBC,
  CmdGrowFundInfo,
} from '../../gen/proto/growFund_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityState } from '../activity/ActivityState';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { BargainProxy } from '../bargain/BargainProxy';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { showGains } from '../item/showGains';
import { MainlineProxy } from '../mainline/MainlineProxy';
import { GlobalData } from '../player/GlobalData';

declare global {
  interface NewsBodies {
    [CmdCode.DynamicGrowFundReward]: [boolean, ItemVO[]];
  }
}

/** Conditions for buying a fund. The fund's `openFunc` contains the name of one condition and its `target`. */
const isReached: Partial<Record<string, (target: number) => boolean>> = {
  targetLevel: (target) => GlobalData.player.level >= target,
  passThisChapter: (target) => MainlineProxy.re.getCurrentChapterId() > target,
  passBargainStage: (target) => BargainProxy.re.getLevelList().length >= target,
};

/** Growth fund: players buy it and get rewards as they progress. Each fund is a separate activity on the server. */
class Fund extends ActivityState {
  /** The player's purchase, progress and claimed rewards. Null until the server has answered. */
  own: CmdGrowFundInfo | null = null;

  get typeRef() {
    return this.rows('growFundTypeRef').at(-1) ?? null;
  }

  get type() {
    return this.typeRef?.type ?? 0;
  }

  get page() {
    return this.typeRef?.page ?? 0;
  }

  get taskRefs() {
    return this.rows('growFundTaskRef');
  }

  get isOffered() {
    const { openFunc, openCondition1 } = this.typeRef ?? {};
    if (!openFunc) return false;
    const { type, target } = JSON.parse(openFunc);
    return !!isReached[type]?.(target) && Number(openCondition1) <= TimerUtils.distanceOpenServiceDay();
  }

  /** True if the player has bought the fund and claimed all its rewards. */
  override get isDone() {
    const { own, taskRefs } = this;
    return !!own?.buy && taskRefs.length > 0 && taskRefs.every(({ refId }) => own.receivedId.includes(refId));
  }
}

export class GrowFundProxy extends ActivityStateProxy<Fund> {
  static override readonly NAME = 'GrowFundProxy';
  protected override readonly types = [CmdEnumActivityType.GrowFundActivity];

  static get re() {
    return registered(this);
  }

  protected override get comesAtStart() {
    return true;
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.DynamicGrowFundBuyBc, this, this.onBought);
    SocketClient.it.on(CmdCode.DynamicGrowFundProgressUpdateBc, this, this.onProgress);
    EventCenter.ED.on(NotifyName.PlayerLevelUpdate, this, this.init);
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.DynamicGrowFundInfo,
      fn: (reply: CmdDynamicGrowFundInfoRspMsg) => this.onInfo(reply),
    };
  }

  protected override make(activityId: string) {
    return new Fund(activityId);
  }

  protected override request(activityId: string) {
    return this.sendDynamicGrowFundInfo(activityId);
  }

  /**
   * Updates the icons on the city screen. Called after the login and after a level-up, for example, because the icon
   * for growth funds may appear then.
   */
  init() {
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  // ---- funds on sale

  /**
   * Returns the types of growth funds that the player can buy or has bought. If `hideDone` is true, leaves out types
   * whose rewards are all claimed.
   */
  getTypes(hideDone = true): number[] {
    const offered = this.funds.filter((fund) => fund.isOffered && !(hideDone && fund.isDone));
    const place = (type: number) => this.getTypeRefByType(type)?.sort ?? 0;
    return [...new Set(offered.map(({ type }) => type))].sort((a, b) => place(a) - place(b));
  }

  /**
   * Returns the activity IDs of the growth funds that the screen shows for this type. Fund 2 is shown after the player
   * has claimed all rewards of fund 1.
   */
  getActivityIdsByType(type: number): string[] {
    const pages = this.pagesOf(type).filter(({ isOffered }) => isOffered);
    const current = pages.findIndex(({ isDone }) => !isDone);
    return (current < 0 ? pages : pages.slice(0, current + 1)).map(({ activityId }) => activityId);
  }

  private get funds() {
    return [...this.activityMap.values()].filter(({ typeRef }) => typeRef);
  }

  private pagesOf(type: number) {
    return this.funds.filter((fund) => fund.type === type).sort((a, b) => a.page - b.page);
  }

  getTypeRefById(activityId: string) {
    return this.activityMap.get(activityId)?.typeRef ?? null;
  }

  getTypeRefByType(type: number) {
    return this.funds.find((fund) => fund.type === type)?.typeRef ?? null;
  }

  getTaskRefs(activityId: string) {
    return this.activityMap.get(activityId)?.taskRefs ?? [];
  }

  getFundInfo(activityId: string) {
    return this.activityMap.get(activityId)?.own ?? null;
  }

  /** Returns the player's data for each growth fund of this type: first for fund 1, then for fund 2, and so on. */
  getFundInfos(type: number): CmdGrowFundInfo[] {
    return this.pagesOf(type).flatMap(({ own }) => own ?? []);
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

  /** Claims the reward of a milestone. If the reward was free, `GrowFundView` then offers the fund for sale. */
  async sendDynamicGrowFundReward(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.DynamicGrowFundReward, { activityId, refId });
    const info = this.getFundInfo(activityId);
    if (!info) return;
    info.freeReceivedId = [...new Set([...info.freeReceivedId, reply.refId])];
    if (!reply.free) info.receivedId.push(reply.refId);
    this.sendNotification(CmdCode.DynamicGrowFundReward, [reply.free, ItemUtils.server2itemList(reply.reward)]);
  }

  async sendDynamicGrowFundOnceReward(activityId: string, growRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.DynamicGrowFundOnceReward, { activityId, growRefId });
    const { receivedId, freeReceivedId } = reply;
    const info = this.getFundInfo(activityId);
    if (info) Object.assign(info, { receivedId, freeReceivedId });
    showGains(reply.reward);
    this.sendNotification(CmdCode.DynamicGrowFundOnceReward);
  }

  // ---- messages from the server

  private take(infos: readonly (CmdGrowFundInfo | undefined)[]) {
    for (const info of infos) if (info) this.stateOf(info.activityId).own = info;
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
    showGains(reward);
    this.sendNotification(CmdCode.DynamicGrowFundBuyBc);
  }

  private onProgress({ infos }: CmdDynamicGrowFundProgressUpdateBC) {
    this.take(infos);
    this.sendNotification(CmdCode.DynamicGrowFundProgressUpdateBc);
  }
}
