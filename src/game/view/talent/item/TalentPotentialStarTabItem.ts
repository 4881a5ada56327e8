/** Tab for a star map, on which the player unlocks stars to raise a talent's (staff member's) attributes. */
import { TalentPotentialStarTabItemUI } from '../../../../gen/ui/ui/talent/item/TalentPotentialStarTabItemUI';
import type { TalentStarMapRef } from '../../../../model/talent/config/TalentStarMapRefMgr';

const [OPEN, SHUT] = ['ui/talent/potential/rcqn_jd_01.png', 'ui/talent/potential/rcqn_jd_03.png'];

export class TalentPotentialStarTabItem extends TalentPotentialStarTabItemUI {
  override $varName = 'TalentPotentialStarTabItem';
  private mapId = 0;

  setData({ refId, name }: TalentStarMapRef) {
    this.mapId = refId;
    this.lbName.text = name;
  }

  get getId() {
    return this.mapId;
  }

  /**
   * `nextMap` is the id of the map with the next star to unlock. `isMax` is true if the player has unlocked all stars.
   */
  setSelectIndex(nextMap: number, isMax: boolean) {
    const isOpen = this.mapId <= nextMap;
    this.imgBg.skin = isOpen ? OPEN : SHUT;
    this.lbName.color = isOpen ? '#fff3d6' : '#8a6a4a';
    this.imgDone.visible = this.lbMax.visible = isMax || this.mapId < nextMap;
  }
}
