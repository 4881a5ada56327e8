/** Map of a town in the story. The player's character walks through a stage there, from one person to the next. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { Image, Node, NodeEvent, type Skeleton, Tween, timer } from '../../../engine';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { MainlineCityMap2UI } from '../../../gen/ui/ui/mainline/MainlineCityMap2UI';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressHelper } from '../../../model/dress/DressHelper';
import type { DressModelBox } from '../../../model/dress/DressModelBox';
import { DressProxy } from '../../../model/dress/DressProxy';
import { StagePathRefMgr } from '../../../model/mainline/config/StagePathRefMgr';
import type { StepProcessRef } from '../../../model/mainline/config/StepProcessRefMgr';
import { StepRefMgr } from '../../../model/mainline/config/StepRefMgr';
import { stepIdsOf } from '../../../model/mainline/config/stepIds';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { BigResPathUtils } from '../../../runtime/assets/BigResPathUtils';
import { MainlineBossItem } from './item/MainlineBossItem';
import { MainlineTalkItem } from './item/MainlineTalkItem';
import { pointAt, route } from './townRoads';

type Then = () => unknown;

/** Scale at which the player's character is as tall as the other people on the map. */
const SIZE = 0.18;
/** Distance in layout pixels at which the player's character stops in front of a person. */
const SHORT = 80;
const SPEED = 500;
/** Layout pixels per millisecond for each unit of `speed`. */
const PACE = 0.0009;
/**
 * The picture of the town has two halves. If the character is to the left of `WEST` or to the right of `EAST`, the half
 * that is farther away loads later.
 */
const [WEST, EAST] = [1160, 1900];
/** Milliseconds before the game loads the half of the town's picture that is farther from the player's character. */
const LATER = 1200;
/** Distances in layout pixels from a person's feet up to the label of a boss, and up to a speech bubble. */
const [LABEL, BUBBLE] = [170, 170];
/** Milliseconds in which a speech bubble grows or shrinks, and the shortest time for which it stays. */
const [POP, STAY] = [100, 400];
const SORT_EVERY = 5;

export class MainlineCityMap extends MainlineCityMap2UI {
  override $varName = 'MainlineCityMap';

  private path: readonly number[] = [];
  /** People on the map, by the step at which the player meets them. Null while a person is loading. */
  private readonly npcs = new Map<number, Skeleton | null>();
  private readonly labels: Node[] = [];
  private readonly bubbles = new Set<Node>();
  private walker: Skeleton | null = null;
  private isWalking = false;
  private speed = 200;
  private frames = 0;
  /** Position of the silver counter on the screen. Nothing reads it at present. */
  readonly flyTarget = { x: 0, y: 0 };

  private get step() {
    return MainlineProxy.re.getCurrentLevelStep();
  }

  private get speedIndex() {
    return UserLocalStore.getMainlineWalkSpeedIndex();
  }

  setFlyTargetPosition(x: number, y: number) {
    Object.assign(this.flyTarget, { x, y });
  }

  // ---- loading the town and its people

  init() {
    const stage = MainlineProxy.re.getCurrentChapterRef();
    this.path = StagePathRefMgr.it.getStagePathRefById(stage?.pathId ?? 0)?.path ?? [];
    this.clearFigures();
    this.update();
    this.onFrame();
    this.loadTown();
    timer.frameLoop(1, this, this.onFrame);
    timer.callLater(this, this.loadWalker);
    timer.frameOnce(2, this, this.loadNpcs);
  }

  private loadTown() {
    const { x } = this.boxMe;
    const show = (half: Image) => {
      if (!half.destroyed) half.skin = BigResPathUtils.getMainlineMapBg(half.name);
    };
    const [first, second] = x >= EAST ? [this.dtRight, this.dtLeft] : [this.dtLeft, this.dtRight];
    show(first);
    if (x <= WEST || x >= EAST) timer.once(LATER, second, show, [second]);
    else show(second);
    for (const house of this.boxModel.children) {
      if (!(house instanceof Image)) continue;
      const id = house.$varName?.split('_')[1];
      if (id) house.skin = BigResPathUtils.getMainlineBuilding(id);
    }
  }

  private at(step: number) {
    return pointAt(this.path[step]);
  }

