/** List entry with the rewards of one quick battle in the arena, or with the total of all quick battles. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { ArenaFastRewardItemUI } from '../../../../gen/ui/ui/arena/item/ArenaFastRewardItemUI';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { GainedItemBox } from '../../item/item/GainedItemBox';

const [FEW, CELL] = [3, 128];
const WIDE = { x: 24, width: 550 };

export class ArenaFastRewardItem extends ArenaFastRewardItemUI {
  override $varName = 'ArenaFastRewardItem';

  setData(items: readonly ItemVO[], index = 0, title = '') {
    const { list, lbTitle } = this;
    lbTitle.text = title || `${Lang.p215}${GameUtil.numberToChinese(index + 1)}${Lang.p216}`;
    const isFew = items.length <= FEW;
    list.centerX = isFew ? 0 : undefined;
    GameUtil.setList(list, items, GainedItemBox);
    if (isFew) GameUtil.setListItemMiddle(list, items.length, FEW, CELL);
    else Object.assign(list, WIDE);
  }
}
