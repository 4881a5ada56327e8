/** Counts down to the next one of what refills by itself: stamina, contracts, bargains. */
import { Hour } from '../../../../core/defs/Constants';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { type Callback, runCallback } from '../../../../engine';
import { CommonRestoreUI } from '../../../../gen/ui/ui/common/item/CommonRestoreUI';
import { VipProxy } from '../../../../model/vip/VipProxy';
import { countDown } from '../countDown';

export class CommonRestore extends CommonRestoreUI {
  /** The handler gets the text, to place it. */
  setData(itemRefId: number, place: Callback | null = null) {
    const ended = () => Object.assign(this, { visible: false });
    const textOf = (left: number) => {
      // It comes back as soon as there is something to wait for.
      this.visible = true;
      return TimerUtils.leftTime1(left, left < Hour ? 'mm:ss' : 'hh:mm:ss');
    };
    countDown(this.lbTime, () => VipProxy.re.getModuleLeftRestoreTime(itemRefId), ended, textOf);
    runCallback(place, this.lbTime);
  }
}
