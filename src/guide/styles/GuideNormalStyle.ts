/** Points with the finger, or lets somebody say what there is to see; both where the tip wants it. */
import { EGuideTipLayout } from '../../core/defs/EGuideTipLayout';
import { GuideDialogUI } from '../../gen/ui/ui/guide/GuideDialogUI';
import { GuideFingerStyle } from './GuideFingerStyle';

const GAP = 36;
/** The hand stands between the target and what is said. */
const HAND_GAP = 110;
/** Heights on the page, as fractions of the room that is left. */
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

  /** At the height that the step names, else above or below the target, where there is more room. */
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
