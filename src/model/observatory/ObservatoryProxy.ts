/**
 * State and requests of the observatories (观星), timed activities where players collect stars in tasks and outfit
 * contests, and win a suit of clothes with the stars.
 */
import { ClothingSuitRefMgr } from '../../core/config/ClothingSuitRefMgr';
import { ItemRefMgr } from '../../core/config/ItemRefMgr';
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type {
  CmdObservatoryEasyPassActiveBC,
  CmdObservatoryFeastGetBC,
  CmdObservatoryFeastInfo,
  CmdObservatoryFeastListRspMsg,
  CmdObservatoryFeastStartBC,
  CmdObservatoryInfoRspMsg,
  CmdObservatoryQuickReward,
  CmdObservatoryShopChargeBC,
  CmdObservatoryTaskBC,
} from '../../gen/proto/observatory_pb';
import type { CmdRankInfoVO } from '../../gen/proto/rank_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType, CmdItemType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { DressUtil } from '../dress/DressUtil';
import { ItemProxy } from '../item/ItemProxy';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { ObservatoryFeastVO } from './ObservatoryFeastVO';
import { ObservatoryRefMgr } from './ObservatoryRefMgr';
import { ObservatoryVO } from './ObservatoryVO';

declare global {
  interface NewsBodies {
    [CmdCode.ObservatoryStageRank]: CmdRankInfoVO[];
    [NotifyName.ObservatoryAutoReward]: CmdObservatoryQuickReward[];
  }
}

type Feasts = Map<number, ObservatoryFeastVO>;

const { observatory } = CmdEnumActivityType;

export class ObservatoryProxy extends BaseProxy {
  static override readonly NAME = 'ObservatoryProxy';

  static get re() {
    return registered(this);
  }

  /** Activity ID of the observatory whose main screen is open. */
  curActivityId: string | undefined;
  /** Latest request that tells a guest's fortune. The screen with the result waits until this request has finished. */
  reading: Promise<void> | null = null;
  /** Items that the player got for the latest fortune that they told a guest. */
  reward: CmdItemVO[] = [];
  /**
   * Change in the number of stars that the player wins in stages, in ten-thousandths: -500 means 5 % fewer stars. Each
   * time the player tells a guest's fortune, this value is set anew.
   */
  addition = 0;
  // These maps have activity IDs as keys.
  private readonly vos = new Map<string, ObservatoryVO>();
  private readonly refMgrs = new Map<string, ObservatoryRefMgr>();
  private readonly feasts = new Map<string, Feasts>();

