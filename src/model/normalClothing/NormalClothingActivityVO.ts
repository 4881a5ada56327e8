/**
 * State of one clothing activity (节气华裳), where players exchange tokens for a suit: settings, purchases, tasks, and
 * badges (red dots).
 */
import { eFnId } from '../../core/defs/eFnId';
import { TimerUtils } from '../../core/util/TimerUtils';
import type {
  CmdNormalClothingCountVO,
  CmdNormalClothingInfoRspMsg,
  CmdNormalClothingTaskVO,
} from '../../gen/proto/normalClothing_pb';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { TaskState } from '../../runtime/net/protocol/enums';
import { ActivityState } from '../activity/ActivityState';
import { DynamicActivityItemProxy } from '../activity/DynamicActivityItemProxy';
import { ItemUtils } from '../item/ItemUtils';
import { forSale } from '../recharge/forSale';
import { NormalClothingExchangeVO } from './NormalClothingExchangeVO';
import { NormalClothingGiftVO } from './NormalClothingGiftVO';
import { NormalClothingPackageVO } from './NormalClothingPackageVO';
import { ClothingExchangePlace, type NormalClothingTaskRef, type NormalClothingUseRef } from './normalClothingTables';

type Counts = Map<number, number>;
const countsOf = (records: readonly CmdNormalClothingCountVO[]): Counts =>
  new Map(records.map(({ refId, buyCount }) => [refId, buyCount]));

/**
 * Returns the path of an activity's main badge (red dot), the parent of its other badges. The icon on the city screen
 * has another path, because it may open several activities.
 */
const root = (activityId: string) => RPPathMgr.p2(RPPathMgr.prePathSingle(eFnId.NormalClothing), activityId);

export class NormalClothingActivityVO extends ActivityState {
  /** The server's latest reply about this activity. */
  baseInfo: CmdNormalClothingInfoRspMsg | null = null;
  /** True until the player opens the token shop. Until then, its button can have a badge. */
  loginWatchExchangeRp = true;
  private bought: Record<'shop' | 'exchange' | 'directBuy', Counts> = {
    shop: new Map(),
    exchange: new Map(),
    directBuy: new Map(),
  };
  private readonly tasks = new Map<number, CmdNormalClothingTaskVO>();

  /** Updates the activity's data. Also sets item names and icons, which are different in each clothing activity. */
  override updateRefs() {
    const isListed = super.updateRefs();
    if (isListed) DynamicActivityItemProxy.re.setItems(this.activityId, this.rows('normalClothingItemRef'));
    return isListed;
  }

  removeDyItemVO() {
    DynamicActivityItemProxy.re.removeItems(this.activityId);
  }

  // ---- settings of the activity

  private get settings() {
    return this.rows('normalClothingConfigRef')[0];
  }

  override get fnId() {
    return this.settings?.fnId ?? 0;
  }

  getFnId() {
    return this.fnId;
  }

  get suitRefId() {
    return this.settings?.suitRefId ?? 0;
  }

  get kfRefId() {
    return this.settings?.kfRefId ?? 0;
  }

  get bg() {
    return this.settings?.bg ?? '';
  }

  get imgTitle() {
    return this.settings?.imgTitle ?? '';
  }

  get imgSuitName() {
    return this.settings?.imgSuitName ?? '';
  }

  get configRefDesc1() {
    return this.settings?.desc1 ?? '';
  }

  get configRefDesc2() {
    return this.settings?.desc2 ?? '';
  }

  get systemDesc() {
    return this.settings?.systemDesc ?? '';
  }

  get rankRefList() {
    return this.rows('normalClothingRankRef');
  }

  /** Returns true while players can use and buy items. Rewards can still be claimed after that. */
  inActivityTime() {
    return !!this.info?.isOpen && this.info.isUse;
  }

  // ---- suit, shops and packs

  /** Exchange offer for the whole suit, if the activity has one. */
  get shopExchangeMainExchangeVO(): NormalClothingExchangeVO | undefined {
    return this.exchanges(ClothingExchangePlace.Suit)[0];
  }

  /** Pieces of the suit, if players exchange tokens for them one by one. */
  get shopExchangeMainRefs() {
    return this.exchanges(ClothingExchangePlace.Pieces);
  }

  /** Items of the token shop. */
  get exchangeShopShowRefs() {
    return this.exchanges(ClothingExchangePlace.Shop);
  }

  private exchanges(place: ClothingExchangePlace) {
    const rows = this.rows('normalClothingExchangeRef').filter((row) => row.place === place);
    return rows.map((row) => new NormalClothingExchangeVO(this.activityId, row, this.bought.exchange.get(row.refId)));
  }

  get gifts() {
    return this.rows('normalClothingShopRef').map(
      (row) => new NormalClothingGiftVO(this.activityId, row, this.bought.shop.get(row.idRef)),
    );
  }

