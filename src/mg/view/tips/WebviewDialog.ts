/** Opens an outside web page in a frame above the game or, in the native app, in the phone's browser. */
import { gameContext } from '../../../core/util/gameContext';
import { host } from '../../../framework/host';
import { WebviewDialogUI } from '../../../gen/ui/ui/common/WebviewDialogUI';
import { BaseMediator } from '../common/BaseMediator';
import { closeOutsidePage, openOutsidePage, placeOnPage } from './outsidePage';

const CLOSE_AFTER = 1000;
/** Addresses that may be opened. Others, such as "javascript:…", could run code in the game's own web page. */
const address = /^(?:https?|ftp):\/\/(?:localhost\b|[\w-]+(?:\.[\w-]+)+)/;

declare global {
  interface ScreenArgs {
    /** Argument of the dialog: the web page's address. If the address isn't allowed, the dialog closes at once. */
    WebviewDialog: unknown;
  }
}

export class WebviewDialog extends BaseMediator<WebviewDialogUI> {
  static override readonly NAME = 'WebviewDialog';
  override readonly layout = WebviewDialogUI;

  override init() {
    super.init();
    this.toDialog(false, true);
    // Hides the dialog, because the browser shows the web page in its place.
    this.view.visible = false;
  }

  override onInitUI() {
    const url = String(this.getArgs<'WebviewDialog'>() ?? '').trim();
    if (!address.test(url)) return this.destroy();
    if (host.isNative) this.openBrowser(url);
    else this.openFrame(url);
  }

  override onReopen() {
    this.closePage();
    this.onInitUI();
  }

  override onVisibleUI() {}

  private openBrowser(url: string) {
    this.autoClose(CLOSE_AFTER);
    gameContext.channel()?.openBrowser?.({ url });
  }

  /** Opens the page in a frame. The position of `boxContent` in the layout sets the distance from all edges. */
  private openFrame(url: string) {
    const { left, top } = placeOnPage(this.view.boxContent, this.view);
    const { innerWidth, innerHeight } = globalThis;
    openOutsidePage(url, { left, top, width: innerWidth - 2 * left, height: innerHeight - 2 * top });
  }

  override onClose() {
    super.onClose();
    this.closePage();
  }

  private closePage() {
    if (host.isNative) host.nativeRuntime?.closeExternalLink?.();
    else closeOutsidePage();
  }
}
