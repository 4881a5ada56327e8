/**
 * Content of a skeleton file, prepared for playing. A skeleton is a character or effect with moving parts: it has
 * bones, slots with pictures, and animations.
 */
import { Matrix, type Texture } from 'pixi.js';
import type { RawAnimation, RawArmature, RawColor, RawDisplay, RawSkeleton, RawTransform } from './dragonBones';
import { bezier, type Curve, eased, type Key, Track } from './Track';

const degrees = Math.PI / 180;

/** Position of a bone relative to its parent: x, y, rotation, skew, scaleX and scaleY. Angles are in radians. */
export type Pose = number[];

export interface Bone {
  name: string;
  /** Index of the parent bone; -1 if there is none. */
  parent: number;
  rest: Pose;
}

/** Picture that a slot can show. */
export interface Display {
  name: string;
  texture: Texture;
  /** Places the picture's top left corner relative to its bone. */
  matrix: Matrix;
}

/** Part of a skeleton that shows one of several pictures, such as a hand. It moves with a bone. */
export interface Slot {
  name: string;
  bone: number;
  /** Index of the picture that is shown if no animation changes it; -1 shows none. */
  display: number;
  tint: number[];
  additive: boolean;
  displays: (Display | null)[];
}

export interface BoneMotion {
  bone: number;
  move?: Track;
  turn?: Track;
  scale?: Track;
}

export interface SlotMotion {
  slot: number;
  display?: Track;
  tint?: Track;
}

/** One animation of a skeleton, such as "walk". */
export interface Motion {
  name: string;
  /** In milliseconds. */
  duration: number;
  bones: BoneMotion[];
  slots: SlotMotion[];
  /**
   * Changes of the drawing order: `at` is the time in milliseconds, and `order` lists the indexes of the slots from
   * back to front.
   */
  orders: { at: number; order: number[] }[];
}

export class Figure {
  readonly bones: Bone[] = [];
  readonly slots: Slot[] = [];
  readonly motions: Motion[];

  constructor(raw: RawSkeleton, textures: ReadonlyMap<string, Texture>) {
    const armature = raw.armature[0];
    for (const { name, parent, transform } of armature.bone ?? [])
      this.bones.push({ name, parent: parent ? this.boneIndex(parent) : -1, rest: poseOf(transform) });
    this.readSlots(armature, textures);
    const frame = 1000 / (armature.frameRate || raw.frameRate || 24);
    this.motions = (armature.animation ?? []).map((animation) => this.readMotion(animation, frame));
  }

  boneIndex(name: string) {
    return this.bones.findIndex((bone) => bone.name === name);
  }

  slotIndex(name: string) {
    return this.slots.findIndex((slot) => slot.name === name);
  }

  private readSlots(armature: RawArmature, textures: ReadonlyMap<string, Texture>) {
    const skins = armature.skin?.flatMap((skin) => skin.slot ?? []) ?? [];
    for (const { name, parent, displayIndex = 0, blendMode, color } of armature.slot ?? []) {
      const displays = skins.find((skin) => skin.name === name)?.display ?? [];
      this.slots.push({
        name,
        bone: this.boneIndex(parent),
        display: displayIndex,
        tint: tintOf(color),
        additive: blendMode === 'add',
        displays: displays.map((display) => display && displayOf(display, textures)),
      });
    }
  }

  private readMotion(raw: RawAnimation, frame: number): Motion {
    const bones = (raw.bone ?? []).map(({ name, translateFrame, rotateFrame, scaleFrame }) => ({
      bone: this.boneIndex(name),
      move: track(translateFrame, frame, ({ x = 0, y = 0 }) => [x, y]),
      turn: track(shortWays(rotateFrame), frame, ({ rotate = 0, skew = 0 }) => [rotate * degrees, skew * degrees]),
      scale: track(scaleFrame, frame, ({ x = 1, y = 1 }) => [x, y]),
    }));
    const slots = (raw.slot ?? []).map(({ name, displayFrame, colorFrame }) => ({
      slot: this.slotIndex(name),
      display: track(displayFrame, frame, ({ value = 0 }) => [value]),
      tint: track(colorFrame, frame, ({ value, color }) => tintOf(value ?? color)),
    }));
    let at = 0;
    const orders = (raw.zOrder?.frame ?? []).map(({ duration = 1, zOrder = [] }) => {
      const start = at;
      at += duration * frame;
      return { at: start, order: orderOf(this.slots.length, zOrder) };
    });
    return {
      name: raw.name,
      duration: (raw.duration ?? 1) * frame,
      bones: bones.filter(({ bone }) => bone >= 0),
      slots: slots.filter(({ slot }) => slot >= 0),
      orders,
    };
  }
}

