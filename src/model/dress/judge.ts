/**
 * Calculates the scores of outfits in contests. The client uses this class for previews, and the server for results.
 * Each has its own data tables.
 */
import type { ClothingRef } from '../../core/config/ClothingRefMgr';
import type { ClothingStageRef } from '../../core/config/ClothingStageRefMgr';
import type { ClothingStyleRef } from '../../core/config/ClothingStyleRefMgr';
import type { ClothingTypeRef } from '../../core/config/ClothingTypeRefMgr';
import { type ByStyle, secondOf, valueIn } from '../../core/config/styleFields';

/** Styles and labels that an outfit contest asks for. Several data tables have these fields. */
export type Wishes = Pick<
  ClothingStageRef,
  'suggestStyleRefIds' | 'suggestLabelRefIds' | 'matchStageLabelEffect' | keyof ByStyle<'styleEffectRatio'>
>;

export interface JudgeTables {
  clothing(refId: number): ClothingRef | null | undefined;
  type(refId: number): ClothingTypeRef | null | undefined;
  styles: readonly ClothingStyleRef[];
  /** Returns the quality of a garment. 1 is the lowest. */
  quality(refId: number): number;
  constant(key: string): string;
}

export interface StyleScore {
  styleRefId: number;
  score: number;
}

const PART = 0.0001;
const WHOLE = 10000;

export class Judge {
  private readonly common: string;
  private readonly otherStyles: number;
  private readonly qualityWeights: number[];

  constructor(private readonly tables: JudgeTables) {
    this.common = tables.constant('CLOTHING_COMMON_PARAM');
    this.otherStyles = Number(tables.constant('CLOTHING_STAGE_PARAM')) * PART;
    this.qualityWeights = tables.constant('CLOTHING_ORDER_WEIGHT').split('#').map(secondOf);
  }

  /**
   * Returns the score of a single garment in an outfit contest, for example to sort a list of clothes. Styles that the
   * contest doesn't ask for add only a little.
   */
  scoreOf(garment: ClothingRef | null | undefined, wishes: Wishes): number {
    if (!garment) return 0;
    const base = Number(this.common) * PART * this.weightOf(garment) * this.typeWeightOf(garment) * PART;
    const isLabelled =
      !!wishes.suggestLabelRefIds && idsOf(wishes.suggestLabelRefIds).includes(Number(garment.labelRefId || NaN));
    const label = isLabelled ? wishes.matchStageLabelEffect * PART : 1;
    let score = 0;
    for (const { refId } of this.tables.styles) {
      const value = fieldOf(garment, 'styleValue', refId);
      if (!value) continue;
      const ratio = fieldOf(wishes, 'styleEffectRatio', refId);
      score += base * secondOf(value) * label * (ratio ? secondOf(ratio) * PART : this.otherStyles);
    }
    return score;
  }

  /**
   * Returns the outfit's score in each style that counts in the contest. Opposites of the suggested styles score
   * nothing.
   */
  judge(look: readonly number[], wishes: Wishes): StyleScore[] {
    const wished = idsOf(wishes.suggestStyleRefIds);
    const opposites = this.tables.styles.flatMap((row) => (wished.includes(row.refId) ? row.oppositeRefId : []));
    const garments = look.flatMap((refId) => this.tables.clothing(refId) ?? []);
    return ratiosOf(wishes).map(([styleRefId, ratio]) => {
      const terms = opposites.includes(styleRefId) ? [] : garments;
      const score = terms.reduce((sum, garment) => sum + this.termOf(garment, styleRefId, wishes) * (ratio / WHOLE), 0);
      // Rounding errors must not cost a point: 20.999999999999996 counts as 21.
      return { styleRefId, score: Math.floor(score + 1e-6) };
    });
  }

  private termOf(garment: ClothingRef, styleRefId: number, wishes: Wishes) {
    const value = valueIn(garment, 'styleValue', styleRefId) ?? 0;
    const isLabelled = !!wishes.suggestLabelRefIds && wishes.suggestLabelRefIds === garment.labelRefId;
    const label = isLabelled ? wishes.matchStageLabelEffect / WHOLE : 1;
    const common = Number.parseInt(this.common, 10) / WHOLE;
    return common * this.weightOf(garment) * (this.typeWeightOf(garment) / WHOLE) * value * label;
  }

  private weightOf({ refId }: ClothingRef) {
    return this.qualityWeights[this.tables.quality(refId) - 1] ?? 0;
  }

  private typeWeightOf({ typeRefId }: ClothingRef) {
    return this.tables.type(typeRefId)?.weight ?? 0;
  }
}

export const totalOf = (scores: readonly StyleScore[]) => scores.reduce((sum, { score }) => sum + score, 0);

/** Returns the lowest scores for one, two and three stars. */
export const thresholdsOf = ({ targetScoreRanges }: Pick<ClothingStageRef, 'targetScoreRanges'>) =>
  targetScoreRanges.split('#').map((entry) => Number.parseInt(entry, 10));

/** Returns how many stars an outfit gets for its score. */
export const starsFor = (score: number, stage: Pick<ClothingStageRef, 'targetScoreRanges'>) =>
  thresholdsOf(stage).filter((threshold) => score >= threshold).length;

/** Returns the IDs in a list that is separated by commas. Leaves out 0 and negative numbers. */
export const idsOf = (list: string | number | null | undefined) =>
  String(list ?? '')
    .split(',')
    .map(Number)
    .filter((id) => id > 0);

function ratiosOf(wishes: Wishes): [style: number, ratio: number][] {
  const texts = Array.from({ length: 12 }, (_, index) => fieldOf(wishes, 'styleEffectRatio', index + 1));
  return texts.flatMap((text) => (text ? [[Number.parseInt(text, 10), secondOf(text)]] : []));
}

const fieldOf = (row: object, name: string, n: number) => (row as Record<string, string>)[name + n];
