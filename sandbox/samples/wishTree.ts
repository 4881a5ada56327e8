/** The wish tree. */
import { eItem } from '../../src/core/defs/eItem';
import { NotifyName } from '../../src/core/defs/NotifyName';
import { timer } from '../../src/engine';
import { EventCenter } from '../../src/framework/EventCenter';
import { ItemVO } from '../../src/model/item/ItemVO';
import { GlobalData } from '../../src/model/player/GlobalData';
import { WishTreeUtils } from '../../src/model/wishTree/WishTreeUtils';
import { suitsOfWishes } from '../tables/support/garments';

export const meant = {
  // Nobody leaves before the wish is written.
  WishTreeView$written: { stays: true, covered: ['*'] },
  // A page of the tree's own screen.
  WishTreeSubView: { stays: true },
  WishTreeDressDetailDialog: { covered: ['boxBgClose'] },
};

export const WishTreeTenAlertDialog = () => [[new ItemVO(eItem.DIAMONDS, 600), new ItemVO(eItem.PET_TICKET, 4)], null];

export const WishTreeSubView = () => WishTreeUtils.getPoolRefs()[0];
export const WishTreeView = () => [1];
export const WishTreeView$silver = () => [2];
export const WishTreeView$written = () => {
  timer.once(300, GlobalData, () => EventCenter.event(NotifyName.Wish_Draw, 1, 1));
  return [1];
};
const garments = suitsOfWishes.flatMap((suit) => suit.garments);
const won = () => [
  new ItemVO(eItem.WISH_CARD, 10),
  ...garments.slice(0, 8).map(({ refId }) => new ItemVO(refId, 1)),
  new ItemVO(eItem.NEEDLEWORK, 5),
];
export const WishTreeDressDetailDialog = () => [won(), null, 1, true];
export const WishTreeDressDetailDialog$one = () => [won().slice(0, 2), null, 2, false];
export const WishTreeCardDialog = () => null;
export const WishTreeViewDialog = () => 1;
