/**
 * State and requests of the lantern fair (走马灯会), where players log in, do tasks, and exchange lantern parts for
 * rewards.
 */
import type { CyclicityType } from '../../core/defs/CyclicityType';
import { NotifyName } from '../../core/defs/NotifyName';
import { longToNumber } from '../../core/util/longToNumber';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type {
  CmdCyclicityActivityChargeUpdateBC,
  CmdCyclicityActivityInfoBC,
  CmdCyclicityActivityInfoRspMsg,
  CmdCyclicityActivityTakeInvestmentBuyBC,
  CmdCyclicityActivityTaskUpdateBC,
  CmdCyclicityCollectVO,
  CmdCyclicityShopVO,
  CmdCyclicityTaskVO,
} from '../../gen/proto/cyclicityActivity_pb';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType, TaskState } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { showGains } from '../item/showGains';

/**
 * Holds the player's state of the lantern fair in a single object, `own`, and lets screens read it
 * through getters. The info reply replaces this object as a whole, while later replies and pushes
 * overwrite single fields or map entries in it. State is written before the matching notification
 * goes out, so listeners can read the new values at once. Several requests take the activity ID
 * from `own`, so `sendCyclicityActivityInfo` has to finish before them. The data tables come from
 * the current activity instead, and the two badge flags exist only on the client.
 */
interface Badges {
  checkRed(): void;
}

/** Returns an empty state, which is used until the server has sent the player's state. */
const nothing = () => ({
  activityId: '',
  /** The player's progress towards the milestones of the prize draw. */
  progress: 0,
  /** IDs of the milestones whose reward the player has claimed. */
  progressReward: [] as readonly number[],
  loginDays: 0,
  /** Days whose login reward the player has claimed. */
  loginReward: [] as readonly number[],
  rankReward: new Map<number, boolean>(),
  shopItem: new Map<number, CmdCyclicityShopVO>(),
  taskInfos: new Map<number, CmdCyclicityTaskVO>(),
  /** True for each tab page that the player has already opened, by `CyclicityType`. */
  redPoint: new Map<number, boolean>(),
  buyInvestment: false,
  investmentReward: [] as readonly number[],
  chargeVipExp: 0,
  chargeReward: [] as readonly number[],
  luckyPoints: 0,
  lastFreeTreasureTime: 0,
  collectItem: new Map<number, CmdCyclicityCollectVO>(),
});

export class CyclicityActivityProxy extends BaseProxy {
  static override readonly NAME = 'CyclicityActivityProxy';
  /**
   * These names have no type annotation, so TypeScript keeps each one as a literal type. `getRef`
   * can therefore infer the row type from the constant; annotated as `string`, they would no
   * longer be accepted there.
   */
  static readonly CyclicityActivityTypeRef = 'cyclicityActivityTypeRef';
  static readonly CyclicityActivityLoginRef = 'cyclicityActivityLoginRef';
  static readonly CyclicityActivityShopRef = 'cyclicityActivityShopRef';
  static readonly CyclicityActivitySummonRef = 'cyclicityActivitySummonRef';
  static readonly CyclicityActivityTaskRef = 'cyclicityActivityTaskRef';
  static readonly CyclicityActivityProgressRef = 'cyclicityActivityProgressRef';
  static readonly CyclicityActivityRankRef = 'cyclicityActivityRankRef';
  static readonly CyclicityActivityConstantRef = 'cyclicityActivityConstantRef';
  static readonly CyclicityActivityChargeRef = 'cyclicityActivityChargeRef';
  static readonly CyclicityActivityInvestmentRef = 'cyclicityActivityInvestmentRef';
  static readonly CyclicityActivityTreasureRef = 'cyclicityActivityTreasureRef';
  static readonly CyclicityActivityCollectRef = 'cyclicityActivityCollectRef';

  static get re() {
    return registered(this);
  }

  /**
   * Replaced by `clear` and by each info reply, so don't keep a reference to it across an `await`.
   * The request methods read `this.own` again after the reply for this reason.
   */
  private own = nothing();
  /**
   * True if the player has looked at the lantern fair's item (`CYCLICITY_ACTIVITY_ITEM`) in the bag. The bag then shows
   * no red dot on this item.
   */
  itemRed = false;
  shopRefreshCount = 0;
  /** True if the player has drawn a prize since the login. The prize draw then has no badge any more. */
  private hasSummoned = false;
  private isShopNew = false;

