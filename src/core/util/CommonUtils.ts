/** Helpers that many features share: blocked words, shortened numbers, plain objects, prices and random names. */
import { host } from '../../framework/host';
import { bbLog, LoginLog } from '../../runtime/log/loggers';
import { ActivityCopyPriceRefMgr } from '../config/ActivityCopyPriceRefMgr';
import { type FunctionOpenRef, FunctionOpenRefMgr } from '../config/FunctionOpenRefMgr';
import { RoleNameRefMgr } from '../config/RoleNameRefMgr';
import { type ShieldWordRef, ShieldWordRefMgr } from '../config/ShieldWordRefMgr';
import { Lang } from '../text/Lang';
import { gameContext } from './gameContext';
import { MathUtil, type Point } from './MathUtil';

/** Name of this edition of the game. The platform gets this name together with the player's data. */
const EDITION_TAG: string = import.meta.env?.VITE_EDITION_TAG ?? 'standard';
/** Lowest and highest server id for which `isFilterServer` returns true. */
const FILTER_SERVERS = [150, 155];

type Members<T> = Record<string, T> | readonly T[];

export class CommonUtils {
  /** Words that players may not use in their texts. Empty until the list has loaded, some seconds after the login. */
  static ShieldWordRef: readonly ShieldWordRef[] = [];
  static FunctionOpenRef: readonly FunctionOpenRef[] = [];
  private static xingList: string[] | undefined;
  private static nameList: string[] = [];

  static init() {
    CommonUtils.ShieldWordRef = ShieldWordRefMgr.it.getShieldWordRefList();
    CommonUtils.FunctionOpenRef = FunctionOpenRefMgr.it.getFunctionOpenRefList();
    bbLog.debug(`ShieldWordRef length: ${CommonUtils.ShieldWordRef.length}`);
  }

  static async reloadShieldWordRef() {
    if (host.isMiniGame) await gameContext.cacheFile(ShieldWordRefMgr.it.getRefUrl());
    await ShieldWordRefMgr.it.loadShieldWord();
    CommonUtils.ShieldWordRef = ShieldWordRefMgr.it.getShieldWordRefList();
    LoginLog.debug(`reload ShieldWordRef length: ${CommonUtils.ShieldWordRef.length}`);
  }

  // ---- label outlines and shortened numbers

  static labelStrokeColor(label: { strokeColor: string; stroke: number }, color: string, width: number) {
    label.strokeColor = color;
    label.stroke = width;
  }

  static labelIsOverLenght(label: { text: string }, value: number) {
    label.text = CommonUtils.overLength(value);
  }

  /**
   * Shortens numbers from 100,000 on: 123456 gives "12.3万" (万 is 10,000). Exactly 100 million gives "10000万", not "1亿".
   */
  static overLength(value: number) {
    return shorten(value, 1e5);
  }

  /** Shortens numbers from 10,000 on: 12345 gives "1.2万". */
  static overLengthChange(value: number) {
    return shorten(value, 1e4);
  }

  // ---- plain objects

  /** Returns the first member of an object or array whose property `name` has the given value. */
  static getObjectByAttr<T extends object>(object: Members<T>, value: unknown, name = 'id'): T | undefined {
    return Object.values(object).find((member) => member?.[name as keyof T] === value);
  }

  static getObjectLength(object: object) {
    return Object.keys(object).length;
  }

  static getListArr<T>(object: Members<T>): T[] {
    return Object.values(object);
  }

  static objToArray<T>(object: Members<T>): T[] {
    return Object.values(object);
  }

  /** Returns the position of a key among an object's keys, or the number of keys if the key is missing. */
  static getListindex(object: object, key: string | number) {
    const keys = Object.keys(object);
    const index = keys.indexOf(String(key));
    return index < 0 ? keys.length : index;
  }

  /** Appends all entries to the array `target`. */
  static getTotalAttrs<T>(entries: readonly T[], target: T[]) {
    for (const entry of entries) target.push(entry);
  }

  /** Returns a deep copy of arrays and plain objects. */
  static copyDataHandler<T>(value: T): T {
    if (Array.isArray(value)) return value.map(CommonUtils.copyDataHandler) as T;
    if (typeof value !== 'object' || value === null) return value;
    const members = Object.entries(value).map(([key, member]) => [key, CommonUtils.copyDataHandler(member)]);
    return Object.fromEntries(members) as T;
  }

