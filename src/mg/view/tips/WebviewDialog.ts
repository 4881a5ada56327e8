/** Shows an outside page over the game: in a frame on the web, in the system's browser from the native shell. */
import { gameContext } from '../../../core/util/gameContext';
import { host } from '../../../framework/host';
import { WebviewDialogUI } from '../../../gen/ui/ui/common/WebviewDialogUI';
import { BaseMediator } from '../common/BaseMediator';
import { closeOutsidePage, openOutsidePage, placeOnPage } from './outsidePage';

const CLOSE_AFTER = 1000;
/** Other schemes would run in the game's own page. */
const address = /^(?:https?|ftp):\/\/(?:localhost\b|[\w-]+(?:\.[\w-]+)+)/;

declare global {
  interface ScreenArgs {
    /** An address from outside: the dialog looks whether it may be opened. */
    WebviewDialog: unknown;
  }
}

export class WebviewDialog extends BaseMediator<WebviewDialogUI> {
  static override readonly NAME = 'WebviewDialog';
  override readonly layout = WebviewDialogUI;

  override init() {
    super.init();
    this.toDialog(false, true);
    // The page draws, not the game.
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

  /** As far from the page's edges as the layout says, on every side. */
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
