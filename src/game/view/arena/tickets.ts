/** Starts arena battles. Each battle costs a ticket; if the player has none, a dialog offers more. */
import { eItem } from '../../../core/defs/eItem';
import type { PointerEvent } from '../../../engine';
import { ArenaProxy } from '../../../model/arena/ArenaProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { CommonAlertPurLogic } from '../common/item/CommonAlertPurLogic';

/** How many quick battles the player can start with one tap. */
const MOST = 5;

export const buyTickets = (event?: PointerEvent) => CommonAlertPurLogic.onClickAdd(eItem.HOUSE_CONTRACT, event);

export function challenge(playerId: number, event: PointerEvent) {
  if (!ItemUtils.getResItemNum(eItem.HOUSE_CONTRACT)) return buyTickets(event);
  ArenaProxy.re.send2106(playerId);
}

/** Starts quick battles against an opponent with a worse rank: the player wins them without a replay. */
export function sweep(playerId: number, event: PointerEvent) {
  const count = Math.min(MOST, ItemUtils.getResItemNum(eItem.HOUSE_CONTRACT));
  if (!count) return buyTickets(event);
  ArenaProxy.re.send2108(playerId, count);
}
