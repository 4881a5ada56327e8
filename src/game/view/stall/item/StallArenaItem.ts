/**
 * Panel for one area with stalls (摆摊), where players earn items. The area is on the player's own server, or it is the
 * cross-server market. Shows the income there, and has a button to enter.
 */
import { eFnId } from '../../../../core/defs/eFnId';
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import type { PointerEvent } from '../../../../engine';
import { StallArenaItemUI } from '../../../../gen/ui/ui/stall/item/StallArenaItemUI';
import { ClickEffect } from '../../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { ItemVO } from '../../../../model/item/ItemVO';
import { KFStallMgr } from '../../../../model/stall/KFStallMgr';
import { StallAreaRefMgr } from '../../../../model/stall/StallAreaRefMgr';
import { StallProxy } from '../../../../model/stall/StallProxy';
import { countDown, stopCountDown } from '../../common/countDown';

/** Area ID that stands for the cross-server market. Other areas are in the data table `StallAreaRef`. */
export const MARKET = 99;
const [ENTER, ENTER_MARKET] = ['ui/common/btn_red.png', 'ui/common/btn_gold.png'];

/**
 * One panel can be filled again for another area: `setData` resets the parts that differ between a
 * town and the market, then hands over to `showTown` or `showMarket`.
 */
export class StallArenaItem extends StallArenaItemUI {
  private areaId = 0;

  constructor() {
    super();
    // Attached once here and not in `setData`, so filling the panel again adds no second handler.
    // `enter` reads `areaId` at the time of the tap.
    ClickEffect.onTap(this.btnEnter, this, this.enter);
  }

  setData(areaId: number) {
    this.areaId = areaId;
    const isMarket = areaId === MARKET;
    this.btnEnter.skin = isMarket ? ENTER_MARKET : ENTER;
    this.btnEnter.labelColors = isMarket ? '#5a2a12' : '#fff3d6';
    this.imgCross.visible = this.lbCross.visible = isMarket;
    this.boxWeek.visible = false;
    // Stops a countdown left from an earlier fill before choosing the kind of area, since only an
    // open market starts one again.
    stopCountDown(this.lbWeek);
    if (isMarket) this.showMarket();
    else this.showTown();
  }

  /**
   * A text both locks the panel and explains why. Undefined or an empty string unlocks it and
   * enables the button.
   */
  private lock(text: string | undefined) {
    this.boxLock.visible = !!text;
    this.lbLock.text = text ?? '';
    this.btnEnter.disabled = !!text;
  }

  /**
   * Takes one or two finished numbers: '10' and '20' become '10-20' before the slash and the unit,
   * while '10' alone has no dash.
   */
  private showIncome(incomes: readonly string[], icon: string, unit = Lang.p159) {
    this.lbIncome.text = `${incomes.join('-')}/${unit}`;
    this.imgIncome.skin = icon;
  }

  private showTown() {
    const area = StallAreaRefMgr.it.getStallAreaRefById(this.areaId);
    if (!area) return;
    const { areaFactor } = StallProxy.re;
    this.lbName.text = area.name;
    // `rewardLimit` holds its bounds in one string split by '~'. With '100~200' and a factor of
    // 1.5, the values passed to `brief` are 150 and 300.
    const incomes = area.rewardLimit.split('~').map((income) => MathUtil.brief(Number(income) * areaFactor));
    this.showIncome(incomes, new ItemVO(area.itemRefId).getItemIcon());
    this.lock(StallProxy.re.canUnlock(area) ? undefined : StallProxy.re.getUnlockDesc(area));
  }

  private showMarket() {
    const isOpen = OpenMgr.checkOpenId(eFnId.kfStall);
    this.lbName.text = Lang.c97;
    this.lock(isOpen ? undefined : OpenMgr.checkOpen(eFnId.kfStall));
    const stalls = KFStallMgr.it.kfStallVoDic.values();
    const all = stalls.flatMap(({ income }) => income).map((income) => Math.round(income * StallProxy.re.areaFactor));
    // The set merges equal bounds: incomes 30, 50 and 80 give 30 and 80, while 50 and 50 give a
    // single 50. Without stalls the result is 0, because `Math.min` of nothing would be Infinity.
    const ends = [...new Set(all.length ? [Math.min(...all), Math.max(...all)] : [0])];
    // The first stall decides the icon for the whole market; the stall item's icon stands in when
    // there are no stalls.
    const icon = stalls[0]?.incomeIcon ?? new ItemVO(eItem.STALL_ITEM).getItemIcon();
    this.showIncome(ends.map(String), icon);
    if (isOpen) this.countWeek();
  }

  /** Shows the time until Monday, when a new week begins in the cross-server market. */
  private countWeek() {
    const textOf = (left: number) => TimerUtils.leftTimer(left, `d${Lang.xf08}hh:mm:ss`);
    this.boxWeek.visible = true;
    countDown(this.lbWeek, TimerUtils.getNextMondayZeroTime, '', textOf);
  }

  private enter({ target }: PointerEvent) {
    const isMarket = this.areaId === MARKET;
    const area = StallAreaRefMgr.it.getStallAreaRefById(this.areaId);
    // The condition is computed again at the tap, since it may have changed after the panel was
    // drawn. A town that is still locked shows its unlock text and opens nothing.
    if (!isMarket && !StallProxy.re.canUnlock(area)) {
      return UIHelper.showTips(area && StallProxy.re.getUnlockDesc(area));
    }
    const screen = isMarket ? 'KFStallStreetView' : 'StallStreetView';
    // `StallStreetView` unpacks its arguments as a tuple, so the area ID goes in an array. No
    // street is given, which leaves that choice to the screen.
    ViewMgr.it.pushFrom(target, screen, isMarket ? undefined : [this.areaId]);
  }
}
