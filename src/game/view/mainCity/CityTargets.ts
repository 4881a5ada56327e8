/**
 * Shows three things on the city screen: the next income goal, the button for long-term goals (总目标), and the button for
 * the preview of locked features.
 */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { Global } from '../../../core/defs/Global';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { RPMgr } from '../../../framework/RPMgr';
import type { MainCityViewUI } from '../../../gen/ui/ui/mainCity/MainCityViewUI';
import { FuncForeshowProxy } from '../../../model/funcForeshow/FuncForeshowProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { DollarRewardRefMgr } from '../../../model/task/DollarRewardRefMgr';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { TaskState } from '../../../runtime/net/protocol/enums';

/** Outline colours of the income: one if the goal is reached, one if not. */
const REACHED = '#1e9021';
const SHORT = '#e54b4b';

export class CityTargets {
  private progress = 0;

  constructor(private readonly view: MainCityViewUI) {
    RPMgr.setNode(view.boxFuncForeshow, RPPathMgr.prePath(eFnId.foreshow));
    RPMgr.setNode(view.imgMakeTotalTarget, RPPathMgr.fnId(eFnId.MakeTotalTarge), null, { top: -4, right: -16 });
    this.updateMakeMoney();
  }

  // ---- income goal

  updateMakeMoney() {
    this.progress = TaskProxy.re.getMoneyProgress();
    this.drawMakeMoney();
  }

  /** Shows the income goal and the player's progress. Call `updateMakeMoney()` to update the progress first. */
  drawMakeMoney() {
    const { lbMakeMoney, lbTotalMoney, imgMakeMoney } = this.view;
    this.showMakeMoney();
    const { target, progress } = this;
    if (!target) return;
    const isReached = progress >= target.need;
    lbMakeMoney.text = MathUtil.brief(progress);
    lbMakeMoney.strokeColor = isReached ? REACHED : SHORT;
    lbTotalMoney.text = `/${MathUtil.brief(target.need)}${Lang.w229}`;
    RPMgr.setIcon(isReached, imgMakeMoney);
  }

  showMakeMoney() {
    const isInStreet = Global.curMainCityTab === MainCityTab.mainShop;
    this.view.boxMakeMoney.visible = isInStreet && !!this.target && OpenMgr.checkOpenId(eFnId.makeMoney);
  }

  private get target() {
    return DollarRewardRefMgr.it.getDollarRewardRefById(TaskProxy.re.getMoneyTask());
  }

  // ---- button for long-term goals

  /** On the main street, shows the button for long-term goals (总目标) until all their rewards are claimed. */
  updateMakeTotalTarget() {
    const isLeft = OpenMgr.checkOpenId(eFnId.MakeTotalTarge) && !TaskProxy.re.isAllMakeMoneyTargetTypeRed();
    this.view.boxMakeTotalTarget.visible = isLeft && Global.curMainCityTab === MainCityTab.Building;
  }

  // ---- preview of locked features

  /** Shows the button for the feature preview until all announced features are unlocked and their gifts are claimed. */
  showForeshow() {
    const isNews = (refId: number) => {
      const info = FuncForeshowProxy.re.getInfo(refId);
      return !!info && (!OpenMgr.checkOpenId(refId) || info.state !== TaskState.Finished);
    };
    const rows = FunctionOpenRefMgr.it.getForeshowRefs();
    this.view.boxFuncForeshow.visible = OpenMgr.checkOpenId(eFnId.foreshow) && rows.some(({ refId }) => isNews(refId));
  }
}
