/** A limited gift on the wheel, with the time that it has left. */
import { Second } from '../../../../core/defs/Constants';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { timer } from '../../../../engine';
import type { LimitGiftVO } from '../../../../model/limitGift/LimitGiftVO';
import { StyleStarterItem } from '../../bigGift/item/StyleStarterItem';

export class LimitGiftItem extends StyleStarterItem {
  override $varName = 'LimitGiftItem';
  private endTime = 0;

  setData({ limitGiftRef, endTime }: LimitGiftVO) {
    this.endTime = endTime;
    this.showPack(limitGiftRef?.name ?? '', limitGiftRef?.reward ?? '');
    this.imgTime.visible = true;
    this.tick();
    timer.loop(Second, this, this.tick);
  }

  private tick() {
    this.lbTime.text = TimerUtils.leftTime(Math.max(0, this.endTime - TimerUtils.serverTime));
  }

  override copy() {
    return new LimitGiftItem();
  }
}
