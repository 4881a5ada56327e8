/**
 * Shows the player's current power or income beside their highest one so far. In some activities, only growth above the
 * highest value counts.
 */
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import type { DyLimitTimeActivityRankDialogUI } from '../../../gen/ui/ui/limitTime/DyLimitTimeActivityRankDialogUI';
import { FightUtil } from '../../../model/talent/FightUtil';

const figures = {
  power: { now: () => FightUtil.getTotalTalentPower(), texts: ['p186', 'p187', 'p188'] },
  income: { now: () => FightUtil.getBuildingTotalDollarProfit() ?? 0, texts: ['p189', 'p190', 'p191'] },
} as const;

export type ComparedFigure = keyof typeof figures;

export function showComparison(
  { boxCompare, lbNow, lbMost, lbHint }: DyLimitTimeActivityRankDialogUI,
  figure: ComparedFigure | undefined,
  most: number,
) {
  boxCompare.visible = !!figure;
  if (!figure) return;
  const { now, texts } = figures[figure];
  lbNow.text = `${Lang[texts[0]]}:${MathUtil.brief(now())}`;
  lbMost.text = `${Lang[texts[1]]}:${MathUtil.activityBrief(most)}`;
  lbHint.text = `${Lang[texts[2]]}!`;
}
