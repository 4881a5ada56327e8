/** List entry with all rewards in the mystery boxes (奇趣盲盒) of one round. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { PuckyRewardItemUI } from '../../../../gen/ui/ui/pucky/item/PuckyRewardItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { PuckyProxy } from '../../../../model/pucky/PuckyProxy';
import { listGoods } from '../../item/item/listGoods';

/**
 * Picks the rows of one round from the list of all rewards and shows their items under the round's
 * title.
 */
export class PuckyRewardItem extends PuckyRewardItemUI {
  override $varName = 'PuckyRewardItem';

  setData(round: number) {
    const rows = PuckyProxy.re.getRef().filter((row) => row.round === round);
    this.lbName.text = StringUtil.format(Lang.y55, round);
    // Only the first item of each reward is listed, so a round with 8 rows gives 8 entries, even
    // if a reward holds several items.
    listGoods(
      this.list,
      rows.map(({ reward }) => ItemUtils.design2itemList(reward)[0]),
    );
  }
}
