/** The base of the cyclic activity's pages: a picture, the time that is left, and rows below. */
import { Day, Second } from '../../../../core/defs/Constants';
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { type Image, type Label, type List, type Node, timer } from '../../../../engine';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { CyclicityActivityProxy } from '../../../../model/cyclicity/CyclicityActivityProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

interface PageView extends Node {
  imgBanner: Image;
  list: List;
}

/** Until then, or that it is over. */
export const untilText = (end: number) => {
  const left = end - TimerUtils.serverTime;
  return left > 0 ? TimerUtils.leftTime(left, left >= Day ? Lang.m1 : 'hh:mm:ss') : Lang.p181;
};

export abstract class CyclicityPage<View extends PageView = PageView> extends BaseSubMediator<View> {
  /** Its row in the activity's table of pages. */
  protected abstract readonly place: number;

  /** Draws its rows; answers the one to begin with. */
  protected abstract draw(): number;

  /** Each second. */
  protected showTime() {
    const { lbTime } = this.view as unknown as { lbTime: Label };
    const { startTime, endTime } = this.activity ?? { startTime: 0, endTime: 0 };
    const [from, to] = [startTime, endTime].map((time) => TimerUtils.timeFormat(time, Lang.w235));
    lbTime.text = `${from}-${to} ${Lang.y41}${untilText(endTime)}`;
    if (endTime > TimerUtils.serverTime) return;
    timer.clear(this, this.showTime);
    // Its rows lead on only while it counts.
    this.draw();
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
    timer.loop(Second, this, this.showTime);
    this.showTime();
    this.view.list.scrollTo(Math.max(0, this.draw()));
  }

  override byBeforeTabChanged() {
    timer.clearAll(this);
  }

  override handleNotification() {
    this.draw();
  }
}
