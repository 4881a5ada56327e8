/** Dialog for a ranking contest between guilds (有奖冲榜): lists the members of the player's own guild by their score. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { longToNumber } from '../../../core/util/longToNumber';
import { MathUtil } from '../../../core/util/MathUtil';
import type { Reactions } from '../../../framework/Mediator';
import { DyLimitTimeActivityRankDialogUI } from '../../../gen/ui/ui/limitTime/DyLimitTimeActivityRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CommonRankVO } from '../../../model/common/CommonRankVO';
import { GlobalData } from '../../../model/player/GlobalData';
import { DyRankActivityProxy } from '../../../model/rankActivity/DyRankActivityProxy';
import type { RankActivityRef } from '../../../model/rankActivity/rankActivityTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { placeText } from '../common/showRank';
import { type ComparedFigure, showComparison } from '../limitTime/comparison';
import { DyLimitTimeActivityRankItem } from '../limitTime/item/DyLimitTimeActivityRankItem';

/**
 * Requests the ranks of the guild's members when it opens, and fills the list only when the reply
 * is announced. onInitUI sets the headings from the contest's table row, and showMembers then
 * reads the loaded data from DyRankActivityProxy by activity id. Both take what they need from the
 * screen's arguments, so the dialog keeps no state of its own.
 */
declare global {
  interface ScreenArgs {
    ChallengeRankEasyDialog: readonly [rankType: number, activity: RankActivityRef, activityId?: string];
  }
}

/** For these types of contests, the dialog shows the player's current power or income, and their highest so far. */
const compared: Record<number, ComparedFigure> = { 13: 'power', 15: 'income' };

export class ChallengeRankEasyDialog extends BaseMediator<DyLimitTimeActivityRankDialogUI> {
  static override readonly NAME = 'ChallengeRankEasyDialog';
  override readonly layout = DyLimitTimeActivityRankDialogUI;
  override readonly opensAnew = true;

  override onInitUI() {
    const [rankType, { name, title }, activityId] = this.getArgs<'ChallengeRankEasyDialog'>();
    const { lbTitle, lbHeadRank, lbHeadName, lbHeadValue, boxCompare } = this.view;
    lbTitle.text = name;
    lbHeadRank.text = Lang.p183;
    lbHeadName.text = Lang.p184;
    lbHeadValue.text = title;
    // The comparison needs the highest value from the reply, so its box stays hidden until then.
    boxCompare.visible = false;
    if (activityId) DyRankActivityProxy.re.sendGuildMemberRank(activityId, rankType);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.DynamicGuildMemberRank]: () => this.showMembers(),
  };

  /** Shows the ranks of the guild's members in this contest. */
  private showMembers() {
    const [rankType, { type }, activityId = ''] = this.getArgs<'ChallengeRankEasyDialog'>();
    const info = DyRankActivityProxy.re.getInfo(activityId);
    // The notification is handled without looking at which contest it belongs to. If nothing is
    // loaded for this dialog's contest, the view stays as it is.
    if (!info) return;
    const { rankInfos, curRank, score, historyMax } = info;
    // Each entry receives its position in the reply, so sorting or filtering before this step
    // would change what it is given.
    const members = rankInfos.map((member, index) => new CommonRankVO(member, rankType, index));
    GameUtil.setList(this.view.list, members, DyLimitTimeActivityRankItem);
    const own = this.view.itemOwn as DyLimitTimeActivityRankItem;
    // The own row comes from separate fields of the reply and not from the list, so it is filled
    // even if the player isn't among the members.
    own.setTexts(placeText(curRank), GlobalData.player.nickname, MathUtil.brief(score));
    // Type 13 gives 'power' and 15 gives 'income'. Any other type gives undefined, so there is no
    // figure to compare.
    showComparison(this.view, compared[type], longToNumber(historyMax));
  }
}
