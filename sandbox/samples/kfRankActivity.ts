/** The contests across servers, while they run and when their rewards wait. */
import { KFChallengeRankProxy } from '../../src/model/kfRankActivity/KFChallengeRankProxy';
import { CmdKfRankType } from '../../src/runtime/net/protocol/enums';

const POWER = CmdKfRankType.kfActivityPower;

/** With its board, so that the picture needn't wait for it. */
async function race() {
  const activity = KFChallengeRankProxy.re.getDynamicActivityRank(POWER)!;
  await KFChallengeRankProxy.re.send2202(activity.activityId, [POWER]);
  return activity;
}

export const KFChallengeRankDetailView = () => race();
