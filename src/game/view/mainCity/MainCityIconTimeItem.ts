/** Countdown below an icon on the city screen: the time until its activity ends. */
import { Day, Second } from '../../../core/defs/Constants';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { MainCityIconTimeItemUI } from '../../../gen/ui/ui/mainCity/MainCityIconTimeItemUI';
import { countDown } from '../common/countDown';

export class MainCityIconTimeItem extends MainCityIconTimeItemUI {
  showTime({ endTime }: { endTime: number }) {
    const ended = () => Object.assign(this, { visible: false });
    this.visible = true;
    countDown(this.lbTime, endTime, ended, (left) =>
      left >= Day ? TimerUtils.leftTime3(left) : TimerUtils.getLeftTime(left / Second),
    );
  }
}
