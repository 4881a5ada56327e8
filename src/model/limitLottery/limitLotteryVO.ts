/**
 * The player's state in the magpie tree activity (鹊桥许愿), a lottery for clothes: free draws, exchanges, tasks and packs.
 */
import type {
  CmdLimitLotteryCountVO,
  CmdLimitLotteryInfoRspMsg,
  CmdLimitLotteryPlayerVO,
  CmdLimitLotteryTaskVO,
} from '../../gen/proto/limitLottery_pb';
import { CmdEnumActivityType, TaskState } from '../../runtime/net/protocol/enums';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { forSale } from '../recharge/forSale';

export class limitLotteryVO {
  private freeTimes: number | undefined;
  private vipExp = 0;
  private readonly exchanged = new Map<number, number>();
  private readonly gifts = new Map<number, number>();
  private readonly tasks = new Map<number, CmdLimitLotteryTaskVO>();

  // ---- updates from the server

  setData({ playerInfo, exchangeInfos, tasks, gifts, vipExp }: CmdLimitLotteryInfoRspMsg) {
    this.clear();
    if (playerInfo) this.setCmdLimitLotteryPlayerInfo(playerInfo);
    for (const info of exchangeInfos) this.setExchangeInfo(info);
    for (const gift of gifts) this.setLimitLotteryBuy(gift);
    this.setLimitLotteryTasks(tasks);
    this.setVipExp(vipExp);
  }

  clear() {
    this.freeTimes = undefined;
    this.vipExp = 0;
    for (const kept of [this.exchanged, this.gifts, this.tasks]) kept.clear();
  }

  setCmdLimitLotteryPlayerInfo({ dailyFreeTimes }: CmdLimitLotteryPlayerVO) {
    this.freeTimes = dailyFreeTimes;
  }

  setExchangeInfo({ refId, count }: CmdLimitLotteryCountVO) {
    this.exchanged.set(refId, count);
  }

  setLimitLotteryTasks(tasks: readonly CmdLimitLotteryTaskVO[]) {
    for (const task of tasks) this.setLimitLotteryTask(task);
  }

  setLimitLotteryTask(task: CmdLimitLotteryTaskVO) {
    this.tasks.set(task.refId, task);
  }

  setLimitLotteryBuy({ refId, count }: CmdLimitLotteryCountVO) {
    this.gifts.set(refId, count);
  }

  setVipExp(vipExp: number) {
    this.vipExp = vipExp;
  }

  // ---- activity and its data tables

  getDynamicVO() {
    return DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.LimitLottery);
  }

  private rows<Table extends keyof ActivityTables>(table: Table) {
    return this.getDynamicVO()?.rows(table) ?? [];
  }

  getLimitLotteryConfigRef() {
    return this.rows('limitLotteryConfigRef')[0];
  }

  getLimitLotteryPoolRefs() {
    return this.rows('limitLotteryPoolRef');
  }

  getLimitLotteryExchangeRefs() {
    return this.rows('limitLotteryExchangeRef');
  }

  getLimitLotteryTaskRefs() {
    return this.rows('limitLotteryTaskRef');
  }

  getLimitLotteryGiftRefs() {
    return forSale(this.rows('limitLotteryGiftRef'));
  }

  // ---- state of the player

  /** True once the server has sent the player's state. */
  get isKnown() {
    return this.freeTimes !== undefined;
  }

  /**
   * Returns how many free draws the player has used today. Infinity until the server has sent the number: otherwise a
   * draw could seem free, and the player would pay for it without being asked.
   */
  getDailyFreeTimes() {
    return this.freeTimes ?? Number.POSITIVE_INFINITY;
  }

  /** VIP experience that the player has got from payments during the activity. */
  getVipExp() {
    return this.vipExp;
  }

  getExchangInfo(refId: number) {
    return this.exchanged.get(refId) ?? 0;
  }

  getBuyCountDaily(giftId: number) {
    return this.gifts.get(giftId) ?? 0;
  }

  getTaskState(refId: number): TaskState {
    return this.tasks.get(refId)?.state ?? TaskState.Accepted;
  }

  getTaskGuage(refId: number) {
    return this.tasks.get(refId)?.progress ?? 0;
  }
}
