/** Badge of the questionnaire (有奖问卷), shown while the player can answer it or claim its reward. */
import { eFnId } from '../../../core/defs/eFnId';
import { QuestionnaireProxy } from '../../../model/question/QuestionnaireProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

class QuestionFn extends RPBaseFn {
  protected override onCheck() {
    return this.toggle(QuestionnaireProxy.re.checkQuestionOpen(), this.prePath());
  }
}

class QuestionCtrl extends RPFnCtrl {
  override readonly follows: Follows<QuestionCtrl> = { throttle: ['QUESTION_RED_POINT_REFRESH'] };
  protected readonly fn = new QuestionFn(this, eFnId.Questionnaire);
}

export const questionCtrl = new QuestionCtrl();
