/**
 * Opens the contests between servers (三城品茗) from buttons on the city screen, and from links on other screens. Players
 * score by using special items. Each type of contest has its own button, and one more button is shown during all
 * contests.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { during, isRunning, open, push, type Way } from '../jump/ways';
import { KfLimitRankProxy } from './KfLimitRankProxy';

const SCREEN = 'KfLimitTimeConsumeRankView';

/**
 * Features whose buttons open contests between servers. The position in this list, counted from 0, is the type of
 * contest.
 */
export const serversRanks = [
  eFnId.kfLimitRank1,
  eFnId.kfLimitRank2,
  eFnId.kfLimitQingBao,
  eFnId.kfLimitShihui,
  eFnId.kfLimitHeSuan,
  eFnId.limitTimeConsume5,
];
const kindOf = (fnId: number) => serversRanks.indexOf(fnId);

const countingRank = (kind: number) =>
  KfLimitRankProxy.re.getRef(KfLimitRankProxy.kfLimitRankTypeRef, kind).find((row) => row.open > 0);

/** Opens the contest whose ID the link contains. A link without an ID opens the first contest that is taking place. */
const openRank =
  (kind: number): Way =>
  (jump) => {
    const activity = jump.extra && DynamicActivityProxy.re.getActivityVOById(String(jump.extra));
    if (activity) return push(SCREEN, () => [kind, activity])(jump);
    return during(Kind.kfLimitRankActivity, (jump) => {
      const counting = countingRank(kind);
      return !counting || open(SCREEN, () => [counting.refId])(jump);
    })(jump);
  };

export const serversConsumeRankEntry = new ActivityEntry({
  kind: Kind.kfLimitRankActivity,
  functions: serversRanks,
  find: (fnId) => KfLimitRankProxy.re.getActivityVO(kindOf(fnId)),
  isShown: ({ refId }) =>
    isRunning(Kind.kfLimitRankActivity) && (refId === eFnId.kfLimitRank1 || !!countingRank(kindOf(refId))),
  face: 'own',
  ways: {
    [eGetWay.KfLimitRank2]: openRank(1),
    [eGetWay.kfLimitQingBao]: openRank(2),
    [eGetWay.kfLimitShihui]: openRank(3),
    [eGetWay.kfLimitHeSuan]: openRank(4),
    [eGetWay.limitTimeConsume5]: openRank(5),
  },
});
