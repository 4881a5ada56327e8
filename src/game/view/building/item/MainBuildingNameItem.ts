/** The plate at a shop's door: its level and workers, or what keeps it closed. */
import { Lang } from '../../../../core/text/Lang';
import { MainBuildingNameItemUI } from '../../../../gen/ui/ui/building/item/MainBuildingNameItemUI';
import type { BuildingRef } from '../../../../model/building/config/BuildingRefMgr';
import type { IndustryInfoVO } from '../../../../model/building/IndustryInfoVO';

export class MainBuildingNameItem extends MainBuildingNameItemUI {
  /** One of the player's own shops. */
  setData({ buildBaseInfoVO: { ref, level }, workerNum }: IndustryInfoVO) {
    this.show(ref?.name ?? '', level ? String(level) : Lang.p265, String(workerNum));
    this.boxLock.visible = this.gray = false;
    this.imgRed.visible = !level;
  }

  /** One that can be bought, or the next after it; further ones have no plate yet. */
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
