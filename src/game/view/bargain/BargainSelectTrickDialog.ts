/** Dialog with the sales trick that the player has chosen in bargaining. It closes when its progress bar is full. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { Tween } from '../../../engine';
import { BargainSelectTrickDialogUI } from '../../../gen/ui/ui/bargain/BargainSelectTrickDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BargainRefMgr } from '../../../model/bargain/BargainRefMgr';

/**
 * Looks up the row for the trick id in the screen arguments and fills the labels and pictures from
 * it. A single tween over `LASTS` then moves the bar from 0 to 1 and updates the percentage on the
 * way. When the tween completes, the dialog destroys itself and a tip shows the row's share.
 */
declare global {
  interface ScreenArgs {
    BargainSelectTrickDialog: readonly [trickRefId: number];
  }
}

const LASTS = 1500;

export class BargainSelectTrickDialog extends BaseMediator<BargainSelectTrickDialogUI> {
  static override readonly NAME = 'BargainSelectTrickDialog';
  override readonly layout = BargainSelectTrickDialogUI;

  override init() {
    super.init();
    this.toDialog(true, false);
  }

  override onInitUI() {
    const { lbTitle, lbDesc, imgTrick, imgThing, progress, lbProgress } = this.view;
    const row = BargainRefMgr.it.getRandom(this.getArgs<'BargainSelectTrickDialog'>()[0]);
    lbTitle.text = row?.name ?? '';
    lbDesc.text = row?.desc2 ?? '';
    imgTrick.skin = row ? `ui/mainline/map/${row.bigIcon}.jpg` : '';
    imgThing.skin = row ? `ui/bargain/${row.buildingPath}.png` : '';
    progress.value = 0;
    // Rounds down, so the label reads 100% only when the bar is really full: a value of 0.996
    // still gives 99%.
    const update = () => {
      lbProgress.text = `${Math.floor(100 * progress.value)}%`;
    };
    // An unknown trick id leaves the texts and pictures empty. The dialog still runs for its full
    // time, but then closes without a tip.
    const complete = () => {
      this.destroy();
      if (row) UIHelper.showTips(`${Lang.p256}+${row.share}`);
    };
    update();
    Tween.to(progress, { value: 1 }, LASTS, { update, complete });
  }

  /**
   * The tween runs on the bar of this view, so it is cleared before the base class closes the
   * dialog.
   */
  override onClose() {
    Tween.clearAll(this.view.progress);
    super.onClose();
  }

  override finalClose() {
    this.sendNotification(NotifyName.DIALOG_CLOSE, BargainSelectTrickDialog.NAME);
  }
}
