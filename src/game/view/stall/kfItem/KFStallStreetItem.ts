/**
 * A stall on the screen of the cross-server market: shows who holds it, its income, and how many of its slots are
 * taken.
 */
import { GameUtil } from '../../../../core/util/GameUtil';
import { KFStallStreetItemUI } from '../../../../gen/ui/ui/stall/kfItem/KFStallStreetItemUI';
import type { KFStallVO } from '../../../../model/stall/KFStallVO';
import { type Flag, KFStallFlagItem } from './KFStallFlagItem';
import { countSeat, incomeText, seatsText, showPlate } from './marketLook';

/**
 * A cell is redrawn as a whole from one KFStallVO, and the same cell can be given newer data again
 * and again. It keeps that stall so that a tap handler can read it later through stallVo. After a
 * redraw only the countdown changes the cell, and it hides its own box when the time is up.
 */
const [FULL, ROOM] = ['#b86e1e', '#1eb83c'];
const [OWN, OTHERS] = ['#1d9531', '#f54c43'];

export class KFStallStreetItem extends KFStallStreetItemUI {
  private stall: KFStallVO | undefined;

  get stallVo() {
    return this.stall;
  }

  setData(stall: KFStallVO | undefined) {
    this.stall = stall;
    this.visible = !!stall;
    if (!stall) return;
    const { ref, count, myInfo, enemyNum } = stall;
    // The position is text with two numbers around a #, so "120#340" gives x = 120 and y = 340.
    const [x, y] = ref.position.split('#').map(Number);
    this.pos(x, y);
    showPlate(this, stall);
    this.imgSeats.skin = `ui/stall/kfbt_05_${ref.level}_1.png`;
    this.lbSeats.text = seatsText(stall);
    this.lbSeats.color = count >= ref.maxPlayers ? FULL : ROOM;
    this.lbOwner.text = stall.curName;
    this.lbOwner.color = myInfo ? OWN : OTHERS;
    this.imgSelect.visible = !!myInfo;
    this.imgStar.visible = ref.redStar > 0;
    this.bar.visible = false;
    this.boxIncome.visible = stall.income.length > 0;
    this.lbIncome.text = incomeText(stall);
    this.imgIncome.skin = stall.incomeIcon;
    const flags: Flag[] = [];
    if (enemyNum > 0) flags.push({ type: 3, value: enemyNum });
    if (myInfo) flags.push({ type: 2 });
    GameUtil.setList(this.listFlags, flags, KFStallFlagItem);
    this.boxRun.visible = !!myInfo;
    // Without a slot of the player the end time falls back to 0, and the line above has already
    // hidden the box.
    countSeat(this.lbRun, myInfo?.endTime ?? 0, () => Object.assign(this.boxRun, { visible: false }));
  }
}
