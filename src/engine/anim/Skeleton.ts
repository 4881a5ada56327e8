/**
 * Node that plays the animations of a skeleton: a character or effect with moving parts, which is read from a file.
 * Some parts can come from other files, such as clothes.
 */
import { type Container, Matrix } from 'pixi.js';
import { type Callback, runCallback } from '../Handler';
import { engineHooks } from '../hooks';
import { Node } from '../Node';
import { NodeEvent } from '../NodeEvent';
import { type Display, type Motion, type Pose, type Slot, setMatrix } from './Figure';
import { startPlaying, stopPlaying } from './play';
import { Quad } from './QuadPipe';
import type { SkeletonTemplate } from './SkeletonTemplate';
import { skeletonCache } from './skeletonCache';

/** State of one slot. A slot is a part of the skeleton, such as a hand, that shows one picture at a time. */
interface SlotState {
  quad: Quad | null;
  /** Picture chosen by code; null shows none. If undefined, the animation chooses the picture. */
  chosen: Display | null | undefined;
  /** Pictures from files that were added with `changeParts`. The last one is shown. */
  worn: { part: string; display: Display }[];
}

/** Requested animation. If the skeleton file is still loading, the animation starts afterwards. */
interface Request {
  motion: string | number;
  loop: boolean;
  /**
   * Moment of the animation to show as a still picture, from 0 (start) to 1 (end). If undefined, the animation plays.
   */
  part?: number;
}

export class Skeleton extends Node {
  override renderPipeId = 'quads';
  /** Pictures to draw, from back to front. */
  quads: Quad[] = [];
  /** Speed of the animation; 2 plays it twice as fast. */
  playbackRate = 1;

  private path = '';
  private template: SkeletonTemplate | null = null;
  private readonly parts = new Map<string, SkeletonTemplate | null>();
  private slots: SlotState[] = [];
  private bones: Matrix[] = [];
  private poses: Pose[] = [];
  private tints: number[][] = [];
  private shown: number[] = [];
  private motion: Motion | null = null;
  private time = 0;
  private looping = true;
  private running = false;
  private asked: Request | null = null;

  constructor(source: SkeletonTemplate | string = '') {
    super();
    if (typeof source === 'string') this.url = source;
    else this.take(source);
  }

  // ---- loading the skeleton file

  /** Path of the skeleton file. Setting another path loads that file and plays its first animation. */
  get url(): string {
    return this.path;
  }

  set url(path: string) {
    if (path !== this.path) void this.load(path);
  }

  /** Loads a skeleton file. Resolves to true if the skeleton is shown; `loaded` runs only then. */
  async load(path: string, loaded?: Callback): Promise<boolean> {
    if (this.destroyed) return false;
    this.path = path;
    this.asked = null;
    if (!path) {
      this.letGo();
      return false;
    }
    engineHooks.skeletonUsed?.(path, this);
    const template = skeletonCache.get(path) ?? (await skeletonCache.load(path));
    if (this.destroyed || path !== this.path) return false;
    if (!template) {
      this.letGo();
      return false;
    }
    this.take(template);
    this.begin(this.asked ?? { motion: 0, loop: true });
    this.event(NodeEvent.Loaded, this);
    runCallback(loaded, this);
    return true;
  }

  /** Shows a loaded skeleton instead of the current one. */
  private take(template: SkeletonTemplate) {
    template.referenceCount++;
    this.letGo();
    this.path = template.url;
    this.template = template;
    this.slots = template.figure.slots.map(() => ({ quad: null, chosen: undefined, worn: [] }));
    this.bones = template.figure.bones.map(() => new Matrix());
    this.poses = template.figure.bones.map(({ rest }) => [...rest]);
    this.tints = template.figure.slots.map(({ tint }) => [...tint]);
    for (const [path, part] of this.parts) if (part) this.wear(path, part);
    this.pose();
  }

  /** Removes the current skeleton, so that the cache may release its file. */
  private letGo() {
    if (this.template) this.template.referenceCount--;
    this.template = null;
    this.motion = null;
    this.quads = [];
    this.slots = [];
    this.stop();
    this.onViewUpdate();
  }

