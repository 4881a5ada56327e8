/** Name plate of a shop on the shopping street: shows its level and workers, or a lock. */
import { Lang } from '../../../../core/text/Lang';
import { MainBuildingNameItemUI } from '../../../../gen/ui/ui/building/item/MainBuildingNameItemUI';
import { LuckyCatBuildTipsUI } from '../../../../gen/ui/ui/luckyCat/LuckyCatBuildTipsUI';
import type { BuildingRef } from '../../../../model/building/config/BuildingRefMgr';
import type { IndustryInfoVO } from '../../../../model/building/IndustryInfoVO';
import { LuckyCatProxy } from '../../../../model/building/LuckyCatProxy';
import { SdkUtils } from '../../../../sdk/SdkUtils';

export class MainBuildingNameItem extends MainBuildingNameItemUI {
  private catTips: LuckyCatBuildTipsUI | null = null;

  /** Shows a shop that the player owns. */
  setData({ buildBaseInfoVO: { ref, refId, level }, workerNum }: IndustryInfoVO) {
    this.show(ref?.name ?? '', level ? String(level) : Lang.p265, String(workerNum));
    this.boxLock.visible = this.gray = false;
    this.imgRed.visible = !level;
    this.showCat(!SdkUtils.hideRecharge && !!LuckyCatProxy.re.getLuckyCatVO(refId)?.canDailyReward());
  }

  /** Shows or hides the hint that the shop's lucky cat has a daily reward. */
  private showCat(shown: boolean) {
    if (shown && !this.catTips) this.catTips = this.addChild(new LuckyCatBuildTipsUI()).pos(-58, -21);
    if (this.catTips) this.catTips.visible = shown;
  }

  /**
   * Shows the name of a shop that the player doesn't own yet. Hides the name plate if the player can't buy the previous
   * shop yet.
   */
  setInitData(row: BuildingRef, canUnlock: boolean, isPreviousOpen = false) {
    this.show(row.name, canUnlock ? Lang.p265 : '', canUnlock ? '0' : '');
    this.visible = canUnlock || isPreviousOpen;
    this.boxLock.visible = this.gray = !canUnlock;
    this.imgRed.visible = canUnlock;
  }

  private show(name: string, level: string, workers: string) {
    this.visible = true;
    this.labName.text = name;
    this.labLv.text = level;
    this.labPeopleNum.text = workers;
    this.boxPeople.visible = !!workers && workers !== '0';
  }
}
