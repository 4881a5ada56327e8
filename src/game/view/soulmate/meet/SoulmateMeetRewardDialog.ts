/**
 * Dialog that shows the reward for a level of a soulmate card. The player gets it after reading the level's story
 * scene.
 */
import { eFnId } from '../../../../core/defs/eFnId';
import { SoulmateMeetRewardDialogUI } from '../../../../gen/ui/ui/soulmateMeet/SoulmateMeetRewardDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { SoulmateCardLevelRef } from '../../../../model/soulmate/config/SoulmateCardLevelRefMgr';
import type { SoulmateCardVO } from '../../../../model/soulmate/SoulmateCardVO';
import { showNamedItems } from '../showNamedItems';

/**
 * The order must match the array that `onReward` of a level's entry passes.
 */
type Args = readonly [card: SoulmateCardVO | null, row: SoulmateCardLevelRef];

declare global {
  interface ScreenArgs {
    SoulmateMeetRewardDialog: Args;
  }
}

/**
 * Only displays the items and sends nothing. Claiming happens in the level's entry, once the level
 * has been read.
 */
export class SoulmateMeetRewardDialog extends BaseMediator<SoulmateMeetRewardDialogUI> {
  static override readonly NAME = 'SoulmateMeetRewardDialog';
  static override readonly fnId = eFnId.soulmateCard;
  override readonly layout = SoulmateMeetRewardDialogUI;

  override onInitUI() {
    const [card, row] = this.getArgs<'SoulmateMeetRewardDialog'>();
    // The items come from the level's row alone. The card merely decides whether the list is
    // filled: if it is null, the list is left as it is.
    if (card) showNamedItems(this.view.list, ItemUtils.design2itemList(row.reward));
  }
}
