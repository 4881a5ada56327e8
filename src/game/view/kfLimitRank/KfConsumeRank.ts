/**
 * Data and actions for the screens of a cross-server item contest (三城品茗). Using items raises the player's score, and
 * also gives points that they can exchange for rewards. The server counts these points; in `LocalConsumeRank`, they are
 * items in the bag.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { TEMP_DATA_KEY } from '../../../core/defs/TEMP_DATA_KEY';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { KfLimitRankShopRef } from '../../../model/consumeRank/consumeRankTables';
import { KfLimitRankProxy } from '../../../model/consumeRank/KfLimitRankProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { GlobalData } from '../../../model/player/GlobalData';
import { hasMedal } from '../common/showRank';
import { askForCount, type ConsumeClaim, type ConsumeLine, ConsumeRank } from '../limitTimeConsume/ConsumeRank';
import type { Tier } from '../rankActivity/item/RankTierItem';

/** Highest number of items in one purchase. */
const MOST = 999;

/**
 * Getters read the proxy anew on each access, so the screens get current counts and points without
 * a copy to keep in step. Both `info` and `board` can be missing, and the getters then fall back
 * to empty lists, zeros or empty texts. Wherever a method takes `tab`, 0 stands for players and
 * any other number for servers.
 */
export class KfConsumeRank extends ConsumeRank {
  readonly tenKey = TEMP_DATA_KEY.KF_LIMIT_CONSUME_RANK_TEN;

  private get info() {
    return KfLimitRankProxy.re.getDictionaryKfLimitInfoVO(this.activityId);
  }

  private get board() {
    return KfLimitRankProxy.re.getRankInfo(this.activityId);
  }

  get look() {
    const kinds = this.activity?.rows('kfLimitRankTypeRef') ?? [];
    // Until `info` is there, or if no row has its type, the first row is used. The result is
    // undefined only if there are no rows.
    return kinds.find(({ refId }) => refId === this.info?.type) ?? kinds[0];
  }

  /** Ids of the servers that take part in the contest. */
  get servers() {
    return this.info?.serverId ?? [];
  }

  // ---- special items that add to the score

  get shop() {
    return KfLimitRankProxy.re.getShopList(this.activityId).map((row) => this.lineOf(row));
  }

  private lineOf(row: KfLimitRankShopRef): ConsumeLine {
    // The id of the shop row is also the id of the item that it sells.
    const goods = new ItemVO(row.refId, 1);
    const [price] = ItemUtils.design2itemList(row.price);
    // Without `info`, nothing counts as bought. With an amount of 10 and 4 bought, 6 are left.
    const left = row.amount - (this.info?.getShopBuyCount(row.refId) ?? 0);
    const line = { goods, score: row.score, isDone: left <= 0 };
    // A row without a price is free, but locked until the day's payments reach `vipExp`. With a
    // `vipExp` of 30, a total of exactly 30 unlocks it.
    if (!price) {
      const recharged = Number(GlobalData.player.cumulativeChargeDaily);
      const isOpen = row.vipExp <= recharged;
      return {
        ...line,
        button: isOpen ? Lang.BtnText.Receive : Lang.BtnText.Goto,
        hasBadge: isOpen,
        aside: `${goods.itemDesc}\n${StringUtil.format(Lang.y154, recharged, row.vipExp)}`,
        // Claims all of the free items at once. If they are still locked, opens the top-up screen, because payments
        // unlock them.
        act: () =>
          isOpen ? this.buy(row.refId, row.amount) : UIHelper.showRechargeDiamondView(eFnId.diamondsRecharge),
      };
    }
    // The count shown never falls below 0, even if more was bought than the row now allows: 6
    // bought of 5 shows as 0/5.
    return {
      ...line,
      button: Lang.BtnText.Buy,
      hasBadge: price.itemRefId === eItem.DOLLAR,
      aside: `${goods.itemDesc}(${Math.max(0, left)}/${row.amount})`,
      price: { icon: price.getItemIcon(), count: price.count },
      // The dialog gets the smaller of what is left and `MOST`: with 1,500 left, the limit is 999.
      act: () =>
        askForCount(goods, price, Math.min(left, MOST), (count) => {
          // The check covers the whole purchase: 3 items at 20 each need 60. The order is sent
          // only if it passes.
          const all = new ItemVO(price.itemRefId, price.count * count);
          if (ItemUtils.checkAndShowConsumeEnoughWithLog([all])) this.buy(row.refId, count);
        }),
    };
  }

  private buy(refId: number, count: number) {
    return KfLimitRankProxy.re.sendKfLimitRankBuy(this.activityId, refId, count);
  }

  get owned() {
    return KfLimitRankProxy.re.getUseList(this.activityId);
  }

  override scoreOf(refId: number) {
    // If several rows have the same id, the last one counts. The result is undefined if the item
    // has no row or the activity is missing.
    return this.activity?.rows('kfLimitRankShopRef').findLast((row) => row.refId === refId)?.score;
  }

