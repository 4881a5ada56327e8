/** What the player has in the limited lottery that runs. */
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

  // ---- what the server tells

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

  // ---- what it is about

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

  // ---- what she has

  /** The server has told. */
  get isKnown() {
    return this.freeTimes !== undefined;
  }

  /** The free draws that she has used today; until that is known, none is left, or she would pay unasked. */
  getDailyFreeTimes() {
    return this.freeTimes ?? Number.POSITIVE_INFINITY;
  }

  /** What she has paid since it began, as experience. */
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
