/**
 * Dialog with a countdown in place of an advertisement. It is used when the game runs as a plain web page, outside any
 * host app or game website. Players get the reward only if they wait until the end.
 */
import { Second } from '../../../core/defs/Constants';
import { NodeEvent, timer } from '../../../engine';
import { SampleAdDialogUI } from '../../../gen/ui/ui/ad/SampleAdDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { SdkCallback } from '../../../sdk/SdkPlatform';

declare global {
  interface ScreenArgs {
    SampleAdDialog: SdkCallback;
  }
}

/** Length of the advertisement in seconds. */
const LENGTH = 5;

export class SampleAdDialog extends BaseMediator<SampleAdDialogUI> {
  static override readonly NAME = 'SampleAdDialog';
  override readonly layout = SampleAdDialogUI;

  private left = LENGTH;

  override init() {
    super.init();
    this.toDialog(true, false);
  }

  override onInitUI() {
    this.left = LENGTH;
    this.view.btnGet.on(NodeEvent.Tap, this, () => this.destroy());
    this.show();
    timer.loop(Second, this, this.tick);
  }

  override onClose() {
    super.onClose();
    this.getArgs<'SampleAdDialog'>()({ isAdReady: 1, success: this.left ? 0 : 1 });
  }

  private tick() {
    this.left--;
    if (!this.left) timer.clear(this, this.tick);
    this.show();
  }

  private show() {
    const { lbLeft, btnGet } = this.view;
    lbLeft.text = this.left ? `看完可得奖励 ${this.left}` : '多谢观看';
    btnGet.visible = !this.left;
  }
}
