/** Dialog that thanks the player for answering the questionnaire (有奖问卷), with a button to claim the reward. */
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { QuestionRewardDialogUI } from '../../../gen/ui/ui/question/QuestionRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { QuestionnaireProxy } from '../../../model/question/QuestionnaireProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGoods } from '../item/item/listGoods';

/**
 * Lists the rewards of the current questionnaire, and requests them for the activity id that was
 * passed when the dialog was opened. A tap on the button only sends the request. The dialog stays
 * open until the QuestionTakeReward notification arrives, which closes it.
 */
declare global {
  interface ScreenArgs {
    QuestionRewardDialog: readonly [activityId: string];
  }
}

export class QuestionRewardDialog extends BaseMediator<QuestionRewardDialogUI> {
  static override readonly NAME = 'QuestionRewardDialog';
  override readonly layout = QuestionRewardDialogUI;

  override onInitUI() {
    // Without a current questionnaire the list stays empty, and the dialog still opens.
    const items = QuestionnaireProxy.re.question?.getReward() ?? [];
    listGoods(this.view.listItem, items);
    GameUtil.setListItemMiddle(this.view.listItem, items.length);
    this.view.btnGet.on(NodeEvent.Tap, this, this.claim);
  }

  protected override readonly reactions: Reactions = { [CmdCode.QuestionTakeReward]: () => this.destroy() };

  private claim() {
    // The id comes from the opening arguments, so claiming doesn't depend on the questionnaire
    // still being held by the proxy.
    const [activityId] = this.getArgs<'QuestionRewardDialog'>();
    QuestionnaireProxy.re.requestQuestionReward(activityId);
  }
}
