/**
 * The player's points, purchases and claimed rewards in a cross-server item contest (三城品茗), where players use special
 * items to score.
 */
import type { CmdKfLimitInfoVO } from '../../gen/proto/kfLimitRank_pb';
import { KFChallengeRankListPersonVO } from '../kfRankActivity/KFChallengeRankListPersonVO';

export class KfLimitRankVO {
  activityId = '';
  type = 0;
  points = 0;
  /** True if the player has claimed the reward for their own rank. */
  rankReward = false;
  /** True if the player has claimed the reward for the rank of their server. */
  serverRankReward = false;
  selfPersonInfo: KFChallengeRankListPersonVO | null = null;
  /** IDs of the servers that take part in the contest. */
  serverId: number[] = [];
  /** How many of each item the player has bought. */
  private shop = new Map<number, number>();
  /** How many times the player has exchanged points for each reward. */
  private exchanges = new Map<string, number>();

  constructor(record: CmdKfLimitInfoVO) {
    this.setKfLimitInfoVO(record);
  }

  setKfLimitInfoVO(record: CmdKfLimitInfoVO) {
    const { activityId, type, points, rankReward, serverRankReward, rankInfo, serverId } = record;
    this.activityId = activityId;
    this.type = type;
    this.points = points;
    this.rankReward = rankReward;
    this.serverRankReward = serverRankReward;
    this.serverId = serverId;
    this.selfPersonInfo = rankInfo ? KFChallengeRankListPersonVO.parseMe(rankInfo) : null;
    this.shop = new Map(record.shopInfo.map(({ shopRefId, buyCount }) => [shopRefId, buyCount]));
    this.exchanges = new Map(record.exchangeInfo.map(({ refId, exchangeCount }) => [refId, exchangeCount]));
  }

  getShopBuyCount(shopRefId: number) {
    return this.shop.get(shopRefId) ?? 0;
  }

  setShopInfo(shopRefId: number, buyCount: number) {
    this.shop.set(shopRefId, buyCount);
  }

  getExchangeCount(refId: string) {
    return this.exchanges.get(refId) ?? 0;
  }

  setChangeInfo(refId: string, count: number) {
    this.exchanges.set(refId, count);
  }
}
