/** Dialog with a notice about a timed activity, shown after the login. Closing it opens the next notice. */
import { eNOTICE_TYPE } from '../../../core/defs/eNOTICE_TYPE';
import { NotifyName } from '../../../core/defs/NotifyName';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { NoticeActivityNoticeDialogUI } from '../../../gen/ui/ui/notice/NoticeActivityNoticeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { NoticeVO } from '../../../model/notice/NoticeVO';
import { NoticePages } from './NoticePages';
import { hidePicture } from './showPicture';

declare global {
  interface ScreenArgs {
    NoticeActivityDialog: NoticeVO;
  }
}

const LOWEST = 200;
const HIGHEST = 820;

export class NoticeActivityDialog extends BaseMediator<NoticeActivityNoticeDialogUI> {
  static override readonly NAME = 'NoticeActivityDialog';
  override readonly layout = NoticeActivityNoticeDialogUI;

  private pages!: NoticePages;

  override onInitUI() {
    const { panelHtml, btnConfirm, lbTitle } = this.view;
    btnConfirm.on(NodeEvent.Tap, this, this.onBtnClose);
    panelHtml.vScrollBar.changeHandler = () => this.pages.loadPictures();
    const { pages } = this.getArgs<'NoticeActivityDialog'>();
    this.pages = new NoticePages(panelHtml, pages, (height) => this.fit(height));
    lbTitle.text = pages[0]?.title || lbTitle.text;
  }

  /** Fits the height of the dialog to the text, up to a limit. The player can scroll longer text. */
  private fit(height: number) {
    const { view } = this;
    const edges = view.height - view.panelHtml.height;
    view.height = edges + Math.min(HIGHEST, Math.max(LOWEST, height));
    ViewMgr.it.center();
  }

  override finalClose() {
    hidePicture();
    const args = { nType: eNOTICE_TYPE.GAME, notice: null, hasNotice: true };
    EventCenter.event(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_OPEN, args });
  }
}
