/** Data tables of the glazed pagoda (琉璃宝塔), a lottery where players win all prizes of a floor to reach the next one. */
import type { DayGiftRef, DayTaskRef } from '../activity/dayTaskTables';

declare global {
  interface ActivityTables {
    /** Rewards on each floor (`layer`). The lowest floor is 1. */
    glazedPagodaRewardRef: { refId: number; layer: number; reward: string };
    /** Price of one draw on each floor. `refId` is the number of the floor. */
    glazedPagodaCostRef: { refId: number; cost: string };
    glazedPagodaTaskRef: DayTaskRef;
    glazedPagodaGiftRef: DayGiftRef;
  }
}
