/**
 * Spins prize wheels. One spin a day is free. Other spins cost the wheel's special item or, if the player has too few
 * of it, another price.
 */
import type { WheelPrices, WheelPrize } from '../../src/model/luckyTurn/LuckyTurnRefMgr';
import { CmdBuyType } from '../../src/runtime/net/protocol/enums';
import { stackOf } from '../tables/support/stacks';
import type { Call } from './Call';
import { error } from './GameError';
import { BAD_REQUEST } from './refusals';
import { weighted } from './weighted';

/** Returns how many prizes a request draws: one or ten. Refuses all other numbers. */
export function timesOf(buyType: number | undefined): number {
  if (buyType !== CmdBuyType.One_Times && buyType !== CmdBuyType.Ten_Times) throw error(BAD_REQUEST);
  return buyType;
}

/**
 * Spins a prize wheel. Returns the IDs of the slots where it stopped, the rewards, and how many spins cost diamonds
 * instead of the wheel's special item.
 */
export function turnWheel(
  call: Call,
  name: string,
  prices: WheelPrices,
  prizes: readonly WheelPrize[],
  buyType: number | undefined,
) {
  const times = timesOf(buyType);
  const isTen = times === CmdBuyType.Ten_Times;
  const [refId, count] = stackOf(isTen ? prices.tenItemCost : prices.oneItemCost);
  const isFree = !isTen && !call.used(freeOf(name));
  const hasItems = (call.player.items[refId] ?? 0) >= count;
  if (isFree) call.use(freeOf(name), 1);
  else if (hasItems) call.take([[refId, count]]);
  else call.take(isTen ? prices.tenCost : prices.oneCost);
  const slots = Array.from({ length: times }, () => weighted(prizes));
  const reward = slots.flatMap((slot) => call.give(slot.reward));
  return { refs: slots.map((slot) => slot.refId), reward, paid: isFree || hasItems ? 0 : times };
}

export const freeOf = (name: string) => `${name} free`;
