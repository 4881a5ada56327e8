/** Dialog where the player chooses which talent (staff member) gets a medicine. */
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import type { Reactions } from '../../../framework/Mediator';
import { TalentTrainingUseItemDialogUI } from '../../../gen/ui/ui/talent/TalentTrainingUseItemDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { doseOf } from '../../../model/talent/trainingMedicines';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TalentItemUseItem } from './item/TalentItemUseItem';

/**
 * The dialog opens with the ref id of one item, finds out which attribute that item trains, and
 * fills a list with one cell per talent. Every training update from the server runs the same
 * filling again, so the cells are set anew after a medicine has been used.
 */
declare global {
  interface ScreenArgs {
    TalentTrainingUseItemDialog: readonly [itemRefId: number];
  }
}

export class TalentTrainingUseItemDialog extends BaseMediator<TalentTrainingUseItemDialogUI> {
  static override readonly NAME = 'TalentTrainingUseItemDialog';
  static override readonly fnId = eFnId.talent;
  override readonly layout = TalentTrainingUseItemDialogUI;

  override onInitUI() {
    this.showTalents();
  }

  protected override readonly reactions: Reactions = { [CmdCode.TalentTrainingUpdateBc]: () => this.showTalents() };

  private showTalents() {
    const [itemRefId] = this.getArgs<'TalentTrainingUseItemDialog'>();
    const row = ItemRefMgr.it.getItemRef(itemRefId);
    // With an unknown item id the list stays as it is, since there is no dose to read the
    // attribute from.
    if (!row) return;
    const { attrType } = doseOf(row);
    const talents = TalentProxy.re.talentInfoVOs;
    const { listTalent } = this.view;
    listTalent.itemRender = TalentItemUseItem;
    // A cell gets its talent by index from the `talents` captured here, so the list's array must
    // keep the same order and length.
    listTalent.renderHandler = (cell: TalentItemUseItem, index: number) =>
      cell.setData(talents[index].talentRefId, itemRefId, attrType);
    listTalent.array = [...talents];
  }
}
