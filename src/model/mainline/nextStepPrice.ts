/** Price of the player's next step in the story. Each step has five prices: strong players pay less. */
import { eItem } from '../../core/defs/eItem';
import { ActivityProxy } from '../activity/ActivityProxy';
import { FightUtil } from '../talent/FightUtil';
import { StageRefMgr } from './config/StageRefMgr';
import { bandOf, stepPrice } from './config/stepPrice';
import { MainlineProxy } from './MainlineProxy';

/**
 * Returns the price of the next step, and `band`: 0 if it is the highest of the five prices, 4 if it is the lowest.
 * Undefined if the current stage has no more steps.
 */
export function nextStepPrice() {
  const { re: story } = MainlineProxy;
  const step = StageRefMgr.it.getStepRefById(story.getCurrentRefId(), story.getCurrentLevelStep() + 1);
  if (!step) return undefined;
  const power = FightUtil.getTotalTalentPower();
  const effect = ActivityProxy.re.getEffectNum(eItem.DOLLAR);
  return { price: stepPrice(power, step, effect), band: bandOf(power, step.powerList) };
}
