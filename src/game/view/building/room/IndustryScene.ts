/** Room of a shop. It creates empty images for furniture and flower baskets; `IndustrySceneScript` fills them. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { Box, Image, Label, type Node, timer } from '../../../../engine';
import {
  type CustomerEventRef,
  type FurnitureSlotRef,
  IndustryRefMgr,
} from '../../../../model/building/config/IndustryRefMgr';
import { BigResPathUtils } from '../../../../runtime/assets/BigResPathUtils';
import type { Actor } from './Actor';
import { DialogueBehavior } from './DialogueBehavior';
import type { IndustryPosVO } from './IndustryPosVO';
import { IndustryUtils } from './IndustryUtils';
import { standingPoints } from './standingPoints';

/** Size of the part of the room that players can see by scrolling. The background (`GROUND`) is wider. */
const SIZE = { width: 2690, height: 1800 };
const GROUND = 3555;
/** Area in which the lucky cat's bells can appear. It is in the part of the shop that is never locked. */
const TAPS = { x: 850, y: 500, width: 850, height: 400 };
/** Size of each furniture picture, and its anchor point (`x`, `y`), which is placed on the slot's position. */
const PIECE = { width: 400, height: 440, x: 200, y: 330 };
/** Largest number of pictures in one piece of furniture. */
const PARTS = 3;
/** Streets outside the shop on which people walk: the position of both ends of each street. */
const lanes = {
  pos_top1: [1700, 50],
  pos_top2: [3400, 900],
  pos_buttom1: [1720, 1700],
  pos_buttom2: [3420, 850],
  pos_left1: [60, 670],
  pos_left2: [1380, 10],
} as const;
/**
 * Position of the uppermost corner of each diamond-shaped area that is locked at first. The keys are the areas'
 * numbers.
 */
const areas = { 2: [2260, 590], 3: [1540, 950] } as const;
/**
 * Size of the picture that covers a locked, diamond-shaped area, and the position of the area's uppermost corner in
 * this picture.
 */
const AREA = { width: 1440, height: 800, x: 720, y: 40 };
/**
 * Vertical position of the text on the picture of a locked area. Chosen so that no button covers the text when the
 * shop's screen opens.
 */
const HINT_Y = 206;
const CAT = { x: 1230, y: 206, width: 120, height: 264 };
const FLOWERS = [
  [1690, 345],
  [1925, 462],
  [1880, 486],
  [1835, 508],
  [1640, 372],
] as const;
/** Scale of the workers. */
const STAFF = 0.6;

const between = (from: number, to: number) => from + Math.floor(Math.random() * (to - from + 1));
const pointOf = (place: string) => place.split(',').map(Number) as [number, number];

export class IndustryScene extends Box {
  readonly bg = new Image(BigResPathUtils.getIndustrySceneBg());
  /** Contains the tile map, which defines where customers can walk. */
  readonly container = new Box();
  readonly boxClick = named(new Box(), 'boxClick');
  readonly flowerBox = named(new Box(), 'flowerBox');
  readonly luckyCat = named(new Box(), 'luckyCat');
  /** Workers who are already in the room: ids of their data rows (`CustomerEventRef`). */
  private _eventIds: number[] = [];
  private readonly customers = new Map<number, IndustryPosVO[]>();
  private readonly staff = new Map<number, IndustryPosVO[]>();

  constructor(readonly buildingRefId: number) {
    super();
    const { width, height } = SIZE;
    this.size(width, height);
    this.addChild(this.bg.size(GROUND, height), this.container);
    for (const [name, [x, y]] of Object.entries(lanes)) this.bg.addChild(named(new Box(), name).pos(x, y));
    this.container.mouseEnabled = false;
    const slots = IndustryRefMgr.it.getSlotRefs(buildingRefId);
    this.addFurniture(slots);
    this.addFlowers();
    this.addCat();
    this.addClicks(slots);
    for (const area of [2, 3] as const) this.addMask(area);
  }

  // ---- furniture, flower baskets, lucky cat and locked areas

  /** Adds the images for furniture from back to front, so that the front ones cover those behind. */
  private addFurniture(slots: readonly FurnitureSlotRef[]) {
    const places = slots.map((slot) => ({ slot, place: pointOf(slot.place) }));
    for (const { slot, place } of places.sort((a, b) => a.place[1] - b.place[1])) {
      for (let part = 1; part <= PARTS; part++) this.addPiece(`${slot.refId}_${part}`, place);
    }
    for (const row of IndustryRefMgr.it.getDecorateRefs(this.buildingRefId).flat()) {
      row.places.split(';').forEach((place, index) => {
        this.addPiece(`${row.refId}_${index + 1}`, pointOf(place));
      });
    }
  }

  private addPiece(name: string, [x, y]: readonly [number, number]) {
    const piece = named(new Image(), name).size(PIECE.width, PIECE.height).pos(x, y);
    piece.pivotX = PIECE.x;
    piece.pivotY = PIECE.y;
    piece.mouseEnabled = false;
    this.addChild(piece);
  }

  private addFlowers() {
    FLOWERS.forEach(([x, y], index) => {
      const basket = named(new Image(), `flower_${index + 1}`);
      this.flowerBox.addChild(basket.size(84, 84).pos(x - 42, y - 74));
    });
    this.flowerBox.mouseEnabled = false;
    this.addChild(this.flowerBox);
  }

