/** The line in which notices run across the screen, from right to left. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { Tween } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { single } from '../../../framework/single';
import { RollNoticeLineUI } from '../../../gen/ui/ui/notice/RollNoticeLineUI';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { screenSettings } from '../../../mg/view/common/screenSettings';
import type { NoticeVO, RollLine } from '../../../model/notice/NoticeVO';

/** In points for each second. */
const SPEED = 130;
/** Below the bars at the top of most screens. */
const TOP = 240;

export class RollNoticeLine implements RollLine {
  static get it() {
    return single(this);
  }

  private bar: RollNoticeLineUI | null = null;

  get isRun() {
    return !!this.bar;
  }

  run(notice: NoticeVO) {
    if (this.bar) return;
    this.bar = LayerMgr.it.tipsLayer.addChild(new RollNoticeLineUI());
    this.bar.top = TOP + screenSettings.topHeight;
    const { lbLine, window } = this.bar;
    ToolHtmlText.setHtml(lbLine, notice.content);
    lbLine.x = window.width;
    const way = window.width + lbLine.width;
    Tween.to(lbLine, { x: -lbLine.width }, (way / SPEED) * 1000, { complete: () => this.end(notice) });
  }

  stop() {
    if (this.bar) Tween.clearAll(this.bar.lbLine);
    this.bar?.destroy();
    this.bar = null;
  }

  private end(notice: NoticeVO) {
    this.stop();
    EventCenter.event(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_CHECK_ROLL }, notice);
  }
}
