/** Characters and effect of a story scene. They are created once, and the next lines of the scene use them again. */
import type { Skeleton } from '../../../engine';
import type { DressModelBox } from '../../../model/dress/DressModelBox';

/** Position and scale that a character had after its last movement. */
export interface FigurePlace {
  x?: number;
  y?: number;
  scaleX?: number;
  scaleY?: number;
}

const NO_FACE = -1;

export class PlotModelCache {
  /** Portrait that the previous dialogue line showed, or empty. */
  npcIcon = '';
  npcStatus: FigurePlace = {};
  femaleModelStatus: FigurePlace = {};
  maleModelStatus: FigurePlace = {};

  femaleModel: DressModelBox | null = null;
  /** Clothes of the player's character. */
  customList: number[] = [];
  femaleModelFace = NO_FACE;

  maleModel: Skeleton | null = null;
  maleModelId = 0;
  /** Name of the male character's current animation, or empty for the default one. */
  maleModelFace = '';

  effectUrl = '';
  effectSk: Skeleton | null = null;

  disposeMaleModel() {
    this.maleModel?.destroy();
    this.maleModel = null;
    this.maleModelId = 0;
    this.maleModelFace = '';
  }

  disposeEffect() {
    this.effectSk?.destroy();
    this.effectSk = null;
  }

  dispose() {
    this.femaleModel?.destroy();
    this.femaleModel = null;
    this.disposeMaleModel();
    this.disposeEffect();
    this.effectUrl = '';
  }
}
