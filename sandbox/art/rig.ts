/** Builds skeleton animations from pictures, bones, slots and movements. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { RawAnimation, RawArmature, RawDisplay, RawSkeleton } from '../../src/engine/anim/dragonBones';
import type { Pen } from './brush/pen';
import { registerFonts } from './fonts';
import type { Frame } from './own';
import { drawPages, placeAll } from './pages';

/** Data and texture of a skeleton. The data contains the texture's file name, and both files are in the same folder. */
export interface SkeletonFiles {
  skeleton: RawSkeleton;
  texture: Canvas;
}

/** Picture in the texture. `frame` is the area that it covers when the skeleton isn't moving. */
export interface Picture {
  name: string;
  frame: Frame;
  draw: (pen: Pen) => void;
}

export interface SlotPlan {
  name: string;
  bone: string;
  /** Names of the pictures that the slot can show. The first is visible until an animation changes it. */
  shows: string[];
  /** True if the slot shows nothing until an animation changes it. */
  empty?: boolean;
  /** True if the picture brightens what is behind it. */
  additive?: boolean;
}

interface Plan {
  /** Bones, with the position of their joints in the same coordinates as the pictures. */
  bones: { name: string; parent?: string; x: number; y: number }[];
  slots: SlotPlan[];
  pictures: Picture[];
  motions: RawAnimation[];
  /** File name of the texture. */
  image: string;
}

export function build({ bones, slots, pictures, motions, image }: Plan): SkeletonFiles {
  registerFonts();
  const canvases = pictures.map(({ name, frame: [left, top, width, height], draw }) => {
    const canvas = createCanvas(width, height);
    const pen = canvas.getContext('2d');
    pen.translate(-left, -top);
    draw(pen);
    return { name, canvas };
  });
  const places = placeAll(canvases);
  const jointOf = (name?: string) => bones.find((bone) => bone.name === name) ?? { x: 0, y: 0 };
  const display = (name: string, bone: string): RawDisplay => {
    const [left, top, width, height] = pictures.find((picture) => picture.name === name)!.frame;
    const joint = jointOf(bone);
    return { name, transform: { x: left + width / 2 - joint.x, y: top + height / 2 - joint.y } };
  };
  const armature: RawArmature = {
    name: 'figure',
    frameRate: 24,
    bone: bones.map(({ name, parent, x, y }) => {
      const joint = jointOf(parent);
      return { name, parent, transform: { x: x - joint.x, y: y - joint.y } };
    }),
    slot: slots.map(({ name, bone, empty, additive }) => ({
      name,
      parent: bone,
      displayIndex: empty ? -1 : 0,
      blendMode: additive ? 'add' : undefined,
    })),
    skin: [{ slot: slots.map(({ name, bone, shows }) => ({ name, display: shows.map((one) => display(one, bone)) })) }],
    animation: motions,
  };
  const SubTexture = places.map(({ name, canvas, x, y }) => ({
    name,
    x,
    y,
    width: canvas.width,
    height: canvas.height,
  }));
  return {
    skeleton: { frameRate: 24, armature: [armature], textureAtlas: [{ imagePath: image, SubTexture }] },
    texture: drawPages(places)[0],
  };
}

/** Returns key frames that change a value to another one and back, slowly at both ends. */
export function swing<T extends object>(duration: number, from: T, to: T) {
  return [
    { duration, tweenEasing: 2, ...from },
    { duration, tweenEasing: 2, ...to },
    { duration: 0, ...from },
  ];
}