  override onRegister() {
    SocketClient.it.on(CmdCode.CyclicityActivityTaskUpdateBc, this, this.onTasks);
    SocketClient.it.on(CmdCode.CyclicityActivityTakeInvestmentBuyBc, this, this.onInvested);
    SocketClient.it.on(CmdCode.CyclicityActivityChargeUpdateBc, this, this.onCharged);
    SocketClient.it.on(CmdCode.CyclicityActivityInfoBc, this, this.onDays);
  }

  /** At midnight, only notifies the screens: the server sends the new number of login days by itself. */
  override async dealOClock() {
    EventCenter.eventAll(NotifyName.CYCLICITY_CHANGE);
  }

  /**
   * Writes the flags directly and not through the `summonRed` and `shopRed` setters, so clearing
   * doesn't start a badge check.
   */
  override clear() {
    this.own = nothing();
    this.itemRed = this.hasSummoned = this.isShopNew = false;
    this.shopRefreshCount = 0;
  }

  // ---- current lantern fair and player's progress

  get activity() {
    return DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.CyclicityActivity);
  }

  /**
   * Returns a new array, empty if there is no current fair, so callers can sort it without
   * reordering the table. The copy is shallow: changing a row changes the shared data.
   */
  getRef<Table extends keyof ActivityTables>(table: Table): ActivityTables[Table][] {
    return [...(this.activity?.rows(table) ?? [])];
  }

  /** Returns true if the current lantern fair has this tab page. */
  isOpen(type: CyclicityType) {
    return this.getRef('cyclicityActivityTypeRef').some((row) => row.type === type && row.open > 0);
  }

  /**
   * ID from the last info reply, not from `activity`. The two can differ until the info of a new
   * fair has been loaded.
   */
  get activityId() {
    return this.own.activityId;
  }

  get progress() {
    return this.own.progress;
  }

  get progressReward() {
    return this.own.progressReward;
  }

  get loginDays() {
    return this.own.loginDays;
  }

  get loginReward() {
    return this.own.loginReward;
  }

  /**
   * This is the live map, not a copy: `onTasks` changes it in place, but an info reply or a
   * claimed task reward puts a new map in its place. Callers should fetch it again instead of
   * storing it.
   */
  get taskInfos(): ReadonlyMap<number, CmdCyclicityTaskVO> {
    return this.own.taskInfos;
  }

  get shopItem(): ReadonlyMap<number, CmdCyclicityShopVO> {
    return this.own.shopItem;
  }

  get buyInvestment() {
    return this.own.buyInvestment;
  }

  get investmentReward() {
    return this.own.investmentReward;
  }

  get chargeVipExp() {
    return this.own.chargeVipExp;
  }

  get chargeReward() {
    return this.own.chargeReward;
  }

  get luckyPoints() {
    return this.own.luckyPoints;
  }

  get lastFreeTreasureTime() {
    return this.own.lastFreeTreasureTime;
  }

  getRankReward(type: number) {
    return this.own.rankReward.get(type);
  }

  /**
   * A task that the server hasn't listed counts as accepted.
   */
  getTaskState(taskRefId: number): TaskState {
    return this.own.taskInfos.get(taskRefId)?.state ?? TaskState.Accepted;
  }

  getCollectCount(refId: number) {
    return this.own.collectItem.get(refId)?.exchangeCount ?? 0;
  }

  /** Returns the IDs of the milestones whose reward the player can claim now. */
  canProgressReward() {
    // A milestone counts as reached when the progress equals it. For example, with progress 20,
    // milestones 1, 2 and 3 at 10, 20 and 50, and `progressReward` [1], the filter keeps 1 and 2,
    // and the result is [2].
    const { progress, progressReward } = this.own;
    const rows = this.getRef('cyclicityActivityProgressRef').filter((row) => row.progress <= progress);
    return rows.map(({ refId }) => refId).filter((refId) => !progressReward.includes(refId));
  }

  // ---- badges

  get summonRed() {
    return this.hasSummoned;
  }

  /**
   * True means that a prize was drawn, so it turns the badge off, unlike `shopRed`. The badges are
   * checked even if the value stays the same, because the progress may have changed along with it.
   */
  set summonRed(hasSummoned) {
    this.hasSummoned = hasSummoned;
    this.checkBadges();
  }

  get shopRed() {
    return this.isShopNew;
  }

  set shopRed(isNew) {
    // Skips the badge check when nothing changes, so callers can set this as often as they like.
    if (isNew === this.isShopNew) return;
    this.isShopNew = isNew;
    this.checkBadges();
  }

  /**
   * Does nothing while no controller is registered under this name. The cast hides the
   * controller's real type from the compiler, so renaming its `checkRed` would fail only at run
   * time.
   */
  private checkBadges() {
    (badgeControllers.get('cyclicityActivityCtrl') as unknown as Badges | undefined)?.checkRed();
  }

  /** Tells the server that the player has opened a tab page. Does this only once for each page. */
  setRed(type: CyclicityType) {
    const { redPoint, activityId } = this.own;
    if (redPoint.get(type)) return;
    // Marked before the request is sent, so a second call during the wait doesn't send it again.
    // The next info reply brings the server's own marks.
    redPoint.set(type, true);
    void this.sendCyclicityActivityRedPointUpdate(activityId, type);
  }

  // ---- requests

  async sendCyclicityActivityInfo(activityId: string) {
    // If the request fails, the old state stays. Otherwise nothing of it survives, including
    // changes that pushes made while the request was under way.
    this.own = stateOf(await SocketClient.it.send(CmdCode.CyclicityActivityInfo, { activityId }));
    this.sendNotification(CmdCode.CyclicityActivityInfo);
  }

  /** Claims the reward for a login day. If `lost` is true, the player pays for a day that they missed. */
  async sendCyclicityActivityTakeLoginReward(activityId: string, days: number, lost: boolean) {
    const request = { activityId, days, lost };
    const reply = await SocketClient.it.send(CmdCode.CyclicityActivityTakeLoginReward, request);
    Object.assign(this.own, { loginDays: reply.loginDays, loginReward: reply.loginReward });
    this.tell(CmdCode.CyclicityActivityTakeLoginReward, reply.reward);
  }

  async sendCyclicityActivityRedPointUpdate(asked: string | null, type: CyclicityType) {
    // Uses `||` and not `??`, so that an empty ID also falls back on the current fair. Without a
    // current fair, neither the request nor the notification is sent.
    const activityId = asked || this.activity?.activityId;
    if (!activityId) return;
    await SocketClient.it.send(CmdCode.CyclicityActivityRedPointUpdate, { activityId, type });
    this.sendNotification(CmdCode.CyclicityActivityRedPointUpdate);
  }

  async sendCyclicityActivitySummon(activityId: string, count: number) {
    const reply = await SocketClient.it.send(CmdCode.CyclicityActivitySummon, { activityId, count });
    // The progress has to be stored before `summonRed` is set, because the setter checks the
    // badges at once. The gains aren't shown here; listeners get the whole reply and can present
    // the prizes themselves.
    this.own.progress = reply.progress;
    this.summonRed = true;
    this.sendNotification(CmdCode.CyclicityActivitySummon, reply);
  }

  async sendCyclicityActivityTakeTaskReward(activityId: string, refId: number) {
    const request = { activityId, refId };
    const { task, reward } = await SocketClient.it.send(CmdCode.CyclicityActivityTakeTaskReward, request);
    // Replaces all tasks, whereas `onTasks` only merges. A task that is absent from this reply
    // counts as accepted afterwards.
    this.own.taskInfos = byTask(task);
    this.tell(CmdCode.CyclicityActivityTakeTaskReward, reward);
  }

  async sendCyclicityActivityTakeInvestmentReward(refId: number) {
    const request = { activityId: this.activityId, refId };
    const reply = await SocketClient.it.send(CmdCode.CyclicityActivityTakeInvestmentReward, request);
    this.own.investmentReward = reply.investmentReward;
    this.tell(CmdCode.CyclicityActivityTakeInvestmentReward, reply.reward);
  }

  async sendCyclicityActivityTakeChargeReward(refId: number) {
    const request = { activityId: this.activityId, refId };
    const reply = await SocketClient.it.send(CmdCode.CyclicityActivityTakeChargeReward, request);
    this.own.chargeReward = reply.chargeReward;
    this.tell(CmdCode.CyclicityActivityTakeChargeReward, reply.reward);
  }

  async sendCyclicityActivityTreasure(count: number) {
    const request = { activityId: this.activityId, count };
    const reply = await SocketClient.it.send(CmdCode.CyclicityActivityTreasure, request);
    this.own.lastFreeTreasureTime = longToNumber(reply.lastFreeTreasureTime);
    this.own.luckyPoints = reply.luckyPoints;
    this.tell(CmdCode.CyclicityActivityTreasure, reply.reward);
  }

  async sendCyclicityActivityCollectExchange(refId: number, count: number) {
    const request = { activityId: this.activityId, refId, count };
    const reply = await SocketClient.it.send(CmdCode.CyclicityActivityCollectExchange, request);
    // The server's record replaces the old one, and `count` isn't added here. If the reply has no
    // record, the previous exchange count stays.
    if (reply.collectInfo) this.own.collectItem.set(reply.collectInfo.refId, reply.collectInfo);
    this.tell(CmdCode.CyclicityActivityCollectExchange, reply.reward, reply);
  }

  /**
   * Only informs the server: no state changes, and no notification follows.
   */
  async sendCyclicityActivityCollectEnter() {
    await SocketClient.it.send(CmdCode.CyclicityActivityCollectEnter, { activityId: this.activityId });
  }

  /**
   * Call this after `own` has been updated, since listeners may read it immediately. An empty
   * reward list opens no gains display, but the notification is still sent.
   */
  private tell(code: PlainNews, reward: CmdItemVO[], body?: unknown) {
    if (reward.length) showGains(reward);
    this.sendNotification(code, body);
  }

  // ---- pushes from the server

  private onTasks({ taskInfos }: CmdCyclicityActivityTaskUpdateBC) {
    // Overwrites only the tasks in the push. With tasks 1, 2 and 3 stored and a push for 2, the
    // entries 1 and 3 stay as they are.
    for (const task of taskInfos) this.own.taskInfos.set(task.taskRefId, task);
    this.sendNotification(CmdCode.CyclicityActivityTaskUpdateBc);
  }

  private onInvested({ buyInvestment, reward }: CmdCyclicityActivityTakeInvestmentBuyBC) {
    this.own.buyInvestment = buyInvestment;
    this.tell(CmdCode.CyclicityActivityTakeInvestmentBuyBc, reward);
  }

  private onCharged({ cumulativeVipExp }: CmdCyclicityActivityChargeUpdateBC) {
    // The pushed value is a running total, so it replaces the stored number instead of being added
    // to it.
    this.own.chargeVipExp = cumulativeVipExp;
    this.sendNotification(CmdCode.CyclicityActivityChargeUpdateBc);
  }

  private onDays(news: CmdCyclicityActivityInfoBC) {
    // A missing or zero day count leaves the stored one unchanged, so pushes without it do no harm
    // to the login page. Listeners get the push in either case.
    if (news.loginDays) this.own.loginDays = news.loginDays;
    this.sendNotification(CmdCode.CyclicityActivityInfoBc, news);
  }
}

