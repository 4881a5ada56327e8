/** Fills a shop's room with furniture, customers, workers and the player's own character. */
import { ActorDirection } from '../../../../core/defs/ActorDirection';
import { EActorState } from '../../../../core/defs/EActorState';
import { EActorType } from '../../../../core/defs/EActorType';
import { EBehaviorType } from '../../../../core/defs/EBehaviorType';
import { IndustryEvent } from '../../../../core/defs/IndustryEvent';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { Image, type Node, NodeEvent, Tween, timer } from '../../../../engine';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { SMediator } from '../../../../mg/view/common/SMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ViewTipsHelper } from '../../../../mg/view/tips/ViewTipsHelper';
import { BuildingProxy } from '../../../../model/building/BuildingProxy';
import { BuildingRefMgr } from '../../../../model/building/config/BuildingRefMgr';
import {
  type CustomerEventRef,
  type FurnitureSlotRef,
  IndustryRefMgr,
} from '../../../../model/building/config/IndustryRefMgr';
import { IndustryProxy } from '../../../../model/building/IndustryProxy';
import { LuckyCatProxy } from '../../../../model/building/LuckyCatProxy';
import { MapFacade } from '../../../../model/map/MapFacade';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { bbLog } from '../../../../runtime/log/loggers';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { IndustryBellScript } from '../../luckyCat/IndustryBellScript';
import { WidgetLuckyCat } from '../../luckyCat/WidgetLuckyCat';
import { WidgetFlower } from '../../shopFlowers/WidgetFlower';
import type { Actor, ActorVO } from './Actor';
import { ActorFactory } from './ActorFactory';
import { ActorIndustry } from './ActorIndustry';
import { DialogueBehavior } from './DialogueBehavior';
import type { IndustryScene } from './IndustryScene';
import { IndustryUtils } from './IndustryUtils';
import { TwinkleGlowScript } from './TwinkleGlowScript';

declare global {
  interface NewsBodies {
    [NotifyName.SwitchFurnitureSkin]: [slotId: number, other: boolean];
    [NotifyName.IndustryScenePoint]: [number, number];
  }
}

const HOST = 'IndustryMain';
/** Value of `sort` that marks the shop's counter (desk) among the furniture slots. */
const COUNTER = 3;
const SIZE = { customer: 0.6, lead: 0.8 };
/** Position on the street where the first groups of customers start. Later groups start where their data row says. */
const FIRST = { groups: 3, x: 2136, y: 244 };
/**
 * Milliseconds after the room opens at which more groups of customers arrive (`MORE`). Later groups arrive at an
 * interval of `EVERY` milliseconds.
 */
const MORE = [1500, 3000, 4500];
const EVERY = 5000;
/** Milliseconds until a new group of customers starts to walk (`after`), and between its members (`apart`). */
const START = { after: 1000, apart: 300 };
/** Milliseconds that people need to walk past the shop. */
const PASSING = 15_000;
/** Streets outside the shop, and the milliseconds until the first person walks there. */
const lanes = [
  ['pos_top', 5000],
  ['pos_buttom', 6000],
  ['pos_left', 7000],
] as const;

const levelOf = (condition: string) => Number(condition.split('_')[1]);
const anyOf = <T>(list: readonly T[]) => list[Math.floor(Math.random() * list.length)];

export class IndustrySceneScript extends SMediator<IndustryScene> {
  static override readonly NAME: string = 'IndustrySceneScript';

  /** Ids of the furniture that is visible, by slot. The player may only be previewing a piece, without owning it. */
  private readonly previews = new Map<number, number>();
  private events: CustomerEventRef[] = [];
  private readonly groups = new Map<number, Actor[]>();
  private lead: Actor | null = null;
  private groupCount = 0;

  // ---- the shop's data, which `IndustryVisitSceneScript` overrides for other players' shops

  protected get building() {
    return this.view.buildingRefId;
  }

  protected get level() {
    return BuildingProxy.re.getIndustryInfoVO(this.building)?.level ?? 0;
  }

  protected furnitureIn(slotId: number) {
    return IndustryProxy.re.getSlotFurnitureId(slotId);
  }

  protected get flowerCount() {
    return IndustryProxy.re.getFlowerInfoVO().getIndustryEffects(this.building).length;
  }

  protected get isCatBought() {
    return LuckyCatProxy.re.isBuyLuckyCat(this.building);
  }

  protected get isOwn() {
    return true;
  }

  protected get bells(): number[] {
    return [...new Set(LuckyCatProxy.re.getLuckyCatVO(this.building)?.posRefId ?? [])];
  }

