/** Tells of what has just happened in battles, in the street and among the staff, to whoever listens. */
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
