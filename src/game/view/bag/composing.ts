/** Checks whether the player can use a recipe that combines items. */
import { DestinyProxy } from '../../../model/destiny/DestinyProxy';
import type { ItemComposeRef } from '../../../model/item/ItemComposeRefMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';

/** Returns false if the recipe requires a destiny bonus (天命) that the player hasn't bought. */
export const isOpenToHer = ({ condition }: ItemComposeRef) =>
  !condition || DestinyProxy.re.getDestinyComeNum(Number(condition)) > 0;

export const canCompose = (row: ItemComposeRef) => ItemUtils.isCostEnough(row.consumeGoods) && isOpenToHer(row);