/**
 * If a task ID occurs twice, the later entry wins. As a `const` below the class, this can be used
 * in methods, which run later, but not in static initializers of the class.
 */
const byTask = (tasks: readonly CmdCyclicityTaskVO[]) => new Map(tasks.map((task) => [task.taskRefId, task]));

/**
 * Converts the reply to the shape of `nothing`. The return type ties the two together: a field
 * added there must be filled here too, or the code doesn't compile.
 */
function stateOf(reply: CmdCyclicityActivityInfoRspMsg): ReturnType<typeof nothing> {
  const { activityId, progress, progressReward, loginDays, loginReward, chargeVipExp, chargeReward, luckyPoints } =
    reply;
  // Lists with a key become maps for direct lookup. For example, a `redPoint` entry with type 3
  // and value true becomes 3 → true, and `setRed(3)` then returns without a request. The plain ID
  // lists are taken over from the reply as they are.
  return {
    activityId,
    progress,
    progressReward,
    loginDays,
    loginReward,
    chargeVipExp,
    chargeReward,
    luckyPoints,
    buyInvestment: reply.buyInvestment,
    investmentReward: reply.investmentReward,
    lastFreeTreasureTime: longToNumber(reply.lastFreeTreasureTime),
    rankReward: new Map(reply.rankReward.map(({ type, rankReward }) => [type, rankReward])),
    shopItem: new Map(reply.shopItem.map((record) => [record.refId, record])),
    taskInfos: byTask(reply.task),
    redPoint: new Map(reply.redPoint.map(({ type, value }) => [type, value])),
    collectItem: new Map(reply.collectInfo.map((record) => [record.refId, record])),
  };
}
