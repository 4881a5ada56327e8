/** The tables that a glazed pagoda brings. */
import type { DayGiftRef, DayTaskRef } from '../activity/dayTaskTables';

declare global {
  interface ActivityTables {
    /** On six layers, from 1 on. */
    glazedPagodaRewardRef: { refId: number; layer: number; reward: string };
    /** The price of one draw, by layer. */
    glazedPagodaCostRef: { refId: number; cost: string };
    glazedPagodaTaskRef: DayTaskRef;
    glazedPagodaGiftRef: DayGiftRef;
  }
}
