/** Shows the garment types of a tab in a clothes shop. If the tab has only one type, the offers below move up. */
import { GameUtil } from '../../../../core/util/GameUtil';
import type { List, Node } from '../../../../engine';
import type { DressShopItemInfo } from '../../../../model/dress/DressShopItemInfo';
import { DressSubTypeTabItem } from '../item/DressSubTypeTabItem';

/** ID that stands for all tabs, or for all garment types of a tab. */
export const ALL = 0;
const SINGLE_TYPE_TABS = [1, 4];
const [BELOW_TABS, BELOW_TYPES] = [662, 720];

type Offers = readonly DressShopItemInfo[];

export function showSubTypes(
  { listType2, boxShelf }: { listType2: List; boxShelf: Node },
  tab: number,
  offers: Offers,
  show: (chosen: Offers) => void,
) {
  const hasTypes = tab !== ALL && !SINGLE_TYPE_TABS.includes(tab);
  const types = [ALL, ...new Set(offers.map(({ typeRefId }) => typeRefId))];
  const choose = (index: number) => show(offers.filter(({ typeRefId }) => !index || typeRefId === types[index]));
  boxShelf.top = hasTypes ? BELOW_TYPES : BELOW_TABS;
  GameUtil.setSelectableList(listType2, types, DressSubTypeTabItem, choose);
  listType2.selectedIndex = 0;
  listType2.visible = hasTypes;
}
