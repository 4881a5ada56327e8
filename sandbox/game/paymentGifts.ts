/** Packs in timed activities that players can claim once their payments of the day reach a certain sum. */
import { type DayGiftRef, DayGiftType } from '../../src/model/activity/dayTaskTables';
import type { Round } from './activities';
import { diamondsToday } from './features/recharge';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { drawnOut } from './roundTasks';
import { dayOf, startOfDay } from './serverZone';

/** Returns true if the player has paid enough today for a pack, or if the pack needs no payment. */
export const isEarned = (server: GameServer, player: Player, { type, chargeVipExp }: DayGiftRef) =>
  type !== DayGiftType.Recharge || diamondsToday(server, player) >= chargeVipExp;

/**
 * Returns the packs that the player has earned by paying today but hasn't claimed, as an item string. On the activity's
 * last day, replaces prize draw tickets in the packs with random prizes, because the tickets become useless.
 */
export function earnedToday<Gift extends DayGiftRef>(
  server: GameServer,
  player: Player,
  { endTime }: Round,
  gifts: readonly Gift[],
  useOf: (gift: Gift) => string,
  draws: Readonly<Record<number, () => string>>,
) {
  const left = gifts.filter(
    (gift) =>
      gift.type === DayGiftType.Recharge &&
      isEarned(server, player, gift) &&
      server.used(player, useOf(gift)) < gift.buyLimit,
  );
  const goods = left.map(({ reward }) => reward).join(',');
  return endTime <= startOfDay(dayOf(server.now()) + 1) ? drawnOut(goods, draws) : goods;
}
