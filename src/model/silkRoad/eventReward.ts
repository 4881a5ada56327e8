/**
 * Returns the reward for an event that the player's caravan meets on the silk road. The reward depends on the player's
 * level when the event appeared.
 */
import { isWithin } from './bands';

export const eventReward = <Row extends { eventRefId: number; playerLevel: string }>(
  rows: readonly Row[],
  event: { eventRefId: number; playerLevel: number },
): Row | undefined =>
  rows.find((row) => row.eventRefId === event.eventRefId && isWithin(row.playerLevel, event.playerLevel));
