/** Sample data table of merchant ranks, the steps of the player's career. */
import type { PlayerIdentityRef as Row } from '../../src/core/config/PlayerIdentityRefMgr';

/**
 * Seconds in an hour. The offline times below are therefore in seconds: `2 * HOUR` is 7200.
 */
const HOUR = 3600;

/**
 * The id field of this table isn't called `refId`, so it is named here. This is a plain string: if
 * the field is renamed, change it too.
 */
export const keys = { PlayerIdentityRef: ['identityRefId'] };

/**
 * `reward` belongs to the step from this rank to the next one. Row 3 contains portrait 1600002,
 * which `AvatarRef.ts` promises to players who reach rank 4. The last rank has no next step, so
 * its `reward` is empty, but it still has a `dailyReward`.
 */
export const PlayerIdentityRef: Row[] = [
  {
    identityRefId: 1,
    name: '货郎',
    dec: '挑一副担子，<font color="#a8552f">走街串巷</font>。',
    effect: 0,
    lastOfflineTime: 2 * HOUR,
    reward: '1_100002_50',
    dailyReward: '1_100001_500',
  },
  {
    identityRefId: 2,
    name: '摊主',
    dec: '在集市有了<font color="#a8552f">自己的摊位</font>。',
    effect: 500,
    lastOfflineTime: 3 * HOUR,
    reward: '1_100002_80,1_200118_1',
    dailyReward: '1_100001_1000',
  },
  {
    identityRefId: 3,
    name: '掌柜',
    dec: '有铺有伙计，<font color="#a8552f">门前挂起招牌</font>。',
    effect: 1250,
    lastOfflineTime: 4 * HOUR,
    reward: '1_100002_120,1_1600002_1',
    dailyReward: '1_100001_2000',
  },
  {
    identityRefId: 4,
    name: '东家',
    dec: '几条街上都有<font color="#a8552f">你的字号</font>。',
    effect: 2000,
    lastOfflineTime: 6 * HOUR,
    reward: '1_100002_200,1_200012_5',
    dailyReward: '1_100001_5000',
  },
  {
    identityRefId: 5,
    name: '巨贾',
    dec: '富甲一方，<font color="#a8552f">一言可定行情</font>。',
    effect: 3000,
    lastOfflineTime: 8 * HOUR,
    reward: '',
    dailyReward: '1_100001_10000',
  },
];