  private get slots() {
    return IndustryRefMgr.it.getSlotRefs(this.building);
  }

  // ---- opening and closing

  override onRegister() {
    for (const area of this.view.boxClick.children) area.on(NodeEvent.Tap, this, () => this.tap(area.name));
    timer.frameLoop(5, this, this.sortCustomers);
  }

  override onEnable() {
    this.takeMap();
  }

  /**
   * Loads the tile map on which customers find their way. If loading fails, the room has no customers, but still works.
   * Call this again after another screen has closed, because that screen may have loaded a different map.
   */
  takeMap() {
    this.loadMap().catch((error) => bbLog.error(`${error}`));
  }

  private async loadMap() {
    const { container } = this.view;
    const { map } = BuildingRefMgr.it.getBuildingRefById(this.building) ?? {};
    const { it: facade } = MapFacade;
    if (!map || !(await facade.createMap(map, false, this)) || !facade.mapRoot || !facade.mapData) return;
    container.destroyChildren();
    container.addChild(facade.mapRoot);
    container.size(facade.mapData.width, facade.mapData.height);
  }

  override flush() {
    timer.clear(this, this.addGroup);
    this.groupCount = 0;
    this.view.update();
    this.drawAll();
    this.findEvents();
    this.addGroup();
    for (const ms of MORE) timer.once(ms, this, this.addGroup, [], false);
    timer.once(MORE[2], this, () => timer.loop(EVERY, this, this.addGroup));
    timer.once(1500, this, this.placeLead);
    this.showFlowers();
    this.showCat();
    timer.once(2000, this, this.showBells);
    for (const [lane, ms] of lanes) timer.once(ms, this, this.passBy, [lane, 0], false);
  }

  override onRemove() {
    this.previews.clear();
    for (const actor of [...this.groups.values()].flat()) actor.destroy();
    this.groups.clear();
    this.events = [];
    this.lead?.destroy();
    this.lead = null;
    for (const passer of this.view.bg.children) Tween.clearAll(passer);
    const { map } = BuildingRefMgr.it.getBuildingRefById(this.building) ?? {};
    if (map) MapFacade.it.leaveMap(map, this);
  }

  private tap(name: string) {
    if (name === 'cat') {
      // In other players' shops, the lucky cat can't be tapped.
      if (this.isOwn) this.view.luckyCat.getChildByName('imgTips')?.event(NodeEvent.Tap);
      return;
    }
    const level = levelOf(IndustryRefMgr.it.getSlotRef(Number(name))?.condition ?? '');
    if (level > this.level) UIHelper.showTips(StringUtil.format(Lang.m28, level));
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny(
      [
        CmdCode.BuildingLevelUp,
        CmdCode.BuildingFurnitureSet,
        CmdCode.BuildingFurnitureSlotUnlockBc,
        NotifyName.IndustryDecorateClose,
      ],
      () => this.refurnish(),
    ),
    [NotifyName.IndustryFurniturePreview]: (furnitureId) => this.preview(furnitureId),
    [NotifyName.IndustrySelectedTab]: (slotId) => this.pointAt(slotId),
    [NotifyName.BehaviorFinish]: (vo) => this.goOn(vo),
    [NotifyName.SwitchFurnitureSkin]: ([slotId, other]) => this.switchParts(slotId, other),
    ...onAny([CmdCode.BuildingFlowerSendBc, NotifyName.IndustryFlowerEnd], () => this.showFlowers()),
    ...onAny([CmdCode.BuildingCatActiveBc, CmdCode.ProductInfo], () => this.showCat()),
    ...onAny([CmdCode.BuildingBellReward, CmdCode.BuildingBellCreateBc], () => this.showBells()),
  };

  private refurnish() {
    this.previews.clear();
    this.drawAll();
    this.findEvents();
    this.placeLead();
  }

  // ---- furniture

  private drawAll() {
    for (const slot of this.slots) this.drawSlot(slot, this.furnitureIn(slot.refId));
    this.drawDecorations((slotId) => this.furnitureIn(slotId));
    for (const { area, condition } of this.slots) {
      const mask = area > 1 && this.view.getChildByName(`area_${this.building}_${area}`);
      if (mask) mask.visible = this.level < levelOf(condition);
    }
  }

