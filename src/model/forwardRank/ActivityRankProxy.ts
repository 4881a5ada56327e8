/** State and requests of the token contest (进取榜), where players use tokens to score points and spin a prize wheel. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { NotifyName } from '../../core/defs/NotifyName';
import { longToNumber } from '../../core/util/longToNumber';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type {
  CmdForwardRankBuyInfo,
  CmdForwardRankProcess,
  CmdForwardRankRecord,
  CmdForwardRankScoreBC,
} from '../../gen/proto/forwardRank_pb';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type { CmdMyRankInfoVO } from '../../gen/proto/rank_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType, type DynamicLotteryTimes } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { CommonMyRankVO } from '../common/CommonMyRankVO';
import { CommonRankVO } from '../common/CommonRankVO';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { showGains } from '../item/showGains';
import { forSale } from '../recharge/forSale';

/**
 * Keeps the player's contest data in memory and sends the requests that change it.
 * `sendForwardRankInfo` loads the totals, winners and purchases, while `sendForwardRank` loads the
 * ranks and the claimed score rewards. After that, server messages and the replies to spins,
 * claims and purchases update single fields. Each of these steps ends with a notification named
 * after its command code, sent once the fields are up to date, so listeners can read the getters
 * straight away. When the list of activities names a different contest, the stored data is dropped
 * and, if there is a new contest, loaded again.
 */
declare global {
  interface NewsBodies {
    /**
     * Holds the items won and the `refIds` of the reply. They travel with the news because the
     * proxy doesn't store them, and the same goes for the wheel's leaderboard below.
     */
    [CmdCode.ForwardRankLottery]: [ItemVO[], number[]];
    [CmdCode.ForwardRankLotteryRank]: [CommonRankVO[], { myRank: number; myScore: number }];
  }
}

const { ForwardRank } = CmdEnumActivityType;
/** Number of prizes that are kept for the list of latest winners. */
const KEPT = 20;

/** Progress towards rewards that need a certain total, such as 300 points. */
interface Process {
  totalCount: number;
  /** Ids of the rewards that have been claimed. */
  processIds: number[];
}

/**
 * Each kind of sale has its own list in `bought`, so that `sold` can handle all three.
 */
type Sale = 'special' | 'flash' | 'benefit';

/**
 * Returns a new object on each call. The message handlers write to `totalCount` in place, so a
 * shared default would mix up payments and spending. Without a record, no reward counts as
 * claimed.
 */
const processOf = (record: CmdForwardRankProcess | undefined): Process => ({
  totalCount: longToNumber(record?.totalCount),
  processIds: record?.processIds ?? [],
});

export class ActivityRankProxy extends BaseProxy {
  static override readonly NAME = 'ActivityRankProxy';

  static get re() {
    return registered(this);
  }

  /**
   * Null before the first load and while there is no contest. The change from null to a value
   * makes the city screen update its buttons.
   */
  info: { title: string; endTime: number } | null = null;
  /** ID of the current contest. Empty if there is no contest, and null until the server has answered. */
  private activityId: string | null = null;
  private ranks: CommonRankVO[] = [];
  private myRank: CommonMyRankVO | null = null;
  private score: Process = processOf(undefined);
  /**
   * Null until `sendForwardRankInfo` has its reply, unlike the other progress records, which start
   * out empty. Code that uses it has to allow for null.
   */
  private lottery: Process | null = null;
  private pay: Process = processOf(undefined);
  private cost: Process = processOf(undefined);
  private records: CmdForwardRankRecord[] = [];
  private bought: Record<Sale, CmdForwardRankBuyInfo[]> = { special: [], flash: [], benefit: [] };

