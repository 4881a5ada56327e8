/** Functions for all screens of the wardrobe: opening them, searching clothes, scores, pictures and animations. */
import { type ClothingLabelRef, ClothingLabelRefMgr } from '../../core/config/ClothingLabelRefMgr';
import { type ClothingRef, ClothingRefMgr } from '../../core/config/ClothingRefMgr';
import { ClothingStageRatedRefMgr } from '../../core/config/ClothingStageRatedRefMgr';
import { type ClothingStyleRef, ClothingStyleRefMgr } from '../../core/config/ClothingStyleRefMgr';
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../core/config/ClothingSuitRefMgr';
import type { ClothingTypeRef } from '../../core/config/ClothingTypeRefMgr';
import { ClothingValueEvaluationRefMgr } from '../../core/config/ClothingValueEvaluationRefMgr';
import { ItemRefMgr } from '../../core/config/ItemRefMgr';
import { secondOf } from '../../core/config/styleFields';
import { eShopId } from '../../core/defs/eShopId';
import { GameUtil } from '../../core/util/GameUtil';
import { type Callback, type Node, Tween } from '../../engine';
import type { CmdClothingBattleInfo } from '../../gen/proto/clothing_pb';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import type { Opening } from '../../mg/view/common/screenArgs';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { DressSearchableInfo, type Searchable } from './DressSearchableInfo';
import { DressTween } from './DressTween';
import { DressType } from './DressType';
import { DressViewType } from './DressViewType';
import { SUIT_TAB } from './figure';
import { idsOf, type Wishes } from './judge';
import { bestOutfit, OutfitJudge } from './outfits';

type Ids = readonly number[];
type Handled = Callback | null;
type List = readonly (Searchable | number)[];

/** IDs of the shops that sell clothes. */
export const DressShopAcceptId: readonly number[] = [eShopId.ClothesShop, eShopId.WishTreeShop, eShopId.soulmateShop];

/** Control that shows stars for the quality of a garment or suit. */
interface StarWidget extends Node {
  setData(row: unknown, flag?: boolean, offset?: number): unknown;
  setStar(count: number): unknown;
}

const MOTION = 200;
const ZOOM = 1.05;

const picture = (name: string) => `ui/common/${name}.png`;
/** Picture and colour of each pair of opposite styles. */
const styleLooks = [
  ['com_img_style_01', '#e3bb62'],
  ['com_img_style_02', '#74c69b'],
  ['com_img_style_03', '#ef927d'],
  ['com_img_style_04', '#dd82b6'],
  ['com_img_style_05', '#a790e1'],
  ['com_img_style_06', '#6ca8db'],
];
/** Picture and colour of each pair of clothing labels. Labels 1 and 2 use the first row, 3 and 4 the second. */
const labelLooks = [
  ['com_img_label_04', '#dd82b6'],
  ['com_img_label_03', '#ef927d'],
  ['com_img_label_05', '#a790e1'],
  ['com_img_label_02', '#74c69b'],
  ['com_img_label_01', '#e3bb62'],
  ['scale9_com_img_label_06', '#9eaeff'],
];
const lookOf = (looks: readonly string[][], id: number) => looks[Math.ceil(id / 2) - 1] ?? looks[0];

const fades = new WeakMap<Node, Tween>();
/** Scale of each node before it was zoomed in. */
const zoomedFrom = new WeakMap<Node, number>();
const zooms = new WeakMap<Node, Tween>();

export class DressUtil {
  static readonly suitType = SUIT_TAB;
  private static readonly itemId2SuitId = new Map<number, number>();

  // ---- opening the dress-up screen (`handler` gets the chosen outfit and `from`)

  static openDressMainView(from?: unknown, handler: Handled = null) {
    ViewMgr.it.pushByName('DressMainView', [DressType.Normal, undefined, handler, from]);
  }

  static openDressLevelView(stageId: number, handler: Handled, from?: unknown) {
    enter([DressType.Level, stageId, handler, from]);
  }

  static openDressNoctivagantView(stageId: number, extra: unknown, handler: Handled, from?: unknown) {
    enter([DressType.Noctivagant, stageId, handler, from, extra]);
  }