  /** Shows the furniture in a slot. If the slot is empty, the shop's owner sees a sign there. */
  private drawSlot({ refId, icon }: FurnitureSlotRef, furnitureId: number) {
    const { it: refs } = IndustryRefMgr;
    const row = furnitureId ? refs.getFurnitureRef(furnitureId) : refs.getFurnitureRefs(refId, 1)[0];
    if (!row) return;
    if (furnitureId) this.previews.set(refId, furnitureId);
    const pictures = row.resUrl.split(',');
    // If the slot's previous furniture had more pictures, also clears the remaining ones.
    for (let part = 1, isThere = true; isThere || part <= pictures.length; part++) {
      const place = this.isOwn && part === 1 ? icon : '';
      isThere = this.setSkin(`${row.slotId}_${part}`, furnitureId ? (pictures[part - 1] ?? '') : place, part);
    }
  }

  /** Sets a picture some frames later, so that the room opens smoothly. Returns false if no image has this name. */
  private setSkin(name: string, picture: string, frame: number) {
    const part = this.view.getChildByName(name);
    const skin = picture && PathUtil.getFurniture(picture);
    const images = part instanceof Image ? [part] : ((part?.children ?? []) as Image[]);
    images.forEach((image, index) => {
      timer.frameOnce(frame + index, this, () => Object.assign(image, { skin }), [], false);
    });
    return !!part;
  }

  private drawDecorations(furnitureIn: (slotId: number) => number) {
    for (const group of IndustryRefMgr.it.getDecorateRefs(this.building)) {
      const furniture = furnitureIn(group[0].slotId);
      const fits = ({ condition }: (typeof group)[number]) =>
        !condition || condition.split(',').map(Number).includes(furniture);
      const chosen = furniture ? group.find(fits) : undefined;
      for (const row of group) {
        for (let piece = 1; piece <= row.quantity; piece++) {
          if (!this.setSkin(`${row.refId}_${piece}`, row === chosen ? row.resUrl : '', piece)) break;
        }
      }
    }
  }

  private preview(furnitureId: number) {
    const row = IndustryRefMgr.it.getFurnitureRef(furnitureId);
    const slot = row && IndustryRefMgr.it.getSlotRef(row.slotId);
    if (slot?.buildingRefId !== this.building) return;
    this.drawSlot(slot, furnitureId);
    this.drawDecorations((slotId) => this.previews.get(slotId) ?? 0);
  }

  private switchParts(slotId: number, other: boolean) {
    const row = IndustryRefMgr.it.getFurnitureRef(this.furnitureIn(slotId));
    const pictures = (other ? row?.resUrl1 : row?.resUrl)?.split(',') ?? [];
    pictures.every((picture, index) => this.setSkin(`${slotId}_${index + 1}`, picture, 0));
  }

  private pointAt(slotId: number) {
    const first = this.view.getChildByName(`${slotId}_1`);
    if (!first) return;
    this.sendNotification(NotifyName.IndustryScenePoint, [first.x, first.y]);
    const { it: refs } = IndustryRefMgr;
    const row = refs.getFurnitureRef(this.furnitureIn(slotId)) ?? refs.getFurnitureRefs(slotId, 1)[0];
    row?.resUrl.split(',').forEach((_, index) => {
      const part = this.view.getChildByName(`${slotId}_${index + 1}`);
      if (part instanceof Image) ViewTipsHelper.regScriptFlush(part, TwinkleGlowScript);
    });
  }

  // ---- customers and workers

  /**
   * Finds the customers and workers who can appear. Each belongs to a piece of furniture, which must be in an unlocked
   * area of the shop.
   */
  private findEvents() {
    const { it: refs } = IndustryRefMgr;
    const fitting = refs
      .getCustomerEventRefs(this.building)
      .filter(({ eventType }) => eventType !== IndustryEvent.Reception)
      .filter(({ area }) => levelOf(refs.getAreaCondition(this.building, area)) <= this.level)
      .filter(({ furniture }) => this.furnitureIn(furniture) > 0);
    this.view.updateStaff(fitting.filter(({ eventType }) => eventType === IndustryEvent.Staff));
    this.events = fitting.filter(({ eventType }) => eventType !== IndustryEvent.Staff);
  }

  /** Adds a group of customers, but only if the tile map is loaded: without it, they can't walk. */
  private addGroup() {
    const waiting = this.events.filter(({ refId }) => !this.groups.has(refId));
    if (!waiting.length || !MapFacade.it.mapData) return;
    this.addCustomers(anyOf(waiting));
    this.groupCount++;
  }

