/** Puts dressed characters into boxes on any screen, changes their clothes, and zooms in on single garments. */
import { ClothingRefMgr } from '../../core/config/ClothingRefMgr';
import { ClothingSuitRefMgr } from '../../core/config/ClothingSuitRefMgr';
import { ClothingTypeRefMgr } from '../../core/config/ClothingTypeRefMgr';
import { getSkeletonByPath } from '../../core/util/skeletons';
import {
  type Callback,
  fadeIn,
  Image,
  type Node,
  NodeEvent,
  reportLater,
  runCallback,
  type Skeleton,
  skeletonCache,
  Tween,
  timer,
} from '../../engine';
import { PathUtil } from '../../runtime/assets/PathUtil';
import { bbLog } from '../../runtime/log/loggers';
import { SoulmateClothingRefMgr } from '../plot/config/SoulmateClothingRefMgr';
import { DressModelBox } from './DressModelBox';
import { DressProxy } from './DressProxy';
import { DressFocusConfig, FRAME_HEIGHT, FRAME_WIDTH, slotFocusConfig, slotNames } from './figure';

export enum DressModelType {
  Female = 1,
  Male = 2,
}

type Ids = readonly number[];
/** Female character whose clothes can be changed, or a soulmate (male character). */
type Model = DressModelBox | Skeleton;
/** Called with the character when it is ready. */
type Handed = Callback | null;

const FEMALE = 'dress/newModelFemale/sk.txt';
const MALE_FOLDER = 'dress/modelMale/';
/** How much each kind of character is enlarged on the screen: 1 is the normal size, 2 is twice as large. */
const drawnScales = { [DressModelType.Female]: 1, [DressModelType.Male]: 1 };
const FADE = 100;
const ZOOM = 500;
const CACHE_CHECK = 60_000;
/**
 * Slots of the garments that hide underwear: tops (`sz`) hide the bodice, skirts (`xz`) the petticoat, and dresses
 * (`cq`) both.
 */
const [BODICE, PETTICOAT, BOTH] = ['sz', 'xz', 'cq'];

/** Clothes of a character. */
class Worn {
  /** Chosen garments by slot, including those whose files are still loading. */
  slots = new Map<string, number>();
  /** Garments by slot that the character wears until the chosen ones have loaded. */
  shown = new Map<string, number>();
  /** Garments whose files are still loading. */
  loading = new Set<number>();
  /** How often the whole outfit was changed. If the number changes while an outfit loads, that outfit isn't shown. */
  dressings = 0;
}

export class DressHelper {
  /** Clothes of each character in a box. Characters that `putModelCallbackNotOnlyOne` has created are missing here. */
  static readonly modelList = new Map<Model, Worn>();
  /** Last character that `putModelCallback` has created. */
  static modelFemale: DressModelBox | null = null;

  /** Scale of each character before the view zoomed in on a garment. */
  private static readonly focusOriginScale = new Map<Node, number>();
  private static readonly zooms = new WeakMap<Node, Tween>();
  /** Garment on which the view of a character is zoomed in. */
  private static readonly focused = new WeakMap<Node, number>();
  /**
   * How many times each box was emptied. If the number changes while a male character loads for the box, the character
   * isn't shown.
   */
  private static readonly turns = new WeakMap<Node, number>();
  private static isRunning = false;

  // ---- start and end of a game session

  static async init() {
    DressHelper.isRunning = true;
    timer.loop(CACHE_CHECK, DressHelper, DressHelper.checkCache);
    skeletonCache.neverRelease(FEMALE);
    skeletonCache.releaseTime = CACHE_CHECK;
    skeletonCache.load(FEMALE).catch(reportLater);
  }

  /** Destroys all characters. Until the next session begins, characters can't be dressed, and no callback runs. */
  static dispose() {
    DressHelper.isRunning = false;
    timer.clear(DressHelper, DressHelper.checkCache);
    for (const model of DressHelper.modelList.keys()) {
      try {
        if (!model.destroyed) model.destroy();
      } catch (error) {
        bbLog.error(`${error}`);
      }
    }
    DressHelper.modelList.clear();
    DressHelper.focusOriginScale.clear();
    DressHelper.modelFemale = null;
  }

  private static checkCache() {
    for (const list of [DressHelper.focusOriginScale, DressHelper.modelList])
      for (const model of list.keys()) if (model.destroyed) list.delete(model as Model);
    skeletonCache.release();
  }

