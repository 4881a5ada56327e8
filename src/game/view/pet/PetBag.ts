/** Screen with the player's pets (灵宠): one tab for pets of talents (staff members), one for unassigned pets. */
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { hearTaps } from '../../../core/util/listBinding';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent, timer } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { PetBagUI } from '../../../gen/ui/ui/pet/PetBagUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { PetRefMgr } from '../../../model/pet/config/PetRefMgr';
import { PetProxy } from '../../../model/pet/PetProxy';
import { PetUtil } from '../../../model/pet/PetUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { PetItem } from './item/PetItem';

/** Pet qualities that the player can select to sell many pets at once. Pets of the best quality can't be sold. */
const SOLD_ORDERS = [1, 2, 3, 4];
/** Distance of the list from the top in layout pixels, with and without the line for the total power. */
const TOP = { withTotal: 152, without: 104 };

export class PetBag extends BaseMediator<PetBagUI> {
  static override readonly NAME = 'PetBag';
  override readonly layout = PetBagUI;

  /**
   * The selected tab: true for the pets of talents, false for unassigned ones. It is also passed
   * on to the detail view.
   */
  private isWorn = true;

  override onInitUI() {
    const { view } = this;
    view.viewDiamond.dataSource = eItem.DIAMONDS;
    view.btnBattle.setTitle(Lang.p929);
    view.btnUnBattle.setTitle(Lang.p930);
    view.btnBattle.on(NodeEvent.Tap, this, () => this.choose(true));
    view.btnUnBattle.on(NodeEvent.Tap, this, () => this.choose(false));
    view.btnSellPet.on(NodeEvent.Tap, this, this.sell);
    opens(view.btnBook, 'PetBookView');
    opens(view.btnShop, 'PetLotteryView');
    RPMgr.setNode(view.btnBook, PetProxy.re.getRPPathLotteryBook());
    // Selects the tab for unassigned pets if only that tab has any.
    this.choose(PetProxy.re.getWearPet(true).length > 0 || !PetProxy.re.getWearPet(false).length);
  }

  /**
   * Draws the list again after commands that change pets. The draw goes through callLater, so it
   * doesn't run inside the handler of the command.
   */
  protected override readonly reactions = onAny(
    [
      CmdCode.PetBreak,
      CmdCode.PetLevelUp,
      CmdCode.PetSale,
      CmdCode.PetReset,
      CmdCode.PetPutOnOrTakeOff,
      CmdCode.PetInject,
      CmdCode.PetCreateBc,
    ],
    () => timer.callLater(this, this.draw),
  );

  /**
   * Switches the tab and draws it. onInitUI ends with this call, which also gives the list its
   * first content.
   */
  private choose(isWorn: boolean) {
    this.isWorn = isWorn;
    this.view.btnBattle.selected = isWorn;
    this.view.btnUnBattle.selected = !isWorn;
    this.draw();
  }

  /**
   * Rebuilds the selected tab from the proxy. It reads the pets afresh, because a pet may have
   * been sold or moved to the other tab since the last draw.
   */
  private draw() {
    const { list, imgTotal, lblTotal, imgEmpty } = this.view;
    const pets = PetProxy.re.getWearPet(this.isWorn);
    imgTotal.visible = this.isWorn;
    // The list moves up by 48 pixels, from 152 to 104, when the line with the total is hidden.
    list.top = this.isWorn ? TOP.withTotal : TOP.without;
    imgEmpty.visible = !pets.length;
    if (this.isWorn) {
      const powers = pets.map((pet) => PetUtil.getPetPower(pet.itemRefId, pet));
      // Adds up the full powers and shortens only the sum, so no rounding of single values gets
      // into it. An empty tab gives 0.
      lblTotal.text = MathUtil.brief(powers.reduce((sum, power) => sum + power, 0));
    }
    list.itemRender = PetItem;
    // This handler and the one for taps hold the `pets` of the current draw. They are set again
    // with each draw, so that an index means the same pet in the cell, in the tap and in the list.
    list.renderHandler = (cell: PetItem, index: number) => cell.setData(pets[index]);
    hearTaps(list, (index, event) => {
      // Ignores a tap on a position that has no pet.
      if (!pets[index]) return;
      BeMgr.it.bindView('PetDetailView', BeTransVO.create(event.target));
      PetUtil.showPetDetailView(pets[index].uniqueId, this.isWorn);
    });
    // Comes last, so the cells are filled with the renderer and the pets set above.
    list.array = pets;
  }

  /**
   * Counts the idle pets of each quality and opens the dialog in which the player picks the
   * qualities to sell. The counts don't depend on the selected tab. The sale itself starts in the
   * callback, with the chosen values and the original tap.
   */
  private sell(click: PointerEvent) {
    const orders = PetProxy.re.getAllIdlePet().map(({ itemRefId }) => PetRefMgr.it.getPetRefById(itemRefId)?.order);
    // The counts are in the order of SOLD_ORDERS. Idle pets of the orders 1, 1, 3 and 5 give [2,
    // 0, 1, 0]: the 5 matches no entry, and neither does a pet whose config isn't found.
    const counts = SOLD_ORDERS.map((order) => orders.filter((own) => own === order).length);
    ViewMgr.it.pushFrom(click.target, 'ItemSelectOrderDialog', [
      counts,
      (chosen: number[]) => PetProxy.re.handleSellPetByOrder(chosen, click),
    ]);
  }
}