  get packages() {
    return forSale(this.rows('normalClothingPackageRef')).map(
      (row) => new NormalClothingPackageVO(this.activityId, row, this.bought.directBuy.get(row.refId)),
    );
  }

  /** Items that the player can use to get tokens and fame. */
  get uses(): readonly ClothingUse[] {
    return this.rows('normalClothingUseRef').map((ref) => ({
      activityId: this.activityId,
      ref,
      reward: ItemUtils.design2itemList(ref.item)[0],
    }));
  }

  // ---- tasks

  /** Returns the tasks of one tab, or all tasks if `type` is undefined. */
  getTasks(type?: number): readonly ClothingTask[] {
    const rows = this.rows('normalClothingTaskRef').filter((row) => type === undefined || row.type === type);
    return rows.map((ref) => {
      const { state = TaskState.Accepted, progress = 0 } = this.tasks.get(ref.refId) ?? {};
      const { desc, reward, targetLocation } = ref;
      const targetValue = Number(JSON.parse(ref.condition).target);
      return { activityId: this.activityId, ref, desc, reward, targetLocation, state, progress, targetValue };
    });
  }

  get taskTypes(): readonly number[] {
    return [...new Set(this.rows('normalClothingTaskRef').map(({ type }) => type))];
  }

  // ---- data from the server

  takeInfo(info: CmdNormalClothingInfoRspMsg) {
    this.baseInfo = info;
    this.bought = {
      shop: countsOf(info.shopItems),
      exchange: countsOf(info.exchangeItems),
      directBuy: countsOf(info.directBuyInfos),
    };
  }

  updateShopItemData({ refId, buyCount }: CmdNormalClothingCountVO) {
    this.bought.shop.set(refId, buyCount);
  }

  updateExchangeData({ refId, buyCount }: CmdNormalClothingCountVO) {
    this.bought.exchange.set(refId, buyCount);
  }

  updateDirectBuyData({ refId, buyCount }: CmdNormalClothingCountVO) {
    this.bought.directBuy.set(refId, buyCount);
  }

  updateTaskData(tasks: readonly CmdNormalClothingTaskVO[]) {
    this.tasks.clear();
    for (const task of tasks) this.updateOneTaskData(task);
  }

  updateOneTaskData(task: CmdNormalClothingTaskVO) {
    this.tasks.set(task.refId, task);
  }

  // ---- badges

  hasTaskTypeRedPoint(type?: number) {
    return this.getTasks(type).some(({ state }) => state === TaskState.Achieved);
  }

  hasTaskRedPoint() {
    return this.hasTaskTypeRedPoint();
  }

  hasUseRedPoint() {
    return this.uses.some(({ reward }) => reward.isEnough);
  }

  hasFreeDirectGift() {
    return this.packages.some(({ showRp }) => showRp);
  }

  hasDollarShopGift() {
    return this.gifts.some(({ showRp }) => showRp);
  }

  /** Returns true if the player can afford something in the token shop, and hasn't opened the shop yet. */
  hasLoginWatchExchangeRp() {
    const canBuy = ({ sellout, ref }: NormalClothingExchangeVO) => !sellout && ItemUtils.isCostEnough(ref.cost);
    return this.loginWatchExchangeRp && this.inActivityTime() && this.exchangeShopShowRefs.some(canBuy);
  }

  hasRankRewardRp() {
    const { info, baseInfo } = this;
    const now = TimerUtils.serverTime;
    return !!info && !!baseInfo?.canTakeRankReward && info.endTime <= now && now < info.closeTime;
  }

  static readonly getRpPath = root;
  static readonly getTaskRpPath = (activityId: string) => RPPathMgr.p2(root(activityId), 'Task');
  static readonly getUseRpPath = (activityId: string) => RPPathMgr.p2(root(activityId), 'Use');
  static readonly getGiftRpPath = (activityId: string) => RPPathMgr.p2(root(activityId), 'Gift');
  static readonly getGiftShopRpPath = (activityId: string) => RPPathMgr.p3(root(activityId), 'Gift', 'Shop');
  static readonly getGiftDirectRpPath = (activityId: string) => RPPathMgr.p3(root(activityId), 'Gift', 'Direct');
  static readonly getLoginWatchExchangeRpPath = (activityId: string) => RPPathMgr.p2(root(activityId), 'Exchange');
  static readonly getRankRewardRpPath = (activityId: string) => RPPathMgr.p2(root(activityId), 'Rank');
}

export interface ClothingTask {
  activityId: string;
  ref: NormalClothingTaskRef;
  desc: string;
  reward: string;
  targetLocation: string;
  state: TaskState;
  progress: number;
  targetValue: number;
}

export interface ClothingUse {
  activityId: string;
  ref: NormalClothingUseRef;
  /** Item that the player can use to get tokens and fame. */
  reward: ReturnType<typeof ItemUtils.design2itemList>[number];
}
