/** List entry with the rewards for repeating a bargaining stage once without playing it (扫荡). */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import type { CmdBargainFastRewardVO } from '../../../../gen/proto/bargain_pb';
import { BargainRewardItemUI } from '../../../../gen/ui/ui/bargain/item/BargainRewardItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { listGoods } from '../../item/item/listGoods';

const A_ROW = 5;
const CELL = 128;
/** Space around the rewards, and around the box that contains them, in layout pixels. */
const [INNER, OUTER] = [80, 75];

export class BargainRewardItem extends BargainRewardItemUI {
  override $varName = 'BargainRewardItem';

  setData({ reward, starReward }: CmdBargainFastRewardVO, number: number) {
    const { lbTitle, listReward2: list, imgBg, imgBg2 } = this;
    lbTitle.text = `${Lang.p255.replace('%s', String(number))}:`;
    const items: ItemVO[] = [];
    ItemUtils.addItem(items, ItemUtils.server2itemList([...reward, ...starReward]));
    const rows = Math.ceil(items.length / A_ROW);
    list.height = CELL * rows + Math.max(0, rows - 1) * list.spaceY;
    imgBg2.height = list.height * list.scaleY + INNER;
    this.height = imgBg.height = imgBg2.height + OUTER;
    GameUtil.setListItemMiddle(list, items.length, A_ROW);
    listGoods(list, items);
  }
}
