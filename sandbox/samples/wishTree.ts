/** Sample data with which `npm run shot` draws the screens of the wish tree (许愿树), where players win random clothes. */
import { eItem } from '../../src/core/defs/eItem';
import { NotifyName } from '../../src/core/defs/NotifyName';
import { timer } from '../../src/engine';
import { EventCenter } from '../../src/framework/EventCenter';
import { ItemVO } from '../../src/model/item/ItemVO';
import { GlobalData } from '../../src/model/player/GlobalData';
import { WishTreeUtils } from '../../src/model/wishTree/WishTreeUtils';
import { suitsOfWishes } from '../tables/support/garments';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // While the player writes a wish, a sheet of paper covers all controls, and the player can't close the screen.
  WishTreeView$written: { stays: true, covered: ['*'] },
  // This page is shown inside a larger screen, so it has no close button.
  WishTreeSubView: { stays: true },
  // Taps beside the rewards close this dialog. The rewards cover a part of the area for these taps.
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
