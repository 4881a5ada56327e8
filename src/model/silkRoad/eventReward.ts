/** Returns the rewards for an event on the silk road. They depend on the player's level when the event appeared. */
import { isWithin } from './bands';

export const eventReward = <Row extends { eventRefId: number; playerLevel: string }>(
  rows: readonly Row[],
  event: { eventRefId: number; playerLevel: number },
): Row | undefined =>
  rows.find((row) => row.eventRefId === event.eventRefId && isWithin(row.playerLevel, event.playerLevel));