function poseOf({ x = 0, y = 0, skX = 0, skY = 0, scX = 1, scY = 1 }: RawTransform = {}): Pose {
  return [x, y, skY * degrees, (skX - skY) * degrees, scX, scY];
}

export function setMatrix(matrix: Matrix, [x, y, rotation, skew, scaleX, scaleY]: Pose) {
  const turned = rotation + skew;
  return matrix.set(
    Math.cos(rotation) * scaleX,
    Math.sin(rotation) * scaleX,
    -Math.sin(turned) * scaleY,
    Math.cos(turned) * scaleY,
    x,
    y,
  );
}

function tintOf({ rM = 100, gM = 100, bM = 100, aM = 100 }: RawColor = {}) {
  return [rM / 100, gM / 100, bM / 100, aM / 100];
}

function displayOf(raw: RawDisplay, textures: ReadonlyMap<string, Texture>): Display | null {
  const texture = textures.get(raw.path || raw.name);
  if (!texture || (raw.type ?? 'image') !== 'image') return null;
  const pivot = raw.pivot ?? { x: 0.5, y: 0.5 };
  const corner = new Matrix().translate(-pivot.x * texture.width, -pivot.y * texture.height);
  return { name: raw.name, texture, matrix: corner.prepend(setMatrix(new Matrix(), poseOf(raw.transform))) };
}

type TimedFrame = { duration?: number; tweenEasing?: number | null; curve?: number[] };

function track<F extends TimedFrame>(frames: F[] | undefined, frame: number, values: (raw: F) => number[]) {
  if (!frames?.length) return undefined;
  let at = 0;
  const keys: Key[] = frames.map((raw) => {
    const key = { at, values: values(raw), curve: curveOf(raw) };
    at += (raw.duration ?? 1) * frame;
    return key;
  });
  return new Track(keys);
}

function curveOf({ tweenEasing, curve }: TimedFrame): Curve {
  if (curve?.length) return bezier(curve);
  return tweenEasing === undefined || tweenEasing === null ? null : eased(tweenEasing);
}

/**
 * Changes the angles so that each bone turns the shorter way, unless the previous frame sets `clockwise`: 1 means
 * clockwise, and -1 anticlockwise. 2 and -2 mean the same, but with one more full turn.
 */
function shortWays<F extends { rotate?: number; clockwise?: number }>(frames: F[] | undefined): F[] | undefined {
  let last = 0;
  let rounds = 0;
  return frames?.map((frame, index) => {
    let rotate = frame.rotate ?? 0;
    if (index > 0) {
      if (rounds) {
        const whole = (rounds > 0 ? rotate >= last : rotate <= last) ? rounds - Math.sign(rounds) : rounds;
        rotate += 360 * whole;
      } else rotate = last + ((((rotate - last + 180) % 360) + 360) % 360) - 180;
    }
    rounds = frame.clockwise ?? 0;
    last = rotate;
    return { ...frame, rotate };
  });
}

/**
 * Returns the slots from back to front. `moves` holds pairs of numbers: a slot, and by how many positions it moves. The
 * other slots keep their order.
 */
function orderOf(count: number, moves: readonly number[]): number[] {
  const order = new Array<number>(count).fill(-1);
  const moved = new Set<number>();
  for (let i = 0; i < moves.length; i += 2) {
    order[moves[i] + moves[i + 1]] = moves[i];
    moved.add(moves[i]);
  }
  let next = 0;
  for (let place = 0; place < count; place++) {
    if (order[place] !== -1) continue;
    while (moved.has(next)) next++;
    order[place] = next++;
  }
  return order;
}
