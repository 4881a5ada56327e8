/** What the player has in a consumption rank across servers. */
import type { CmdKfLimitInfoVO } from '../../gen/proto/kfLimitRank_pb';
import { KFChallengeRankListPersonVO } from '../kfRankActivity/KFChallengeRankListPersonVO';

export class KfLimitRankVO {
  activityId = '';
  type = 0;
  points = 0;
  /** The reward of her place was taken, and that of her server's. */
  rankReward = false;
  serverRankReward = false;
  selfPersonInfo: KFChallengeRankListPersonVO | null = null;
  /** The servers that take part. */
  serverId: number[] = [];
  private shop = new Map<number, number>();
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
