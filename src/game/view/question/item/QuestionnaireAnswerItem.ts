/** Question of the questionnaire (有奖问卷), with its options or a text field. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { NodeEvent, type PointerEvent, type TextInput } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { QuestionnaireAnswerItemUI } from '../../../../gen/ui/ui/question/item/QuestionnaireAnswerItemUI';
import type { Answer } from '../../../../model/question/QuestionnaireProxy';
import { type QuestionSelectRef, type QuestionTitleRef, QuestionType } from '../../../../model/question/questionTables';
import { QuestionOption } from './QuestionOption';

declare global {
  interface NewsBodies {
    [NotifyName.QUESTION_ADD_NEW]: [number, number];
    [NotifyName.QUESTION_DELETE_NEW]: number;
    /** True if the question has become longer, because it shows a text field. False if the field is hidden again. */
    [NotifyName.QUESTION_REFRESH_MAIN_VIEW]: boolean;
  }
}

const MARGIN = 56;

export class QuestionnaireAnswerItem extends QuestionnaireAnswerItemUI {
  override $varName = 'QuestionnaireAnswerItem';
  readonly titleRefId: number;
  readonly type: QuestionType;
  readonly selectDict = new Map<number, boolean>();
  private readonly options: QuestionOption[];

  constructor({ refId, title, type }: QuestionTitleRef, options: readonly QuestionSelectRef[]) {
    super();
    this.titleRefId = refId;
    this.type = type;
    this.lbTitle.text = title;
    this.options = options.map((row) => new QuestionOption(row, type === QuestionType.Single));
    for (const option of this.options) {
      this.selectDict.set(option.row.refId, false);
      this.boxOptions.addChild(option);
      option.on(NodeEvent.Tap, this, () => this.choose(option.row));
    }
    this.boxOptions.visible = type !== QuestionType.Text;
    this.lblInput.visible = type === QuestionType.Text;
    this.lbOtherAnswer.visible = false;
    for (const field of this.fields) {
      // A drag in a text field scrolls the text, not the questions.
      field.on(NodeEvent.Down, this, (event: PointerEvent) => event.stopPropagation());
      field.on(NodeEvent.Input, this, () => this.mark(false));
    }
    this.boxAnswer.on(NodeEvent.Resize, this, this.fit);
    this.fit();
  }

  get fields(): readonly TextInput[] {
    return [this.lblInput, this.lbOtherAnswer];
  }

  /** Returns what the player has typed, or an empty text if the question shows no text field. */
  get input() {
    return this.fields.find(({ visible }) => visible)?.text ?? '';
  }

  get culHeight() {
    return this.height;
  }

  get selected() {
    return [...this.selectDict].filter(([, isOn]) => isOn).map(([refId]) => refId);
  }

  get answer(): Answer {
    return { refId: this.titleRefId, input: this.input, selectId: this.selected };
  }

  get isAnswered() {
    const needsText = this.fields.some(({ visible }) => visible);
    return (this.type === QuestionType.Text || this.selected.length > 0) && (!needsText || !!this.input.trim());
  }

  /** Highlights the question if its answer is missing. Returns true if it is missing. */
  showTips() {
    this.mark(!this.isAnswered);
    return !this.isAnswered;
  }

  private mark(isMissing: boolean) {
    this.lbTitle.color = isMissing ? '#b23a22' : '#5a3a22';
    this.imgBg.skin = isMissing ? 'ui/common/row_on.png' : 'ui/common/row.png';
  }

  private choose(row: QuestionSelectRef) {
    const before = this.followUp;
    const wasOn = this.selectDict.get(row.refId);
    if (this.type === QuestionType.Single) for (const id of this.selectDict.keys()) this.selectDict.set(id, false);
    this.selectDict.set(row.refId, this.type === QuestionType.Single || !wasOn);
    for (const option of this.options) option.chosen = !!this.selectDict.get(option.row.refId);
    this.mark(false);
    this.askFurther(before);
    this.askForText();
  }

  /** Id of the further question to which the chosen options lead, or 0. If there are several, the last one counts. */
  private get followUp() {
    const chosen = this.options.filter(({ row }) => this.selectDict.get(row.refId) && row.secondaryTitleId);
    return chosen.at(-1)?.row.secondaryTitleId ?? 0;
  }

  private askFurther(before: number) {
    const { followUp } = this;
    if (followUp === before) return;
    if (followUp) EventCenter.eventAll(NotifyName.QUESTION_ADD_NEW, [this.titleRefId, followUp]);
    else EventCenter.eventAll(NotifyName.QUESTION_DELETE_NEW, before);
  }

  private askForText() {
    const isAsked = this.options.some(({ row }) => !!row.other && this.selectDict.get(row.refId));
    if (isAsked === this.lbOtherAnswer.visible) return;
    this.lbOtherAnswer.visible = isAsked;
    EventCenter.eventAll(NotifyName.QUESTION_REFRESH_MAIN_VIEW, isAsked);
  }

  private fit() {
    this.height = this.boxAnswer.height + MARGIN;
  }
}