  override onRegister() {
    const { it: socket } = SocketClient;
    socket.on(CmdCode.ObservatoryTaskBc, this, this.onTask);
    socket.on(CmdCode.ObservatoryShopChargeBc, this, this.onCharged);
    socket.on(CmdCode.ObservatoryEasyPassActiveBc, this, this.onActivated);
    socket.on(CmdCode.ObservatoryFeastGetBc, this, this.onGiftTaken);
    socket.on(CmdCode.ObservatoryFeastStartBc, this, this.onFeast);
    const { ED } = EventCenter;
    ED.on(NotifyName.MAIN_CITY_UPDATE_ICON, this, this.onListed);
    ED.on(DynamicActivityNames.ACTIVITY_REWARDING, this, this.onRewarding);
    ED.on(CmdCode.ItemBc, this, this.onItems);
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.ObservatoryInfo, fn: (reply: CmdObservatoryInfoRspMsg) => this.postObservatoryInfo(reply) },
      {
        cmdCode: CmdCode.ObservatoryFeastList,
        fn: (reply: CmdObservatoryFeastListRspMsg) => this.postObservatoryFeastList(reply),
      },
    ];
  }

  override dealOClock() {
    return this.refresh();
  }

  override clear() {
    for (const kept of [this.vos, this.refMgrs, this.feasts]) kept.clear();
    this.curActivityId = undefined;
    this.reading = null;
    this.reward = [];
    this.addition = 0;
  }

  private async refresh(activityId?: string) {
    await this.sendObservatoryInfo(activityId);
    await this.sendObservatoryFeastList(activityId);
  }

  // ---- finding an observatory activity

  /**
   * Each observatory activity has its own feature ID (`eFnId`). Returns the activity with this ID, or null if the
   * server hasn't listed it.
   */
  getActivityVO(fnId: number) {
    const activities = DynamicActivityProxy.re.getActivityVOs(observatory);
    return activities.find((activity) => activity.rows('observatoryConfigRef')[0]?.fnId === fnId) ?? null;
  }

  activityIsOpen(fnId: number) {
    return !!this.getActivityVO(fnId)?.isOpen;
  }

  getObservatoryVO(activityId: string) {
    return this.vos.get(activityId);
  }

  getRefMgr(activityId: string) {
    return this.refMgrs.get(activityId);
  }

  // ---- sign-in and tasks

  async sendObservatoryInfo(activityId?: string) {
    this.postObservatoryInfo(await SocketClient.it.send(CmdCode.ObservatoryInfo, { activityId }));
  }

  postObservatoryInfo({ infos }: Pick<CmdObservatoryInfoRspMsg, 'infos'>) {
    for (const info of infos) {
      const refMgr = this.refMgrs.get(info.activityId) ?? new ObservatoryRefMgr(info.activityId);
      const vo = this.vos.get(info.activityId) ?? new ObservatoryVO(refMgr);
      this.refMgrs.set(info.activityId, refMgr);
      this.vos.set(info.activityId, vo);
      vo.setData(info);
    }
    this.tell(CmdCode.ObservatoryInfo, idsOf(infos));
  }

  async sendObservatorySign(activityId: string) {
    const { signDays, rewards } = await SocketClient.it.send(CmdCode.ObservatorySign, { activityId });
    const vo = this.vos.get(activityId);
    if (vo) Object.assign(vo, { signDays, sign: false });
    this.tell(CmdCode.ObservatorySign, activityId, rewards);
  }

  async sendObservatoryTaskReward(activityId: string, taskRefId: number) {
    const request = { activityId, taskRefId };
    const { info, rewards } = await SocketClient.it.send(CmdCode.ObservatoryTaskReward, request);
    if (info) this.vos.get(activityId)?.setTask(info);
    this.tell(CmdCode.ObservatoryTaskReward, activityId, rewards);
  }

  private onTask({ activityId, info }: CmdObservatoryTaskBC) {
    const vo = this.vos.get(activityId);
    if (!vo || !info) return;
    vo.setTask(info);
    this.tell(CmdCode.ObservatoryTaskBc, activityId);
  }

  // ---- rewards for stars, and the shop

  async sendObservatoryEasyPassReward(activityId: string, level: number) {
    const reply = await SocketClient.it.send(CmdCode.ObservatoryEasyPassReward, { activityId, level });
    this.vos.get(activityId)?.easyPassRewardLevels.push(reply.level);
    this.tell(CmdCode.ObservatoryEasyPassReward, activityId, reply.rewards);
  }

  private onActivated({ activityId }: CmdObservatoryEasyPassActiveBC) {
    const vo = this.vos.get(activityId);
    if (!vo) return;
    vo.easyPassActive = true;
    this.tell(CmdCode.ObservatoryEasyPassActiveBc, activityId);
  }

  async sendObservatoryShopBuy(activityId: string, refId: number, count: number) {
    const reply = await SocketClient.it.send(CmdCode.ObservatoryShopBuy, { activityId, refId, count });
    this.setBought(activityId, reply);
    this.tell(CmdCode.ObservatoryShopBuy, activityId, reply.rewards);
  }

  private onCharged(push: CmdObservatoryShopChargeBC) {
    const { activityId, rewards } = push;
    if (!this.vos.has(activityId)) return;
    this.setBought(activityId, push);
    this.tell(CmdCode.ObservatoryShopChargeBc, activityId, rewards);
  }

  /** Stores how many times the player has bought an offer. `count` is the total, not only the last purchase. */
  private setBought(activityId: string, { refId, count }: { refId: number; count: number }) {
    this.vos.get(activityId)?.setShopInfo({ $typeName: 'CmdObservatoryShopInfo', refId, count });
  }

  // ---- stages with outfit contests

  async sendObservatoryStagePass(activityId: string, refId: number) {
    const { stageInfo } = await SocketClient.it.send(CmdCode.ObservatoryStagePass, { activityId, refId });
    if (stageInfo) this.vos.get(activityId)?.setStageInfo(stageInfo);
    this.tell(CmdCode.ObservatoryStagePass, activityId);
  }

  /**
   * Plays a stage, where the player's outfit is scored. If `quickCount` is above 0, claims the rewards of a passed
   * stage that many times instead.
   */
  async sendObservatoryStageBattle(
    activityId: string,
    refId: number,
    clothingRefId: readonly number[],
    quickCount: number,
  ) {
    const request = { activityId, refId, clothingRefId: [...clothingRefId], quickCount };
    const reply = await SocketClient.it.send(CmdCode.ObservatoryStageBattle, request);
    const vo = this.vos.get(activityId);
    if (reply.stageInfo) vo?.setStageInfo(reply.stageInfo);
    // If the server leaves out `quickCount`, the number of free attempts is the same as before, unless it is 0 because
    // the player has just used the last ones.
    const isLeft = !!vo && vo.stageCount > Math.max(quickCount, 1);
    if (vo && (Object.hasOwn(reply, 'quickCount') || !isLeft)) vo.stageCount = reply.quickCount;
    if (quickCount > 0) {
      this.sendNotification(NotifyName.ObservatoryAutoReward, reply.quickReward);
    } else if (reply.battleInfo) {
      const contest = this.refMgrs.get(activityId)?.getStageRef(refId)?.conditionRefId ?? 0;
      DressUtil.openDressResultView(contest, reply.battleInfo, reply.rewards);
    }
    this.tell(CmdCode.ObservatoryStageBattle, activityId);
  }

  async sendObservatoryStageRank(activityId: string, stageRefId: number) {
    const { infos } = await SocketClient.it.send(CmdCode.ObservatoryStageRank, { activityId, stageRefId });
    this.sendNotification(CmdCode.ObservatoryStageRank, infos);
  }

  // ---- star readings

  /**
   * Tells a guest's fortune from the stars, in the direction and at the time that the player has chosen. For example,
   * the `chooseParam` "3#1#2" means guest 3, direction 1 (east) and time 2.
   */
  sendObservatoryAstrology(activityId: string, chooseParam: string) {
    this.reading = this.read(activityId, chooseParam);
    return this.reading;
  }

  private async read(activityId: string, chooseParam: string) {
    const { rewards, addition } = await SocketClient.it.send(CmdCode.ObservatoryAstrology, { activityId, chooseParam });
    const vo = this.vos.get(activityId);
    if (vo) {
      vo.astrologyCount--;
      vo.addition = addition;
    }
    this.reward = rewards;
    this.addition = addition;
    this.tell(CmdCode.ObservatoryAstrology, activityId);
  }

  async sendObservatoryAstrologyBuyCount(activityId: string, count: number) {
    const reply = await SocketClient.it.send(CmdCode.ObservatoryAstrologyBuyCount, { activityId, count });
    const vo = this.vos.get(activityId);
    if (vo) {
      vo.astrologyBuyCount -= count;
      vo.astrologyCount = reply.count;
    }
    this.tell(CmdCode.ObservatoryAstrologyBuyCount, activityId);
  }

  // ---- feasts

  async sendObservatoryFeastList(activityId?: string) {
    this.postObservatoryFeastList(await SocketClient.it.send(CmdCode.ObservatoryFeastList, { activityId }));
  }

  postObservatoryFeastList({ feastInfos: groups }: Pick<CmdObservatoryFeastListRspMsg, 'feastInfos'>) {
    for (const { activityId, feastInfos } of groups) {
      // The list is complete, so feasts that aren't in it ended long ago. The objects of all others are kept and
      // updated, because the screen of a feast still shows its object after the feast has left the list.
      const hosts = feastInfos.map(({ playerDesc }) => playerDesc?.playerId ?? 0);
      const feasts = this.feasts.get(activityId);
      for (const host of feasts?.keys() ?? []) if (!hosts.includes(host)) feasts?.delete(host);
      this.addFeasts(activityId, feastInfos);
    }
    this.tell(CmdCode.ObservatoryFeastList, idsOf(groups));
  }

  /** Starts the player's feast. `clothingRefIds` is the outfit that the player wears there. */
  async sendObservatoryFeastStart(activityId: string, clothingRefIds: readonly number[]) {
    const request = { activityId, clothingRefIds: [...clothingRefIds] };
    const { feastInfo } = await SocketClient.it.send(CmdCode.ObservatoryFeastStart, request);
    const vo = this.vos.get(activityId);
    if (vo) vo.feastOpen = true;
    if (feastInfo) this.addFeasts(activityId, [feastInfo]);
    this.sendNotification(NotifyName.ObservatoryFeastOpen, this.getFeastVO(GlobalData.player.playerId, activityId));
    this.tell(CmdCode.ObservatoryFeastStart, activityId);
  }

  async sendObservatoryFeastInvite(activityId: string) {
    await SocketClient.it.send(CmdCode.ObservatoryFeastInvite, { activityId });
    const own = this.getFeastVO(GlobalData.player.playerId, activityId);
    if (own) own.lastSendInvitedTime = TimerUtils.serverTime;
    this.tell(CmdCode.ObservatoryFeastInvite, activityId);
  }

  async sendObservatoryFeastGetGift(activityId: string, targetPlayerId: number) {
    const request = { activityId, targetPlayerId };
    const { feastInfo, rewards } = await SocketClient.it.send(CmdCode.ObservatoryFeastGetGift, request);
    const vo = this.vos.get(activityId);
    if (vo) vo.feastGiftCount++;
    if (feastInfo) this.addFeasts(activityId, [feastInfo]);
    this.tell(CmdCode.ObservatoryFeastGetGift, activityId, rewards);
  }

  private onFeast({ activityId, feastInfo }: CmdObservatoryFeastStartBC) {
    if (feastInfo) this.addFeasts(activityId, [feastInfo]);
    this.tell(CmdCode.ObservatoryFeastStartBc, activityId);
  }

  private onGiftTaken({ activityId, playerId, giftCount }: CmdObservatoryFeastGetBC) {
    const feast = this.getFeastVO(playerId, activityId);
    if (!feast) return;
    feast.giftCount = giftCount;
    this.tell(CmdCode.ObservatoryFeastGetBc, activityId);
  }

  private addFeasts(activityId: string, infos: readonly CmdObservatoryFeastInfo[]) {
    const feasts = this.feasts.get(activityId) ?? new Map();
    this.feasts.set(activityId, feasts);
    for (const info of infos) {
      const playerId = info.playerDesc?.playerId ?? 0;
      const feast: ObservatoryFeastVO = feasts.get(playerId) ?? new ObservatoryFeastVO();
      feasts.set(playerId, feast);
      feast.setData(info);
      feast.activityId = activityId;
      // Feasts that are already over don't need a timer for their end.
      if (feast.isOpening())
        ExpireTimerProxy.re.add(feast.getEndTime(), { name: NotifyName.ObservatoryFeastEnd, body: activityId });
    }
  }

  /** Returns all feasts of an observatory activity. The keys are the player IDs of the hosts. */
  getFeastVODict(activityId: string): ReadonlyMap<number, ObservatoryFeastVO> | undefined {
    return this.feasts.get(activityId);
  }

  getFeastVO(playerId: number, activityId: string) {
    return this.feasts.get(activityId)?.get(playerId);
  }

  /** Returns the feasts that haven't ended yet, including the player's own. */
  getCurFeastVOs(activityId: string) {
    return [...(this.feasts.get(activityId)?.values() ?? [])].filter((feast) => feast.isOpening());
  }

  /** Returns the feasts of other players. Feasts with a gift for the player come first, then the latest ones. */
  getFeastVOs(activityId: string, onlyOpen = false) {
    const feasts = onlyOpen ? this.getCurFeastVOs(activityId) : [...(this.feasts.get(activityId)?.values() ?? [])];
    return feasts
      .filter(({ playerId }) => playerId !== GlobalData.player.playerId)
      .sort((a, b) => Number(b.canReward) - Number(a.canReward) || b.openTime - a.openTime);
  }

  /**
   * Returns true if the player owns the activity's whole suit of clothes, and hasn't held a feast yet. Activities with
   * `config.feedback` have no feasts. If `itemRefId` is given, it must be a piece of the suit.
   */
  isCanOpenFeast({ activityId, refMgr }: ObservatoryVO, itemRefId?: number) {
    const config = refMgr.getConfigRef();
    if (!config || config.feedback || this.getFeastVO(GlobalData.player.playerId, activityId)) return false;
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(config.suitRefId);
    if (!suit) return false;
    const pieces = suit.clothingRefIds ?? [];
    if (itemRefId && !pieces.includes(itemRefId)) return false;
    return pieces.every((refId) => ItemProxy.re.hasItem(refId));
  }

  // ---- reactions to changed activities and items

  /** Loads the data of an observatory activity when the activity is added or changed. */
  private onListed(activityId?: string, type?: CmdEnumActivityType) {
    if (!activityId || type !== observatory) return;
    for (const kept of [this.vos, this.refMgrs, this.feasts]) kept.delete(activityId);
    void this.refresh(activityId);
  }

  /** Updates badges and screens when an observatory activity ends. From then on, players can only claim its rewards. */
  private onRewarding(...types: CmdEnumActivityType[]) {
    const activityIds = [...this.vos.keys()];
    if (!types.includes(observatory) || !activityIds.length) return;
    this.tell(CmdCode.ObservatoryInfo, activityIds);
    this.tell(CmdCode.ObservatoryFeastList, activityIds);
  }

  /** When the player has got the last piece of a suit, asks whether they want to hold a feast. */
  private onItems(changed: readonly number[]) {
    const clothes = changed.filter((refId) => ItemRefMgr.it.getItemRef(refId)?.type === CmdItemType.clothing);
    for (const [activityId, vo] of this.vos) {
      if (clothes.some((refId) => this.isCanOpenFeast(vo, refId)) && vo.isActivity())
        this.sendNotification(NotifyName.ObservatoryFeastOpenTips, activityId);
    }
  }

  /** Shows the items that the player got, and notifies the screens. `about` is an activity ID, or a list of them. */
  private tell(code: PlainNews, about: string | string[], rewards: readonly CmdItemVO[] = []) {
    if (rewards.length) showGains(rewards);
    this.sendNotification(code, about);
  }
}

const idsOf = (records: readonly { activityId: string }[]) => records.map(({ activityId }) => activityId);
