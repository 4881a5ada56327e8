/** The badge of the questionnaire: it waits for answers, or its reward for her. */
import { eFnId } from '../../../core/defs/eFnId';
import { QuestionnaireProxy } from '../../../model/question/QuestionnaireProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';

class QuestionFn extends RPBaseFn {
  protected override onCheck() {
    return this.toggle(QuestionnaireProxy.re.checkQuestionOpen(), this.prePath());
  }
}

class QuestionCtrl extends RPBaseCtrl {
  private readonly fn = new QuestionFn(this, eFnId.Questionnaire);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.Questionnaire, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.Questionnaire, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const questionCtrl = new QuestionCtrl();
