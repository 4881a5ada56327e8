/** List entry for a slot: shows a character in the saved outfit, or that the slot is empty. */
import { Lang } from '../../../../core/text/Lang';
import type { CmdClothingCustomizeInfo } from '../../../../gen/proto/player_pb';
import { DressPlanItemUI } from '../../../../gen/ui/ui/dress/item/DressPlanItemUI';
import { DressHelper } from '../../../../model/dress/DressHelper';

export class DressPlanItem extends DressPlanItemUI {
  override $varName = 'DressPlanItem';

  private plan: CmdClothingCustomizeInfo | null = null;

  setData(plan: CmdClothingCustomizeInfo | null) {
    this.lbName.text = plan?.name ?? Lang.p66;
    this.alpha = plan ? 1 : 0.6;
    // A selection updates all entries. The character needs to be loaded only if the outfit has changed.
    if (plan === this.plan) return;
    this.plan = plan;
    this.boxFigure.destroyChildren();
    if (plan) DressHelper.putModelWithClothes(this.boxFigure, plan.look?.clothingRefId ?? [], null, true);
  }

  select(selected: boolean) {
    this.imgBg.skin = `ui/jgg/jgg_105${selected ? '_3' : ''}.png`;
  }
}
