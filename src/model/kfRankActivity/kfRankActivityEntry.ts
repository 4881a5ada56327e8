/**
 * Opens the cross-server contests (跨服冲榜), where players or guilds of several servers compete. Players tap a button on
 * the city screen, or a link on another screen.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { isRunning, rankHub } from '../jump/ways';

export const kfRankActivityEntry = new ActivityEntry({
  kind: Kind.kfRankActivity,
  functions: [eFnId.kfChallengeRank],
  isShown: () => isRunning(Kind.kfRankActivity) || isRunning(Kind.kfGuildRankActivity),
  ways: { [eGetWay.KF_CHALLENGE_RANK]: rankHub('DyRankActivityView2') },
});
