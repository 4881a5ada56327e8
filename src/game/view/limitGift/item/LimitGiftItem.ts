/** A limited gift on the wheel, with the time that it has left. */
import { Second } from '../../../../core/defs/Constants';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { timer } from '../../../../engine';
import { LimitItem1UI } from '../../../../gen/ui/ui/limitGift/item/LimitItem1UI';
import type { LimitGiftVO } from '../../../../model/limitGift/LimitGiftVO';
import type { CircularCell } from '../../common/component/CircularSelector';

export class LimitGiftItem extends LimitItem1UI implements CircularCell {
  override $varName = 'LimitGiftItem';
  readonly radius = 84;
  private isSelected = false;
  private endTime = 0;

  get selected() {
    return this.isSelected;
  }

  set selected(selected: boolean) {
    this.isSelected = selected;
    this.imgBg.skin = `ui/limitGift/tab_${selected ? 'on' : 'off'}.png`;
    this.lbName.strokeColor = selected ? '#d48c25' : '#c07380';
  }

  setData({ limitGiftRef, endTime }: LimitGiftVO) {
    this.endTime = endTime;
    this.lbName.text = limitGiftRef?.name ?? '';
    this.lbTime.visible = true;
    this.tick();
    timer.loop(Second, this, this.tick);
  }

  private tick() {
    this.lbTime.text = TimerUtils.leftTime(Math.max(0, this.endTime - TimerUtils.serverTime));
  }

  copy() {
    return new LimitGiftItem();
  }

  protected override onDestroy() {
    timer.clearAll(this);
  }
}