  // ---- animations

  /** Names of all animations. */
  get motions(): string[] {
    return this.template?.figure.motions.map((motion) => motion.name) ?? [];
  }

  /** Name of the current animation, even if it has stopped; "" if there is none. */
  get playing(): string {
    return this.motion?.name ?? '';
  }

  get isPlaying(): boolean {
    return this.running;
  }

  /**
   * Plays an animation from its start, by name or index. If the file is still loading, the animation starts afterwards.
   * Does nothing if the skeleton has no such animation.
   */
  play(motion: string | number = 0, loop = true, rate = this.playbackRate) {
    this.playbackRate = rate;
    this.begin({ motion, loop });
  }

  /**
   * Shows one moment of an animation as a still picture. `part` is 0 for the start, 1 for the end, or a fraction
   * between.
   */
  stand(motion: string | number, part = 1) {
    this.begin({ motion, loop: false, part });
  }

  private begin(request: Request) {
    if (this.destroyed) return;
    if (this.template?.url !== this.path) {
      this.asked = request;
      return;
    }
    const { motion, loop, part } = request;
    const { motions } = this.template.figure;
    const found = typeof motion === 'number' ? motions[motion] : motions.find(({ name }) => name === motion);
    if (!found) return;
    this.motion = found;
    this.looping = loop;
    this.time = found.duration * (part ?? 0);
    this.pose();
    if (part === undefined) this.resume();
    else this.stop();
  }

  /** Stops the animation at the current moment. */
  stop() {
    this.running = false;
    stopPlaying(this);
  }

  /** Continues the animation from where it stopped. */
  resume() {
    if (this.destroyed || !this.motion) return;
    this.running = true;
    if (this.onStage) startPlaying(this);
  }

  advance(ms: number) {
    const { motion } = this;
    if (!motion) return;
    this.time += ms * this.playbackRate;
    const over = this.time >= motion.duration;
    if (over && this.looping) this.time %= motion.duration || 1;
    else if (over) this.time = motion.duration;
    if (isInSight(this)) this.pose();
    if (!over || this.looping) return;
    this.stop();
    this.event(NodeEvent.Stopped, this);
  }

  protected override onStaged(staged: boolean) {
    if (staged && this.running) startPlaying(this);
    else stopPlaying(this);
  }

  // ---- slots, and parts from other files

  /**
   * A slot can have several pictures. Shows the one called `name`, instead of the one that the animation chooses. If
   * `name` is null, the slot shows nothing.
   */
  setAttachment(slot: string, name: string | null) {
    const index = this.template?.figure.slotIndex(slot) ?? -1;
    if (index < 0) return;
    const { displays } = this.template!.figure.slots[index];
    this.choose(index, name === null ? null : displays.find((display) => display?.name === name));
  }

  private choose(index: number, display: Display | null | undefined) {
    this.slots[index].chosen = display;
    this.pose();
  }

  /**
   * Adds parts from other files, such as clothes, and removes parts that were added before. Each picture of a part
   * appears in the slot with the same name. Resolves when all parts have loaded; skips files that can't be loaded.
   */
  async changeParts(add: readonly string[], remove: readonly string[] = []): Promise<void> {
    for (const path of remove) this.removePart(path);
    await Promise.all(add.map((path) => this.addPart(path)));
    if (!this.destroyed) this.pose();
  }

  private async addPart(path: string) {
    if (this.destroyed || this.parts.has(path)) return;
    this.parts.set(path, null);
    const part = skeletonCache.get(path) ?? (await skeletonCache.load(path));
    if (this.destroyed || this.parts.get(path) !== null) return;
    if (!part) {
      this.parts.delete(path);
      return;
    }
    part.referenceCount++;
    this.parts.set(path, part);
    this.wear(path, part);
  }

  private removePart(path: string) {
    const part = this.parts.get(path);
    if (part) part.referenceCount--;
    this.parts.delete(path);
    for (const slot of this.slots) slot.worn = slot.worn.filter((worn) => worn.part !== path);
    this.pose();
  }

