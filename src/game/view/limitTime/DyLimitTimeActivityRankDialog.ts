/** The board of a limited-time reward activity. */
import { DynamicActivityState } from '../../../core/defs/DynamicActivityState';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import type { Notification } from '../../../framework/Notification';
import { DyLimitTimeActivityRankDialogUI } from '../../../gen/ui/ui/limitTime/DyLimitTimeActivityRankDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DyLimitTimeActivityProxy } from '../../../model/limitTime/DyLimitTimeActivityProxy';
import type { DyLimitTimeActivityVO } from '../../../model/limitTime/DyLimitTimeActivityVO';
import { GlobalData } from '../../../model/player/GlobalData';
import { RankProxy } from '../../../model/rank/RankProxy';
import { FightUtil } from '../../../model/talent/FightUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { DyLimitTimeActivityRankItem } from './item/DyLimitTimeActivityRankItem';

declare global {
  interface ScreenArgs {
    DyLimitTimeActivityRankDialog: readonly [rankType: number, state: DyLimitTimeActivityVO];
  }
}

/** Where only what goes beyond the most she ever had counts. */
const compared: Record<
  number,
  { now(): number; texts: readonly ['p186', 'p187', 'p188'] | readonly ['p189', 'p190', 'p191'] }
> = {
  7: { now: () => FightUtil.getTotalTalentPower(), texts: ['p186', 'p187', 'p188'] },
  14: { now: () => FightUtil.getBuildingTotalDollarProfit() ?? 0, texts: ['p189', 'p190', 'p191'] },
};

export class DyLimitTimeActivityRankDialog extends BaseMediator<DyLimitTimeActivityRankDialogUI> {
  static override readonly NAME = 'DyLimitTimeActivityRankDialog';
  static override readonly fnId = eFnId.limitActivity;

  override init() {
    this.toDialog();
    this.setViewComponent(new DyLimitTimeActivityRankDialogUI());
  }

  override onInitUI() {
    const [rankType, state] = this.getArgs<ScreenArgs['DyLimitTimeActivityRankDialog']>() ?? [];
    const { lbHeadRank, lbHeadName, lbHeadValue, boxCompare } = this.view;
    lbHeadRank.text = Lang.p183;
    lbHeadName.text = Lang.p184;
    lbHeadValue.text = state?.typeRef?.name ?? '';
    boxCompare.visible = false;
    if (rankType) RankProxy.re.send2203(rankType);
  }

  private show() {
    const [rankType, state] = this.getArgs<ScreenArgs['DyLimitTimeActivityRankDialog']>();
    const own = RankProxy.re.myRankVO(rankType);
    const rank = own?.getRank() ?? -1;
    const { nickname } = GlobalData.player;
    const value = MathUtil.activityBrief(own?.myScore() ?? 0);
    (this.view.itemOwn as DyLimitTimeActivityRankItem).setTexts(rank < 0 ? Lang.p185 : String(rank), nickname, value);
    GameUtil.setList(this.view.list, RankProxy.re.getRanks(rankType), DyLimitTimeActivityRankItem);
    this.compare(state);
  }

  private compare({ typeRef, extInfo }: DyLimitTimeActivityVO) {
    const { boxCompare, lbNow, lbMost, lbHint } = this.view;
    const comparison = compared[typeRef?.refId ?? 0];
    boxCompare.visible = !!comparison;
    if (!comparison) return;
    const [now, most, hint] = comparison.texts;
    lbNow.text = `${Lang[now]}:${MathUtil.brief(comparison.now())}`;
    lbMost.text = `${Lang[most]}:${MathUtil.activityBrief(Number(extInfo) || 0)}`;
    lbHint.text = `${Lang[hint]}!`;
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo, CmdCode.DyLimitRewardActivityInfo];
  }

  override handleNotification(notification: Notification) {
    if (notification.getName() === CmdCode.RankInfo) return this.show();
    const { activityState, dynamicActivityVo: activity } = DyLimitTimeActivityProxy.re;
    const isOver = activityState === DynamicActivityState.closed || !activity;
    if (isOver || (!activity.openTime && !activity.closeTime)) this.destroy();
  }
}
