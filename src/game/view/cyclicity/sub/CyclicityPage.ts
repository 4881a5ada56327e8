/** Base class for the tab pages of the lantern fair (走马灯会): a picture, the time left, and a list. */
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import type { Image, Label, List, Node } from '../../../../engine';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { CyclicityActivityProxy } from '../../../../model/cyclicity/CyclicityActivityProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { countDown } from '../../common/countDown';

interface PageView extends Node {
  imgBanner: Image;
  list: List;
}

export abstract class CyclicityPage<View extends PageView = PageView> extends BaseSubMediator<View> {
  /** Index of this page's data row in the table `cyclicityActivityTypeRef`. */
  protected abstract readonly place: number;

  /** Draws the list. Returns the index of the entry to scroll to, or -1 for the first one. */
  protected abstract draw(): number;

  protected showTime() {
    const { lbTime } = this.view as unknown as { lbTime: Label };
    const ended = () => {
      lbTime.text = this.period + Lang.p181;
      // Draws the list again, because its buttons mustn't open other screens after the activity has ended.
      this.draw();
    };
    const end = () => this.activity?.endTime ?? 0;
    countDown(lbTime, end, ended, (left) => this.period + TimerUtils.leftTime(left));
  }

  private get period() {
    const { startTime, endTime } = this.activity ?? { startTime: 0, endTime: 0 };
    const [from, to] = [startTime, endTime].map((time) => TimerUtils.timeFormat(time, Lang.w235));
    return `${from}-${to} ${Lang.y41}`;
  }

  protected get activity() {
    return CyclicityActivityProxy.re.activity;
  }

  override onInitUI() {
    const { bg } = CyclicityActivityProxy.re.getRef('cyclicityActivityTypeRef')[this.place] ?? {};
    this.view.imgBanner.skin = bg ? PathUtil.getBg(bg) : '';
  }

  override byTabChanged() {
    if ((this.activity?.closeTime ?? 0) < TimerUtils.serverTime) {
      UIHelper.showTips(Lang.p510);
      this.owner.autoClose(0);
      return;
    }
    this.showTime();
    this.view.list.scrollTo(Math.max(0, this.draw()));
  }
}
