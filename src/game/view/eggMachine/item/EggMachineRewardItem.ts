/** List entry for a group of prizes of the egg machine, such as all first prizes, with the chance to win one. */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { EggPreviewRewardItemUI } from '../../../../gen/ui/ui/eggMachine/EggPreviewRewardItemUI';
import type { EggMachineRewardRef } from '../../../../model/eggMachine/EggMachineProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemBox } from '../../item/item/ItemBox';

const IN_LINE = 5;
const percent = (rate: number) => `${MathUtil.toFixed(100 * rate, 2)}%`;

export class EggMachineRewardItem extends EggPreviewRewardItemUI {
  override $varName = 'EggMachineRewardItem';

  /** Returns the height of a list entry with this many prizes. */
  static heightOf(prizes: number) {
    const lines = Math.ceil(prizes / IN_LINE);
    return 122 + 0.8 * (128 * lines + 14 * (lines - 1));
  }

  setData(prizes: readonly EggMachineRewardRef[]) {
    const [{ showType, showRate }] = prizes;
    this.height = EggMachineRewardItem.heightOf(prizes.length);
    this.lbName.text = `${StringUtil.format(Lang.m291, Lang.NumCN[showType])}(${percent(showRate)})`;
    const { list } = this;
    list.itemRender = ItemBox;
    list.renderHandler = (cell: ItemBox, index: number) => {
      const { reward, rewardRate } = prizes[index];
      cell.setData(ItemUtils.design2itemList(reward)[0]);
      if (rewardRate > 0) cell.labNum.text = percent(rewardRate);
    };
    list.array = [...prizes];
  }
}
