/** Screen with the questionnaire (有奖问卷). Some answers lead to further questions. Complete answers get a reward. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { Box, Image, Label, NodeEvent, timer, VBox } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { QuestionnaireMainViewUI } from '../../../gen/ui/ui/question/QuestionnaireMainViewUI';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { QuestionActivity } from '../../../model/question/QuestionActivity';
import { QuestionnaireProxy } from '../../../model/question/QuestionnaireProxy';
import type { QuestionTitleRef } from '../../../model/question/questionTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { listGoods } from '../item/item/listGoods';
import { QuestionnaireAnswerItem } from './item/QuestionnaireAnswerItem';

const { Question } = CmdEnumActivityType;
const WIDTH = 609;
/** Height of the space below the last question, in layout pixels. */
const SPACE = 20;
/**
 * How far the screen scrolls down to show a question's new text field, in layout pixels. It scrolls back when the field
 * is hidden again.
 */
const STEP = 100;
/** Up to this many rewards are shown in the middle. Longer lists begin on the left. */
const CENTRED = 4;

export class QuestionnaireMainView extends BaseActivityMediator<QuestionnaireMainViewUI> {
  static override readonly NAME = 'QuestionnaireMainView';
  static override readonly fnId = eFnId.Questionnaire;
  override readonly layout = QuestionnaireMainViewUI;

  private cells: QuestionnaireAnswerItem[] = [];
  /** Content of the scrolling panel: the introduction, then the questions. */
  private page: VBox | null = null;

  override getActivityType() {
    return Question;
  }

  override getActivityId() {
    return this.question?.activityId ?? '';
  }

  private get question() {
    return QuestionnaireProxy.re.question;
  }

  override onInitUI() {
    const activity = DynamicActivityProxy.re.getActivityVO(Question);
    if (!activity) return this.destroy();
    this.view.lbTitle.text = activity.activityName;
    this.checkState(activity.description);
  }

