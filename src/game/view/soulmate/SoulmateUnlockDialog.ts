/** Dialog that introduces a soulmate when the player has just met them. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { type Node, NodeEvent, Tween, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { SoulmateUnlockDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateUnlockDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { SoulmateRefMgr } from '../../../model/soulmate/config/SoulmateRefMgr';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { PathUtil } from '../../../runtime/assets/PathUtil';

/**
 * Fills the view from the soulmate's config row, then hides the picture, description and name and
 * brings them back on timers. A tap closes the dialog, and it also closes by itself while auto
 * fight is possible. On closing, running tweens are stopped before listeners elsewhere are told by
 * name which dialog went away.
 */
declare global {
  interface ScreenArgs {
    SoulmateUnlockDialog: readonly [soulmateRefId: number];
  }
}

const LETTERS_A_LINE = 16;
const FAINT = 0.1;

export class SoulmateUnlockDialog extends BaseMediator<SoulmateUnlockDialogUI> {
  static override readonly NAME = 'SoulmateUnlockDialog';
  static override readonly fnId = eFnId.soulmate;
  override readonly layout = SoulmateUnlockDialogUI;

  override onInitUI() {
    const { view } = this;
    const [id] = this.getArgs<'SoulmateUnlockDialog'>();
    const row = SoulmateRefMgr.it.getSoulmateRefById(id);
    MusicManager.ins().playSound('14jiesuojuese');
    view.imgPeople.skin = PathUtil.getPaintingLargeBase(row?.circleHead ?? '');
    view.labName.text = row?.name ?? '';
    // The description is cut by length, not at spaces. With 20 letters, the first label gets 16
    // and the second gets 4. Letters after the 32nd are not shown.
    view.lbDesc1.text = row?.desc.slice(0, LETTERS_A_LINE) ?? '';
    view.lbDesc2.text = row?.desc.slice(LETTERS_A_LINE, 2 * LETTERS_A_LINE) ?? '';
    view.on(NodeEvent.Tap, this, this.destroy);
    if (MainLineAutoFightMgr.it.canAutoFight) this.autoClose();
    this.present();
  }

  /** Fades in the name first, then the description. The soulmate moves in from the side. */
  private present() {
    const { imgPeople, boxDesc, boxName } = this.view;
    for (const part of [imgPeople, boxDesc, boxName]) part.visible = false;
    // Sets the starting alpha at once, because the tween runs from the part's current values.
    // `more` adds further target properties to the same tween.
    const fadeIn = (part: Node, ms: number, more = {}) => {
      Object.assign(part, { visible: true, alpha: FAINT });
      Tween.to(part, { alpha: 1, ...more }, ms);
    };
    timer.once(800, this, () => fadeIn(boxName, 500));
    timer.once(
      1000,
      this,
      () => {
        fadeIn(boxDesc, 500);
        // The picture starts at the left edge and reaches the middle of the view in 200 ms, while
        // the description is still fading in.
        imgPeople.x = 0;
        fadeIn(imgPeople, 200, { x: this.view.width / 2 });
      },
      undefined,
      false,
    );
  }

  override onClose() {
    const { imgPeople, boxDesc, boxName } = this.view;
    // A tap can close the dialog in the middle of a fade, so the tweens must not go on changing
    // these parts.
    for (const part of [imgPeople, boxDesc, boxName]) Tween.clearAll(part);
    MusicManager.ins().stopSound('9-2yingcaijiesuo_loop');
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, SoulmateUnlockDialog.NAME);
  }
}
