/** Data table of error messages that all timed activities share. */
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';

export const ResultCodeRef: Result[] = [{ refId: 2101, tip: '活动已结束' }];