  /** Saves the answers on the server. The questions are removed, and built again when the screen opens. */
  override onClose() {
    const { question } = this;
    if (question) {
      const begun = this.cells.filter(({ input, selected }) => input || selected.length);
      const answers = begun.map(({ answer }) => answer);
      QuestionnaireProxy.re.requestQuestionExit(question.activityId, answers);
    }
    this.cells = [];
    this.page = null;
    super.onClose();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.QuestionInfo]: () => this.checkState(),
    [CmdCode.QuestionCommit]: () => this.openReward(),
    [CmdCode.QuestionTakeReward]: () => this.destroy(),
    [NotifyName.QUESTION_RED_POINT_REFRESH]: () => this.endWithActivity(),
    [NotifyName.QUESTION_ADD_NEW]: ([titleId, followUp]) => this.addFollowUp(titleId, followUp),
    [NotifyName.QUESTION_DELETE_NEW]: (titleId) => this.remove(titleId),
    [NotifyName.QUESTION_REFRESH_MAIN_VIEW]: (isLonger) => this.scrollBy(isLonger ? STEP : -STEP),
  };

  private checkState(description = '') {
    const { question } = this;
    if (!question || question.reward) return this.destroy();
    if (question.commit) {
      this.destroy();
      this.openReward();
      return;
    }
    // Builds the questions only once, so that the player's answers aren't lost.
    if (!this.page) this.build(question, description);
  }

  /** Closes the screen if the questionnaire has ended, because answers aren't accepted any more. */
  private endWithActivity() {
    if (this.question) return;
    UIHelper.showTips(Lang.p510);
    this.destroy();
  }

  private openReward() {
    const { question } = this;
    if (question) ViewMgr.it.pushByName('QuestionRewardDialog', [question.activityId]);
  }

  // ---- questions

  private build(question: QuestionActivity, description: string) {
    const { panel, lbTips, listItem, btnCommit, maskImg } = this.view;
    lbTips.visible = false;
    const reward = question.getReward();
    listGoods(listItem, reward);
    if (reward.length <= CENTRED) GameUtil.setListItemMiddle(listItem, reward.length);
    btnCommit.on(NodeEvent.Tap, this, this.commit);
    maskImg.on(NodeEvent.Tap, this, () => this.showMask(false));
    this.page = panel.addChild(new VBox());
    this.page.width = WIDTH;
    this.page.addChild(introduction(description), new Box().size(WIDTH, SPACE));
    for (const row of question.questionTitleRefs) {
      if (!question.isSecondaryTitleId(row.refId)) this.add(row, this.cells.length);
    }
  }

  private add(row: QuestionTitleRef, place: number) {
    const options = this.question?.questionSelectRefs.filter(({ titleId }) => titleId === row.refId) ?? [];
    const cell = new QuestionnaireAnswerItem(row, options);
    for (const field of cell.fields) {
      field.on(NodeEvent.Focus, this, () => this.showMask(true));
      field.on(NodeEvent.Blur, this, () => this.showMask(false));
    }
    this.cells.splice(place, 0, cell);
    // Adds 1, because the first child is the introduction.
    this.page?.addChildAt(cell, place + 1);
  }

  private addFollowUp(titleId: number, followUp: number) {
    const row = this.question?.questionTitleDict.get(followUp);
    const place = this.cells.findIndex(({ titleRefId }) => titleRefId === titleId) + 1;
    if (!row || !place) return;
    for (const other of this.followUpsOf(titleId)) this.remove(other);
    this.add(row, place);
  }

  /** Removes a question, and the further questions to which its answers have led. */
  private remove(titleId: number) {
    const place = this.cells.findIndex(({ titleRefId }) => titleRefId === titleId);
    if (place < 0) return;
    const [cell] = this.cells.splice(place, 1);
    cell.destroy();
    for (const further of this.followUpsOf(titleId)) this.remove(further);
  }

  private followUpsOf(titleId: number) {
    const rows = this.question?.questionSelectRefs.filter((row) => row.titleId === titleId) ?? [];
    return rows.flatMap(({ secondaryTitleId }) => secondaryTitleId || []);
  }

  // ---- text fields and submission

  /** Shows or hides a cover over the screen, which prevents scrolling while the player types. */
  private showMask(isOn: boolean) {
    this.view.maskImg.visible = isOn;
    if (isOn) this.view.panel.stop();
  }

  /** Scrolls in the next frame, because the questions must be placed again first. */
  private scrollBy(distance: number) {
    const { vScrollBar } = this.view.panel;
    timer.frameOnce(1, this, this.scrollTo, [vScrollBar.value + distance]);
  }

  private scrollTo(value: number) {
    this.view.panel.vScrollBar.value = value;
  }

  private commit() {
    const { question, cells, page, view } = this;
    if (!question || !page) return;
    // The answers were submitted before, but the reward hasn't been claimed yet.
    if (question.commit) return this.openReward();
    const missing = cells.filter((cell) => cell.showTips());
    view.lbTips.visible = !!missing.length;
    if (missing.length) return view.panel.scrollTo(0, page.y + missing[0].y);
    const answers = cells.map(({ answer }) => answer);
    QuestionnaireProxy.re.requestQuestionCommit(question.activityId, answers);
  }
}

/** Returns the introduction, between two ornamental lines. */
function introduction(description: string) {
  const divider = () => {
    const image = new Image('ui/common/gg_3.png');
    image.scale.set(1.2);
    image.centerX = 0;
    return image;
  };
  const text = new Label(description);
  Object.assign(text, { fontSize: 30, color: '#5f6372', wordWrap: true, leading: 8, align: 'center', width: WIDTH });
  const box = new Box();
  box.width = WIDTH;
  const [above, below] = [divider(), divider()];
  box.addChild(above, text, below);
  text.y = 34;
  below.y = text.y + text.height + 10;
  box.height = below.y + 34;
  return box;
}
