/** Questionnaire (有奖问卷) that players answer for a reward: its questions, and the player's progress. */
import { ActivityState } from '../activity/ActivityState';
import { ItemUtils } from '../item/ItemUtils';
import type { QuestionTitleRef } from './questionTables';

export class QuestionActivity extends ActivityState {
  /** True once the server has sent the player's progress. */
  isTold = false;
  /** True once the player has claimed the reward. */
  reward = false;
  /** True once the player has submitted the answers. */
  commit = false;

  getReward() {
    return ItemUtils.design2itemList(this.rows('questionRewardRef')[0]?.reward);
  }

  /** Questions, in the order in which they are asked. */
  get questionTitleRefs() {
    return this.rows('questionTitleRef');
  }

  get questionTitleDict(): ReadonlyMap<number, QuestionTitleRef> {
    return new Map(this.questionTitleRefs.map((row) => [row.refId, row]));
  }

  /** Options of all questions. */
  get questionSelectRefs() {
    return this.rows('questionSelectRef');
  }

  /** Returns true if a question is only asked after the player has chosen a certain option. */
  isSecondaryTitleId(titleId: number) {
    return this.questionSelectRefs.some(({ secondaryTitleId }) => secondaryTitleId === titleId);
  }
}
