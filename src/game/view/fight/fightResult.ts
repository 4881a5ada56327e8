/** Decides what follows the replay of a battle: a result screen, or the screen from which the battle was started. */
import { FightType } from '../../../core/defs/FightType';
import { ResultType } from '../../../core/defs/ResultType';
import { GameLogic } from '../../../core/util/GameLogic';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { FightProxy } from '../../../model/fight/FightProxy';
import { KFStallProxy } from '../../../model/stall/KFStallProxy';

const WIN = 'FightWinView';
const LOSE = 'FightLoseView';
/**
 * `FightProxy.customReward` has this length after a battle to steal score at the welcome feast. After a battle with a
 * supplier or the merchant, it is longer, and another result screen opens.
 */
const PLUNDER = 1;

/** Opens the result screen of the battle. Closes the replay if there is no result screen. */
export function fightResult(close: () => void) {
  if (!openResult(close)) close();
}

function openResult(close: () => void): boolean {
  const { fightType = FightType.default, fightReport, fightReward, customReward } = FightProxy.re;
  const isVictory = !!fightReport?.isVictory;
  const open = ViewMgr.it.pushByName.bind(ViewMgr.it);
  const win = () => open(WIN, [fightType]);
  const lose = () => {
    const isOpen = open(LOSE, [fightType]);
    GameLogic.ins().postFightOver(ResultType.lose);
    return isOpen;
  };
  /** Closes the replay first, then tells the feature that started the battle to continue. */
  const backToOwner = () => {
    close();
    GameLogic.ins().postFightOver(ResultType.win);
    return true;
  };

  if (fightType === FightType.land) return open(isVictory ? 'ArenaSucDialog' : 'ArenaLoseDialog');
  if (fightType === FightType.kfStall) {
    if (!KFStallProxy.re.curBattleInfo) return false;
    return open(isVictory ? 'KFStallWinView' : 'KFStallLoseView');
  }
  if (fightType === FightType.feast) {
    if (customReward.length === PLUNDER) return isVictory ? open('FeastWinPlunder', customReward) : lose();
    return !!customReward.length && open('FeastWinBoss', customReward);
  }
  if (!isVictory) return lose();
  if (fightType === FightType.landBattle) return false;
  if (fightType === FightType.mainline && !fightReward?.length) return backToOwner();
  if (fightType === FightType.bargainBoss && !fightReward) return backToOwner();
  return win();
}
