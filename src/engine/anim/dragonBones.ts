/** The types in this file describe skeleton files: the fields of DragonBones 5 JSON that the client reads. */
export interface RawTransform {
  x?: number;
  y?: number;
  /** Angles in degrees. As is usual for skewing, `skX` turns the y axis, and `skY` turns the x axis. */
  skX?: number;
  skY?: number;
  scX?: number;
  scY?: number;
}

/** Factors for alpha, red, green and blue, in per cent. */
export interface RawColor {
  aM?: number;
  rM?: number;
  gM?: number;
  bM?: number;
}

export interface RawDisplay {
  name: string;
  /** Name of the texture, if it differs from `name`. */
  path?: string;
  type?: string;
  transform?: RawTransform;
  pivot?: { x: number; y: number };
}

interface RawFrame {
  /** Number of frames until the next keyframe. */
  duration?: number;
  tweenEasing?: number | null;
  curve?: number[];
}

export interface RawAnimation {
  name: string;
  duration?: number;
  bone?: {
    name: string;
    translateFrame?: (RawFrame & { x?: number; y?: number })[];
    rotateFrame?: (RawFrame & { rotate?: number; skew?: number; clockwise?: number })[];
    scaleFrame?: (RawFrame & { x?: number; y?: number })[];
  }[];
  slot?: {
    name: string;
    displayFrame?: (RawFrame & { value?: number })[];
    colorFrame?: (RawFrame & { value?: RawColor; color?: RawColor })[];
  }[];
  zOrder?: { frame?: (RawFrame & { zOrder?: number[] })[] };
}

export interface RawArmature {
  name?: string;
  frameRate?: number;
  bone?: { name: string; parent?: string; transform?: RawTransform }[];
  slot?: { name: string; parent: string; displayIndex?: number; blendMode?: string; color?: RawColor }[];
  skin?: { slot?: { name: string; display?: (RawDisplay | null)[] }[] }[];
  animation?: RawAnimation[];
}

export interface RawAtlas {
  imagePath?: string;
  SubTexture?: {
    name: string;
    x: number;
    y: number;
    width: number;
    height: number;
    /**
     * Rectangle of the original picture, if its transparent margins were cut off. `frameX` and `frameY` are measured
     * from the top left corner of the remaining picture.
     */
    frameX?: number;
    frameY?: number;
    frameWidth?: number;
    frameHeight?: number;
  }[];
}

export interface RawSkeleton {
  frameRate?: number;
  armature: RawArmature[];
  textureAtlas?: RawAtlas[];
}
