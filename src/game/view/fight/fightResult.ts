/** How each kind of battle ends: on a result screen, or by going straight back. */
import { FightType } from '../../../core/defs/FightType';
import { ResultType } from '../../../core/defs/ResultType';
import { GameLogic } from '../../../core/util/GameLogic';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { FightProxy } from '../../../model/fight/FightProxy';
import { KFStallProxy } from '../../../model/stall/KFStallProxy';

const WIN = 'FightWinView';
const LOSE = 'FightLoseView';
const PLUNDER = 1;

/** Opens the result screen, or closes the replay where there is none. */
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
  /** She is back before her owner goes on. */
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