  private wear(part: string, template: SkeletonTemplate) {
    for (const { name, displays, display } of template.figure.slots) {
      const worn = displays[Math.max(0, display)];
      const index = this.template?.figure.slotIndex(name) ?? -1;
      if (worn && index >= 0) this.slots[index].worn.push({ part, display: worn });
    }
  }

  // ---- positions of bones and pictures

  /** Calculates the positions of all bones and pictures at the current time of the animation. */
  private pose() {
    const figure = this.template?.figure;
    if (!figure || this.destroyed) return;
    const { poses, time } = this;
    for (let index = 0; index < poses.length; index++) copy(figure.bones[index].rest, poses[index]);
    for (const { bone, move, turn, scale } of this.motion?.bones ?? []) {
      const pose = poses[bone];
      if (move) add(pose, 0, move.sample(time, values));
      if (turn) add(pose, 2, turn.sample(time, values));
      if (!scale) continue;
      scale.sample(time, values);
      pose[4] *= values[0];
      pose[5] *= values[1];
    }
    figure.bones.forEach(({ parent }, index) => {
      const matrix = setMatrix(this.bones[index], poses[index]);
      if (parent >= 0) matrix.prepend(this.bones[parent]);
    });
    this.showSlots(figure.slots);
    this.onViewUpdate();
  }

  private showSlots(slots: readonly Slot[]) {
    const { shown, tints, quads, time } = this;
    slots.forEach(({ display, tint }, index) => {
      shown[index] = display;
      copy(tint, tints[index]);
    });
    for (const { slot, display, tint } of this.motion?.slots ?? []) {
      if (display) shown[slot] = display.sample(time, values)[0];
      tint?.sample(time, tints[slot]);
    }
    quads.length = 0;
    for (const index of this.order()) {
      const slot = slots[index];
      const state = this.slots[index];
      const display = pictureOf(state, slot.displays[shown[index]]);
      if (!display) continue;
      state.quad ??= new Quad(display.texture);
      const { quad } = state;
      quad.show(display.texture);
      quad.matrix.appendFrom(display.matrix, this.bones[slot.bone] ?? Matrix.IDENTITY);
      quad.additive = slot.additive;
      quad.tint = tints[index];
      quads.push(quad);
    }
  }

  private order(): Iterable<number> {
    const orders = this.motion?.orders ?? [];
    let current: number[] | undefined;
    for (const { at, order } of orders) if (at <= this.time) current = order;
    return current ?? this.slots.keys();
  }

  // ---- bounds and hit testing

  protected override updateBounds() {
    this._bounds.clear();
    for (const { bounds, matrix } of this.quads) {
      this._bounds.addFrame(bounds.minX, bounds.minY, bounds.maxX, bounds.maxY, matrix);
    }
    if (!this._bounds.isValid) this._bounds.set(0, 0, 0, 0);
  }

  override containsPoint(point: { x: number; y: number }) {
    if (this.hasWidth || this.mouseThrough) return super.containsPoint(point);
    return this.bounds.containsPoint(point.x, point.y);
  }

  protected override onDestroy() {
    for (const part of this.parts.values()) if (part) part.referenceCount--;
    this.parts.clear();
    this.letGo();
  }
}

/** Reused for the results of `Track.sample`, to avoid creating an array for each. */
const values: Pose = [];

function copy(from: readonly number[], to: number[]) {
  for (let i = 0; i < from.length; i++) to[i] = from[i];
}

function add(pose: Pose, from: number, by: readonly number[]) {
  pose[from] += by[0];
  pose[from + 1] += by[1];
}

function pictureOf({ chosen, worn }: SlotState, own: Display | null | undefined) {
  if (worn.length) return worn[worn.length - 1].display;
  return chosen === undefined ? own : chosen;
}

/** Returns true if neither the skeleton nor any of its parents is hidden. */
function isInSight(skeleton: Skeleton) {
  for (let node: Container | null = skeleton; node; node = node.parent) if (!node.visible) return false;
  return true;
}
