/** The player's suit show as the server last told it. */
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../core/config/ClothingSuitRefMgr';
import { longToNumber } from '../../core/util/longToNumber';
import type {
  CmdClothingSuitShowChooseInfo,
  CmdClothingSuitShowGlobalInfo,
  CmdClothingSuitShowHelp,
  CmdClothingSuitShowProfit,
  CmdClothingSuitShowSeat,
  CmdClothingSuitShowVisitRspMsg,
} from '../../gen/proto/suitShow_pb';
import { ItemUtils } from '../item/ItemUtils';
import { GlobalData } from '../player/GlobalData';
import { ClothingSuitShowRefMgr } from './ClothingSuitShowRefMgr';
import { buffOf, extraOf } from './income';

/** A suit for a theme's seat: hers, or lent to her. */
export interface ThemeSuit {
  clothingSuitRef: ClothingSuitRef;
  /** Whose it is. */
  tarPlayerId: number;
  /** Both are the caller's. */
  labMinuteNum: number;
  isLock: number;
}

/** What replies may carry. */
export interface SuitShowNews {
  globalInfo?: CmdClothingSuitShowGlobalInfo;
  seats?: readonly CmdClothingSuitShowSeat[];
  profit?: CmdClothingSuitShowProfit;
  asks?: readonly CmdClothingSuitShowHelp[];
  chooseInfo?: readonly CmdClothingSuitShowChooseInfo[];
  receiveInfo?: readonly CmdClothingSuitShowHelp[];
}

export const EMPTY = -1;

export class ClothingSuitShowBO {
  private globalInfo: CmdClothingSuitShowGlobalInfo | undefined;
  private seats: readonly CmdClothingSuitShowSeat[] = [];
  private profit: CmdClothingSuitShowProfit | undefined;
  private asks: readonly CmdClothingSuitShowHelp[] = [];
  private chooseInfo: readonly CmdClothingSuitShowChooseInfo[] = [];
  private receiveInfo: readonly CmdClothingSuitShowHelp[] = [];
  /** Somebody else's show. */
  visited: CmdClothingSuitShowVisitRspMsg | null = null;

  /** Takes over what a reply or a push carries; the rest stays. */
  take({ globalInfo, seats, profit, asks, chooseInfo, receiveInfo }: SuitShowNews) {
    if (globalInfo) this.globalInfo = globalInfo;
    if (seats) this.seats = seats;
    if (profit) this.profit = profit;
    if (asks) this.asks = asks;
    if (chooseInfo) this.chooseInfo = chooseInfo;
    if (receiveInfo) this.receiveInfo = receiveInfo;
  }

  // ---- the theme and its seats

  getGlobalInfo() {
    return { type: this.globalInfo?.type ?? 0, startTime: longToNumber(this.globalInfo?.startTime ?? 0) };
  }

  getCurClothingSuitShowRef() {
    return ClothingSuitShowRefMgr.it.getClothingSuitShowRefById(this.getGlobalInfo().type);
  }

  getCurClothingSuitShowSuitTypeRefIds(): number[] {
    const theme = this.getCurClothingSuitShowRef();
    return theme ? [theme.suitTypeRefId] : [];
  }

  getCmdClothingSuitShowSeatInfos(themeId: number) {
    return this.seats.filter(({ type }) => type === themeId);
  }

  getCmdClothingSuitShowSeatInfo(themeId: number, seatRefId: number) {
    return this.getCmdClothingSuitShowSeatInfos(themeId).find((seat) => seat.seatRefId === seatRefId);
  }

  /** The seat of a suit, or of one player's copy of it. */
  getSuitRefIdClothingSuitShowSeatInfo(themeId: number, suitRefId: number, ownerId = 0) {
    return this.getCmdClothingSuitShowSeatInfos(themeId).find(
      ({ suitRefId: id, playerId }) => playerId !== EMPTY && id === suitRefId && (!ownerId || playerId === ownerId),
    );
  }

  // ---- income

  /** What a theme's suits add in per cent; the present theme decides on each. */
  private buffIn(themeId: number) {
    const types = this.getCurClothingSuitShowSuitTypeRefIds();
    return this.getCmdClothingSuitShowSeatInfos(themeId).reduce((sum, { playerId, suitRefId }) => {
      const suit = playerId > 0 ? ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId) : undefined;
      return sum + (suit ? buffOf(suit, types) : 0);
    }, 0);
  }

  /** What a minute brings without any suit. */
  getBase(themeId: number): number {
    const theme = ClothingSuitShowRefMgr.it.getClothingSuitShowRefById(themeId);
    return ItemUtils.design2itemList(theme?.showReward)[0]?.count ?? 0;
  }

  getExtra(themeId: number, base = this.getBase(themeId)) {
    return extraOf(base, this.buffIn(themeId));
  }

  getTotal(themeId: number, base = this.getBase(themeId)) {
    return base + this.getExtra(themeId, base);
  }

  // ---- what was earned

  getCalculatedTime() {
    return longToNumber(this.profit?.calculatedTime ?? 0);
  }

  getAccRewardTime() {
    return this.profit?.accRewardTime ?? 0;
  }

  getReward() {
    const reward = this.profit?.reward;
    return reward ? ItemUtils.server2itemList([reward])[0] : null;
  }

  clerReward() {
    if (this.profit) this.profit.reward = undefined;
  }

  // ---- friends' suits

  getThemeSuit(suitTypeRefId: number): ThemeSuit[] {
    const entry = (clothingSuitRef: ClothingSuitRef, tarPlayerId: number) => ({
      clothingSuitRef,
      tarPlayerId,
      labMinuteNum: 0,
      isLock: 0,
    });
    const suits = ClothingSuitRefMgr.it.getAllRefs().filter((suit) => suit.suitTypeRefId === suitTypeRefId);
    const own = suits.map((suit) => entry(suit, GlobalData.player.playerId));
    const lent = this.getAskClothingSuitShowHelp().flatMap(({ isAgree, suitRefId, targetId }) => {
      const suit = isAgree ? suits.find(({ refId }) => refId === suitRefId) : undefined;
      return suit ? entry(suit, targetId) : [];
    });
    return [...own, ...lent];
  }

  getAskClothingSuitShowHelp() {
    return this.asks;
  }

  getChooseInfo() {
    return this.chooseInfo;
  }

  getReceiveInfo() {
    return this.receiveInfo;
  }

  /** -1 for no, 1 when it was lent, 2 while the friend hasn't answered. */
  isRequestClothingSuit(friendId: number, suitRefId: number) {
    const ask = this.asks.find((one) => one.targetId === friendId && one.suitRefId === suitRefId);
    if (!ask) return -1;
    return ask.isAgree ? 1 : 2;
  }
}
