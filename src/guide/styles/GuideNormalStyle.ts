/**
 * Shows the text of a step in the new-player guide, and a hand that points at the control. Each step can have one of
 * them or both.
 */
import { EGuideTipLayout } from '../../core/defs/EGuideTipLayout';
import { GuideDialogUI } from '../../gen/ui/ui/guide/GuideDialogUI';
import { GuideFingerStyle } from './GuideFingerStyle';

const GAP = 36;
/** Distance between the control and the text if the hand is between them. */
const HAND_GAP = 110;
/** Positions of the text that don't depend on the control: 0 is the top of the screen, 1 is the bottom. */
const heights: Partial<Record<EGuideTipLayout, number>> = {
  [EGuideTipLayout.ScreenTop]: 0.04,
  [EGuideTipLayout.ScreenTopCenter]: 0.25,
  [EGuideTipLayout.ScreenCenter]: 0.5,
  [EGuideTipLayout.ScreenBottomCenter]: 0.75,
  [EGuideTipLayout.ScreenBottom]: 0.96,
};

export class GuideNormalStyle extends GuideFingerStyle {
  private dialog: GuideDialogUI | null = null;

  protected override build() {
    if (this.step.needHand) super.build();
    const { text } = this.step.getExEInfo();
    if (!text) return;
    this.dialog = new GuideDialogUI();
    this.dialog.lbText.html = String(text);
    this.dialog.boxGoOn.visible = this.step.needSkip;
    this.view.addChild(this.dialog);
  }

  protected override place() {
    super.place();
    const { dialog, view } = this;
    if (!dialog) return;
    dialog.x = (view.width - dialog.width) / 2;
    dialog.y = this.dialogTop(dialog.height);
  }

  /**
   * Returns the top edge of the text. If the step sets no position, the text is above or below the control, whichever
   * side has more space.
   */
  private dialogTop(height: number) {
    const { area, view } = this;
    const layout: EGuideTipLayout = this.step.getTipLayout();
    const room = view.height - height;
    const fraction = heights[layout];
    if (fraction !== undefined) return room * fraction;
    const isAbove = layout === EGuideTipLayout.Top || (layout !== EGuideTipLayout.Bottom && area.y > view.height / 2);
    const gap = this.step.needHand ? HAND_GAP : GAP;
    const top = isAbove ? area.y - height - gap : area.y + area.height + gap;
    return Math.min(Math.max(top, 0), room);
  }

  override onDestroy() {
    super.onDestroy();
    this.dialog?.destroy();
  }
}
