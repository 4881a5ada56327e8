/**
 * Dialog with the three players who earned the most in the cross-server market last week. Shows the character of the
 * first one.
 */
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { Reactions } from '../../../../framework/Mediator';
import { KFStallWeekPushViewUI } from '../../../../gen/ui/ui/stall/kfStall/KFStallWeekPushViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { KFStallMgr } from '../../../../model/stall/KFStallMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdKfRankType } from '../../../../runtime/net/protocol/enums';
import { KFStallWeekItem } from '../kfItem/KFStallWeekItem';

/**
 * Shows last week's ranking from the data that KFStallMgr holds, and sends no request of its own.
 * The same show() runs when the dialog opens and again on each KfStallRankInfo message, so it has
 * to set everything anew and cope with an empty list. The button btnRank leads to the full
 * ranking, opened at last week's list of the market.
 */
const DATE = 'yyyy.MM.dd';
const WEEK = 7 * TimerUtils.oneDayMilliseconds;
const MARKET = 1;
const RANKS = 'StallRankNewView';

export class KFStallWeekPushView extends BaseMediator<KFStallWeekPushViewUI> {
  static override readonly NAME = 'KFStallWeekPushView';
  static override readonly fnId = eFnId.kfStall;
  override readonly layout = KFStallWeekPushViewUI;

  override onInitUI() {
    this.view.btnRank.on(NodeEvent.Tap, this, this.openRanks);
    this.show();
  }

  protected override readonly reactions: Reactions = { [CmdCode.KfStallRankInfo]: () => this.show() };

  private show() {
    const { view } = this;
    const players = KFStallMgr.it.weekTips?.players ?? [];
    const [first] = players;
    const begin = TimerUtils.formatTimeWeekly(TimerUtils.serverTime);
    // The period ends one millisecond before begin, so that its last day belongs to the old week.
    // If begin is midnight on the 15th, the text runs from the 8th to the 14th.
    view.lbPeriod.text = [begin - WEEK, begin - 1].map((time) => TimerUtils.timeFormat(time, DATE)).join('-');
    view.lbMiddle.text = Lang.c104;
    // Puts one character on each line, so that the name reads from top to bottom. Spreading the
    // string keeps characters outside the basic Unicode plane whole, which split('') would cut in
    // two.
    view.lbWinner.text = [...(first?.playerName ?? '')].join('\n');
    GameUtil.setList(view.list, players, KFStallWeekItem);
    view.boxModel.visible = false;
    if (first)
      DressHelper.putModelWithClothes(view.boxModel, first.clothingRefIds, () => {
        // The model can finish loading after the player has closed the dialog, so the view is
        // touched only while it is open.
        if (!this._isClose) view.boxModel.visible = true;
      });
  }

  private openRanks({ target }: PointerEvent) {
    ViewMgr.it.pushFrom(target, RANKS, { index: MARKET, rankType: CmdKfRankType.kfStallLastRank });
  }
}
