/** Data table of error messages for the test console. */
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';

export const ResultCodeRef: Result[] = [
  { refId: 2341, tip: '您没有使用GM指令的权限' },
  { refId: 2342, tip: 'GM指令的参数有误' },
];