  override onRegister() {
    const client = SocketClient.it;
    // This message brings only the player's own rank. The list in `ranks` stays as it is until the
    // next `sendForwardRank`.
    client.on(CmdCode.ForwardRankScoreBc, this, ({ myRank }: CmdForwardRankScoreBC) => {
      this.takeMyRank(myRank);
      this.sendNotification(CmdCode.ForwardRankScoreBc);
    });
    // Changes the total inside the existing object, so a caller that still holds the result of
    // `getpayInfo` sees the new amount until a load or `clear` replaces the object.
    client.on(CmdCode.ForwardRankPayBc, this, ({ totalCount }: { totalCount: bigint }) => {
      this.pay.totalCount = longToNumber(totalCount);
      this.sendNotification(CmdCode.ForwardRankPayBc);
    });
    client.on(CmdCode.ForwardRankCostItemBc, this, ({ totalCount }: { totalCount: bigint }) => {
      this.cost.totalCount = longToNumber(totalCount);
      this.sendNotification(CmdCode.ForwardRankCostItemBc);
    });
    client.on(CmdCode.ForwardRankServerRecordBc, this, ({ records }: { records: CmdForwardRankRecord[] }) => {
      // New winners go to the end, and the cut removes entries from the front: with 18 stored and
      // 5 new ones, the first 3 of the 23 are dropped.
      this.records = [...this.records, ...records].slice(-KEPT);
      this.sendNotification(CmdCode.ForwardRankServerRecordBc);
    });
    const { ED } = EventCenter;
    const { ACTIVITY_ADD, ACTIVITY_REMOVE, ACTIVITY_ALL_REFRESH } = DynamicActivityNames;
    // These events can concern other activities too. That does no harm, because `follow` compares
    // the IDs and returns if the contest is still the same.
    for (const news of [ACTIVITY_ADD, ACTIVITY_REMOVE]) ED.on(news, this, () => this.follow());
    // The contest's data is first loaded by the code for its badges. Until then, this event is ignored.
    ED.on(ACTIVITY_ALL_REFRESH, this, () => this.activityId !== null && this.follow());
  }

  /** Checks whether another contest has begun. If so, deletes the data of the old one, and loads the new one. */
  private follow() {
    // Only the first contest in the list counts. If there is none, the ID is empty, and the next
    // line treats a stored null as empty too, so nothing is cleared or requested when there was no
    // contest before either.
    const { activityId = '' } = DynamicActivityProxy.re.getActivityVOs(ForwardRank)[0] ?? {};
    if (activityId === (this.activityId ?? '')) return;
    this.clear();
    // Has to come after `clear`, which resets the ID to null. Storing it before the reply arrives
    // keeps a second event from sending the same request again. An empty ID is stored as well,
    // because the handler of ACTIVITY_ALL_REFRESH does nothing while the ID is null.
    this.activityId = activityId;
    if (activityId) void this.sendForwardRankInfo();
  }

  override clear() {
    this.activityId = null;
    this.info = this.myRank = this.lottery = null;
    this.ranks = [];
    this.records = [];
    this.score = processOf(undefined);
    this.pay = processOf(undefined);
    this.cost = processOf(undefined);
    this.bought = { special: [], flash: [], benefit: [] };
  }

  // ---- data tables

  private rows<Table extends keyof ActivityTables>(table: Table): readonly ActivityTables[Table][] {
    // Gives an empty list when the activity isn't there, so getters that take the first row return
    // undefined instead of failing.
    return DynamicActivityProxy.re.getActivityVO(ForwardRank)?.rows(table) ?? [];
  }

  getCurConfigRef() {
    return this.rows('forwardRankConfigRef')[0];
  }

  getScoreRefs() {
    return this.rows('forwardRankScoreRef');
  }

  /** Returns the last milestone that the score has reached. */
  getActivityScoreRef(score: number) {
    // Relies on rows sorted by rising `needScore`. With milestones at 100, 300 and 500, a score of
    // 350 gives the row for 300, and a score of 50 gives undefined.
    return this.getScoreRefs().findLast(({ needScore }) => needScore <= score);
  }

  getLotteryRefs() {
    return this.rows('forwardRankLotteryRef');
  }

