/**
 * The line in which notices run across the city, from right to left, in the free strip over the chat. Those of the
 * operators run over other screens, too: the server may close while she is there.
 */
import { NotifyName } from '../../../core/defs/NotifyName';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { Shape, Tween, timer } from '../../../engine';
import { callByName } from '../../../framework/callByName';
import { EventCenter } from '../../../framework/EventCenter';
import { single } from '../../../framework/single';
import { RollNoticeLineUI } from '../../../gen/ui/ui/notice/RollNoticeLineUI';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { NoticeVO, RollLine } from '../../../model/notice/NoticeVO';
import { LogEventConst } from '../../../runtime/log/LogEventConst';

/** In points for each second. */
const SPEED = 130;
const PATIENCE = 1000;

export class RollNoticeLine implements RollLine {
  static get it() {
    return single(this);
  }

  private notice: NoticeVO | null = null;
  private bar: RollNoticeLineUI | null = null;

  /** One that only waits for the city holds up nothing. */
  get isRun() {
    return !!this.notice && this.isFree;
  }

  run(notice: NoticeVO) {
    if (this.isRun || notice === this.notice) return;
    this.stop();
    this.notice = notice;
    this.begin();
  }

  stop() {
    timer.clearAll(this);
    if (this.bar) Tween.clearAll(this.bar.lbLine);
    this.bar?.destroy();
    this.bar = this.notice = null;
  }

  /** Nothing runs across the story and the guide that a newcomer meets first; the guide comes a moment after the city. */
  private begin(wasFree = true) {
    const { isFree } = this;
    if (!this.notice?.isOpen) return this.end();
    if (!isFree || !wasFree) return timer.once(PATIENCE, this, this.begin, [isFree]);
    this.bar = LayerMgr.it.tipsLayer.addChild(new RollNoticeLineUI());
    this.bar.visible = false;
    const { lbLine, window } = this.bar;
    ToolHtmlText.setHtml(lbLine, this.notice.content);
    lbLine.x = window.width;
    const frame = window.addChild(new Shape()).drawRect(0, 0, window.width, window.height, { fill: 0xffffff });
    lbLine.mask = frame;
    return timer.frameLoop(1, this, this.goOn);
  }

  /** She looks at the city alone: on other screens most of them would cover what she reads. */
  private get isFree() {
    const city = ViewMgr.it.getMediator(LogEventConst.MAIN_CITY_VIEW);
    const isHere = !!city && (ViewMgr.it.getTop() === city || !!this.notice?.isOfficial);
    return isHere && !callByName('GuideMgr', 'isRunning');
  }

  /** Waits where it is while something else lies over the city. */
  private goOn() {
    const { bar, isFree } = this;
    if (!bar || bar.visible === isFree) return;
    // It waited too long.
    if (isFree && !this.notice?.isOpen) return this.end();
    bar.visible = isFree;
    const { lbLine } = bar;
    if (!isFree) return Tween.clearAll(lbLine);
    const way = lbLine.x + lbLine.width;
    Tween.to(lbLine, { x: -lbLine.width }, (way / SPEED) * 1000, { complete: () => this.end() });
  }

  private end() {
    const { notice } = this;
    this.stop();
    EventCenter.event(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_CHECK_ROLL }, notice);
  }
}
