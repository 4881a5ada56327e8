/** Helpers for screens and features: lists, colours, numbers, texts, constants, positions and effects. */
import { type Callback, Handler, type Node, runCallback, Shape, stage } from '../../engine';
import { host } from '../../framework/host';
import { ConstantRefMgr } from '../config/ConstantRefMgr';
import { ItemColor } from '../defs/Colors';
import { Global } from '../defs/Global';
import { PlatformType } from '../defs/PlatformType';
import { ShakeSpriteDirection } from '../defs/ShakeSpriteDirection';
import { Lang } from '../text/Lang';
import { chineseNumeral, groupNumeral } from './chineseNumeral';
import { gameContext } from './gameContext';
import {
  customItemCountFlyEffect,
  showBatchItemCountFlyEffect,
  showItemCountFlyEffect,
  showItemCountFlyEffectByItemVO,
} from './itemFly';
import { setList, setListItemMiddle, setMouseHandlerList, setSelectableList } from './listBinding';
import { longToNumber } from './longToNumber';
import { MathUtil, type Point } from './MathUtil';
import { clearShake, shakeSprite } from './shake';
import { getSkeletonByPath, loadSkFile, playSkeletonAnimation } from './skeletons';

/** Matches one Chinese character or full-width punctuation mark. */
const WIDE = /^[\u4e00-\u9fa5（）《》—；，。“”！]$/;

interface Limits {
  min: number;
  max: number;
}

const damageRates = ['ntDamageAdd', 'ntDamageDel', 'blDamageAdd', 'blDamageDel', 'dyDamageAdd', 'dyDamageDel'] as const;
export type DamageRates = Record<'damageAdd' | 'damageDel' | (typeof damageRates)[number], number>;

interface StarBar {
  visible: boolean;
  skin: string;
  value: string;
}

export class GameUtil {
  // ---- filling and centring lists

  static readonly setList = setList;
  static readonly setSelectableList = setSelectableList;
  static readonly setMouseHandlerList = setMouseHandlerList;
  static readonly setListItemMiddle = setListItemMiddle;

  // ---- colours as hexadecimal codes; an unknown value gives an empty string

  static getOrderColor(order: number): string {
    return (order && ItemColor[order]) || '';
  }

  /**
   * Returns the colour for the grade of a vehicle inscription. It is the colour of the quality one below the grade,
   * for example quality 2 for grade 3. Grade 1 is an exception and has the colour of quality 4.
   */
  static getEchoOrderColor(order: number): string {
    return this.getOrderColor(order === 1 ? 4 : Math.min(order - 1, 5));
  }

  static VehicleQualityColor(order: number): string {
    return this.getOrderColor(order);
  }

  static getTalentCountryColor(country: number): string {
    return ['#236e64', '#4579b9', '#ba61d8', '#d48139', '#ec6884'][country - 1] ?? '';
  }

  // ---- numbers and texts

  static readonly longToNumber = longToNumber;

  /** Writes a number in Chinese: 15 gives "十五", 10005 gives "一万零五". */
  static numberToChinese(value: number): string {
    const texts = numerals();
    if (value === 0) return texts.digits[0];
    const text = chineseNumeral(value, texts);
    return value >= 10 && value < 20 ? text.slice(1) : text;
  }

  /** Writes a number of up to four digits in Chinese. */
  static SectionToChinese(section: number): string {
    return groupNumeral(section, numerals());
  }

  /** Returns the first whole number in a text, or -1 if there is none. */
  static getIndexFromStr(text: string): number {
    const digits = /\d+/.exec(text);
    return digits ? Number(digits[0]) : -1;
  }

  /** Replaces each "%s" in the text with the next argument. */
  static javaFormat(text: string, ...args: unknown[]): string {
    return GameUtil.javaFormat2(text, args);
  }

  static javaFormat2(text: string, args: readonly unknown[]): string {
    let next = 0;
    return text.replace(/%s/g, (place) => (next < args.length ? String(args[next++]) : place));
  }

  /** Returns true if the text is a single Chinese character or full-width punctuation mark. */
  static isChinese(text: string): boolean {
    return WIDE.test(text);
  }

  /**
   * Breaks a text into lines of at most `maximum` Chinese characters. Other characters count as half a character. `len`
   * is the width of the longest line.
   */
  static getStringByMaxLength(text: string, maximum: number): { str: string; len: number } {
    let str = '';
    let width = 0;
    let len = 0;
    const characters = [...text];
    characters.forEach((character, index) => {
      const own = GameUtil.isChinese(character) ? 1 : 0.5;
      // The last character of the text stays on its line even if there is no room: it shouldn't get a line of its own.
      if (width + own > maximum && index < characters.length - 1) {
        str += '\n';
        width = 0;
      }
      str += character;
      width += own;
      len = Math.max(len, width);
    });
    return { str, len };
  }