  /** Parses a JSON object whose values are JSON texts themselves, and parses these texts, too. */
  static parseExtJson(text: string): Record<string, any> {
    const members = Object.entries<string>(JSON.parse(text));
    return Object.fromEntries(members.map(([key, member]) => [key, JSON.parse(member)]));
  }

  /** Parses JSON. An empty text gives an empty object. */
  static parseExtJsonOne<T = any>(text: string | null | undefined): T {
    return text ? JSON.parse(text) : ({} as T);
  }

  // ---- polygons, prices, names and servers

  /**
   * Returns true if a point is inside a polygon of [x, y] corners. Points on its right and lower edges count as inside.
   */
  static inPolygon(polygon: readonly (readonly [number, number])[] | null | undefined, { x, y }: Point) {
    if (!polygon) return false;
    let inside = false;
    polygon.forEach(([x1, y1], index) => {
      const [x2, y2] = polygon[(index + 1) % polygon.length];
      const isBeside = y > Math.min(y1, y2) && y <= Math.max(y1, y2) && x <= Math.max(x1, x2);
      if (isBeside && (x1 === x2 || x <= x1 + ((y - y1) * (x2 - x1)) / (y2 - y1))) inside = !inside;
    });
    return inside;
  }

  /**
   * Returns the price of the next purchase after `index` earlier ones. The last price in the data table stays valid for
   * all later purchases.
   */
  static getActivityCopyPrice(type: number, index: number) {
    const prices = ActivityCopyPriceRefMgr.it.getActivityCopyPriceRefList().filter((row) => row.type === type);
    return prices[Math.min(index, prices.length - 1)];
  }

  /** Returns a random player name: a family name and a given name from the data table. */
  static getRandomName() {
    if (!CommonUtils.xingList) {
      const rows = RoleNameRefMgr.it.getRoleNameRefList();
      CommonUtils.xingList = rows.map(({ xing }) => xing).filter(Boolean);
      CommonUtils.nameList = rows.map(({ ming }) => ming).filter(Boolean);
    }
    return draw(CommonUtils.xingList) + draw(CommonUtils.nameList);
  }

  static getUIIdByViewKey(screen: unknown) {
    return gameContext.screenId(screen);
  }

  static isFilterServer() {
    const { id = 0 } = gameContext.loginServer() ?? {};
    return id >= FILTER_SERVERS[0] && id <= FILTER_SERVERS[1];
  }

  /** Sends the player's name, level, server and payments to the platform. */
  static updateUserInfo() {
    const player = gameContext.player();
    if (!player) return;
    gameContext.channel()?.sendMessageToPlatform?.({
      type: 'updateUserInfo',
      playerName: player.nickname,
      userId: player.playerId,
      userTags: EDITION_TAG,
      vip: player.vipLevel,
      lv: player.level,
      serverId: gameContext.loginServer()?.id ?? null,
      cumulativeCharge: player.cumulativeChargeDaily,
    });
  }

  // ---- saving data as a file

  /** Downloads data as a file. Does nothing outside a web page. */
  static doSave(data: BlobPart, type: string, name: string) {
    const page = globalThis.document;
    if (!page?.createElement || !globalThis.URL?.createObjectURL) return;
    const link = page.createElement('a');
    link.href = URL.createObjectURL(new Blob([data], { type }));
    link.download = name;
    link.click();
    URL.revokeObjectURL(link.href);
  }

  static save(data: BlobPart, name: string) {
    CommonUtils.doSave(data, 'text/latex', name);
  }
}

/**
 * Shortens numbers from `tenThousandsFrom` on: 199999 gives "19.9万" (万 is 10,000). Further decimals are cut off, not
 * rounded.
 */
function shorten(value: number, tenThousandsFrom: number) {
  if (value < tenThousandsFrom) return String(Math.floor(value));
  if (value > 1e8) return Math.floor(value / 1e7) / 10 + Lang.p94;
  return Math.floor(value / 1e3) / 10 + Lang.p95;
}

function draw(list: readonly string[]) {
  return list[MathUtil.randomInt(0, list.length - 1)];
}
