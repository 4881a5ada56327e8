/**
 * Dialog with an animation of the player's visit to a famous talent, a character who gives rewards. The player hands
 * over a postcard, and the character greets them. A tap closes the dialog.
 */
import { eItem } from '../../../core/defs/eItem';
import { type Callback, Ease, NodeEvent, runCallback, Tween, timer } from '../../../engine';
import { GlobalTalentGiveDialogUI } from '../../../gen/ui/ui/globalTalent/GlobalTalentGiveDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GlobalTalentProxy } from '../../../model/globalTalent/GlobalTalentProxy';
import { ItemVO } from '../../../model/item/ItemVO';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { levelOf, levelRowOf } from './visits';

declare global {
  interface ScreenArgs {
    GlobalTalentGiveDialog: readonly [talentId: number, ended?: Callback | null];
  }
}

/** Duration of the postcard's animation, in milliseconds. */
const HANDED = 700;
/** Milliseconds until the dialog closes by itself. */
const LASTS = 2200;

export class GlobalTalentGiveDialog extends BaseMediator<GlobalTalentGiveDialogUI> {
  static override readonly NAME = 'GlobalTalentGiveDialog';
  override readonly layout = GlobalTalentGiveDialogUI;

  private ended: Callback | null = null;

  override onInitUI() {
    const { view } = this;
    const [talentId, ended = null] = this.getArgs<'GlobalTalentGiveDialog'>();
    this.ended = ended;
    const row = TalentRefMgr.it.getTalentRefById(talentId);
    const level = levelOf(GlobalTalentProxy.re.getTalent(talentId));
    view.imgTalent.skin = PathUtil.getPaintingLargeBg(row, false);
    view.lbName.text = row?.name ?? '';
    view.lbWords.text = levelRowOf(talentId, level)?.desc ?? '';
    view.imgCard.skin = new ItemVO(eItem.POSTCARD, 1).getItemIcon();
    Tween.from(view.imgTalent, { alpha: 0 }, HANDED / 2);
    Tween.to(view.imgCard, { top: 560, alpha: 0 }, HANDED, { ease: Ease.quadOut });
    Tween.from(view.boxWords, { alpha: 0 }, HANDED, { delay: HANDED / 2 });
    Tween.to(view.imgRays, { alpha: 1 }, HANDED, { delay: HANDED });
    view.on(NodeEvent.Tap, this, this.destroy);
    timer.once(LASTS, this, this.destroy);
  }

  override onClose() {
    const { imgTalent, imgCard, boxWords, imgRays } = this.view;
    for (const node of [imgTalent, imgCard, boxWords, imgRays]) Tween.clearAll(node);
    super.onClose();
  }

  override finalClose() {
    const { ended } = this;
    this.ended = null;
    runCallback(ended);
  }
}
