/** The line in which notices run across the screen, from right to left. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { Shape, Tween, timer } from '../../../engine';
import { callByName } from '../../../framework/callByName';
import { EventCenter } from '../../../framework/EventCenter';
import { single } from '../../../framework/single';
import { RollNoticeLineUI } from '../../../gen/ui/ui/notice/RollNoticeLineUI';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { screenSettings } from '../../../mg/view/common/screenSettings';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { NoticeVO, RollLine } from '../../../model/notice/NoticeVO';
import { LogEventConst } from '../../../runtime/log/LogEventConst';

/** In points for each second. */
const SPEED = 130;
/** Below the bars at the top of most screens. */
const TOP = 240;
const PATIENCE = 1000;

export class RollNoticeLine implements RollLine {
  static get it() {
    return single(this);
  }

  private notice: NoticeVO | null = null;
  private bar: RollNoticeLineUI | null = null;

  get isRun() {
    return !!this.notice;
  }

  run(notice: NoticeVO) {
    if (this.notice) return;
    this.notice = notice;
    this.begin();
  }

  stop() {
    timer.clear(this, this.begin);
    if (this.bar) Tween.clearAll(this.bar.lbLine);
    this.bar?.destroy();
    this.bar = this.notice = null;
  }

  /** Nothing runs across the story and the guide that a newcomer meets first; the guide comes a moment after the city. */
  private begin(wasFree = true) {
    const isFree = !!ViewMgr.it.getMediator(LogEventConst.MAIN_CITY_VIEW) && !callByName('GuideMgr', 'isRunning');
    if (!isFree || !wasFree) return timer.once(PATIENCE, this, this.begin, [isFree]);
    this.bar = LayerMgr.it.tipsLayer.addChild(new RollNoticeLineUI());
    this.bar.top = TOP + screenSettings.topHeight;
    const { lbLine, window } = this.bar;
    ToolHtmlText.setHtml(lbLine, this.notice!.content);
    lbLine.x = window.width;
    const frame = window.addChild(new Shape()).drawRect(0, 0, window.width, window.height, { fill: 0xffffff });
    lbLine.mask = frame;
    const way = window.width + lbLine.width;
    Tween.to(lbLine, { x: -lbLine.width }, (way / SPEED) * 1000, { complete: () => this.end() });
  }

  private end() {
    const { notice } = this;
    this.stop();
    EventCenter.event(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_CHECK_ROLL }, notice);
  }
}