  static openDressBuildingStarView(handler: Handled, from?: unknown) {
    enter([DressType.BuildingStar, undefined, handler, from]);
  }

  static openDressBuildingNewStarView(handler: Handled, from?: unknown) {
    enter([DressType.BuildingNewStar, undefined, handler, from]);
  }

  /** Opens the dress-up screen for the star tower's theatre. The character wears the outfit `look` at first. */
  static openDressBuildingStarTheatreView(handler: Handled, look: Ids) {
    enter([DressType.BuildingStarTheatre, undefined, handler, undefined, look]);
  }

  static openDressBuildingStarLevelView(stageId: number, handler: Handled, from?: unknown) {
    ViewMgr.it.pushByName('DressMainView', [DressType.BuildingStarLevel, stageId, handler, from]);
  }

  static openFashionCompetitionDressView(competition: unknown, from?: unknown) {
    enter([DressType.Fc, undefined, null, from, competition]);
  }

  static openDressMainViewObservatory(from: unknown, handler: Handled) {
    ViewMgr.it.pushByName('DressMainView', [DressType.Observatory, undefined, handler, from]);
  }

  // ---- opening other screens

  static openDressDetailView(clothingRefId: number) {
    ViewMgr.it.pushByName('DressDetailView', [clothingRefId, DressViewType.Normal]);
  }

  /** Opens the screen that presents a new garment. If `viaQueue` is true, it waits until other dialogs have closed. */
  static openDressClothesNewGetView(clothingRefId: number, closed: Handled = null, viaQueue = true) {
    const args: ScreenArgs['DressDetailView'] = [clothingRefId, DressViewType.GetSuit, closed];
    if (viaQueue) queue('DressDetailView', args);
    else ViewMgr.it.pushByName('DressDetailView', args);
  }

  static openDressResultView(
    stageId: number,
    result: CmdClothingBattleInfo,
    reward?: readonly CmdItemVO[] | null,
    closed: Handled = null,
  ) {
    ViewMgr.it.pushByName('DressResultView', [stageId, result, reward, closed]);
  }

  static openDressCollocationTipsView(
    stageId: number,
    isIn: boolean,
    styles?: string,
    labels?: string,
    clothes?: string,
  ) {
    ViewMgr.it.pushByName('DressCollocationTipsVIew', [stageId, isIn, styles, labels, clothes]);
  }

  static openDressSearchView(handler: Callback, list: List, suitsToo = false, suits?: readonly ClothingSuitRef[]) {
    ViewMgr.it.pushByName('DressSearchView', [rowsOf(list), handler, suitsToo, suits]);
  }

  static openDressWardrobeView() {
    ViewMgr.it.pushByName('DressWardrobeView');
  }