  /** Places the player's character beside the person at the current step, on the side of the previous step. */
  update() {
    const { boxMe, step } = this;
    const here = this.at(step);
    if (!here) return;
    const before = step > 0 ? this.at(step - 1) : undefined;
    const angle = before ? Math.atan2(before.y - here.y, before.x - here.x) : 0;
    const aside = before ? SHORT * Math.cos(angle) : 0;
    boxMe.pos(here.x + aside, here.y + (before ? SHORT * Math.sin(angle) : 0));
    boxMe.scaleX = before ? (aside < 0 ? 1 : -1) : here.facing;
  }

  private loadWalker() {
    if (this.walker) return;
    this.boxMe.destroyChildren();
    // `putFcModelWithClothes` stops all tweens of the box that it gets. Use a new box, so that `boxMe` keeps walking.
    const stand = this.boxMe.addChild(new Node());
    DressHelper.putFcModelWithClothes(null, stand, DressProxy.re.getDressClothes(), this.onWalker, true);
  }

  private readonly onWalker = (figure: DressModelBox) => {
    this.walker = figure.skeleton;
    figure.pos(0, 0).scale.set(SIZE);
    this.walker.play(this.isWalking ? 'move' : 'idle', true);
    if (!this.isWalking) this.update();
  };

  /** Loads one person per frame, beginning with the step before the current one. */
  private loadNpcs() {
    const stage = MainlineProxy.re.getCurrentChapterRef();
    const group = StagePathRefMgr.it.getStagePathRefById(stage?.pathId ?? 0)?.npcGroup ?? [];
    const steps = stage ? stepIdsOf(stage) : [];
    for (const [index, at] of group.slice(Math.max(0, this.step - 2)).entries()) {
      const config = MainlineProxy.re.getMapNpcConfig(at);
      const isBoss = at > 0 && !!StepRefMgr.it.geStepRefsByRefId(steps[at - 1])?.enemy;
      this.npcs.set(at, null);
      if (config) timer.frameOnce(index + 1, this, this.loadNpc, [at, config, isBoss], false);
    }
  }

  private loadNpc(at: number, config: StepProcessRef, isBoss: boolean) {
    if (config.npcMiss && at <= this.step) return;
    const { path } = this;
    GameUtil.getSkeletonByPath(config.npcURL, (figure: Skeleton) => {
      // The player may have reached another stage while the person was loading.
      if (this.destroyed || path !== this.path || this.npcs.get(at)) return figure.destroy();
      const { x, y, facing } = this.at(at);
      this.npcs.set(at, figure);
      figure.pos(x, y);
      figure.scaleX = facing * config.scale;
      figure.scaleY = config.scale;
      this.boxModel.addChild(figure);
      figure.play('idle', true);
      if (!isBoss) return;
      const label = new MainlineBossItem();
      label.setBoss(Lang.t5);
      this.labels.push(label);
      this.spContainer.addChild(label.pos(x, y - LABEL));
    });
  }

  private clearFigures() {
    for (const node of [...this.npcs.values(), ...this.labels, ...this.bubbles]) node?.destroy();
    this.npcs.clear();
    this.labels.length = 0;
    this.bubbles.clear();
    this.walker = null;
    this.boxMe.destroyChildren();
  }

  // ---- walking

  /** Walks to the person at the next step, then calls `then`. */
  forward(then: Then) {
    const speeds = GameUtil.getConstantRefNumbers('mainlineWalkSpeed', '_');
    this.speed = speeds[this.speedIndex] ?? SPEED;
    this.walk(route(this.path[this.step], this.path[this.step + 1]), then);
  }

  private walk(way: readonly number[], then: Then): void {
    const [, next, ...rest] = way;
    if (next === undefined) {
      this.isWalking = false;
      this.walker?.play('idle', true);
      then();
      return;
    }
    const { boxMe } = this;
    const goal = pointAt(next);
    const angle = Math.atan2(goal.y - boxMe.y, goal.x - boxMe.x);
    const distance = Math.hypot(goal.x - boxMe.x, goal.y - boxMe.y) - (rest.length ? 0 : SHORT);
    const goOn = () => this.walk(way.slice(1), then);
    this.walker?.play('move', true);
    if (distance <= 0) {
      goOn();
      return;
    }
    this.isWalking = true;
    boxMe.scaleX = goal.x > boxMe.x ? 1 : -1;
    const waiting = this.npcs.get(this.step + 1);
    if (waiting) waiting.scaleX = -boxMe.scaleX * Math.abs(waiting.scaleX);
    const end = { x: boxMe.x + distance * Math.cos(angle), y: boxMe.y + distance * Math.sin(angle) };
    Tween.to(boxMe, end, distance / (this.speed * PACE), { complete: goOn });
  }

