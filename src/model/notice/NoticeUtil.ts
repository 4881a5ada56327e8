/** Shows the activity notices one after another; then the pop-ups after the login may come. */
import { eNOTICE_TYPE } from '../../core/defs/eNOTICE_TYPE';
import { callByName } from '../../framework/callByName';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { GlobalData } from '../player/GlobalData';
import { NoticeProxy } from './NoticeProxy';
import type { NoticeVO } from './NoticeVO';

const NONE = -1;

export class NoticeUtil {
  /** The notice on show, -1 at rest. */
  static currNoticeNum = NONE;
  /** Whether the player goes on getting activity notices. */
  static isActivity = true;

  static getCurrNotice(type: eNOTICE_TYPE): NoticeVO[] {
    return NoticeProxy.re.getFilterNotices(type).sort((a, b) => a.startTime - b.startTime);
  }

  /** Each call shows the next; notices close with a call of their own. */
  static openActivityNotice() {
    // A notice that the logout closes has no follower.
    if (!GlobalData.isPlayer) return;
    if (!GlobalData.player.activityNoticeSwitch) return NoticeUtil.rest();
    const notices = NoticeUtil.getCurrNotice(eNOTICE_TYPE.GAME);
    if (!notices.length && NoticeUtil.currNoticeNum === NONE) return;
    const notice = notices[++NoticeUtil.currNoticeNum];
    if (notice) return NoticeUtil.openActivityJudge(notice);
    NoticeProxy.re.sendActivityNoticeSwitch(NoticeUtil.isActivity);
    NoticeUtil.rest();
  }

  static openActivityJudge(notice: NoticeVO) {
    if (GlobalData.player.activityNoticeSwitch) ViewMgr.it.pushByName('NoticeActivityDialog', notice);
  }

  private static rest() {
    const hasNotices = NoticeUtil.currNoticeNum > 0;
    NoticeUtil.currNoticeNum = NONE;
    callByName('OffLineUtils', 'openOffLine', hasNotices);
  }
}