  static openDressSuitDetailView(suitRefId: number, a?: unknown, b?: unknown) {
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId);
    if (suit) ViewMgr.it.pushByName('DressSuitUpgradeView', [[suit], 0, false, a, b]);
  }

  static openDressSuitDetailViewByItemId(itemRefId: number, a?: unknown) {
    const suitId = DressUtil.getSuitIdByItemId(itemRefId);
    if (suitId) DressUtil.openDressSuitDetailView(suitId, a);
  }

  static openDressDecomposeView() {
    ViewMgr.it.pushByName('DressDecomposeView');
  }

  static isDressShop(shopId: number) {
    return DressShopAcceptId.includes(shopId);
  }

  // ---- scores in outfit contests

  static getScore(garment: ClothingRef | null | undefined, stage: Wishes) {
    return OutfitJudge.it.scoreOf(garment, stage);
  }

  static getClothingRefScore(garment: ClothingRef | null | undefined, stage: Wishes) {
    return DressUtil.getScore(garment, stage);
  }

  /** Returns the player's best clothes for an outfit contest. */
  static getBestList(stageId: number) {
    return bestOutfit(stageId);
  }

  /** Returns a random comment on the result of an outfit contest. `grade` is the number of stars. */
  static getLevelRatedWord(grade: number): string | undefined {
    const rows = ClothingStageRatedRefMgr.it.getClothingStageRatedRefList().filter(({ level }) => level === grade);
    return rows[GameUtil.getRandomIndex(rows.map(({ weight }) => weight))]?.word;
  }

  /** Returns the grade, such as "SS", for the number of points that a garment has in a style. */
  static getClothesEvaluationRef(value: number) {
    return ClothingValueEvaluationRefMgr.it.getAllRefs().findLast(({ min }) => min <= value);
  }

  // ---- data rows of clothes and styles

  /** Returns the ID of the suit that an item stands for, or 0 if the item isn't a suit. */
  static getSuitIdByItemId(itemRefId: number): number {
    const known = DressUtil.itemId2SuitId.get(itemRefId);
    if (known) return known;
    const suitId = ClothingSuitRefMgr.it.getAllRefs().find(({ itemId }) => itemId === itemRefId)?.refId ?? 0;
    if (suitId) DressUtil.itemId2SuitId.set(itemRefId, suitId);
    return suitId;
  }

  /** Returns the styles with these IDs, which are separated by commas. */
  static getStyleRefById(ids: string): ClothingStyleRef[] {
    return idsOf(ids).flatMap((id) => ClothingStyleRefMgr.it.getClothingStyleRefById(id) ?? []);
  }

  /** Returns the labels with these IDs, which are separated by commas. */
  static getLabelRefById(ids: string): ClothingLabelRef[] {
    return idsOf(ids).flatMap((id) => ClothingLabelRefMgr.it.getClothingLabelRefById(id) ?? []);
  }

  static getLabelList({ labelRefId }: ClothingRef) {
    return DressUtil.getLabelRefById(labelRefId);
  }

  static getClothesRefById(ids: Ids): ClothingRef[] {
    return ids.flatMap((id) => ClothingRefMgr.it.getClothingRefById(id) ?? []);
  }

  /** Groups garments by type. Each type in `types` gets a list, even if it has no garments. */
  static getSubTypeByClothes(clothes: readonly ClothingRef[], types: readonly ClothingTypeRef[] = []) {
    const lists: Record<number, ClothingRef[]> = Object.fromEntries(types.map(({ refId }) => [refId, []]));
    for (const garment of clothes) {
      lists[garment.typeRefId] ??= [];
      lists[garment.typeRefId].push(garment);
    }
    return lists;
  }

  /**
   * Returns the garment's styles, the one with the highest value first. Each text has the format
   * "style_value_mainStyles", such as "3_120_3,5".
   */
  static getSortedStyleRatedList(garment: ClothingRef): string[] {
    const texts = ClothingStyleRefMgr.it.getAllRefs().map(({ refId }) => {
      return (garment as unknown as Record<string, string>)[`styleValue${refId}`];
    });
    const rated = texts.filter((text) => text && secondOf(text) > 0);
    return rated.sort((a, b) => secondOf(b) - secondOf(a)).map((text) => `${text}_${garment.mainStyleRefId}`);
  }

  // ---- searching clothes

  static searchClothByKey(key: string, list: List) {
    return rowsOf(list).filter(({ name }) => name.includes(key));
  }

  static searchSuitClothByKey(key: string, suits: readonly ClothingSuitRef[]) {
    return suits.filter(({ name }) => name.includes(key));
  }

  /** Returns the garments that have all of these styles. */
  static searchClothByStyles(styles: readonly ClothingStyleRef[], list: List) {
    return rowsOf(list).filter(({ mainStyleRefId }) => hasAll(mainStyleRefId, styles));
  }

  /** Returns the garments that have all of these labels. Garments without labels are never found. */
  static searchClothByLabels(labels: readonly ClothingLabelRef[], list: List) {
    return rowsOf(list).filter(({ labelRefId }) => labelRefId && hasAll(labelRefId, labels));
  }

  // ---- pictures and colours of styles, labels and garment types

  static getStyleSkin(styleId: number) {
    return picture(lookOf(styleLooks, styleId)[0]);
  }

  static getStyleColor(styleId: number) {
    return lookOf(styleLooks, styleId)[1];
  }

  static getLabelSkin(labelId: number) {
    return picture(lookOf(labelLooks, labelId)[0]);
  }

  static getLabelColor(labelId: number) {
    return lookOf(labelLooks, labelId)[1];
  }

  static getClothTypeSkin(typeId: number) {
    return `ui/dress/dress_icon_0${typeId}.png`;
  }

  /** Returns a garment's grade: 0, 1, or 2 for the best. The grade depends on the garment's quality. */
  static getClothesRank({ refId }: Pick<ClothingRef, 'refId'>) {
    const quality = ItemRefMgr.it.getItemRef(refId)?.order ?? 0;
    return quality >= 5 ? 2 : quality === 4 ? 1 : 0;
  }

  static getRankImageSkin(rank: number) {
    return picture(`fontui_com_icon_grade_0${rank + 1}`);
  }

  // ---- showing stars

  static setStar(widget: StarWidget, row: unknown, isCentred = false, flag = true, offset = 0) {
    widget.setData(row, flag, offset);
    if (isCentred) centre(widget);
  }

  static setStarByCount(widget: StarWidget, count: number, isCentred = false) {
    widget.setStar(count);
    if (isCentred) centre(widget);
  }

  /** Shows as many stars as the garment's quality. The stars are the box's children "star0", "star1" and so on. */
  static setBoxStar(box: Node, clothingRefId: number) {
    const quality = ItemRefMgr.it.getItemRef(clothingRefId)?.order ?? 0;
    for (const child of box.children) {
      const place = /^star(\d+)$/.exec(child.name ?? '')?.[1];
      if (place) child.visible = Number(place) < quality;
    }
  }

  // ---- animations

  static hideUI(node: Node, ms = MOTION) {
    node.mouseEnabled = false;
    fade(node, 0, ms);
  }

  static showUI(node: Node, ms = MOTION) {
    node.mouseEnabled = true;
    fade(node, 1, ms);
  }

  static zoomIn(node: Node, ms = MOTION) {
    const scale = zoomedFrom.get(node) ?? node.scaleX;
    zoomedFrom.set(node, scale);
    zoom(node, scale * ZOOM, ms);
  }

  static zoomOut(node: Node, ms = MOTION) {
    const scale = zoomedFrom.get(node);
    // Deletes the stored scale only when the animation ends, because `zoomIn` may need it before that.
    if (scale !== undefined) zoom(node, scale, ms, () => zoomedFrom.delete(node));
  }

  static leftEffect(node: Node) {
    return new DressTween(node, 'left');
  }

  static rightEffect(node: Node) {
    return new DressTween(node, 'right');
  }

  static bottomEffect(node: Node) {
    return new DressTween(node, 'bottom');
  }

  static topEffect(node: Node) {
    return new DressTween(node, 'top');
  }
}