  // ---- placing characters in boxes on screens

  /**
   * Puts a character into a box. If `clothes` is missing, the character wears the player's outfit. `hidesScenery`
   * leaves out backgrounds and foregrounds.
   */
  static putModelWithClothes(box: Node, clothes?: Ids | null, handler: Handed = null, hidesScenery = false) {
    DressHelper.putModelCallback(box, (model: DressModelBox) => {
      const ids = clothes ?? DressProxy.re.getDressClothes();
      DressHelper.setModelClothes(model, ids, () => runCallback(handler, model), hidesScenery);
    });
  }

  static putModelWithSuit(box: Node, suitRefId: number, handler: Callback | null = null, hidesScenery = false) {
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId);
    if (!suit) return;
    DressHelper.putModelWithClothes(box, suit.clothingRefIds, () => runCallback(handler), hidesScenery);
  }

  /** Puts a character into a box and dresses it. If `model` is missing, creates a new character. */
  static putFcModelWithClothes(
    model: DressModelBox | null | undefined,
    box: Node,
    clothes: Ids,
    handler: Handed = null,
    hidesScenery = false,
  ) {
    DressHelper.stand(box, model ?? new DressModelBox(), true, (figure: DressModelBox) => {
      DressHelper.setModelClothes(figure, clothes, () => runCallback(handler, figure), hidesScenery);
    });
  }

  /** Puts a character without clothes into a box, and passes it to the callback. */
  static putModelCallback(box: Node, handler: Handed) {
    const model = new DressModelBox();
    DressHelper.modelFemale = model;
    DressHelper.stand(box, model, true, handler);
  }

  /**
   * Puts a character into a box, but doesn't store what it wears. The character can therefore be dressed only once,
   * with `setModelClothesNotOnly`.
   */
  static putModelCallbackNotOnlyOne(box: Node, handler: Handed) {
    DressHelper.stand(box, new DressModelBox(), false, handler);
  }

  /** Puts a character into a box, in place of the one that was there before. */
  private static stand(box: Node, model: DressModelBox, isTracked: boolean, handler: Handed) {
    DressHelper.empty(box);
    box.addChild(model);
    if (isTracked) DressHelper.modelList.set(model, new Worn());
    // Until it is positioned, the character would be visible in full size and in underwear.
    model.visible = false;
    model
      .loadAni(FEMALE)
      .then((isThere) => {
        if (!isThere || model.destroyed) return;
        DressHelper.changeModelAni(model);
        DressHelper.setModelMiddle(model, DressModelType.Female);
        DressHelper.followBox(box, () => DressHelper.fitAgain(model));
        model.visible = true;
        runCallback(handler, model);
      })
      .catch(reportLater);
  }

  /**
   * Empties a box. Returns how often the box has been emptied, so that callers notice later if it was emptied again.
   */
  private static empty(box: Node) {
    Tween.clearAll(box);
    box.offAllCaller(DressHelper);
    box.destroyChildren();
    const turn = (DressHelper.turns.get(box) ?? 0) + 1;
    DressHelper.turns.set(box, turn);
    return turn;
  }

  /** Shows a soulmate (male character) in a box, in the given clothes. */
  static putMaleModel(soulmateClothingRefId: number, box: Node, handler: Callback | null = null) {
    const turn = DressHelper.empty(box);
    const path = `${MALE_FOLDER}${soulmateClothingRefId}/${soulmateClothingRefId}.sk`;
    getSkeletonByPath(path, (skeleton: Skeleton) => {
      if (box.destroyed || turn !== DressHelper.turns.get(box)) {
        skeleton.destroy();
        return;
      }
      DressHelper.changeModelAni(skeleton);
      DressHelper.modelList.set(skeleton, new Worn());
      box.addChild(skeleton);
      const row = SoulmateClothingRefMgr.it.getSoulmateClothingRefById(soulmateClothingRefId);
      const place = () => {
        DressHelper.setModelMiddle(skeleton, DressModelType.Male);
        if (row) skeleton.scaleX *= -row.faceDirection;
      };
      place();
      DressHelper.followBox(box, place);
      runCallback(handler, skeleton);
    });
  }

  static changeModelAni(model: Model | null | undefined, name = 'idle') {
    const skeleton = model instanceof DressModelBox ? model.skeleton : model;
    skeleton?.play(name, true);
  }

  // ---- dressing characters

  /** Takes off the whole outfit and puts on `clothes`. If two of them have the same slot, only the last one is worn. */
  static setModelClothes(
    model: DressModelBox | null | undefined,
    clothes: Ids,
    handler: Callback | null = null,
    hidesScenery = false,
  ) {
    if (!model) return;
    const worn = DressHelper.wornBy(model);
    const dressing = ++worn.dressings;
    worn.slots = DressHelper.bySlot(clothes, hidesScenery);
    model.visible = false;
    DressHelper.fetch(worn.slots.values())
      .then(async () => {
        if (!DressHelper.isRunning || model.destroyed) return;
        if (dressing !== worn.dressings) {
          runCallback(handler);
          return;
        }
        await DressHelper.change(model, worn);
        DressHelper.fadeIn(model, handler);
      })
      .catch(reportLater);
  }

  /**
   * Dresses a character that `putModelCallbackNotOnlyOne` has created. Call this only once for each character, because
   * it doesn't take off the clothes of an earlier call.
   */
  static setModelClothesNotOnly(
    model: DressModelBox,
    clothes: Ids,
    handler: Callback | null = null,
    hidesScenery = false,
  ) {
    model.visible = false;
    const shown = DressHelper.bySlot(clothes, hidesScenery);
    model
      .changeParts(partsOf(shown.values()))
      .then(() => {
        DressHelper.coverUp(model, { shown });
        DressHelper.fadeIn(model, handler);
      })
      .catch(reportLater);
  }

  /** Puts on a garment. Returns the garments that were taken off because they can't be worn with it. */
  static putOnClothes(model: DressModelBox, clothingRefId: number, skipsHidden = false): number[] {
    const row = ClothingRefMgr.it.getClothingRefById(clothingRefId);
    if (!row) return [];
    const slot = slotNames[row.typeRefId];
    if (!slot) {
      bbLog.error(`试图为人模穿上一件没有定义插槽的衣服，衣服id,type:${clothingRefId},${row.typeRefId}`);
      return [];
    }
    const worn = DressHelper.wornBy(model);
    const slots = slotsFor(clothingRefId);
    const off = slots.flatMap((name) => worn.slots.get(name) ?? []);
    if (skipsHidden && ClothingTypeRefMgr.it.getClothingTypeRefById(row.typeRefId)?.hide) {
      for (const id of off) DressHelper.takeOffClothes(model, id);
      return off;
    }
    for (const name of slots) worn.slots.delete(name);
    worn.slots.set(slot, clothingRefId);
    worn.loading.add(clothingRefId);
    DressHelper.fetch([clothingRefId])
      .then(async () => {
        worn.loading.delete(clothingRefId);
        // Another garment may have taken this slot while the file was loading.
        if (!DressHelper.isRunning || model.destroyed || worn.slots.get(slot) !== clothingRefId) return;
        await DressHelper.change(model, worn);
      })
      .catch(reportLater);
    return off;
  }

  /** Takes off whatever the character wears in the slot of this garment's type. */
  static takeOffClothes(model: DressModelBox, clothingRefId: number): number | undefined {
    const slot = clothingRefId && slotNames[ClothingRefMgr.it.getClothingRefById(clothingRefId)?.typeRefId ?? 0];
    if (!slot) return undefined;
    DressHelper.clearSlot(model, slot);
    return clothingRefId;
  }

  static setModelEmpty(model: DressModelBox) {
    for (const slot of DressHelper.wornBy(model).slots.keys()) DressHelper.clearSlot(model, slot);
  }

  private static clearSlot(model: DressModelBox, slot: string) {
    const worn = DressHelper.wornBy(model);
    if (model.destroyed || !worn.slots.delete(slot)) return;
    DressHelper.change(model, worn).catch(reportLater);
  }

  /**
   * Puts on the chosen garments. While one of them is loading, the character keeps wearing those that it replaces.
   * Chosen garments that can't be worn with these wait, too: a skirt waits if a dress stays on until a top has loaded.
   */
  private static async change(model: DressModelBox, worn: Worn) {
    const { slots, shown, loading } = worn;
    const chosen = [...slots.values()];
    const waiting = new Set(chosen.filter((id) => loading.has(id)));
    const kept = new Map<string, number>();
    // The loop also reaches the garments that it adds to `waiting`.
    for (const id of waiting) {
      for (const slot of slotsFor(id)) {
        const old = shown.get(slot);
        if (!old) continue;
        kept.set(slot, old);
        for (const other of chosen) if (slotsFor(other).includes(slot)) waiting.add(other);
      }
    }
    worn.shown = new Map([...kept, ...[...slots].filter(([, id]) => !waiting.has(id))]);
    const changing = model.wearOnly(partsOf(worn.shown.values()));
    // Doesn't wait for garments that couldn't be loaded before, and are now requested again.
    DressHelper.coverUp(model, worn);
    await changing;
    DressHelper.coverUp(model, worn);
  }

  private static wornBy(model: DressModelBox): Worn {
    const worn = DressHelper.modelList.get(model) ?? new Worn();
    DressHelper.modelList.set(model, worn);
    return worn;
  }

  /** Shows the underwear only where no garment covers it. Garments whose files can't be loaded cover nothing. */
  private static coverUp(model: DressModelBox, { shown }: Pick<Worn, 'shown'>) {
    if (model.destroyed) return;
    const isCovered = (slot: string) => {
      const garment = shown.get(slot);
      return !!garment && !!skeletonCache.get(DressHelper.getClothesURL(garment));
    };
    model.setUnderclothes(1, !isCovered(BODICE) && !isCovered(BOTH));
    model.setUnderclothes(2, !isCovered(PETTICOAT) && !isCovered(BOTH));
  }

  /** Returns the garments by slot. If several need the same slot, the character wears the last one. */
  private static bySlot(clothes: Ids, hidesScenery: boolean): Map<string, number> {
    const slots = new Map<string, number>();
    for (const id of hidesScenery ? DressHelper.hideClothes(clothes) : clothes) {
      const slot = slotNames[ClothingRefMgr.it.getClothingRefById(id)?.typeRefId ?? 0];
      if (slot) slots.set(slot, id);
    }
    return slots;
  }

  /** Loads the files of all garments first, so that the whole outfit changes at once. Missing files are ignored. */
  private static fetch(clothes: Iterable<number>) {
    return Promise.all(partsOf(clothes).map((path) => skeletonCache.load(path)));
  }

  private static fadeIn(model: DressModelBox, handler: Callback | null) {
    if (model.destroyed) return;
    model.visible = true;
    // Fades in the inner node, because screens may move or fade the model itself at the same time.
    fadeIn(model.skeleton, FADE);
    timer.once(FADE, model, () => !model.destroyed && runCallback(handler), [], false);
  }

  // ---- backgrounds and foregrounds among the clothes

  /** Returns true for backgrounds, foregrounds, and garments that are missing in the data table. */
  static isHideClothes(clothingRefId: number): boolean {
    const row = ClothingRefMgr.it.getClothingRefById(clothingRefId);
    if (!row) bbLog.error(`[isHideClothes]服装配置表找不到对应服装：refId=${clothingRefId}`);
    return !row || ClothingTypeRefMgr.it.getClothesHideType().includes(row.typeRefId);
  }

  /** Returns `clothes` without backgrounds and foregrounds, which the game treats as clothes, too. */
  static hideClothes<List extends Ids | null | undefined>(clothes: List): List | number[] {
    if (!clothes) return clothes;
    const hidden = ClothingTypeRefMgr.it.getClothesHideType();
    return clothes.filter((id) => {
      const row = ClothingRefMgr.it.getClothingRefById(id);
      if (!row) bbLog.error(`[filterHideClothes]服装配置表找不到对应服装：refId=${id}`);
      return row && !hidden.includes(row.typeRefId);
    });
  }

  // ---- zoom and size of characters

  /** Zooms in on the part of the character where this garment is worn. */
  static focusOn(model: DressModelBox | null | undefined, clothingRefId: number) {
    const row = ClothingRefMgr.it.getClothingRefById(clothingRefId);
    const box = model?.parent as Node | null | undefined;
    const focus = row && focusOf(row.typeRefId, row.focusConfig);
    if (!model || !box || !focus) return;
    const origin = DressHelper.focusOriginScale.get(model) ?? Math.min(model.scaleX, model.scaleY);
    DressHelper.focusOriginScale.set(model, origin);
    const scale = origin * focus.scale;
    // Distances from the character's feet, which are at `centerX` 0.5 and `centerY` 1.
    const right = (focus.centerX - 0.5) * DressHelper.getModelWidth(DressModelType.Female) * scale;
    const down = (focus.centerY - 1) * DressHelper.getModelHeight(DressModelType.Female) * scale;
    DressHelper.zooms.get(model)?.clear();
    const goal = { x: box.width / 2 - right, y: box.height / 2 - down, scaleX: scale, scaleY: scale };
    DressHelper.zooms.set(model, Tween.to(model, goal, ZOOM, { ease: 'quartOut' }));
    DressHelper.focused.set(model, clothingRefId);
  }

  /** Shows the whole character again. */
  static resetFocus(model: DressModelBox | null | undefined) {
    if (!model) return;
    DressHelper.zooms.get(model)?.clear();
    DressHelper.setModelMiddle(model, DressModelType.Female);
    DressHelper.focusOriginScale.delete(model);
    DressHelper.focused.delete(model);
  }

  /**
   * Fits the character again when its box is resized. Ignores boxes without a fixed size, because they get their size
   * from the character.
   */
  private static followBox(box: Node, fit: () => void) {
    if (box.hasWidth && box.hasHeight) box.on(NodeEvent.Resize, DressHelper, fit);
  }

  private static fitAgain(model: DressModelBox) {
    const clothingRefId = DressHelper.focused.get(model);
    DressHelper.resetFocus(model);
    if (clothingRefId) DressHelper.focusOn(model, clothingRefId);
  }

  /** Scales a character to the size of its box, and places its feet at the middle of the lower edge. */
  static setModelMiddle(model: Node, kind: DressModelType) {
    const box = model.parent as Node | null;
    if (!box) return;
    const scale = Math.min(box.width / DressHelper.getModelWidth(kind), box.height / DressHelper.getModelHeight(kind));
    model.scale.set(scale);
    model.pos(box.width / 2, box.height);
  }

  /** Returns the width of the area that a character of this kind needs at scale 1. */
  static getModelWidth(kind: DressModelType) {
    return FRAME_WIDTH / drawnScales[kind];
  }

  static getModelHeight(kind: DressModelType) {
    return FRAME_HEIGHT / drawnScales[kind];
  }

  // ---- pictures of clothes and suits

  static putClothes(clothingRefId: number, box: Node) {
    putPicture(PathUtil.getItem(clothingRefId), box);
  }

  static putSuit(suitRefId: number, box: Node) {
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId);
    if (suit) putPicture(PathUtil.getDressSuitIconPathByRef(suit), box);
  }

  static getClothes(clothingRefId: number, handler: Callback | null = null): Image {
    return picture(PathUtil.getDressClothesPath(clothingRefId), (image) => runCallback(handler, image));
  }

  /** Scales a picture to the size of its box, and centres it. */
  static setClothesMiddle(image: Image) {
    const box = image.parent as Node | null;
    if (!box) return;
    const scale = Math.min(box.width / image.width, box.height / image.height);
    image.scale.set(scale);
    image.pos((box.width - image.width * scale) / 2, (box.height - image.height * scale) / 2);
  }

  static getClothesURL(clothingRefId: number) {
    return `dress/newClothes/${clothingRefId}/sk.txt`;
  }

  static getClothesPngURL(clothingRefId: number) {
    return `dress/newClothes/${clothingRefId}/sk.png`;
  }
}

