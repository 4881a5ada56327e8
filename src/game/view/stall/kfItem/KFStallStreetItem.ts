/** A stall on the market's street. */
import { Second } from '../../../../core/defs/Constants';
import { GameUtil } from '../../../../core/util/GameUtil';
import { timer } from '../../../../engine';
import { KFStallStreetItemUI } from '../../../../gen/ui/ui/stall/kfItem/KFStallStreetItemUI';
import type { KFStallVO } from '../../../../model/stall/KFStallVO';
import { type Flag, KFStallFlagItem } from './KFStallFlagItem';
import { incomeText, seatsText, showPlate, timeLeft } from './marketLook';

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
    timer.loop(Second, this, this.tick);
    this.tick();
  }

  private tick() {
    const { stall } = this;
    this.boxRun.visible = !!stall && stall.remainTime > 0;
    if (this.boxRun.visible) this.lbRun.text = timeLeft(stall?.myInfo?.endTime ?? 0);
  }
}