/** Opens the dress-up screen when other dialogs have closed. If it is open already, it closes first. */
function enter(args: ScreenArgs['DressMainView']) {
  ViewMgr.it.popByName('DressMainView');
  queue('DressMainView', args);
}

function queue<Name extends keyof ScreenArgs>(name: Name, args: ScreenArgs[Name]) {
  DialogViewManager.ins().push(name, ...([args] as Opening<Name>));
}

const rowsOf = (list: List) => DressUtil.getClothesRefById(DressSearchableInfo.parse(list).map(({ id }) => id));

const hasAll = (ids: string, rows: readonly { refId: number }[]) => {
  const own = ids.split(',');
  return rows.every(({ refId }) => own.includes(String(refId)));
};

function centre(widget: Node) {
  const parent = widget.parent as Node | null;
  if (parent) widget.x = (parent.width - widget.width * widget.scaleX) / 2;
}

function fade(node: Node, alpha: number, ms: number) {
  fades.get(node)?.clear();
  fades.set(node, Tween.to(node, { alpha }, ms));
}

/** Scales the node. Replaces its previous scale animation, but not other animations such as a fade. */
function zoom(node: Node, scale: number, ms: number, complete?: () => void) {
  zooms.get(node)?.clear();
  zooms.set(node, Tween.to(node, { scaleX: scale, scaleY: scale }, ms, { complete }));
}
