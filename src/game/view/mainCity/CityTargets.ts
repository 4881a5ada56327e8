/** What the city sets before her: the income to reach next, the targets of all kinds, and the function that opens next. */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { Global } from '../../../core/defs/Global';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { callByName } from '../../../framework/callByName';
import { RPMgr } from '../../../framework/RPMgr';
import type { MainCityViewUI } from '../../../gen/ui/ui/mainCity/MainCityViewUI';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { TaskState } from '../../../runtime/net/protocol/enums';

const REACHED = '#1e9021';
const SHORT = '#e54b4b';

export class CityTargets {
  private progress = 0;

  constructor(private readonly view: MainCityViewUI) {
    RPMgr.setNode(view.boxFuncForeshow, RPPathMgr.prePath(eFnId.foreshow));
    RPMgr.setNode(view.imgMakeTotalTarget, RPPathMgr.fnId(eFnId.MakeTotalTarge), null, { top: 30, right: 30 });
    this.updateMakeMoney();
    this.showForeshow();
  }

  // ---- the income

  updateMakeMoney() {
    this.progress = this.target ? (callByName<number>('TaskProxy', 'getMoneyProgress') ?? 0) : 0;
    this.drawMakeMoney();
  }

  /** With the progress known last. */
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
    const id = callByName<number>('TaskProxy', 'getMoneyTask');
    return id ? callByName<{ need: number } | null>('DollarRewardRefMgr', 'getDollarRewardRefById', id) : null;
  }

  // ---- all targets

  /** Gone once everything of it was claimed. */
  updateMakeTotalTarget() {
    const isLeft = callByName<boolean>('TaskProxy', 'isAllMakeMoneyTargetTypeRed') === false;
    this.view.boxMakeTotalTarget.visible = isLeft && Global.curMainCityTab === MainCityTab.Building;
  }

  // ---- the next function

  showForeshow() {
    const isNews = (refId: number) => {
      const info = callByName<{ state: TaskState } | null>('FuncForeshowProxy', 'getInfo', refId);
      return !!info && (!OpenMgr.checkOpenId(refId) || info.state !== TaskState.Finished);
    };
    const rows = FunctionOpenRefMgr.it.getForeshowRefs();
    this.view.boxFuncForeshow.visible = OpenMgr.checkOpenId(eFnId.foreshow) && rows.some(({ refId }) => isNews(refId));
  }
}
