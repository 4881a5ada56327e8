/** Shows notices about activities one after another, and then opens the other pop-ups that follow a login. */
import { eNOTICE_TYPE } from '../../core/defs/eNOTICE_TYPE';
import { callByName } from '../../framework/callByName';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { GlobalData } from '../player/GlobalData';
import { NoticeProxy } from './NoticeProxy';
import type { NoticeVO } from './NoticeVO';

const NONE = -1;

export class NoticeUtil {
  /** Index of the notice on the screen, or -1 if there is none. */
  static currNoticeNum = NONE;
  /**
   * True if the player wants to see notices about activities again at the next login. Saved when the last notice has
   * closed.
   */
  static isActivity = true;

  static getCurrNotice(type: eNOTICE_TYPE): NoticeVO[] {
    return NoticeProxy.re.getFilterNotices(type).sort((a, b) => a.startTime - b.startTime);
  }

  /** Shows the next notice. Each notice calls this when it closes. */
  static openActivityNotice() {
    // The notice also closes when the player logs out. In this case, no other notice may open.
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
