/** The rules of the encore of clothes. */
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';

export const SystemDescRef: Rules[] = [
  {
    refId: 190,
    desc: '旧梦重裳_往日的华服活动在此重开，点选一处即可前往。<br><br>时限_各处活动到期即止，已得的衣裳长留衣橱。',
  },
];
