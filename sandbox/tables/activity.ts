/** Timed activities: why the server refuses what is asked of them. */
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';

export const ResultCodeRef: Result[] = [{ refId: 2101, tip: '活动已结束' }];
