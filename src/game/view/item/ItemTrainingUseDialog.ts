/** Dialog where the player chooses how many training items to use on a talent (staff member). */
import { Lang } from '../../../core/text/Lang';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { ItemUseDialog } from './ItemUseDialog';

/** `gap` is how much the talent can still gain from training items. It limits how many the player can use. */
type Args = [item: ItemVO, talentId: number, gap: number];

declare global {
  interface ScreenArgs {
    ItemTrainingUseDialog: Args;
  }
}

export class ItemTrainingUseDialog extends ItemUseDialog {
  static override readonly NAME = 'ItemTrainingUseDialog';

  protected override get texts() {
    return [Lang.p499, Lang.p500, Lang.p501];
  }

  protected override get givesGoods() {
    return false;
  }

  protected override updateBaseData() {
    const { itemRefId, useEffect } = this.useItemVO;
    const step = Number.parseInt(String(useEffect).split('_')[1], 10);
    const [, , gap = 0] = this.getArgs<'ItemTrainingUseDialog'>();
    const wanted = step > 0 ? Math.floor(gap / step) : 0;
    this._maxNum = Math.min(ItemUtils.getResItemNum(itemRefId), wanted);
    this.updateUI(this._maxNum);
  }

  protected override send(itemRefId: number, count: number) {
    const [, talentId] = this.getArgs<'ItemTrainingUseDialog'>();
    return ItemProxy.re.sendItemUse(itemRefId, count, `{id:${talentId}}`);
  }
}
