/** What an event of the road brings to whom: the first row for it and for the level at which it came. */
import { isWithin } from './bands';

export const eventReward = <Row extends { eventRefId: number; playerLevel: string }>(
  rows: readonly Row[],
  event: { eventRefId: number; playerLevel: number },
): Row | undefined =>
  rows.find((row) => row.eventRefId === event.eventRefId && isWithin(row.playerLevel, event.playerLevel));
