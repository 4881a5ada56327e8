/** The player's caravan: where it stands, what it carries, what waits on the road, and how traders rank by their profit. */
import { eItem } from '../../core/defs/eItem';
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import type { CmdMyRankInfoVO, CmdRankInfoVO } from '../../gen/proto/rank_pb';
import type {
  CmdSilkRoadCityVO,
  CmdSilkRoadDealEventRspMsg,
  CmdSilkRoadDealResult,
  CmdSilkRoadEventBC,
  CmdSilkRoadEventVO,
  CmdSilkRoadInfoRspMsg,
  CmdSilkRoadItem,
  CmdSilkRoadLastRankTipsBC,
  CmdSilkRoadPriceVO,
  CmdSilkRoadRankTips,
} from '../../gen/proto/silkRoad_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemVO } from '../item/ItemVO';
import { showGains } from '../item/showGains';
import { SilkRoadRefMgr } from './SilkRoadRefMgr';

declare global {
  interface NewsBodies {
    [CmdCode.SilkRoadDealEvent]: CmdSilkRoadDealEventRspMsg;
    [CmdCode.SilkRoadStart]: [number, number];
  }
}

/** Other things are carried, too, but fill no room and are never sold. */
const TRADE_GOODS = 1;

/** Goods to buy or sell. */
export type Parcel = Pick<CmdSilkRoadItem, 'itemRefId' | 'count' | 'price' | 'index'>;

interface Board {
  rows: CmdRankInfoVO[];
  mine: CmdMyRankInfoVO | null;
  /** The last page that has come. */
  page: number;
  total: number;
  isAsking: boolean;
}

const emptyBoard = (): Board => ({ rows: [], mine: null, page: 0, total: 0, isAsking: false });

export class SilkRoadProxy extends BaseProxy {
  static override readonly NAME = 'SilkRoadProxy';

  static get re() {
    return registered(this);
  }

  private items: CmdSilkRoadItem[] = [];
  private curCity = 0;
  private events: CmdSilkRoadEventVO[] = [];
  private closeDeal = false;
  private lastRankTips: CmdSilkRoadRankTips[] = [];
  private cityInfos: CmdSilkRoadCityVO[] = [];
  private readonly prices = new Map<number, CmdSilkRoadPriceVO>();
  private results: CmdSilkRoadDealResult[] = [];
  private thisWeek = emptyBoard();
  private lastWeek = emptyBoard();