const partsOf = (clothes: Iterable<number>) => Array.from(clothes, DressHelper.getClothesURL);

/** Returns the slots that must be empty before the character can put on a garment, including the garment's own. */
function slotsFor(clothingRefId: number) {
  const typeRefId = ClothingRefMgr.it.getClothingRefById(clothingRefId)?.typeRefId ?? 0;
  const type = ClothingTypeRefMgr.it.getClothingTypeRefById(typeRefId);
  return [...new Set([typeRefId, ...(type?.incompatibleType ?? [])].map((other) => slotNames[other]))];
}

/**
 * Returns where to zoom for a garment. `own` is the garment's own zoom as "x_y_scale"; if it is empty, the zoom of its
 * type is used.
 */
function focusOf(typeRefId: number, own: string) {
  if (!own) return slotFocusConfig[typeRefId];
  const [centerX, centerY, scale] = own.split('_').map(Number);
  return new DressFocusConfig(typeRefId, centerX, centerY, scale);
}

function picture(path: string, loaded: (image: Image) => void) {
  const image = new Image();
  image.once(NodeEvent.Loaded, image, () => loaded(image));
  image.skin = path;
  return image;
}

function putPicture(path: string, box: Node) {
  box.destroyChildren();
  const image = new Image();
  box.addChild(image);
  image.once(NodeEvent.Loaded, image, () => DressHelper.setClothesMiddle(image));
  image.skin = path;
}
