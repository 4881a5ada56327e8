/** Fills a list with items, given as objects or as text such as "1_100002_50". Hides the list if there are no items. */
import { setList } from '../../../../core/util/listBinding';
import type { List } from '../../../../engine';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { ItemBox } from './ItemBox';

export function listGoods(list: List, goods: string | readonly ItemVO[] | null | undefined) {
  setList(list, typeof goods === 'string' ? ItemUtils.design2itemList(goods) : goods, ItemBox);
}
