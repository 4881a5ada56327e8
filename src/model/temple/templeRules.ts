/**
 * Checks whether the player can summon or upgrade a god of the temple (五路财神). Screens and badges both use this file.
 */
import type { CmdGodInfo } from '../../gen/proto/fiveGods_pb';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { TempleProxy } from './TempleProxy';
import { type TempleRef, TempleRefMgr } from './TempleRefMgr';

const firstOf = (cost: string | undefined): ItemVO | null => ItemUtils.design2itemList(cost ?? '')[0] ?? null;
const canPay = (cost: ItemVO | null) => !!cost?.isEnough;

export const unlockCostOf = ({ unlockCost }: TempleRef) => firstOf(unlockCost);

/** Returns true if the player can summon the god, either for free or because they can pay the price. */
export function isUnlockable(god: TempleRef) {
  const isMet = !!god.openCondition && !!TempleProxy.re.getInfo(god.refId)?.conditionUnlock;
  return isMet || canPay(unlockCostOf(god));
}

/** Price of a god's next level or grade. `isTop` is true if there is no higher level or grade. */
export interface Step {
  isTop: boolean;
  cost: ItemVO | null;
  canPay: boolean;
}

const step = (isTop: boolean, cost: string | undefined): Step => {
  const item = firstOf(cost);
  return { isTop, cost: item, canPay: canPay(item) };
};

export function nextStage({ refId, stage }: CmdGodInfo): Step {
  const { it: tables } = TempleRefMgr;
  return step(stage >= tables.getMaxStage(refId), tables.getStageRef(refId, stage)?.stageUpCost);
}

/** Returns the price of a god's next level. `isCapped` is true if the god needs a higher grade first. */
export function nextLevel({ refId, stage, level }: CmdGodInfo): Step & { isCapped: boolean } {
  const { it: tables } = TempleRefMgr;
  const isCapped = tables.getStageRef(refId, stage)?.levelMax === level;
  return { ...step(level >= tables.getMaxLv(refId), tables.getLevelRef(refId, level)?.stageLevelCost), isCapped };
}