  override onRegister() {
    SocketClient.it.on(CmdCode.SilkRoadEventBc, this, this.onBC7014);
    SocketClient.it.on(CmdCode.SilkRoadLastRankTipsBc, this, this.onBC6901);
    SocketClient.it.on(CmdCode.HourRefreshBc, this, () => this.send7006());
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.SilkRoadInfo, fn: (reply: CmdSilkRoadInfoRspMsg) => this.post7000(reply) };
  }

  override clear() {
    this.items = [];
    this.curCity = 0;
    this.events = [];
    this.closeDeal = false;
    this.lastRankTips = [];
    this.cityInfos = [];
    this.prices.clear();
    this.results = [];
    this.thisWeek = emptyBoard();
    this.lastWeek = emptyBoard();
  }

  // ---- the caravan

  async send7000() {
    this.post7000(await SocketClient.it.send(CmdCode.SilkRoadInfo, {}));
  }

  private post7000({ items, curCity, event, closeDeal, lastRankTips }: CmdSilkRoadInfoRspMsg) {
    this.items = items;
    this.curCity = curCity;
    this.events = event;
    this.closeDeal = closeDeal;
    this.lastRankTips = lastRankTips.sort(byRank);
    this.sendNotification(CmdCode.SilkRoadInfo);
  }

  /** Moves on to another city. */
  async send7001(cityRefId: number) {
    const { curCity } = await SocketClient.it.send(CmdCode.SilkRoadStart, { cityRefId });
    const before = this.curCity;
    this.curCity = curCity;
    this.sendNotification(CmdCode.SilkRoadStart, [before, curCity]);
  }

  /** The parcel takes the first free place in the hold. */
  async send7003(parcel: Omit<Parcel, 'index'>) {
    const buyItem = { ...parcel, index: this.freePlace() };
    const { itemRepertory, items } = await SocketClient.it.send(CmdCode.SilkRoadBuy, { buyItem });
    const city = this.getCityInfo(this.curCity);
    if (city) city.itemRepertory = itemRepertory;
    this.items = items;
    this.sendNotification(CmdCode.SilkRoadBuy);
  }

  private freePlace() {
    let place = 1;
    for (const { index } of this.items) {
      if (index !== place) break;
      place++;
    }
    return place;
  }

  async send7019(saleItems: readonly Parcel[]) {
    const reply = await SocketClient.it.send(CmdCode.SilkRoadSale, {
      saleItems: saleItems.map(({ itemRefId, count, price, index }) => ({ itemRefId, count, price, index })),
    });
    this.items = reply.items;
    this.sendNotification(CmdCode.SilkRoadSale);
    const gains = [
      new ItemVO(eItem.SILK_ROAD_COIN1, reply.saleReward),
      new ItemVO(eItem.SILK_ROAD_COIN, reply.rewardSilkCoin),
    ].filter(({ count }) => count);
    if (gains.length) showGains(gains);
  }

  /** A step of the trade that runs by itself; the first one stays where the caravan stands. */
  async send6900(localDeal: boolean) {
    const { curCity, items, results } = await SocketClient.it.send(CmdCode.SilkRoadOneKeyDeal, { localDeal });
    this.curCity = curCity;
    this.items = items;
    this.results = results;
    this.sendNotification(CmdCode.SilkRoadOneKeyDeal);
  }

  getItems(onlyGoods = false): CmdSilkRoadItem[] {
    return onlyGoods ? this.items.filter(isGoods) : [...this.items];
  }

  getItem(itemRefId: number) {
    return this.items.find((item) => item.itemRefId === itemRefId) ?? null;
  }

  /** What fills the hold. */
  getItemCount() {
    return this.getItems(true).reduce((sum, { count }) => sum + count, 0);
  }

  getCurCity() {
    return this.curCity;
  }

  getClose() {
    return this.closeDeal;
  }

  getResults() {
    return this.results;
  }

  // ---- cities and prices

  async send7006(cityRefId = 0) {
    this.cityInfos = (await SocketClient.it.send(CmdCode.SilkRoadCityInfo, { cityRefId })).cityInfo;
    this.sendNotification(CmdCode.SilkRoadCityInfo);
  }

  async send7013(itemId: number) {
    const { priceInfo } = await SocketClient.it.send(CmdCode.SilkRoadPriceInfo, { itemId });
    if (!priceInfo) return;
    this.prices.set(itemId, priceInfo);
    this.sendNotification(CmdCode.SilkRoadPriceInfo, priceInfo);
  }

  getCityInfo(cityId: number) {
    return this.cityInfos.find(({ cityRefId }) => cityRefId === cityId) ?? null;
  }

  getPrice(itemRefId: number) {
    return this.prices.get(itemRefId);
  }

  // ---- what waits on the road

  async send7005(eventUniqueId: number, giveUp = false, index = 0, talentRefId = 0, moreAndLess = false) {
    const request = { eventUniqueId, giveUp, index, talentRefId, moreAndLess };
    const reply = await SocketClient.it.send(CmdCode.SilkRoadDealEvent, request);
    this.events = reply.event;
    this.sendNotification(CmdCode.SilkRoadDealEvent, reply);
  }

  private onBC7014({ events }: CmdSilkRoadEventBC) {
    this.events = events;
    this.sendNotification(CmdCode.SilkRoadEventBc);
  }

  getEvents() {
    return this.events;
  }

  // ---- the weeks' boards

  /** Asks for the next page, or with a reset for the first one. */
  async send7012(lastWeek: boolean, reset = false) {
    const week = lastWeek ? 'lastWeek' : 'thisWeek';
    if (reset) this[week] = emptyBoard();
    const board = this[week];
    if (board.isAsking || (board.total && board.total === board.rows.length)) return;
    board.isAsking = true;
    try {
      const request = { lastWeek, index: board.page + 1 };
      const { rankInfos, myRank, totalSize } = await SocketClient.it.send(CmdCode.SilkRoadProfitRank, request);
      board.page++;
      board.rows.push(...rankInfos);
      board.mine = myRank ?? null;
      board.total = totalSize;
    } finally {
      board.isAsking = false;
    }
    // Begun anew meanwhile, it waits for its own first page.
    if (board === this[week]) this.sendNotification(CmdCode.SilkRoadProfitRank);
  }

  getRankInfos(lastWeek: boolean) {
    return (lastWeek ? this.lastWeek : this.thisWeek).rows;
  }

  getMyRank(lastWeek: boolean) {
    return (lastWeek ? this.lastWeek : this.thisWeek).mine;
  }

  private onBC6901({ lastRankTips }: CmdSilkRoadLastRankTipsBC) {
    this.lastRankTips = lastRankTips.sort(byRank);
    this.sendNotification(CmdCode.SilkRoadLastRankTipsBc);
  }

  getLastRankTips(): readonly CmdSilkRoadRankTips[] {
    return this.lastRankTips;
  }
}

const byRank = (a: CmdSilkRoadRankTips, b: CmdSilkRoadRankTips) => a.rank - b.rank;
const isGoods = ({ itemRefId }: CmdSilkRoadItem) => SilkRoadRefMgr.it.getItemRef(itemRefId)?.type === TRADE_GOODS;