  /** Stops the character and puts it back at the current step. */
  stand() {
    Tween.clearAll(this.boxMe);
    this.isWalking = false;
    this.walker?.play('idle', true);
    this.update();
  }

  // ---- speech bubbles and movements

  /** Lets the person at the current step speak, then the player's character, then calls `then`. */
  beforeEvent(then: Then) {
    const config = MainlineProxy.re.getMapNpcConfig(this.step);
    if (!config) return then();
    const { startWord, startWordTime, npcTalk, npcTalkTime, meTalk, meTalkTime } = config;
    if (startWord) UIHelper.showTips(startWord);
    const talk = () =>
      this.talk(npcTalk, npcTalkTime, this.npcs.get(this.step), () => this.talk(meTalk, meTalkTime, this.boxMe, then));
    return this.wait(startWordTime, talk);
  }

  private wait(ms: number, then: Then) {
    if (ms > 0) timer.once(ms, this, then, [], false);
    else then();
  }

  private talk(text: string, time: number, speaker: Node | null | undefined, then: Then) {
    if (!speaker || !text) return then();
    const faster = this.speedIndex + 1;
    const bubble = new MainlineTalkItem();
    this.bubbles.add(bubble);
    const listener = speaker === this.boxMe ? this.npcs.get(this.step) : this.boxMe;
    bubble.setWord(text, !!listener && listener.x > speaker.x);
    this.spContainer.addChild(bubble.pos(speaker.x, speaker.y - BUBBLE));
    bubble.scale.set(0);
    Tween.to(bubble, { scaleX: 1, scaleY: 1 }, POP / faster, { ease: 'quadOut' });
    const end = () => {
      this.bubbles.delete(bubble);
      bubble.destroy();
      then();
    };
    const shrink = { ease: 'quadIn', delay: (STAY + time) / faster, complete: end } as const;
    Tween.to(bubble, { scaleX: 0, scaleY: 0 }, POP / faster, shrink);
    return undefined;
  }

  /** Plays the movements that follow a story event, then calls `then`. */
  afterEvent(then: Then) {
    const config = MainlineProxy.re.getMapNpcConfig(this.step);
    const npc = this.npcs.get(this.step);
    if (!config) return then();
    const { npcAction, meAction, endWord, endWordTime } = config;
    const close = () =>
      this.wait(endWordTime, () => {
        if (endWord) UIHelper.showTips(endWord);
        then();
      });
    if (npcAction) {
      this.act(meAction, this.walker, () => {});
      return this.act(npcAction, npc, close);
    }
    return meAction ? this.act(meAction, this.walker, close) : then();
  }

  private act(motion: string, figure: Skeleton | null | undefined, then: Then) {
    if (!figure || !motion) return then();
    figure.once(NodeEvent.Stopped, this, () => {
      figure.play('idle', true);
      then();
    });
    return figure.play(motion, false, this.speedIndex + 1);
  }

  // ---- scrolling and destroying the map

  /**
   * Centres the map on the player's character, but stops at the map's edges. The map has an empty strip below the town,
   * so that the panel at the bottom of the screen covers no houses.
   */
  private onFrame() {
    const { spContainer, boxMe, boxModel } = this;
    const { contentW, contentH } = ScreenAdapter;
    const within = (value: number, room: number, size: number) => Math.min(0, Math.max(room - size, value));
    spContainer.pos(
      within(contentW / 2 - boxMe.x, contentW, spContainer.width),
      within(contentH / 2 - boxMe.y, contentH, spContainer.height),
    );
    if (this.frames++ % SORT_EVERY) return;
    // People and houses that are lower on the map cover those behind them.
    for (const child of boxModel.children) (child as Node).zOrder = Math.round(child.y);
  }

  dispose() {
    timer.clearAll(this);
    Tween.clearAll(this.boxMe);
    this.isWalking = false;
    for (const bubble of this.bubbles) Tween.clearAll(bubble);
    this.clearFigures();
  }

  override destroy() {
    if (!this.destroyed) this.dispose();
    super.destroy();
  }
}
