/** Closes the battle replay that is still open below a result dialog of the welcome feast. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { ResultType } from '../../../core/defs/ResultType';
import { GameLogic } from '../../../core/util/GameLogic';
import { EventCenter } from '../../../framework/EventCenter';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { FightProxy } from '../../../model/fight/FightProxy';

export function endTalk() {
  ViewMgr.it.popByName('FightView');
  FightProxy.re.fightReward = undefined;
  GameLogic.ins().postFightOver(ResultType.win);
  EventCenter.eventAll(NotifyName.FIGHT_OVER, ResultType.win);
}
