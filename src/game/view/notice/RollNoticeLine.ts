/**
 * Line of text that moves over the city screen from right to left, above the chat. Notices from the operator also move
 * over other screens, because the server may be about to close.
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

/** Speed of the text, in layout pixels per second. */
const SPEED = 130;
/** Milliseconds between two checks whether a notice can start. */
const PATIENCE = 1000;

export class RollNoticeLine implements RollLine {
  static get it() {
    return single(this);
  }

  private notice: NoticeVO | null = null;
  private bar: RollNoticeLineUI | null = null;

  /**
   * True while a notice moves across the screen. False while a notice waits for the city screen, so that `run` can
   * still replace it with another.
   */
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

  /**
   * Shows the notice if `isFree` is true, otherwise checks again later. After such a wait, `isFree` has to be true at
   * two checks in a row, because the new-player guide begins a moment after the city screen opens.
   */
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

  /**
   * True if the city screen is on top and no new-player guide is running. For notices from the operator, other screens
   * may cover the city screen.
   */
  private get isFree() {
    const city = ViewMgr.it.getMediator(LogEventConst.MAIN_CITY_VIEW);
    const isHere = !!city && (ViewMgr.it.getTop() === city || !!this.notice?.isOfficial);
    return isHere && !callByName('GuideMgr', 'isRunning');
  }

  /** Moves the text. While another screen or the new-player guide is in the way, the text stops and is hidden. */
  private goOn() {
    const { bar, isFree } = this;
    if (!bar || bar.visible === isFree) return;
    // The notice has expired while it was hidden.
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
