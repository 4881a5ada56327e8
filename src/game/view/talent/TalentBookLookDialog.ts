/** Dialog that shows an entry of the talent book (图鉴) if the entry already has its highest level. */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { TalentBookLookDialogUI } from '../../../gen/ui/ui/talent/TalentBookLookDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { TalentStarRefMgr } from '../../../model/talent/config/TalentStarRefMgr';
import type { TalentBookVO } from '../../../model/talent/TalentBookVO';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { bookValues } from './bookValues';
import { TalentProShowItem } from './item/TalentProShowItem';

/**
 * Ties the dialog's name to its argument tuple, which getArgs reads below. The caller must push an
 * array with exactly one entry, as TalentBookDialog does with [entry].
 */
declare global {
  interface ScreenArgs {
    TalentBookLookDialog: readonly [entry: TalentBookVO];
  }
}

export class TalentBookLookDialog extends BaseMediator<TalentBookLookDialogUI> {
  static override readonly NAME = 'TalentBookLookDialog';
  static override readonly fnId = eFnId.talentBook;
  override readonly layout = TalentBookLookDialogUI;

  override onInitUI() {
    const { viewNow, lbName, listAttr, boxTips, btnOk } = this.view;
    const [entry] = this.getArgs<'TalentBookLookDialog'>();
    const { talentRefId, bookLevel } = entry;
    TalentUtil.setDefaultBase(viewNow, talentRefId);
    // A negative level is shown as no stars: -1 becomes 0, while 3 stays 3.
    viewNow.setStars(Math.max(0, bookLevel));
    lbName.text = entry.getTalentRef().name;
    lbName.color = GameUtil.getOrderColor(entry.getOrder());
    GameUtil.setList(listAttr, bookValues(entry), TalentProShowItem);
    // The tip appears only if no star config exists for the next level: at level 5 it looks up
    // level 6. TalentBookDialog uses the same lookup to choose this dialog, so both conditions
    // must stay in step.
    boxTips.visible = !TalentStarRefMgr.it.getTalentStarRef2ById(talentRefId, bookLevel + 1);
    btnOk.on(NodeEvent.Tap, this, () => this.destroy());
  }
}
