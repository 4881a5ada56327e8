/** Banner in the main city for a player who has lost ranks in a ranking contest, or is close to a better reward. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { NodeEvent, Tween, timer } from '../../../engine';
import { ChangeTipUI } from '../../../gen/ui/ui/change/ChangeTipUI';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ChangeProxy, RankNews } from '../../../model/change/ChangeProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';
import { DyRankActivityNewVO } from '../../../model/rankActivity/DyRankActivityNewVO';

const SHOWN = 10_000;
const FADE = 300;
const LATE = 500;

interface Contest {
  name: string;
  title?: string;
}

export class ChangeTip extends ChangeTipUI {
  override $varName = 'ChangeTip';
  private go?: () => unknown;

  constructor() {
    super();
    this.btnClose.on(NodeEvent.Tap, this, this.onClose);
    this.lblGo.on(NodeEvent.Tap, this, () => this.go?.());
  }

  protected override onDestroy() {
    Tween.clearAll(this);
    super.onDestroy();
  }

  /** Shows the next notice, or hides the banner if there is none. */
  update() {
    const notice = OpenMgr.checkOpenId(eFnId.rankActivityBanner) ? ChangeProxy.re.getRankInfo() : undefined;
    ChangeProxy.re.isShowTip = !!notice;
    // Also hides the box around the banner while there is no notice.
    if (this.parent) this.parent.visible = !!notice;
    if (!notice) return;
    const [news, activityId, first, second] = notice;
    const [contest, go] = find(activityId);
    this.go = go;
    const template = news === RankNews.Lost ? Lang.w167 : Lang.w168;
    ToolHtmlText.setHtml(
      this.lbNews,
      StringUtil.format(template, contest?.name ?? '', first, second, contest?.title ?? ''),
    );
    this.lblGo.visible = !!this.go;
    Tween.clearAll(this);
    this.alpha = 1;
    timer.once(SHOWN, this, this.leave);
  }

  /**
   * Fades the banner out, but leaves it in place for another moment, so that it catches a late tap on its close button.
   * Otherwise, this tap would open something in the city.
   */
  private leave() {
    Tween.to<ChangeTip>(this, { alpha: 0.01 }, FADE, { complete: () => timer.once(LATE, this, this.onClose) });
  }

  onClose() {
    ChangeProxy.re.isShowTip = false;
    Tween.clearAll(this);
    timer.clearAll(this);
    if (this.parent) this.parent.visible = false;
    ChangeProxy.re.showRankTip();
  }
}

/** Returns the ranking contest with this activity ID, and a function that opens the contest's screen. */
function find(activityId: string): [contest?: Contest, go?: () => unknown] {
  const hub = new DyRankActivityNewVO();
  hub.setDyRankActivityVO();
  hub.setDynamicActivityVO();
  const across = hub.getDynamicActivityVO().find((activity) => activity.activityId === activityId);
  const row = across && KFChallengeRankProxy.re.getActivityRef(across);
  if (row) {
    const go = () => {
      KFChallengeRankProxy.re.sendRankActivityInfo(activityId);
      ViewMgr.it.pushByName('KFChallengeRankDetailView', across);
    };
    return [row, go];
  }
  const own = hub.getDyRankActivityVO().find(({ info }) => info?.activityId === activityId);
  return own ? [own.activityRef, () => ViewMgr.it.pushByName('DyRankActivityDetailDialog', [own])] : [];
}