  get hasShopBadge() {
    return KfLimitRankProxy.re.hasItemRed(this.activityId);
  }

  use(refId: number, count: number) {
    return KfLimitRankProxy.re.sendKfLimitRankUse(this.activityId, refId, count);
  }

  // ---- points that players exchange for rewards

  get points() {
    return MathUtil.brief(this.info?.points ?? 0);
  }

  get exchangeEnd() {
    return this.activity?.closeTime ?? 0;
  }

  get exchanges() {
    return KfLimitRankProxy.re.getExchangeList(this.activityId).map((row): ConsumeLine => {
      // Exchanges have no single id. A row of type 1 with sort 3 becomes `1_3`, which serves both
      // to look up the count and to send the request.
      const key = `${row.type}_${row.sort}`;
      const [goods] = ItemUtils.design2itemList(row.reward);
      const left = row.count - (this.info?.getExchangeCount(key) ?? 0);
      // Carries the cost per exchange into the dialog in the form of an item. What the player can
      // spend is passed separately, as points.
      const price = new ItemVO(eItem.DOLLAR, row.cost);
      const confirm = (count: number) => {
        // Reads the points again when the player confirms, since they may have changed while the
        // dialog was open. Four exchanges at 30 need 120, so 100 points lead to the tip.
        if ((this.info?.points ?? 0) < row.cost * count) return UIHelper.showTips(Lang.p507);
        KfLimitRankProxy.re.sendKfLimitRankExchange(this.activityId, key, count);
      };
      return {
        goods,
        button: '兑 换',
        isDone: left <= 0,
        aside: `${row.cost}${Lang.p19}，还可兑换${Math.max(0, left)}次`,
        // The last argument hands over the player's points, which aren't a count of items in the
        // bag.
        act: () => askForCount(goods, price, left, (count) => confirm(count), this.info?.points ?? 0),
      };
    });
  }

  // ---- ranks and their rewards

  fetch() {
    const { info } = this;
    // The request needs the contest's type, so nothing is sent until `info` is there.
    return info && KfLimitRankProxy.re.sendKfLimitScoreRank(this.activityId, info.type);
  }

  places(tab: number) {
    return (tab ? this.board?.serverList : this.board?.personList) ?? [];
  }

  own(tab: number) {
    const own = tab ? this.board?.selfServerInfo : this.board?.selfPersonInfo;
    const name = tab ? (this.board?.selfServerInfo?.getNickname() ?? '') : GlobalData.player.nickname;
    // Rank 0 stands for no rank, and `claimOf` turns it into an empty text.
    return { name, rank: own?.rank ?? 0, score: own?.value ?? 0 };
  }

  tiers(tab: number): Tier[] {
    const { re } = KfLimitRankProxy;
    // Brings rows for players and for servers into the one shape that the tier entries use.
    const rowOf = (row: { refId: number; minRank: number; maxRank: number; reward: string }) => ({
      refId: row.refId,
      rank1: row.minRank,
      rank2: row.maxRank,
      reward: row.reward,
    });
    // Tiers for servers have neither a designation nor a holder.
    if (tab) return re.getServerRankList(this.activityId).map((row) => ({ row: rowOf(row), type: 0 }));
    // Pairs tiers with players by position: the first tier gets the first player in the list, and
    // so on for as long as `hasMedal` accepts the place. This fits only if each of these tiers
    // covers a single place. Without a leaderboard, there are no holders.
    return re.getRankList(this.activityId).map((row, index) => ({
      row: { ...rowOf(row), designation: row.designation },
      type: 0,
      holder: hasMedal(index + 1) ? this.board?.personList[index] : undefined,
    }));
  }

  claimOf(tab: number): ConsumeClaim {
    const { re } = KfLimitRankProxy;
    // The same checks that drive the badges decide whether the reward can be claimed.
    const isOpen = tab ? re.hasServerRankRed(this.activityId) : re.hasRankRewardRed(this.activityId);
    const { rank } = this.own(tab);
    return { place: rank > 0 ? String(rank) : '', isVisible: true, isOpen, label: Lang.p343 };
  }

  /**
   * The order of the checks decides which tip the player sees. The one for a claimed reward comes
   * before the general one, so that a second attempt isn't answered as if there were no reward for
   * the player.
   */
  claim(tab: number) {
    if (!this.activity) return;
    if (!this.hasEnded) return UIHelper.showTips(Lang.p850);
    if (tab ? this.info?.serverRankReward : this.info?.rankReward) return UIHelper.showTips(Lang.p196);
    if (!this.claimOf(tab).isOpen) return UIHelper.showTips(Lang.p174);
    // The flag selects the reward for the server's rank instead of the player's own.
    KfLimitRankProxy.re.sendKfLimitRankReward(this.activityId, tab > 0);
  }
}
