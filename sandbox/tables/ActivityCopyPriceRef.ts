/**
 * Data table of prices that rise with each purchase: for the rewards of missed sign-in days, and for more visits to
 * famous talents (characters whom players visit for rewards).
 */
import type { ActivityCopyPriceRef as Row } from '../../src/core/config/ActivityCopyPriceRefMgr';

export const ActivityCopyPriceRef: Row[] = [
  { refId: 1, type: 3, time: 1, cost: '1_100002_20' },
  { refId: 2, type: 3, time: 2, cost: '1_100002_40' },
  { refId: 3, type: 3, time: 3, cost: '1_100002_60' },
  { refId: 4, type: 2, time: 1, cost: '1_100002_50' },
  { refId: 5, type: 2, time: 2, cost: '1_100002_100' },
];
