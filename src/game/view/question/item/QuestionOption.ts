/** Option of a question in the questionnaire (有奖问卷). */
import { QuestionOptionUI } from '../../../../gen/ui/ui/question/item/QuestionOptionUI';
import type { QuestionSelectRef } from '../../../../model/question/questionTables';

/**
 * Draws one option with its text and its mark, while the question that owns it handles taps and
 * decides what is chosen.
 */
const MARGIN = 24;
const LOWEST = 80;

export class QuestionOption extends QuestionOptionUI {
  constructor(
    readonly row: QuestionSelectRef,
    isSingle: boolean,
  ) {
    super();
    this.check.skin = isSingle ? 'ui/common/radio.png' : 'ui/common/check.png';
    this.lbText.text = row.text;
    // Needs the text first: a text 40 high gives 80, one 70 high gives 94.
    this.height = Math.max(LOWEST, this.lbText.height + MARGIN);
  }

  set chosen(isOn: boolean) {
    this.check.selected = isOn;
    this.imgBg.skin = isOn ? 'ui/common/row_on.png' : 'ui/common/panel.png';
  }
}