  /** Returns one digit for each star in a row: 1 if the star is lit, otherwise 0. For 3 of 5 stars, returns "11100". */
  static getStarPro(count: number, total: number): string {
    const stars = (number: number) => Math.min(10, Math.max(0, number));
    return '1'.repeat(stars(count)) + '0'.repeat(stars(total - count));
  }

  // ---- arrays and objects

  /** Sorts the array in place by one field. */
  static sortList<Row>(rows: Row[], field: keyof Row, descending = true): Row[] {
    const sign = descending ? -1 : 1;
    return rows.sort((a, b) => (a[field] > b[field] ? sign : a[field] < b[field] ? -sign : 0));
  }

  /** Sorts the items in place: the best quality first, then by item id. */
  static sortItemVO<Item extends { order: number; itemRefId: number }>(items: Item[]): Item[] {
    return items.sort((a, b) => b.order - a.order || a.itemRefId - b.itemRefId);
  }

  /** Returns a random index. An index with a higher weight is drawn more often. */
  static getRandomIndex(weights: readonly number[]): number {
    let rest = Math.random() * weights.reduce((sum, weight) => sum + weight, 0);
    for (const [index, weight] of weights.entries()) {
      if (rest < weight) return index;
      rest -= weight;
    }
    return 0;
  }

  static getRandomOne<T>(list: readonly T[]): T {
    return list[Math.floor(Math.random() * list.length)];
  }

  /** Removes a value from an array. If the array contains the value several times, only the last one is removed. */
  static removeValueFromArray<T>(list: T[], value: T) {
    const index = list.lastIndexOf(value);
    if (index >= 0) list.splice(index, 1);
  }

  static clearObject(object: Record<string, unknown>) {
    for (const key of Object.keys(object)) delete object[key];
  }

  static clamp(value: number, min: number, max: number) {
    return Math.min(Math.max(value, min), max);
  }

  static clampByRange(value: number, [min, max]: readonly [number, number]) {
    return GameUtil.clamp(value, min, max);
  }

  /**
   * Calls a handler, with the argument if there is one. Then releases the handler, so that it can't be called again.
   */
  static callback(handler: Callback | null | undefined, argument?: unknown) {
    if (argument) runCallback(handler, argument);
    else runCallback(handler);
    if (handler instanceof Handler) handler.release();
  }

  // ---- constants from the data tables, and battle power

  static getConstantRefValue(key: string): string {
    return ConstantRefMgr.it.getConstantRefById(key)?.value ?? '';
  }

  /** Returns a constant from the data tables as a number, or NaN if the key is missing. */
  static getConstantRefNumber(key: string): number {
    return Number.parseInt(GameUtil.getConstantRefValue(key), 10);
  }

  static getConstantRefNumbers(key: string, separator = ','): number[] {
    const pieces = GameUtil.getConstantRefValue(key).split(separator);
    return pieces.map((piece) => Number.parseInt(piece, 10));
  }

  /** Calculates battle power from attack, health, critical rates and damage rates. */
  static getPower(attack: Limits, health: Limits, rates: { crit: number; def: number }, damage: DamageRates): number {
    const scale = GameUtil.getConstantRefNumber('paraCritRate') * GameUtil.getConstantRefNumber('paraCritRate2');
    const base = (middle(attack) * middle(health)) / 1000;
    const special = damageRates.reduce((sum, rate) => sum + damage[rate], 0) / 3;
    const critical = 1 + (rates.crit + rates.def) / scale;
    return Math.floor(base * critical * (1 + damage.damageAdd + damage.damageDel + special));
  }

  // ---- positions and nodes

  static pointPlus(a: Point, b: Point): Point {
    return MathUtil.pAdd(a, b);
  }

  static pointMinus(a: Point, b: Point): Point {
    return MathUtil.pSub(a, b);
  }

  /** Converts a point from the node's coordinates to those of the layer that contains the main screens. */
  static localToGlobal(node: Node, x = 0, y = 0): Point {
    const point = (gameContext.mainUILayer() ?? stage).toLocal({ x, y }, node);
    return { x: point.x, y: point.y };
  }

  static addToMiddle(node: Node | null | undefined, parent: Node | null | undefined, margin?: Point) {
    if (!node || !parent) return;
    GameUtil.setToMiddle(node, parent, margin);
    parent.addChild(node);
  }

