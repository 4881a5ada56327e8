/** Row of the climbing tower: four landings with guards or treasures. */
import { ClimbingRowItemUI } from '../../../../gen/ui/ui/climbing/item/ClimbingRowItemUI';
import { ClimbingProxy } from '../../../../model/climbing/ClimbingProxy';
import type { ClimbingRef } from '../../../../model/climbing/ClimbingVO';

export class ClimbingRowItem extends ClimbingRowItemUI {
  override $varName = 'ClimbingRowItem';
  /**
   * The stages of this row, from first to last. In the lowest row, the first entry is undefined, because the player
   * starts there.
   */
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

  /**
   * Shows the player at the stage `refId` if this row contains it. If `refId` is 0, the player is at the start of the
   * tower.
   */
  setImgPlayerShow(refId: number) {
    this.cells.forEach((cell, index) => {
      cell.imgPlayer.visible = index < this.stages.length && (this.stages[index]?.refId ?? 0) === refId;
    });
  }
}
