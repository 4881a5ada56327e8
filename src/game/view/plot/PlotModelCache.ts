/** The figures and the effect of a dialogue: each is made once and goes from line to line. */
import type { Skeleton } from '../../../engine';
import type { DressModelBox } from '../../../model/dress/DressModelBox';

/** Where a figure's last entry left its container. */
export interface FigurePlace {
  x?: number;
  y?: number;
  scaleX?: number;
  scaleY?: number;
}

const NO_FACE = -1;

export class PlotModelCache {
  /** The portrait of the line before. */
  npcIcon = '';
  npcStatus: FigurePlace = {};
  femaleModelStatus: FigurePlace = {};
  maleModelStatus: FigurePlace = {};

  femaleModel: DressModelBox | null = null;
  /** What she wears. */
  customList: number[] = [];
  femaleModelFace = NO_FACE;

  maleModel: Skeleton | null = null;
  maleModelId = 0;
  /** The motion that he plays, empty for his own. */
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
