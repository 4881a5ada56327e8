/** The skeleton files as their editor writes them: DragonBones 5 JSON, as far as the player reads it. */
export interface RawTransform {
  x?: number;
  y?: number;
  /** Degrees. */
  skX?: number;
  skY?: number;
  scX?: number;
  scY?: number;
}

/** Shares in per cent. */
export interface RawColor {
  aM?: number;
  rM?: number;
  gM?: number;
  bM?: number;
}

export interface RawDisplay {
  name: string;
  /** The texture's name where it is another. */
  path?: string;
  type?: string;
  transform?: RawTransform;
  pivot?: { x: number; y: number };
}

interface RawFrame {
  /** In frames. */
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
    /** Where a trimmed picture lay in the whole one, as negative offsets, and the whole one's size. */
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