  getLotteryProcessRef() {
    return this.rows('forwardRankLotteryProcessRef');
  }

  getLotteryRankCount() {
    return this.getCurConfigRef()?.lotteryRankCount ?? 0;
  }

  getSpecialBuyRef() {
    return this.rows('forwardRankSpecialBuyRef');
  }

  getFlashSaleRef() {
    return this.rows('forwardRankFlashSaleRef')[0];
  }

  getAccPayProcessRef() {
    return forSale(this.rows('forwardRankAccPayRef'));
  }

  getCostProcessRef() {
    return this.rows('forwardRankAccCostRef');
  }

  getBenefitRef() {
    return this.rows('forwardRankBenefitRef');
  }

  // ---- ranks, score and purchases

  getRanks(): readonly CommonRankVO[] {
    return this.ranks;
  }

  getMyRank() {
    // Null until the server has sent the player's rank. Otherwise, each call builds a new object,
    // so a result that was read earlier doesn't follow later changes.
    return this.myRank && { myRank: this.myRank.getRank(), myScore: this.myRank.myScore() };
  }

  getScoreInfo() {
    return this.score;
  }

  getlotteryInfo() {
    return this.lottery;
  }

  getserverRecords(): readonly CmdForwardRankRecord[] {
    return this.records;
  }

  getspecialBuyInfo(): readonly CmdForwardRankBuyInfo[] {
    return this.bought.special;
  }

  getflashSaleInfo() {
    return this.bought.flash[0];
  }

  getpayInfo() {
    return this.pay;
  }

  getcostInfo() {
    return this.cost;
  }

  getbenefitBuyInfo(refId: number) {
    // Undefined means that the server has reported no purchase of this pack.
    return this.bought.benefit.find((info) => info.refId === refId);
  }

  getbenefitBuyCount() {
    // Adds up the purchases of all benefit packs: two of one and one of another give 3.
    return this.bought.benefit.reduce((sum, { buyCount }) => sum + buyCount, 0);
  }

  // ---- requests