  private addCat() {
    const { x, y, width, height } = CAT;
    for (const [name, skin] of [
      ['imgLock', 'single/industry/zcm_10.png'],
      ['imgCat', 'single/industry/zcm_08.png'],
    ]) {
      this.luckyCat.addChild(
        named(new Image(skin), name)
          .size(width, 164)
          .pos(0, height - 164),
      );
    }
    const tips = named(new Image('ui/common/tip_bg.png'), 'imgTips');
    tips.sizeGrid = '16,80,16,80';
    // Places the text a little to the right, because the panel with the shop's income would cover it on the left.
    tips.size(160, 48).pos(20, 50);
    const price = named(new Label(), 'lblDesc');
    Object.assign(price, { fontSize: 24, color: '#ffd977', align: 'center', valign: 'middle' });
    tips.addChild(price.size(160, 48));
    this.luckyCat.addChild(tips);
    this.addChild(this.luckyCat.size(width, height).pos(x, y));
  }

  private addClicks(slots: readonly FurnitureSlotRef[]) {
    this.boxClick.size(TAPS.width, TAPS.height).pos(TAPS.x, TAPS.y).mouseThrough = true;
    for (const { refId, place } of slots) {
      const [x, y] = pointOf(place);
      this.boxClick.addChild(
        named(new Box(), String(refId))
          .size(190, 180)
          .pos(x - 95 - TAPS.x, y - 130 - TAPS.y),
      );
    }
    const { x, y, width, height } = CAT;
    this.boxClick.addChild(
      named(new Box(), 'cat')
        .size(width, height)
        .pos(x - TAPS.x, y - TAPS.y),
    );
    this.addChild(this.boxClick);
  }

  /** Covers an area of the shop until the shop's level unlocks it. */
  private addMask(area: keyof typeof areas) {
    const { buildingRefId } = this;
    const { width, height, x, y } = AREA;
    const [cornerX, cornerY] = areas[area];
    const mask = named(new Image('icon/industryDecorate/area_1.png'), `area_${buildingRefId}_${area}`);
    const label = new Label();
    const level = IndustryRefMgr.it.getAreaCondition(buildingRefId, area).split('_')[1];
    label.text = StringUtil.format(Lang.m28, level);
    Object.assign(label, {
      fontSize: 38,
      color: '#fff3d6',
      font: 'fz',
      align: 'center',
      stroke: 6,
      strokeColor: '#561310',
    });
    mask.addChild(label.size(width, 60).pos(0, HINT_Y));
    mask.mouseEnabled = false;
    this.addChild(mask.size(width, height).pos(cornerX - x, cornerY - y));
  }

  // ---- customers and workers

  /** Reads the points where customers and workers can stand. */
  update() {
    const { customers = [], staff = [] } = standingPoints[this.buildingRefId] ?? {};
    this.customers.clear();
    this.staff.clear();
    for (const point of customers) IndustryUtils.initPos(this.customers, ...point);
    for (const point of staff) IndustryUtils.initPos(this.staff, ...point);
  }

  getPos(slotId: number) {
    return this.customers.get(slotId);
  }

  /** Adds workers who aren't in the room yet. Creating a character is slow, so only one is added in each frame. */
  updateStaff(rows: readonly Pick<CustomerEventRef, 'refId' | 'furniture'>[]) {
    timer.clearAll(this);
    rows.forEach((row, index) => {
      const [point] = this.staff.get(row.furniture) ?? [];
      if (!point || this._eventIds.includes(row.refId)) return;
      timer.frameOnce(index + 1, this, this.placeStaff, [row, point], false);
    });
  }

  private placeStaff({ refId, furniture }: Pick<CustomerEventRef, 'refId' | 'furniture'>, point: IndustryPosVO) {
    const first = this.getChildByName(`${furniture}_1`);
    if (!first) return;
    this._eventIds.push(refId);
    const actor = IndustryUtils.getRole(refId, (loaded) =>
      loaded.playState(IndustryRefMgr.it.getCustomerEventRef(refId)?.action ?? ''),
    );
    actor.actorScaleX = point.direction ? STAFF : -STAFF;
    actor.actorScaleY = STAFF;
    this.addChild(actor.pos(point.x, point.y));
    this.setChildIndex(actor, this.getChildIndex(first) + point.index);
    this.talkLater(actor, between(3, 5));
  }

  private talkLater(actor: Actor, seconds: number) {
    timer.once(seconds * 1000, this, this.talk, [actor], false);
  }

  private talk(actor: Actor) {
    if (actor.destroyed) return;
    actor.behaviorMgr.add(new DialogueBehavior(actor.getRandomDialogue()));
    this.talkLater(actor, between(10, 20));
  }

  /** Draws a customer in front of the furniture or behind it. Call this when the customer starts another behavior. */
  behaviorHandle(actor: Actor) {
    IndustryUtils.behaviorHandle(this, this.customers, actor);
  }

  protected override onDestroy() {
    this._eventIds = [];
    this.customers.clear();
    this.staff.clear();
    super.onDestroy();
  }
}

function named<T extends Node>(node: T, name: string): T {
  node.name = name;
  return node;
}

const roomOf = (buildingRefId: number) =>
  class extends IndustryScene {
    constructor() {
      super(buildingRefId);
    }
  };

export const IndustryScene1 = roomOf(1);
export const IndustryScene2 = roomOf(2);
export const IndustryScene3 = roomOf(3);
export const IndustryScene4 = roomOf(4);
export const IndustryScene5 = roomOf(5);
export const IndustryScene6 = roomOf(6);
export const IndustryScene7 = roomOf(7);
export const IndustryScene8 = roomOf(8);
