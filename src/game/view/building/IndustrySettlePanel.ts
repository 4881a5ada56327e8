/**
 * Panel inside a shop's screen with slots for talents (staff members). One button assigns the talents who earn most.
 */
import { NotifyName } from '../../../core/defs/NotifyName';
import { NodeEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { IndustrySettlePanelUI } from '../../../gen/ui/ui/building/IndustrySettlePanelUI';
import { SMediator } from '../../../mg/view/common/SMediator';
import { ViewTipsHelper } from '../../../mg/view/tips/ViewTipsHelper';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { seatBest } from '../../../model/building/seatBest';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ItemTalentBox } from '../item/item/ItemTalentBox';

/**
 * The panel itself stores only the shop's id, in `dataSource`. `IndustrySettleScript` reads it
 * from there, fills the list and redraws it on server replies.
 */
export class IndustrySettlePanel extends IndustrySettlePanelUI {
  constructor() {
    super();
    this.btnClose.on(NodeEvent.Tap, this, this.destroy);
  }

  setData(buildingRefId: number) {
    // Set before the script is registered, because `flush` reads the id from here. `IndustryMain`
    // calls `setData` again on an open panel when the player switches shops.
    this.dataSource = buildingRefId;
    ViewTipsHelper.regScriptFlush(this, IndustrySettleScript);
  }
}

export class IndustrySettleScript extends SMediator<IndustrySettlePanel> {
  static override readonly NAME = 'IndustrySettleScript';

  override onRegister() {
    // The id is read at the tap, so after a switch the button fills the seats of the shop now
    // shown.
    this.view.btnAuto.on(NodeEvent.Tap, this, () => seatBest(this.view.dataSource));
  }

  override flush() {
    const { listCharacter, dataSource: building } = this.view;
    // Without data for the shop, the list is simply empty.
    const seats = BuildingProxy.re.getIndustryInfoVO(building)?.talentInfo ?? [];
    listCharacter.itemRender = ItemTalentBox;
    listCharacter.renderHandler = (cell: ItemTalentBox, index: number) => {
      // The cell is told its shop and seat before `setData`, so both are in place when it receives
      // the talent.
      Object.assign(cell, { industryRefId: building, index });
      cell.setData(seats[index]);
    };
    listCharacter.array = seats;
  }

  protected override readonly reactions = onAny(
    [CmdCode.BuildingLevelUp, CmdCode.IndustryTalentOpera, CmdCode.IndustryInfoBc],
    () => this.flush(),
  );

  override onRemove() {
    // Sent when the script is removed, not by the close button. `IndustryMain` answers by showing
    // the arrows again.
    this.sendNotification(NotifyName.IndustrySettleClose);
  }
}
