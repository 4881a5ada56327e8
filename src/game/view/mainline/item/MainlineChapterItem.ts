/** Tab of a chapter in the story. It grows and shrinks while the chapter has a reward to claim. */
import { Global } from '../../../../core/defs/Global';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { ScaleUtils } from '../../../../core/util/wobble';
import { RPMgr } from '../../../../framework/RPMgr';
import { MainlineChapterItemUI } from '../../../../gen/ui/ui/mainline/MainlineChapterItemUI';
import { AccountManager } from '../../../../login/account/AccountManager';
import { ChapterRefMgr } from '../../../../model/mainline/config/ChapterRefMgr';
import { MainlineProxy } from '../../../../model/mainline/MainlineProxy';

export class MainlineChapterItem extends MainlineChapterItemUI {
  /** Text that tells the player why the chapter is locked. Empty if it isn't locked. */
  unlock = '';

  setData(chapter: number) {
    const hasReward = MainlineProxy.re.hasChapterReward(chapter);
    this.btnTab.label = StringUtil.format(Lang.p542, chapter);
    RPMgr.setIcon(hasReward, this);
    if (hasReward) ScaleUtils.scale(this, 1.05);
    else ScaleUtils.stopScale(this);
    this.unlock = lockOf(chapter);
    this.gray = !!this.unlock;
  }

  select(selected: boolean) {
    this.btnTab.selected = Global.isAudit ? !selected : selected;
  }
}

function lockOf(chapter: number) {
  const opened = AccountManager.ins().getLoginServer()?.openTime ?? 0;
  const day = opened ? TimerUtils.getStartDay(opened) : 1;
  const from = ChapterRefMgr.it.getChapterRefById(chapter)?.openCondition ?? 0;
  if (from > Math.max(1, day)) return StringUtil.format(Lang.x232, from);
  return chapter > MainlineProxy.re.getCurrentChapterId() ? Lang.x231 : '';
}
