/**
 * Data of the player's suit show (服饰展), where suits of clothes earn items. Contains the theme, the slots for suits, the
 * income, and suits borrowed from friends.
 */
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

/** Suit for a theme of the suit show. The player owns it, borrows it from a friend, or lacks some of its clothes. */
export interface ThemeSuit {
  clothingSuitRef: ClothingSuitRef;
  /** ID of the player who owns the suit. */
  tarPlayerId: number;
  /** Items that the suit earns per minute. `ClothingSuitShowThemeDialog` sets this field and `isLock`. */
  labMinuteNum: number;
  /** 2 if the suit can be put on show, 1 if the player doesn't own all its clothes. */
  isLock: number;
}

/** Data about the suit show that the server sends, either in a reply or without a request. */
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
  /** The suit show that the player visited last. */
  visited: CmdClothingSuitShowVisitRspMsg | null = null;

  /** Saves the data of a reply or a push. Data that the message doesn't contain stays as it was. */
  take({ globalInfo, seats, profit, asks, chooseInfo, receiveInfo }: SuitShowNews) {
    if (globalInfo) this.globalInfo = globalInfo;
    if (seats) this.seats = seats;
    if (profit) this.profit = profit;
    if (asks) this.asks = asks;
    if (chooseInfo) this.chooseInfo = chooseInfo;
    if (receiveInfo) this.receiveInfo = receiveInfo;
  }

  // ---- current theme, and slots for suits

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

  /** Returns the slot in which a suit is on show. With `ownerId`, only finds the suit that belongs to this player. */
  getSuitRefIdClothingSuitShowSeatInfo(themeId: number, suitRefId: number, ownerId = 0) {
    return this.getCmdClothingSuitShowSeatInfos(themeId).find(
      ({ suitRefId: id, playerId }) => playerId !== EMPTY && id === suitRefId && (!ownerId || playerId === ownerId),
    );
  }

  // ---- income of the suit show

  /**
   * Returns by how many percent the suits on show increase the income. Suits that match the current theme add more than
   * others.
   */
  private buffIn(themeId: number) {
    const types = this.getCurClothingSuitShowSuitTypeRefIds();
    return this.getCmdClothingSuitShowSeatInfos(themeId).reduce((sum, { playerId, suitRefId }) => {
      const suit = playerId > 0 ? ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId) : undefined;
      return sum + (suit ? buffOf(suit, types) : 0);
    }, 0);
  }

  /** Returns how many items the show earns per minute without any suits. */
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

  // ---- items that the show has earned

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

  // ---- own suits, and borrowing from friends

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

  /** Returns 1 if the friend has lent the suit, 2 if they haven't answered yet, and -1 if the player hasn't asked. */
  isRequestClothingSuit(friendId: number, suitRefId: number) {
    const ask = this.asks.find((one) => one.targetId === friendId && one.suitRefId === suitRefId);
    if (!ask) return -1;
    return ask.isAgree ? 1 : 2;
  }
}