  private addCustomers(row: CustomerEventRef) {
    const [least, most] = row.count.split('_').map(Number);
    const count = least + Math.floor(Math.random() * (most - least + 1));
    const characters = row.npcId.split(',').map(Number);
    while (row.repeat === 1 && characters.length > count) {
      characters.splice(Math.floor(Math.random() * characters.length), 1);
    }
    const [x, y] = this.groupCount < FIRST.groups ? [FIRST.x, FIRST.y] : row.point.split(',').map(Number);
    const group = Array.from({ length: count }, (_, index) => {
      const vo: ActorVO = { refId: row.refId, type: EActorType.Industry, mediatorName: HOST, data: null };
      vo.loadedCallback = (loaded) => loaded.setAlpha(MapFacade.it.isShileByMapPos(loaded.x, loaded.y) ? 0.5 : 1);
      const actor = ActorFactory.createActor(vo, row.repeat === 1 ? characters[index] : undefined);
      actor.actorScale = SIZE.customer;
      this.view.addChild(actor.pos(x, y));
      return actor;
    });
    this.groups.set(row.refId, group);
    [...group].reverse().forEach((actor, index) => {
      timer.once(START.after + START.apart * index, this, this.goOn, [actor.vo], false);
    });
  }

  /** Starts the next step of a customer's visit. After the last step, removes the customer. */
  private goOn(vo: ActorVO) {
    const group = this.groups.get(vo.refId ?? 0);
    const actor = group?.find((one) => one.vo.uniqueId === vo.uniqueId);
    if (!group || !actor) return;
    vo.data = vo.data === null ? 0 : vo.data + 1;
    actor.vo = vo;
    const next = IndustryUtils.getBehavior(actor);
    if (!next) {
      group.splice(group.indexOf(actor), 1);
      if (!group.length) this.groups.delete(vo.refId ?? 0);
      actor.destroy();
      return;
    }
    actor.behaviorMgr.add(next);
    this.view.behaviorHandle(actor);
    if (actor.behaviorMgr.curType === EBehaviorType.CheckOut) this.thank();
  }

  private thank() {
    const lines = IndustryRefMgr.it.getShopperRef(1)?.dialogue2.split('#') ?? [];
    if (lines.length) this.lead?.behaviorMgr.add(new DialogueBehavior(anyOf(lines)));
  }

  /** Sets the drawing order of the customers: those lower on the screen cover those above them. */
  private sortCustomers() {
    const { children } = this.view;
    for (let index = children.length - 1; children[index] instanceof ActorIndustry; index--) {
      children[index].zOrder = children[index].y;
    }
  }

  /** Puts the shop's owner behind the counter. */
  private placeLead() {
    this.lead?.destroy();
    this.lead = null;
    const counter = this.slots.find(({ sort }) => sort === COUNTER);
    const part = counter && this.view.getChildByName(`${counter.refId}_1`);
    if (!part || !this.furnitureIn(counter.refId)) return;
    const lead = this.createLead();
    this.view.addChild(lead.pos(part.x - 10, part.y + 20));
    this.view.setChildIndex(lead, this.view.getChildIndex(part));
    this.lead = lead;
  }

  protected createLead(): Actor {
    const lead = ActorFactory.createActor({ type: EActorType.Lead, mediatorName: HOST, data: null });
    lead.actorScale = SIZE.lead;
    return lead;
  }

  // ---- people who pass by outside

  private passBy(lane: string, from: 0 | 1) {
    const { bg } = this.view;
    const ends = [1, 2].map((end) => bg.getChildByName(`${lane}${end}`)) as [Node, Node];
    const [start, end] = from ? [ends[1], ends[0]] : ends;
    const row = IndustryRefMgr.it.getRandomEventRef();
    if (!start || !end || !row) return;
    const actor = IndustryUtils.getRole(row.refId, (loaded) => {
      loaded.changeState(EActorState.Walk);
      loaded.setDirection();
    });
    actor.actorScale = SIZE.customer;
    actor.changeDirection(end.x > start.x ? ActorDirection.Right : ActorDirection.Left);
    bg.addChild(actor.pos(start.x, start.y));
    Tween.to(actor, { x: end.x, y: end.y }, PASSING, {
      complete: () => {
        actor.destroy();
        this.passBy(lane, Math.random() < 0.5 ? 0 : 1);
      },
    });
  }

  // ---- flower baskets, lucky cat and bells

  protected showFlowers() {
    this.view.flowerBox.dataSource = this.flowerCount;
    ViewTipsHelper.regScriptFlush(this.view.flowerBox, WidgetFlower);
  }

  protected showCat() {
    this.view.luckyCat.dataSource = [this.building, this.isCatBought, this.isOwn];
    ViewTipsHelper.regScriptFlush(this.view.luckyCat, WidgetLuckyCat);
  }

  protected showBells() {
    this.view.boxClick.dataSource = [this.building, this.bells];
    ViewTipsHelper.regScriptFlush(this.view.boxClick, IndustryBellScript);
  }
}
