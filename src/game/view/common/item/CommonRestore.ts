/** Counts down to the next one of what refills by itself: stamina, contracts, bargains. */
import { Hour, Second } from '../../../../core/defs/Constants';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { type Callback, runCallback, timer } from '../../../../engine';
import { CommonRestoreUI } from '../../../../gen/ui/ui/common/item/CommonRestoreUI';
import { VipProxy } from '../../../../model/vip/VipProxy';

export class CommonRestore extends CommonRestoreUI {
  private itemRefId = 0;

  /** The handler gets the text, to place it. */
  setData(itemRefId: number, place: Callback | null = null) {
    this.itemRefId = itemRefId;
    timer.loop(Second, this, this.update);
    this.update();
    runCallback(place, this.lbTime);
  }

  private update() {
    const next = VipProxy.re.getModuleLeftRestoreTime(this.itemRefId);
    const left = next - TimerUtils.serverTime;
    this.visible = left > 0;
    if (left > 0) this.lbTime.text = TimerUtils.leftTime1(left, left < Hour ? 'mm:ss' : 'hh:mm:ss');
  }
}
