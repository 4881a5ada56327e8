/** Where the badges of the city war live: on its own screens, and once more on the guild's way there. */
import { eFnId } from '../../../core/defs/eFnId';
import { GuildConst } from '../../../model/guild/GuildConst';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

/** Of the two kinds of reward for last week's places. */
export const [GUILD, PERSONAL] = [0, 1];

const pathsBelow = (base: () => string) => {
  const rankRewardPath = () => RPPathMgr.p2(base(), 'btnRankReward');
  const investAction = () => RPPathMgr.p2(base(), 'btnAction');
  const buildingPath = () => RPPathMgr.p2(investAction(), 'btnStronghold');
  const reportPath = () => RPPathMgr.p2(investAction(), 'btnReport');
  return {
    rankRewardPath,
    rankRewardTypePath: (kind: number) => RPPathMgr.p2(rankRewardPath(), kind),
    giftPath: () => RPPathMgr.p2(base(), 'btnGift'),
    investAction,
    /** The fight has begun, and she hasn't gone there yet. */
    actionLeaf: () => RPPathMgr.p2(investAction(), RPPathMgr.Other),
    teamPath: () => RPPathMgr.p2(investAction(), 'MyTeam'),
    reportPath,
    /** A tab of the logs. */
    reportTabPath: (index: number) => RPPathMgr.p2(reportPath(), index),
    buildingPath,
    buildingItemPath: (pointId: number) => RPPathMgr.p2(buildingPath(), `buildingItem_${pointId}`),
  };
};

export const RPInvestPath = pathsBelow(() => RPPathMgr.prePath(eFnId.Invest));
export const RPInvestGuild = pathsBelow(() => GuildConst.GuildInvestPath);
