/** A questionnaire: how far she is with it, its questions with their options, and its reward. */
import { ActivityState } from '../activity/ActivityState';
import { ItemUtils } from '../item/ItemUtils';
import type { QuestionTitleRef } from './questionTables';

export class QuestionActivity extends ActivityState {
  /** The server has answered. */
  isTold = false;
  /** She took it. */
  reward = false;
  /** Her answers are in. */
  commit = false;

  getReward() {
    return ItemUtils.design2itemList(this.rows('questionRewardRef')[0]?.reward);
  }

  /** In the order in which they are asked. */
  get questionTitleRefs() {
    return this.rows('questionTitleRef');
  }

  get questionTitleDict(): ReadonlyMap<number, QuestionTitleRef> {
    return new Map(this.questionTitleRefs.map((row) => [row.refId, row]));
  }

  get questionSelectRefs() {
    return this.rows('questionSelectRef');
  }

  /** It is asked only once an option leads to it. */
  isSecondaryTitleId(titleId: number) {
    return this.questionSelectRefs.some(({ secondaryTitleId }) => secondaryTitleId === titleId);
  }
}
