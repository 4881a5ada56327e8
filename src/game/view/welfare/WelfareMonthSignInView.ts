/**
 * Tab page of the rewards screen for the monthly sign-in (每日签到). Players claim one reward a day, and can pay for missed
 * days.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { drawsAt } from '../../../framework/Mediator';
import { WelfareMonthSignInViewUI } from '../../../gen/ui/ui/welfare/WelfareMonthSignInViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { MonthSignInRefMgr } from '../../../model/welfare/MonthSignInRefMgr';
import { WelfareProxy } from '../../../model/welfare/WelfareProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { WelfareMonthSignInItem } from './item/WelfareMonthSignInItem';

/**
 * Draws the calendar from the month's record in `WelfareProxy`, which can be missing until the
 * server has answered. The page draws once with what is there, asks for the record, and draws
 * again after that answer and after each sign-in. It keeps no copy of its own, so the labels, the
 * list and the guide read the same record.
 */
export class WelfareMonthSignInView extends BaseMediator<WelfareMonthSignInViewUI> {
  static override readonly NAME = 'WelfareMonthSignInView';
  static override readonly fnId = eFnId.monthSignIn;
  override readonly layout = WelfareMonthSignInViewUI;

  override collectGuideNode() {
    // Passes a function instead of the entry itself, because the list is still empty at first and
    // is filled again by each refresh.
    this.setGuideUI(CGuideUid.uid201, () => this.today);
  }

  override onInitUI() {
    this.refresh();
    WelfareProxy.re.sendMonthSignInInfo();
  }

  protected override readonly reactions = drawsAt([CmdCode.MonthSignInInfo, CmdCode.MonthSignIn], () => this.refresh());

  /** List entry for today's free sign-in. The new-player guide points at it. */
  private get today() {
    const { list } = this.view;
    return list.getCell(list.array.findIndex(({ refId }) => refId === WelfareProxy.re.monthSignInInfoVO?.todayRefId));
  }

  private refresh() {
    const month = WelfareProxy.re.monthSignInInfoVO;
    const { boxContent, lbProgress, lbDay, list } = this.view;
    // Hides the whole content until the record is there, so that no empty labels or entries
    // appear.
    boxContent.visible = !!month;
    if (!month) return;
    const days = month.getMonthSignInRefs();
    // Turns the id of a row into its day number within the month. An unknown id gives 0.
    const sort = (refId: number) => MonthSignInRefMgr.it.getMonthSignInRefById(refId)?.sort ?? 0;
    // If `progressRefId` belongs to day 5 and the month has 30 rows, this shows "5/30". The day in
    // the next label comes from another id, `currRefId`, so the two numbers can differ.
    lbProgress.text = `${sort(month.progressRefId)}/${days.length}`;
    lbDay.text = sort(month.currRefId) + Lang.p71;
    GameUtil.setList(list, days, WelfareMonthSignInItem);
  }
}
