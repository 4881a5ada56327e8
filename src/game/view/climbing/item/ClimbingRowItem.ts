/** Row of the climbing tower: four landings with guards or treasures. */
import { ClimbingRowItemUI } from '../../../../gen/ui/ui/climbing/item/ClimbingRowItemUI';
import { ClimbingProxy } from '../../../../model/climbing/ClimbingProxy';
import type { ClimbingRef } from '../../../../model/climbing/ClimbingVO';

export class ClimbingRowItem extends ClimbingRowItemUI {
  override $varName = 'ClimbingRowItem';
  /** Stage on each landing of this row. The tower's first landing has no stage, because the player starts there. */
  private stages: (ClimbingRef | undefined)[] = [];

  get cells() {
    const { uiRewardAndMonster1, uiRewardAndMonster2, uiRewardAndMonster3, uiRewardAndMonster4 } = this;
    return [uiRewardAndMonster1, uiRewardAndMonster2, uiRewardAndMonster3, uiRewardAndMonster4];
  }

  setData(stages: readonly ClimbingRef[], row: number) {
    const tower = ClimbingProxy.re.getClimbingVO();
    this.imgSpire.visible = row === tower.getAddClimbingIndex();
    this.stages = row === 1 ? [undefined, ...stages] : [...stages];
    this.cells.forEach((cell, index) => {
      cell.visible = index < this.stages.length;
      cell.setData(this.stages[index]);
    });
    this.setImgPlayerShow(tower.curMaxRefId);
  }

  setImgHidePlayer() {
    for (const cell of this.cells) cell.imgPlayer.visible = false;
  }

  /** Shows the player on the landing of the stage `refId` if it is in this row. Stage 0 is where the player starts. */
  setImgPlayerShow(refId: number) {
    this.cells.forEach((cell, index) => {
      cell.imgPlayer.visible = index < this.stages.length && (this.stages[index]?.refId ?? 0) === refId;
    });
  }
}
