/** Recurring chores of screens and proxies: lists, colours, numerals, constants, power, placing nodes, effects. */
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

/** Ideographs and the full-width marks among them. */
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
  // ---- lists

  static readonly setList = setList;
  static readonly setSelectableList = setSelectableList;
  static readonly setMouseHandlerList = setMouseHandlerList;
  static readonly setListItemMiddle = setListItemMiddle;

  // ---- colours by quality order; others give an empty text

  static getOrderColor(order: number): string {
    return (order && ItemColor[order]) || '';
  }

  /** Inscriptions begin with a stage of their own. */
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

  /** 15 gives "十五", 10005 "一万零五". */
  static numberToChinese(value: number): string {
    const texts = numerals();
    if (value === 0) return texts.digits[0];
    const text = chineseNumeral(value, texts);
    return value >= 10 && value < 20 ? text.slice(1) : text;
  }

  /** One group of up to four digits. */
  static SectionToChinese(section: number): string {
    return groupNumeral(section, numerals());
  }

  /** The first whole number in a text, -1 without one. */
  static getIndexFromStr(text: string): number {
    const digits = /\d+/.exec(text);
    return digits ? Number(digits[0]) : -1;
  }

  /** Puts the arguments into the places "%s", one after another. */
  static javaFormat(text: string, ...args: unknown[]): string {
    return GameUtil.javaFormat2(text, args);
  }

  static javaFormat2(text: string, args: readonly unknown[]): string {
    let next = 0;
    return text.replace(/%s/g, (place) => (next < args.length ? String(args[next++]) : place));
  }

  /** Whether a text is one character of full width. */
  static isChinese(text: string): boolean {
    return WIDE.test(text);
  }

  /** Breaks a text into lines of a greatest width; other characters than Chinese ones are half as wide. */
  static getStringByMaxLength(text: string, maximum: number): { str: string; len: number } {
    let str = '';
    let width = 0;
    let len = 0;
    const characters = [...text];
    characters.forEach((character, index) => {
      const own = GameUtil.isChinese(character) ? 1 : 0.5;
      // A last character never stands alone on its line.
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

  /** The mask of a star bar: 3 of 5 give "11100". */
  static getStarPro(count: number, total: number): string {
    const stars = (number: number) => Math.min(10, Math.max(0, number));
    return '1'.repeat(stars(count)) + '0'.repeat(stars(total - count));
  }

  // ---- lists of values and objects

  /** Sorts in place. */
  static sortList<Row>(rows: Row[], field: keyof Row, descending = true): Row[] {
    const sign = descending ? -1 : 1;
    return rows.sort((a, b) => (a[field] > b[field] ? sign : a[field] < b[field] ? -sign : 0));
  }

  /** Best quality first, then by id. */
  static sortItemVO<Item extends { order: number; itemRefId: number }>(items: Item[]): Item[] {
    return items.sort((a, b) => b.order - a.order || a.itemRefId - b.itemRefId);
  }

  /** An index drawn by the weights; 0 where there are none. */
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

  /** Removes the last of several equal ones. */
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

  /** Runs a handler for the last time, with the argument when there is one. */
  static callback(handler: Callback | null | undefined, argument?: unknown) {
    if (argument) runCallback(handler, argument);
    else runCallback(handler);
    if (handler instanceof Handler) handler.release();
  }

  // ---- constants and power

  static getConstantRefValue(key: string): string {
    return ConstantRefMgr.it.getConstantRefById(key)?.value ?? '';
  }

  /** Not a number where the key is missing. */
  static getConstantRefNumber(key: string): number {
    return Number.parseInt(GameUtil.getConstantRefValue(key), 10);
  }

  static getConstantRefNumbers(key: string, separator = ','): number[] {
    const pieces = GameUtil.getConstantRefValue(key).split(separator);
    return pieces.map((piece) => Number.parseInt(piece, 10));
  }

  /** The fighting power that attack, health, critical rates and damage rates come to. */
  static getPower(attack: Limits, health: Limits, rates: { crit: number; def: number }, damage: DamageRates): number {
    const scale = GameUtil.getConstantRefNumber('paraCritRate') * GameUtil.getConstantRefNumber('paraCritRate2');
    const base = (middle(attack) * middle(health)) / 1000;
    const special = damageRates.reduce((sum, rate) => sum + damage[rate], 0) / 3;
    const critical = 1 + (rates.crit + rates.def) / scale;
    return Math.floor(base * critical * (1 + damage.damageAdd + damage.damageDel + special));
  }

  // ---- points and nodes

  static pointPlus(a: Point, b: Point): Point {
    return MathUtil.pAdd(a, b);
  }

  static pointMinus(a: Point, b: Point): Point {
    return MathUtil.pSub(a, b);
  }

  /** A node's point in the coordinates that all main screens share. */
  static localToGlobal(node: Node, x = 0, y = 0): Point {
    const point = (gameContext.mainUILayer() ?? stage).toLocal({ x, y }, node);
    return { x: point.x, y: point.y };
  }

  static addToMiddle(node: Node | null | undefined, parent: Node | null | undefined, margin?: Point) {
    if (!node || !parent) return;
    GameUtil.setToMiddle(node, parent, margin);
    parent.addChild(node);
  }

  /** Scales a node to fit a parent, less a margin, and centres it. */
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

  /** Shows only a slice of a node; all of it from 1 on, nothing of it at 0. The rotation counts at the first call. */
  static setCircleMask(node: Node, progress: number, rotation = 0, fullAngle = 360, radius = node.width / 2) {
    node.visible = progress > 0;
    const mask = (node.mask as Shape | null) ?? addMask(node, rotation);
    // A picture has no size before it is loaded.
    mask.pos(node.width / 2, node.height / 2).clear();
    const style = { fill: '#ffffff' };
    if (progress >= 1) mask.drawCircle(0, 0, radius, style);
    else if (progress > 0) mask.drawPie(0, 0, radius, 0, Math.ceil(progress * fullAngle), style);
  }

  /** Stars in tiers: 7 at 5 a tier are 2 stars of the second colour. */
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

  // ---- skeletons

  static readonly getSkeletonByPath = getSkeletonByPath;
  static readonly loadSkFile = loadSkFile;
  static readonly playSkeletonAnimation = playSkeletonAnimation;

  // ---- flying item counts

  static readonly showItemCountFlyEffectByItemVO = showItemCountFlyEffectByItemVO;
  static readonly showItemCountFlyEffect = showItemCountFlyEffect;
  static readonly customItemCountFlyEffect = customItemCountFlyEffect;
  static readonly showBatchItemCountFlyEffect = showBatchItemCountFlyEffect;

  // ---- platform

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