  /** Scales a node to fit into its parent, and centres it. The margin is left free at the right and at the bottom. */
  static setToMiddle(node: Node, parent: Node, margin: Point = { x: 0, y: 0 }) {
    const width = parent.width - margin.x;
    const height = parent.height - margin.y;
    const scale = Math.min(width / node.width, height / node.height);
    node.scale.set(scale);
    node.pos((width - node.width * scale) / 2, (height - node.height * scale) / 2);
  }

  static swapChildFromParent(parent: Node, a: Node, b: Node) {
    if (a.parent !== parent || b.parent !== parent) return;
    parent.swapChildren(a, b);
  }

  /**
   * Shows only a slice of a node, like a pie chart. `progress` is from 0 (hidden) to 1 (all of it). `rotation` is used
   * only in the first call.
   */
  static setCircleMask(node: Node, progress: number, rotation = 0, fullAngle = 360, radius = node.width / 2) {
    node.visible = progress > 0;
    const mask = (node.mask as Shape | null) ?? addMask(node, rotation);
    // The size may have changed since the last call, because a picture has no size until it has loaded.
    mask.pos(node.width / 2, node.height / 2).clear();
    const style = { fill: '#ffffff' };
    if (progress >= 1) mask.drawCircle(0, 0, radius, style);
    else if (progress > 0) mask.drawPie(0, 0, radius, 0, Math.ceil(progress * fullAngle), style);
  }

  /**
   * Shows a row of stars. If there are more than fit, shows only the rest, in the next colour: 7 stars, with 5 per row,
   * appear as 2 stars in the second colour.
   */
  static setCommonStarPro(bar: StarBar, count: number, perTier: number, always = false) {
    const tier = Math.max(1, Math.ceil(count / perTier));
    const stars = count > 0 ? count % perTier || perTier : 0;
    bar.visible = always || stars > 0;
    bar.skin = `ui/common/com_icon_star_${tier}.png`;
    bar.value = GameUtil.getStarPro(stars, always ? perTier : stars);
  }

  static shakeSpriteOnce(node: Node, strength = 1, direction = ShakeSpriteDirection.ALL) {
    shakeSprite(node, false, strength, direction);
  }

  static shakeSpriteLoop(node: Node, strength = 1, direction = ShakeSpriteDirection.ALL) {
    shakeSprite(node, true, strength, direction);
  }

  static readonly shakeSprite = shakeSprite;
  static readonly clearShake = clearShake;

  // ---- skeleton animations

  static readonly getSkeletonByPath = getSkeletonByPath;
  static readonly loadSkFile = loadSkFile;
  static readonly playSkeletonAnimation = playSkeletonAnimation;

  // ---- changes in item amounts, shown as numbers that fly over the screen

  static readonly showItemCountFlyEffectByItemVO = showItemCountFlyEffectByItemVO;
  static readonly showItemCountFlyEffect = showItemCountFlyEffect;
  static readonly customItemCountFlyEffect = customItemCountFlyEffect;
  static readonly showBatchItemCountFlyEffect = showBatchItemCountFlyEffect;

  // ---- operating system and kind of app

  static setPlatformName() {
    Global.platformName = GameUtil.getPlatformName();
  }

  static getPlatformName(userAgent = globalThis.navigator?.userAgent ?? ''): PlatformType {
    const systems: [RegExp, PlatformType][] = [
      [/android/i, PlatformType.ANDROID],
      [/iphone|ipad|ipod/i, PlatformType.IOS],
      [/macintosh|mac os/i, PlatformType.MAC],
      [/windows|linux|cros/i, PlatformType.PC],
    ];
    return systems.find(([name]) => name.test(userAgent))?.[1] ?? PlatformType.ANDROID;
  }

  static setAppType() {
    Global.appType = GameUtil.getAppType();
  }

  static getAppType(): PlatformType {
    if (host.isMiniGame) return PlatformType.WX;
    return host.isNative ? PlatformType.APP : PlatformType.WEB;
  }
}

function numerals() {
  const { p98, p99, p100, p101, p102, p103, p104, p105, p106, p107 } = Lang;
  return {
    digits: [p98, p99, p100, p101, p102, p103, p104, p105, p106, p107],
    units: ['', Lang.p108, Lang.p109, Lang.p110],
    groups: ['', Lang.p95, Lang.p94, Lang.p96, Lang.p97],
  };
}

function middle({ min, max }: Limits) {
  return (min + max) / 2;
}

function addMask(node: Node, rotation: number): Shape {
  const mask = new Shape();
  mask.rotation = rotation;
  node.addChild(mask);
  node.mask = mask;
  return mask;
}
