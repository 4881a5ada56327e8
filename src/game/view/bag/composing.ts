/** Whether a recipe can be followed now. */
import { DestinyProxy } from '../../../model/destiny/DestinyProxy';
import type { ItemComposeRef } from '../../../model/item/ItemComposeRefMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';

/** Some recipes ask for an effect of the player's destiny. */
export const isOpenToHer = ({ condition }: ItemComposeRef) =>
  !condition || DestinyProxy.re.getDestinyComeNum(Number(condition)) > 0;

export const canCompose = (row: ItemComposeRef) => ItemUtils.isCostEnough(row.consumeGoods) && isOpenToHer(row);
