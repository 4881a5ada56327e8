/** Whether a recipe can be followed now. */
import { callByName } from '../../../framework/callByName';
import type { ItemComposeRef } from '../../../model/item/ItemComposeRefMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';

/** Some recipes ask for an effect of the player's destiny. */
export const isOpenToHer = ({ condition }: ItemComposeRef) =>
  !condition || ((callByName('DestinyProxy', 'getDestinyComeNum', Number(condition)) as number | undefined) ?? 0) > 0;

export const canCompose = (row: ItemComposeRef) => ItemUtils.isCostEnough(row.consumeGoods) && isOpenToHer(row);
