/** Countdown until the player gets one more of a resource that refills by itself, such as stamina. */
import { Hour } from '../../../../core/defs/Constants';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { type Callback, runCallback } from '../../../../engine';
import { CommonRestoreUI } from '../../../../gen/ui/ui/common/item/CommonRestoreUI';
import { VipProxy } from '../../../../model/vip/VipProxy';
import { countDown } from '../countDown';

export class CommonRestore extends CommonRestoreUI {
  /** Shows a countdown until the player gets one more of the item. `place` can move the countdown's label. */
  setData(itemRefId: number, place: Callback | null = null) {
    const ended = () => Object.assign(this, { visible: false });
    const textOf = (left: number) => {
      // Shows the countdown again if it was hidden at its end.
      this.visible = true;
      return TimerUtils.leftTime1(left, left < Hour ? 'mm:ss' : 'hh:mm:ss');
    };
    countDown(this.lbTime, () => VipProxy.re.getModuleLeftRestoreTime(itemRefId), ended, textOf);
    runCallback(place, this.lbTime);
  }
}
