/** Screen for customer service: shows the operator's web page in a frame over the game. */
import { device, timer } from '../../../engine';
import { host } from '../../../framework/host';
import { KefuViewUI } from '../../../gen/ui/ui/service/KefuViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { screenSettings } from '../../../mg/view/common/screenSettings';
import { closeOutsidePage, openOutsidePage, placeOnPage } from '../../../mg/view/tips/outsidePage';
import { settings } from '../../../runtime/boot/settings';

/** Milliseconds between opening the screen and loading the web page. */
const DELAY = 100;

/**
 * Height of the phone's home bar. The web page ends above the bar, so that the bar doesn't cover the page's text field.
 */
const homeBar = () => device.signs().bottom;

export class KefuMediator extends BaseMediator<KefuViewUI> {
  static override readonly NAME = 'KefuMediator';
  override readonly layout = KefuViewUI;

  override onInitUI() {
    if (host.isNative) this.openInShell();
    else timer.once(DELAY, this, this.openFrame);
  }

  override onClose() {
    if (host.isNative) host.nativeRuntime?.closeExternalLink?.();
    else closeOutsidePage();
    super.onClose();
  }

  private openInShell() {
    const { view } = this;
    const { innerWidth, innerHeight, location } = globalThis;
    const left = (innerWidth * view.boxTitle.x) / view.width;
    const top = (innerHeight * view.boxTitle.y) / view.height + screenSettings.topHeight;
    const url = new URL(settings.customerService.url, location?.href).href;
    host.nativeRuntime?.setExternalLinkEx(url, left, top, innerWidth - 2 * left, innerHeight - top - homeBar(), true);
  }

  private openFrame() {
    const { x, y } = this.view.boxTitle;
    const { left, top } = placeOnPage({ x, y: y + screenSettings.topHeight }, this.view);
    const { innerWidth, innerHeight } = globalThis;
    openOutsidePage(settings.customerService.url, {
      left,
      top,
      width: innerWidth - 2 * left,
      height: innerHeight - top - homeBar(),
    });
  }
}
