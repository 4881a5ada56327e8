/** Dialog for the shop celebration (庆典活动): the player pays with marketing points for fireworks that earn coins. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { ActivityDialogUI } from '../../../gen/ui/ui/building/ActivityDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import {
  type MarketingActivityOrderRef,
  MarketingActivityOrderRefMgr,
} from '../../../model/building/config/MarketingActivityOrderRefMgr';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { GlobalData } from '../../../model/player/GlobalData';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { dressButton } from '../common/dressButton';

/** Marketing points that one celebration costs. */
const COST = 100;

/**
 * Draws the points, the button and the range of earnings once, when it opens. `start` counts the
 * points again on each tap, so it goes by the current number and not by the look of the button.
 */
export class ActivityDialog extends BaseMediator<ActivityDialogUI> {
  static override readonly NAME = 'ActivityDialog';
  static override readonly fnId = eFnId.marketing;
  override readonly layout = ActivityDialogUI;

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid194, this.view.btnActivity);
  }

  private get points() {
    return ItemUtils.getResItemNum(eItem.MARKETING_POINT);
  }

  override onInitUI() {
    const { btnActivity, imgRedPoint, labActivityNum } = this.view;
    const isReady = this.points >= COST;
    // Exactly 100 points are enough. With fewer, the button gets another look and label but still
    // reacts to taps, because `start` then shows where to get points.
    if (isReady) dressButton(btnActivity, 'main', Lang.p985 + Lang.p933);
    else dressButton(btnActivity, 'way', Lang.p342 + Lang.p548);
    imgRedPoint.visible = isReady;
    labActivityNum.text = `${this.points}/${GameUtil.getConstantRefValue('maxMarketingPoint')}`;
    btnActivity.on(NodeEvent.Tap, this, this.start);
    this.showRange();
  }

  /** Shows the smallest and the largest number of coins that the fireworks over the shops can earn. */
  private showRange() {
    const { uiScore1, uiScore2, lbSep } = this.view;
    // The first row counts whatever its VIP level, so `own` has at least one row. `reduce` relies
    // on this, because it has no starting value and would throw on an empty array.
    const [first, ...rows] = MarketingActivityOrderRefMgr.it.getAllRefs();
    if (!first) return;
    // Adds the rows that the player's VIP level reaches: at level 2, rows for levels 1 and 2 are
    // included, and one for level 3 is not.
    const own = [first, ...rows.filter(({ targetVipLevel }) => targetVipLevel <= GlobalData.player.vipLevel)];
    // Goes through the rows and keeps the best one so far. For rewards of 30, 10 and 60, `a < b`
    // picks 10 and `a > b` picks 60. Of equal rows, the earlier one stays.
    const pick = (isBetter: (a: number, b: number) => boolean) =>
      own.reduce((best: MarketingActivityOrderRef, row) =>
        isBetter(row.rewardMinute, best.rewardMinute) ? row : best,
      );
    uiScore1.setMin(pick((a, b) => a < b));
    uiScore2.setMax(pick((a, b) => a > b));
    // Centres the separator in the gap between the scores: if the first ends at 100, the second
    // starts at 160 and the separator is 20 wide, it goes to 100 + (160 - 100 - 20) / 2 = 120.
    // This comes after the scores are set, in case that changes their width.
    const end = uiScore1.x + uiScore1.width;
    lbSep.x = end + (uiScore2.x - end - lbSep.width) / 2;
  }

  private start(event: PointerEvent) {
    if (!OpenMgr.checkTipsOpen(eFnId.marketing, event)) return;
    if (this.points < COST) {
      UIHelper.showTips(Lang.p269);
      BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(event.target));
      UIHelper.showItemGetWay(new ItemVO(eItem.MARKETING_POINT, COST), ActivityDialog.NAME);
      return;
    }
    // The dialog closes at once, without waiting for an answer to the request.
    this.destroy();
    BuildingProxy.re.sendStartActivity();
  }
}
