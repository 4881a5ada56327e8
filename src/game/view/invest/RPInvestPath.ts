/**
 * Keys of the badges (red dots) of the guild war (商会争锋). Each badge has two keys, because while it is on, two buttons
 * show a badge as well: the one for the guild war and the one for the guild.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { GuildConst } from '../../../model/guild/GuildConst';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

/** Indexes of the weekly rewards: for the rank of the guild, and for the rank of the player. */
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
    /** Badge that is on when the fighting has begun and the player hasn't opened the map yet. */
    actionLeaf: () => RPPathMgr.p2(investAction(), RPPathMgr.Other),
    teamPath: () => RPPathMgr.p2(investAction(), 'MyTeam'),
    reportPath,
    /** Badge on one tab of the screen with battle logs (`InvestLog`). */
    reportTabPath: (index: number) => RPPathMgr.p2(reportPath(), index),
    buildingPath,
    buildingItemPath: (pointId: number) => RPPathMgr.p2(buildingPath(), `buildingItem_${pointId}`),
  };
};

export const RPInvestPath = pathsBelow(() => RPPathMgr.prePath(eFnId.Invest));
export const RPInvestGuild = pathsBelow(() => GuildConst.GuildInvestPath);