  async sendForwardRankInfo() {
    const reply = await SocketClient.it.send(CmdCode.ForwardRankInfo);
    // Has to be read before `info` is replaced below. It is true again after `clear`, so a new
    // contest also updates the city screen, but a repeated load of the same one doesn't.
    const isFirst = !this.info;
    this.activityId = reply.activityId;
    // An empty ID in the reply means that there is no contest, and `info` stays null even though
    // the other fields are filled.
    this.info = reply.activityId ? { title: reply.title, endTime: longToNumber(reply.endTime) } : null;
    this.lottery = processOf(reply.lottery);
    this.pay = processOf(reply.pay);
    this.cost = processOf(reply.cost);
    this.records = reply.records;
    this.bought = { special: reply.specialBuy, flash: reply.flashSale, benefit: reply.benefitBuy };
    this.sendNotification(CmdCode.ForwardRankInfo);
    // The contest's button on the city screen appears only after this data has loaded.
    if (isFirst && this.info) EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  async sendForwardRank() {
    const { rankInfos, myRank, processIds } = await SocketClient.it.send(CmdCode.ForwardRank);
    this.ranks = rankInfos.map((row, index) => new CommonRankVO(row, 0, index));
    this.takeMyRank(myRank);
    // The claimed score rewards come with the ranks and not with `ForwardRankInfo`, so they are
    // unknown until this request has been answered.
    this.score.processIds = processIds;
    this.sendNotification(CmdCode.ForwardRank);
  }

  private takeMyRank(myRank: CmdMyRankInfoVO | undefined) {
    // A message without the player's rank leaves the last known one in place.
    if (myRank) this.myRank = new CommonMyRankVO().setCommonMyRankVO(myRank);
  }

  async sendForwardRankLottery(times: DynamicLotteryTimes) {
    const reply = await SocketClient.it.send(CmdCode.ForwardRankLottery, { times });
    // The reply holds the new total, not the number of spins to add. `lottery` may be null here if
    // `clear` ran while the request was under way.
    if (this.lottery) this.lottery.totalCount = longToNumber(reply.totalCount);
    this.sendNotification(CmdCode.ForwardRankLottery, [ItemUtils.server2itemList(reply.reward), reply.refIds]);
  }

  async sendForwardRankLotteryRank() {
    const { rankInfos, myRank } = await SocketClient.it.send(CmdCode.ForwardRankLotteryRank);
    const ranks = rankInfos.map((row, index) => new CommonRankVO(row, 0, index));
    // Both a missing entry and rank 0 become -1, which `??` would not do for 0. Rank 7 stays 7.
    const own = { myRank: myRank?.myRank || -1, myScore: longToNumber(myRank?.myScore) };
    this.sendNotification(CmdCode.ForwardRankLotteryRank, [ranks, own]);
  }

  async sendForwardRankLotteryProcessReward(refId: number) {
    const reply = await SocketClient.it.send(CmdCode.ForwardRankLotteryProcessReward, { refId });
    // Reads `this.lottery` only after the reply, so the claim is recorded in the current object
    // even if the data was loaded again in the meantime.
    this.claimed(CmdCode.ForwardRankLotteryProcessReward, this.lottery, reply);
  }

  async sendForwardRankScoreProcessReward(refId: number) {
    const reply = await SocketClient.it.send(CmdCode.ForwardRankScoreProcessReward, { refId });
    this.claimed(CmdCode.ForwardRankScoreProcessReward, this.score, reply);
  }

  async sendForwardRankAccPayReward(refId: number) {
    const reply = await SocketClient.it.send(CmdCode.ForwardRankAccPayReward, { refId });
    this.claimed(CmdCode.ForwardRankAccPayReward, this.pay, reply);
  }

  async sendForwardRankAccCostReward(refId: number) {
    const reply = await SocketClient.it.send(CmdCode.ForwardRankAccCostReward, { refId });
    this.claimed(CmdCode.ForwardRankAccCostReward, this.cost, reply);
  }

  /**
   * Shared end of the four claim requests. It builds a new list instead of adding to the old one,
   * so lists handed out earlier don't change: [3] and a claim of 5 give [3, 5]. Without a progress
   * record, the items are still shown.
   */
  private claimed(code: PlainNews, process: Process | null, { refId, reward }: { refId: number; reward: CmdItemVO[] }) {
    if (process) process.processIds = [...process.processIds, refId];
    this.tell(code, reward);
  }

  async sendForwardRankSpecialBuy(refId: number) {
    const reply = await SocketClient.it.send(CmdCode.ForwardRankSpecialBuy, { refId });
    this.sold(CmdCode.ForwardRankSpecialBuy, 'special', reply);
  }

  async sendForwardRankFlashSale(refId: number) {
    const reply = await SocketClient.it.send(CmdCode.ForwardRankFlashSale, { refId });
    this.sold(CmdCode.ForwardRankFlashSale, 'flash', reply);
  }

  async sendForwardRankBenefitBuy(refId: number) {
    const reply = await SocketClient.it.send(CmdCode.ForwardRankBenefitBuy, { refId });
    this.sold(CmdCode.ForwardRankBenefitBuy, 'benefit', reply);
  }

  private sold(code: PlainNews, sale: Sale, { info, reward }: { info?: CmdForwardRankBuyInfo; reward: CmdItemVO[] }) {
    // Replaces the earlier record of the same pack, so that its purchases aren't counted twice in
    // `getbenefitBuyCount`. The new record goes to the end: with packs 1 and 2 stored, buying 1
    // again gives the order 2, 1.
    if (info) this.bought[sale] = [...this.bought[sale].filter(({ refId }) => refId !== info.refId), info];
    this.tell(code, reward);
  }

  private tell(code: PlainNews, reward: CmdItemVO[]) {
    showGains(reward);
    this.sendNotification(code);
  }
}
