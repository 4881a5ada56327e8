/** Shows the player's VIP level, and how much VIP experience the next level needs. All VIP screens use it. */
import { VipLevelRefMgr } from '../../../core/config/VipLevelRefMgr';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { Label, ProgressBar } from '../../../engine';
import { GlobalData } from '../../../model/player/GlobalData';

/**
 * Nodes that a screen must have to show the progress. The function below fills them once from the
 * player's current level and experience, so a screen has to call it again after these change.
 */
interface Header {
  lbVip: Label;
  barExp: ProgressBar;
  lbExp: Label;
  lbMore: Label;
  lbReach: Label;
  lbNext: Label;
}

export function showProgress({ lbVip, barExp, lbExp, lbMore, lbReach, lbNext }: Header) {
  const { vipLevel, vipExp } = GlobalData.player;
  // There is no row above the highest level. The bar is then full, and the labels about a next
  // level are empty or hidden.
  const next = VipLevelRefMgr.it.getVipLevelRefById(vipLevel + 1);
  lbVip.text = `VIP${vipLevel}`;
  lbExp.text = next ? `${vipExp}/${next.vipScore}` : String(vipExp);
  // With 30 experience and a `vipScore` of 100, the bar gets 0.3, `lbExp` shows "30/100", and
  // `lbMore` says that 70 are needed.
  barExp.value = next ? vipExp / next.vipScore : 1;
  lbMore.text = next ? StringUtil.format(Lang.y198, next.vipScore - vipExp) : Lang.y110;
  lbNext.text = next ? `VIP${next.refId}${Lang.xf57}` : '';
  lbReach.visible = !!next;
}
