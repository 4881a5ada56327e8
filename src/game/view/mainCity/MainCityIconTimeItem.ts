/** How long the activity behind a city icon still runs. */
import { Day, Second } from '../../../core/defs/Constants';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { timer } from '../../../engine';
import { MainCityIconTimeItemUI } from '../../../gen/ui/ui/mainCity/MainCityIconTimeItemUI';

export class MainCityIconTimeItem extends MainCityIconTimeItemUI {
  private endTime = 0;

  showTime({ endTime }: { endTime: number }) {
    this.endTime = endTime;
    timer.loop(Second, this, this.draw);
    this.draw();
  }

  private draw() {
    const left = this.endTime - TimerUtils.serverTime;
    // One that lies in the pool has nothing to count for.
    if (left <= 0 || !this.parent) timer.clear(this, this.draw);
    this.visible = left > 0;
    this.lbTime.text = left >= Day ? TimerUtils.leftTime3(left) : TimerUtils.getLeftTime(left / Second);
  }
}
