/**
 * State and requests of the silk road (丝绸之路): the player's caravan buys trade goods in one city and sells them in
 * another.
 */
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

/** Value of `type` for trade goods. Items of other types take no space in the caravan and can't be sold. */
const TRADE_GOODS = 1;

/** Trade goods of one kind that the player buys or sells. */
export type Parcel = Pick<CmdSilkRoadItem, 'itemRefId' | 'count' | 'price' | 'index'>;

/** Leaderboard of the traders with the highest profit in a week. */
interface Board {
  rows: CmdRankInfoVO[];
  mine: CmdMyRankInfoVO | null;
  /** Number of the last page that has been loaded. */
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

  // ---- the player's caravan and its goods

  /** Requests the state of the caravan. */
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

  /** Moves the caravan to another city. */
  async send7001(cityRefId: number) {
    const { curCity } = await SocketClient.it.send(CmdCode.SilkRoadStart, { cityRefId });
    const before = this.curCity;
    this.curCity = curCity;
    this.sendNotification(CmdCode.SilkRoadStart, [before, curCity]);
  }

  /** Buys trade goods, and puts them into the caravan's first free slot. */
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

  /** Sells trade goods in the current city. */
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

  /**
   * Trades automatically in one city: in the current city if `localDeal` is true, otherwise in the next one, to which
   * the caravan travels first.
   */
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

  /** Returns how many units of trade goods the caravan carries. */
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

  // ---- stocks and prices in the cities

  /** Requests how many trade goods a city has left. The id 0 stands for all cities. */
  async send7006(cityRefId = 0) {
    this.cityInfos = (await SocketClient.it.send(CmdCode.SilkRoadCityInfo, { cityRefId })).cityInfo;
    this.sendNotification(CmdCode.SilkRoadCityInfo);
  }

  /** Requests the prices of one kind of trade goods in all cities. */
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

  // ---- events on the road

  /**
   * Sends the player's choice in an event: an option (`index`), a talent (staff member) who helps, or a bet on two
   * dice. `moreAndLess` is true if the player bets that the dice show a high sum.
   */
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

  // ---- leaderboards

  /** Loads the next page of a leaderboard, or the first page again if `reset` is true. */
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
    // If the leaderboard was reset meanwhile, the reply belongs to the old one, and the new one is still loading.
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
