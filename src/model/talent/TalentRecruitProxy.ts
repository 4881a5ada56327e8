/** State and requests of recruiting (伙伴招募): players draw talents (staff members), and can put two on a wish list. */
import { ConstantRefMgr } from '../../core/config/ConstantRefMgr';
import { eFnId } from '../../core/defs/eFnId';
import { eITEM_TYPE } from '../../core/defs/eITEM_TYPE';
import { eItem } from '../../core/defs/eItem';
import { NotifyName } from '../../core/defs/NotifyName';
import { WishType } from '../../core/defs/WishType';
import { longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type {
  CmdWishListItem,
  CmdWishTreeInfo,
  CmdWishTreeInfoRspMsg,
  CmdWishTreeRspMsg,
} from '../../gen/proto/wishTree_pb';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import type { WishTreeCostType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { showGains } from '../item/showGains';
import { NEVER_FREE } from '../lottery/drawPrice';
import { PoolInfoRefMgr } from '../lottery/PoolInfoRefMgr';
import { PoolItemRefMgr } from '../lottery/PoolItemRefMgr';
import { PoolRefMgr } from '../lottery/PoolRefMgr';
import { TalentProxy } from './TalentProxy';

const { p2, prePath } = RPPathMgr;
const DRAWS_AT_ONCE = 10;

/** Data of the notification that follows a prize draw. */
export type DrawResult = readonly [costType: WishTreeCostType, points: ItemVO[], rewards: ItemVO[]];

export class TalentRecruitProxy extends BaseProxy {
  static override readonly NAME = 'TalentRecruitProxy';
  /** Types of draws: with tickets, or with points. */
  static readonly TypeTicket = 0;
  static readonly TypePoint = 1;
  static readonly TicketId = eItem.ZhaoMuQuan;
  static readonly PointId = eItem.FriendNum;
  /** Ids of the prize pools: for draws with tickets, and for draws with points. */
  static readonly lotteryIds: readonly number[] = [WishType.TALENT1, WishType.TALENT2];
  /** Group of the best prizes. Players are sure to get one of them after a certain number of draws. */
  static readonly lotteryPoolId = 508;
  static readonly taskPointId = eItem.TaskActivityNum;
  /** How many talents the player can wish for at the same time. */
  static readonly wishCount = 2;

  static get re() {
    return registered(this);
  }

  private wishIds: number[] = [];
  private recruitedIds: number[] = [];
  /** Prize pools as the server last sent them, by id. */
  private readonly pools = new Map<number, Omit<CmdWishTreeInfo, 'refId' | '$typeName'>>();
  private recruits: { talents: number[]; fragments: number[] } | null = null;
  private oldTalentRefIds: number[] = [];

  override onRegister() {
    SocketClient.it.on(CmdCode.WishListBc, this, ({ items }: { items: CmdWishListItem[] }) => {
      this.setRecruitId(items);
      this.sendNotification(CmdCode.WishListBc);
    });
  }

  override getInitReqFns() {
    return [{ cmdCode: CmdCode.WishListInfo, fn: ({ items }: { items: CmdWishListItem[] }) => this.onWishes(items) }];
  }

  override clear() {
    this.wishIds = [];
    this.recruitedIds = [];
    this.pools.clear();
    this.recruits = null;
    this.oldTalentRefIds = [];
  }

  /** Reloads the wish list, because the server removes fulfilled wishes at the end of the day. */
  override async dealOClock() {
    await this.requestWishListInfo();
  }

  // ---- wish list: talents that the player hopes to draw

  async requestWishListInfo() {
    const { items } = await SocketClient.it.send(CmdCode.WishListInfo, {});
    this.onWishes(items);
  }

  private onWishes(items: readonly CmdWishListItem[]) {
    this.setRecruitId(items);
    this.sendNotification(CmdCode.WishListInfo);
  }

  async requestWishListChange(ids: readonly number[]) {
    const wishes = ids.map((refId, index) => ({ index, refId }));
    const { items } = await SocketClient.it.send(CmdCode.WishListChange, { items: wishes });
    this.setRecruitId(items);
    this.sendNotification(CmdCode.WishListChange);
  }

  /** Saves the wish list from the server, without wishes that were fulfilled on an earlier day. */
  private setRecruitId(items: readonly CmdWishListItem[]) {
    for (const { index, refId, status, time } of items) {
      if (index < 0 || index >= TalentRecruitProxy.wishCount) continue;
      const at = longToNumber(time);
      const isToday = at > 0 && TimerUtils.isToday(at);
      const isOver = !!status && !isToday;
      this.wishIds[index] = isOver ? 0 : refId;
      this.recruitedIds[index] = status && isToday ? refId : 0;
    }
  }

  getWishIds() {
    return [...this.wishIds];
  }

  isRecruited(talentId: number) {
    return this.recruitedIds.includes(talentId);
  }

  isSetAllWishList() {
    return !OpenMgr.checkOpenId(eFnId.talentRecruitWish) || !this.wishIds.includes(0);
  }

  getWishListUnlockCount() {
    return Number.parseInt(ConstantRefMgr.it.getConstantRefById('WISH_LIST_UNLOCK_RECRUIT_COUNT')?.value ?? '0', 10);
  }

  // ---- prize draws

  async requestLotteryInfo(type: number) {
    const request = { refId: TalentRecruitProxy.lotteryIds[type] };
    const { infos }: CmdWishTreeInfoRspMsg = await SocketClient.it.send(CmdCode.WishTreeInfo, request);
    this.postLotteryInfo(infos[0]);
  }

  postLotteryInfo(info?: CmdWishTreeInfo) {
    if (!info) return;
    this.pools.set(info.refId, info);
    this.sendNotification(CmdCode.WishTreeInfo);
  }

  /** Draws prizes. The caller has to check first that the player can pay. */
  async requestLottery(type: number, costType: WishTreeCostType) {
    this.oldTalentRefIds = TalentProxy.re.getTalentRefIds();
    const refId = TalentRecruitProxy.lotteryIds[type];
    this.postLottery(await SocketClient.it.send(CmdCode.WishTree, { refId, costType }));
  }

  private postLottery(reply: CmdWishTreeRspMsg) {
    this.pools.set(reply.refId, reply);
    const points = ItemUtils.design2itemList(PoolInfoRefMgr.it.getPoolInfoRefById(reply.refId)?.point ?? '');
    const isPoint = ({ itemRefId }: ItemVO) => points.some((point) => point.itemRefId === itemRefId);
    const rewards = ItemUtils.server2itemList(reply.reward);
    const result: DrawResult = [reply.costType, rewards.filter(isPoint), rewards.filter((item) => !isPoint(item))];
    this.sendNotification(CmdCode.WishTree, result);
  }

  private stateOf(type: number) {
    return this.pools.get(TalentRecruitProxy.lotteryIds[type]);
  }

  getLotteryCount(type: number): number {
    const { lotteryPoolId } = TalentRecruitProxy;
    return this.stateOf(type)?.times.find(({ refId }) => refId === lotteryPoolId)?.times ?? 0;
  }

  getTotalCount(type: number): number {
    return this.stateOf(type)?.totalCount ?? 0;
  }

  getDiamondNum(type: number): number {
    return this.stateOf(type)?.diamondNum ?? 0;
  }

  /**
   * Returns the time of the next free draw. Returns a huge number if these draws are never free, or if the prize pool
   * hasn't loaded yet.
   */
  getLotteryFreeTime(type: number): number {
    const row = PoolInfoRefMgr.it.getPoolInfoRefById(TalentRecruitProxy.lotteryIds[type]);
    const state = this.stateOf(type);
    return state && row?.freeDuration !== NEVER_FREE ? longToNumber(state.freeTime) : Number.MAX_SAFE_INTEGER;
  }

  hasFreeLotteryByType(type: number) {
    return this.getLotteryFreeTime(type) <= TimerUtils.serverTime;
  }

  hasFreeLottery() {
    return (
      this.hasFreeLotteryByType(TalentRecruitProxy.TypeTicket) ||
      this.hasFreeLotteryByType(TalentRecruitProxy.TypePoint)
    );
  }

  hasTenTicket() {
    return ItemUtils.getResItemNum(TalentRecruitProxy.TicketId) >= DRAWS_AT_ONCE;
  }

  hasTenPoint() {
    const row = PoolInfoRefMgr.it.getPoolInfoRefById(WishType.TALENT2);
    const [price] = ItemUtils.design2itemList(row?.tenPrice ?? '');
    return !!price && ItemUtils.getResItemNum(TalentRecruitProxy.PointId) >= price.count;
  }

  /** Returns true if the player didn't have this talent before the latest draw. A second call returns false. */
  isNewTalent(talentId: number) {
    const isNew = !this.oldTalentRefIds.includes(talentId);
    if (isNew) this.oldTalentRefIds.push(talentId);
    return isNew;
  }

  // ---- possible prizes

  getAllRecruitIds() {
    return [...this.prizes.talents];
  }

  getAllRecruitFragmentIds() {
    return [...this.prizes.fragments];
  }

  private get prizes() {
    this.recruits ??= readPrizes();
    return this.recruits;
  }

  /** Returns the weekdays on which the player can wish for a talent, from 1 for Monday. Empty for every day. */
  getClassRefIdPoolOptions(classId: number, itemId: number): readonly number[] {
    const isIt = ({ classRefId, itemRefId }: { classRefId: number; itemRefId: string }) =>
      classRefId === classId && ItemUtils.design2itemList(itemRefId)[0]?.itemRefId === itemId;
    return PoolItemRefMgr.it.getAllRefs().find(isIt)?.option ?? [];
  }

  // ---- rewards for recruiting tasks

  showRewardView(reward: readonly CmdItemVO[]) {
    const items = ItemUtils.server2itemList(reward);
    const at = items.findLastIndex(({ itemRefId }) => itemRefId === TalentRecruitProxy.taskPointId);
    const [points] = at < 0 ? [] : items.splice(at, 1);
    const extra = points && `${points.getItemConfig()?.name} + ${points.count}`;
    const closed = () => EventCenter.event(NotifyName.TALENT_RECRUIT_TASK_REWARD, points);
    showGains(items, { closed, text: extra });
  }

  // ---- paths of badges

  getTalentRecruitPath() {
    return prePath(eFnId.talentRecruit);
  }

  getTalentRecruitFreePath() {
    return p2(this.getTalentRecruitPath(), 'Free');
  }

  getTalentRecruitTenTicketPath() {
    return p2(this.getTalentRecruitPath(), 'TenTicket');
  }

  getTalentRecruitTenPointPath() {
    return p2(this.getTalentRecruitPath(), 'TenPoint');
  }

  getTalentRecruitShopPath() {
    return p2(this.getTalentRecruitPath(), 'TalentShop');
  }

  /**
   * Key of the badge for free slots in the wish list. It isn't below the recruiting badge in the tree of badges,
   * because free slots shouldn't turn on the recruiting badge.
   */
  getTalentRecruitWishPath() {
    return `${this.getTalentRecruitPath()}Wish`;
  }
}

/** Returns all talents and fragments in the prize pools, the best quality first. */
function readPrizes() {
  const { lotteryIds } = TalentRecruitProxy;
  const classes = PoolRefMgr.it.getAllRefs().filter(({ poolRefId }) => lotteryIds.includes(poolRefId));
  const ids = new Set(classes.map(({ classRefId }) => classRefId));
  const items = PoolItemRefMgr.it
    .getAllRefs()
    .filter(({ classRefId }) => ids.has(classRefId))
    .flatMap(({ itemRefId }) => ItemUtils.design2itemList(itemRefId)[0] ?? [])
    .map((item) => ({ id: item.itemRefId, ...item.getItemConfig() }));
  const idsOf = (type: number) => [
    ...new Set(
      items
        .filter((item) => item.type === type)
        .sort((a, b) => (b.order ?? 0) - (a.order ?? 0))
        .map(({ id }) => id),
    ),
  ];
  return { talents: idsOf(eITEM_TYPE.talent), fragments: idsOf(eITEM_TYPE.talentFragment) };
}
