/** Dialog with the leaderboard of an activity with limited-time goals (限时活动), such as spending coins. */
import { DynamicActivityState } from '../../../core/defs/DynamicActivityState';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import type { Reactions } from '../../../framework/Mediator';
import { DyLimitTimeActivityRankDialogUI } from '../../../gen/ui/ui/limitTime/DyLimitTimeActivityRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { closeWithDialogs } from '../../../mg/view/common/closeWithActivity';
import { DyLimitTimeActivityProxy } from '../../../model/limitTime/DyLimitTimeActivityProxy';
import type { DyLimitTimeActivityVO } from '../../../model/limitTime/DyLimitTimeActivityVO';
import { GlobalData } from '../../../model/player/GlobalData';
import { RankProxy } from '../../../model/rank/RankProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { placeText } from '../common/showRank';
import { type ComparedFigure, showComparison } from './comparison';
import { DyLimitTimeActivityRankItem } from './item/DyLimitTimeActivityRankItem';

/**
 * Gives getArgs its types for this dialog. Callers must pass the rank type first and the activity
 * second.
 */
declare global {
  interface ScreenArgs {
    DyLimitTimeActivityRankDialog: readonly [rankType: number, state: DyLimitTimeActivityVO];
  }
}

/**
 * In activities of these types, the dialog compares the player's current power or income with their highest one so far.
 */
const compared: Record<number, ComparedFigure> = { 7: 'power', 14: 'income' };

/**
 * Opening the dialog fills in only the headings and asks the server for the ranks. The list, the
 * player's own entry and the comparison are filled when the RankInfo reply arrives. Both steps
 * read the same arguments, the rank type and the activity.
 */
export class DyLimitTimeActivityRankDialog extends BaseMediator<DyLimitTimeActivityRankDialogUI> {
  static override readonly NAME = 'DyLimitTimeActivityRankDialog';
  static override readonly fnId = eFnId.limitActivity;
  override readonly layout = DyLimitTimeActivityRankDialogUI;
  override readonly opensAnew = true;

  override onInitUI() {
    // Without arguments both values are undefined: the score heading stays blank and no ranks are
    // requested.
    const [rankType, state] = this.getArgs<'DyLimitTimeActivityRankDialog'>() ?? [];
    const { lbHeadRank, lbHeadName, lbHeadValue, boxCompare } = this.view;
    lbHeadRank.text = Lang.p183;
    lbHeadName.text = Lang.p184;
    lbHeadValue.text = state?.typeRef?.name ?? '';
    // Hidden until the ranks arrive, when showComparison decides whether this type of activity
    // needs it.
    boxCompare.visible = false;
    if (rankType) RankProxy.re.send2203(rankType);
  }

  private show() {
    const [rankType, state] = this.getArgs<'DyLimitTimeActivityRankDialog'>();
    // A player without an own entry is shown with a score of 0.
    const own = RankProxy.re.myRankVO(rankType);
    const { nickname } = GlobalData.player;
    const value = MathUtil.activityBrief(own?.myScore() ?? 0);
    // The own entry has the same class as the list entries, but its texts are set directly, as the
    // name comes from the player's data and the rank from placeText.
    (this.view.itemOwn as DyLimitTimeActivityRankItem).setTexts(placeText(own?.getRank()), nickname, value);
    GameUtil.setList(this.view.list, RankProxy.re.getRanks(rankType), DyLimitTimeActivityRankItem);
    // Type 7 compares power and type 14 income. Any other type gives undefined, which hides the
    // box. An extInfo that isn't a number counts as 0.
    showComparison(this.view, compared[state.typeRef?.refId ?? 0], Number(state.extInfo) || 0);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.RankInfo]: () => this.show(),
    // Closes the dialog if the activity is closed or gone. An activity with neither an opening nor
    // a closing time is treated the same way.
    [CmdCode.DyLimitRewardActivityInfo]: () => {
      const { activityState, dynamicActivityVo: activity } = DyLimitTimeActivityProxy.re;
      const isOver = activityState === DynamicActivityState.closed || !activity;
      if (isOver || (!activity.openTime && !activity.closeTime)) closeWithDialogs(this);
    },
  };
}
