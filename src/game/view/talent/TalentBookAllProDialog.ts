/** Dialog that shows how much the whole talent book (图鉴) raises the attributes of all talents (staff members). */
import { eFnId } from '../../../core/defs/eFnId';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { TalentBookAllProDialogUI } from '../../../gen/ui/ui/talent/TalentBookAllProDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { TalentBookMgr } from '../../../model/talent/TalentBookMgr';
import { bookValues } from './bookValues';
import { TalentProShowItem } from './item/TalentProShowItem';

/**
 * The list is filled once in onInitUI and this class declares no reactions, so a level-up does not
 * refresh the figures from here.
 */
export class TalentBookAllProDialog extends BaseMediator<TalentBookAllProDialogUI> {
  static override readonly NAME = 'TalentBookAllProDialog';
  static override readonly fnId = eFnId.talentBook;
  override readonly layout = TalentBookAllProDialogUI;

  override onInitUI() {
    const { listAttr, btnOk } = this.view;
    // Passing the manager instead of one entry gives the values of the whole book.
    // TalentBookLookDialog passes a single entry to the same helper, so a change to bookValues
    // affects both.
    GameUtil.setList(listAttr, bookValues(TalentBookMgr.ins()), TalentProShowItem);
    btnOk.on(NodeEvent.Tap, this, () => this.destroy());
  }
}
