/** Dialog where the player selects one of their saved outfits, to wear it in an outfit contest. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Callback, NodeEvent, runCallback } from '../../../engine';
import { DressPlanViewUI } from '../../../gen/ui/ui/dress/DressPlanViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressPlanItem } from './item/DressPlanItem';

/**
 * Lists a fixed number of outfit places and hands the outfit in the selected one to the callback
 * that the screen got as its argument. Places without an outfit appear as rows, too, but selecting
 * one clears the selection. The button closes the dialog only if there is an outfit to hand over.
 */
declare global {
  interface ScreenArgs {
    /** Called with the saved outfit that the player has chosen. */
    DressPlanView: Callback;
  }
}

export class DressPlanView extends BaseMediator<DressPlanViewUI> {
  static override readonly NAME = 'DressPlanView';
  override readonly layout = DressPlanViewUI;

  override onInitUI() {
    const { list, btnUse } = this.view;
    const plans = DressProxy.re.getCollocationPlan();
    const places = GameUtil.getConstantRefNumber('CLOTHING_INDEX_COUNT_LIMIT');
    // With 5 places and outfits at 0 and 1 only, rows 2 to 4 are null. Outfits beyond the limit
    // get no row.
    const rows = Array.from({ length: places }, (_, place) => plans[place] ?? null);
    GameUtil.setSelectableList(list, rows, DressPlanItem, (place: number) => {
      if (!rows[place]) list.selectedIndex = -1;
    });
    btnUse.on(NodeEvent.Tap, this, this.onUse);
  }

  private onUse() {
    const { list } = this.view;
    // Index -1 gives undefined, so the check below covers a missing selection as well as an empty
    // place.
    const plan = list.array[list.selectedIndex];
    if (!plan) {
      UIHelper.showTips(Lang.t32);
      return;
    }
    const taken = this.getArgs<'DressPlanView'>();
    this.destroy();
    runCallback(taken, plan);
  }
}
