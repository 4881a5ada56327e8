/** Sends events to all screens, for example when a battle ends, shops earn coins or a dialog about a talent closes. */
import { EventCenter } from '../../framework/EventCenter';
import { single } from '../../framework/single';
import { NotifyName } from '../defs/NotifyName';
import type { ResultType } from '../defs/ResultType';

export class GameLogic {
  static ins() {
    return single(GameLogic);
  }

  postFightOver(result: ResultType) {
    EventCenter.eventAll(NotifyName.postFightOver, result);
  }

  postPlayNextSkill(skill: readonly unknown[]) {
    EventCenter.eventAll(NotifyName.POST_PLAY_NEXT_SKILL, skill);
  }

  postBuildingMakeMoney(amount: number) {
    EventCenter.eventAll(NotifyName.postBuildingMakeMoney, amount);
  }

  postCloseTalentBattleView() {
    EventCenter.eventAll(NotifyName.postCloseTalentBattleView);
  }

  postCloseTalentTrainingDialog() {
    EventCenter.eventAll(NotifyName.postCloseTalentTrainingDialog);
  }
}
