/** Screen where players exchange special items for talents (staff members). */
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import type { Reactions } from '../../../framework/Mediator';
import { BigFourViewUI } from '../../../gen/ui/ui/bigFour/BigFourViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BigFourRefMgr } from '../../../model/bigFour/BigFourRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { BigFourItem } from './item/BigFourItem';

/**
 * The list type in the screen arguments decides the title, the currency and the rows. Each cell
 * gets its row and then draws itself. When an `ItemBc` message arrives, the list is refreshed with
 * the same rows.
 */
declare global {
  interface ScreenArgs {
    /** List of talents to show: 1 for masters, 2 for beauties. */
    BigFourView: number;
  }
}

const MASTERS = 1;

export class BigFourView extends BaseMediator<BigFourViewUI> {
  static override readonly NAME = 'BigFourView';
  override readonly layout = BigFourViewUI;

  override onInitUI() {
    const { titleName, viewRes, listTalent } = this.view;
    const type = this.getArgs<'BigFourView'>();
    // Any type other than 1 gets the title and currency of the beauties, but the rows are looked
    // up with the type as it was passed.
    titleName.text = type === MASTERS ? Lang.p836 : Lang.w54;
    viewRes.dataSource = type === MASTERS ? eItem.BigFour1 : eItem.BigFour2;
    listTalent.itemRender = BigFourItem;
    const rows = BigFourRefMgr.it.getAllRefs(type);
    listTalent.renderHandler = (cell: BigFourItem, index: number) => {
      cell.dataSource = rows[index];
      cell.update();
    };
    // Set last, when the cell class and the render handler are already in place.
    listTalent.array = rows;
  }

  protected override readonly reactions: Reactions = { [CmdCode.ItemBc]: () => this.view.listTalent.refresh() };
}
