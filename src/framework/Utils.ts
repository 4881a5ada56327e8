/** Small helper functions for all parts of the client. */
import { type Node, removeFilter, Timeline, Tween } from '../engine';

const MAIN_PACK = 'ref';
const LOGIN_PACK = 'preRef';

/** Text colours for the first three ranks on leaderboards. */
const RANK_COLORS = ['#c8452c', '#b5762a', '#4f7f8f'];
const OTHER_RANK_COLOR = '#4a3b32';

export class Utils {
  /**
   * Returns the name of a file with several data tables, such as "ref0_KR.json". Chinese files have no language suffix.
   */
  static getLangRefName(langType: string, index: number) {
    return `${Utils.forLanguage(MAIN_PACK + index, langType)}.json`;
  }

  static getLangPreRefName(langType: string) {
    return `${Utils.forLanguage(LOGIN_PACK, langType)}.json`;
  }

  /** Returns the name of a file that contains only this data table. */
  static getSingleLangRefName(langType: string, table: string) {
    return `${Utils.forLanguage(table, langType)}.json`;
  }

  private static forLanguage(name: string, langType: string) {
    return !langType || langType === 'CN' ? name : `${name}_${langType}`;
  }

  static getLength(object: object | null | undefined) {
    return object ? Object.keys(object).length : 0;
  }

  static getObjByIdx<T>(object: Record<string, T>, index: number): T | undefined {
    return object[Object.keys(object)[index]];
  }

  /** Returns true for null, undefined and an empty text. */
  static isEmpty(value: unknown): value is null | undefined | '' {
    return value === null || value === undefined || value === '';
  }

  static isNumber(value: unknown): value is number {
    return typeof value === 'number';
  }

  /** Rounds a number down. */
  static number2int(value: number) {
    return Math.floor(value);
  }

  /** Returns the position of a node's origin in the coordinates of another node. */
  static transLocalPoint(node: Node, container: Node) {
    return container.toLocal({ x: 0, y: 0 }, node);
  }

  static destroyAllChild(container: Node) {
    container.destroyChildren();
  }

  /** Restarts the client by reloading the web page. */
  static reload() {
    globalThis.location?.reload();
  }

  static getColorOfRank(rank: number) {
    return RANK_COLORS[rank - 1] ?? OTHER_RANK_COLOR;
  }

  static getBrowserType(userAgent = globalThis.navigator?.userAgent ?? '') {
    const known = [/MicroMessenger/i, /Edg/i, /Firefox/i, /Chrome/i, /Safari/i];
    return known.map((name) => name.exec(userAgent)?.[0]).find(Boolean) ?? '';
  }

  /** Shakes a node sideways for a moment. */
  static shake(node: Node) {
    if (!node || node.destroyed || Tween.isTweening(node)) return;
    const { x } = node;
    const line = new Timeline();
    for (const offset of [8, -8, 5, -5, 0]) line.to(node, { x: x + offset }, 40);
    line.play();
  }

  static removeFilter(node: Node, filter: Parameters<typeof removeFilter>[1]) {
    removeFilter(node, filter);
  }
}
