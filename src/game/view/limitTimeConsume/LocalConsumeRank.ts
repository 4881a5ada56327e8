/**
 * Data and actions for the screens of a single-server item contest (烟花盛会). Players use items to raise their score. They
 * also get points for this, and exchange them for rewards. The points are items in the player's bag.
 */
import { eItem } from '../../../core/defs/eItem';
import { TEMP_DATA_KEY } from '../../../core/defs/TEMP_DATA_KEY';
import { Lang } from '../../../core/text/Lang';
import { longToNumber } from '../../../core/util/longToNumber';
import { StringUtil } from '../../../core/util/StringUtil';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { LimitTimeConsumeProxy } from '../../../model/consumeRank/LimitTimeConsumeProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { KFChallengeRankListPersonVO } from '../../../model/kfRankActivity/KFChallengeRankListPersonVO';
import { GlobalData } from '../../../model/player/GlobalData';
import { askForCount, type ConsumeClaim, type ConsumeLine, ConsumeRank } from './ConsumeRank';
import { limitTimeConsumeCtrlFn } from './limitTimeConsumeCtrlFn';

/**
 * Translates the contest's configuration and the player's progress, both held by
 * `LimitTimeConsumeProxy`, into the entries, places and claim states that the screens draw. It
 * stores nothing but the activity id, so dialogs can create a new instance whenever they need one
 * and still see the same data. Actions send a request through the proxy; the screens redraw when
 * the reply arrives.
 */
export class LocalConsumeRank extends ConsumeRank {
  readonly tenKey = TEMP_DATA_KEY.LIMIT_CONSUME_RANK_TEN;

  /**
   * Replaces the base lookup, so `hasEnded` also works with this proxy's data. If the activity is
   * missing, its end time counts as 0 and the contest as ended.
   */
  override get activity() {
    return LimitTimeConsumeProxy.re.getInfo(this.activityId) ?? null;
  }

  get look() {
    return LimitTimeConsumeProxy.re.getTypeRef(this.activityId);
  }

  // ---- special items that add to the score

  get shop() {
    const { re } = LimitTimeConsumeProxy;
    return re.getShopRefs(this.activityId).map((row): ConsumeLine => {
      const goods = new ItemVO(row.refId, 1);
      const [price] = ItemUtils.design2itemList(row.price);
      // No purchase record means nothing bought yet. With a limit of 10 and 3 bought, 7 are left
      // and the text ends in (7/10). The text never goes below 0, and the entry is done at 0 or
      // less.
      const left = row.amount - (re.getShopInfo(this.activityId, row.refId)?.buyCount ?? 0);
      return {
        goods,
        button: Lang.BtnText.Buy,
        isDone: left <= 0,
        aside: `${goods.itemDesc}(${Math.max(0, left)}/${row.amount})`,
        price: { icon: price.getItemIcon(), count: price.count },
        hasBadge: price.itemRefId === eItem.DOLLAR,
        // Nothing is sent until the player confirms a count, for which `left` is passed as the
        // maximum.
        act: () =>
          askForCount(goods, price, left, (count) => {
            // Checks the price of the whole purchase: 4 items at 50 each need 200. If the player
            // can't pay, no request is sent.
            if (!ItemUtils.checkAndShowConsumeEnoughWithLog([new ItemVO(price.itemRefId, price.count * count)])) return;
            re.sendLimitRankActivityBuy(this.activityId, row.refId, count);
          }),
      };
    });
  }

  get owned() {
    return LimitTimeConsumeProxy.re.getUseList(this.activityId);
  }

  /**
   * Uses the shared badge check, limited to this activity.
   */
  get hasShopBadge() {
    return limitTimeConsumeCtrlFn.checkLimitTimeConsumeCoinConsume(null, this.activityId);
  }

  use(refId: number, count: number) {
    return LimitTimeConsumeProxy.re.sendLimitRankActivityUse(this.activityId, refId, count);
  }

  // ---- exchanging points for items

  get points() {
    // The points are an ordinary item whose type depends on the contest, so the balance is the
    // number of that item the player has.
    return String(ItemUtils.getResItemNum(this.look?.exchangeItem ?? 0));
  }

  /**
   * Later than the contest's own end time if the award period runs on. An unknown activity gives
   * 0, a time long past.
   */
  get exchangeEnd() {
    return this.activity?.awardEndTime ?? 0;
  }

  get exchanges() {
    const { re } = LimitTimeConsumeProxy;
    return re.getPointsRefs(this.activityId).map((row): ConsumeLine => {
      // Identifies an exchange row by type and sort: type 2 with sort 5 gives "2_5". The lookup of
      // past exchanges and the request must use the same key, or the remaining count would be
      // wrong.
      const key = `${row.type}_${row.sort}`;
      const [goods] = ItemUtils.design2itemList(row.reward);
      const [price] = ItemUtils.design2itemList(row.cost);
      // A row that allows 5 exchanges and was used twice has 3 left; a missing record counts as 0
      // used.
      const left = row.count - (re.getExchangeInfo(this.activityId, key)?.exchangeCount ?? 0);
      return {
        goods,
        button: '兑 换',
        isDone: left <= 0,
        aside: `还可兑换${Math.max(0, left)}次`,
        price: { icon: price.getItemIcon(), count: price.count },
        act: () =>
          askForCount(
            goods,
            price,
            left,
            (count) => {
              // The balance is checked again on confirming, for the chosen count, and a tip
              // replaces the request if it is too low.
              if (!ItemUtils.isCostEnough([price], count)) return UIHelper.showTips(Lang.p507);
              re.sendLimitRankActivityExchange(this.activityId, key, count);
            },
            ItemUtils.getResItemNum(price.itemRefId),
          ),
      };
    });
  }

  // ---- ranks and their rewards

  fetch() {
    return LimitTimeConsumeProxy.re.sendLimitRankActivityRankInfo(this.activityId);
  }

  /**
   * The rank comes from the position in the list, so the first row gets rank 1. The rows must
   * therefore stay in the order in which the proxy returns them. Before the first reply the list
   * is empty.
   */
  places() {
    const rows = LimitTimeConsumeProxy.re.getRank(this.activityId) ?? [];
    return rows.map((row, index) => KFChallengeRankListPersonVO.parse(index + 1, row));
  }

  own() {
    // Before any rank data has arrived, the rank falls back to 0, which the screens treat as no
    // rank yet.
    const { myRank: rank = 0, myScore } = LimitTimeConsumeProxy.re.getMyRank(this.activityId) ?? {};
    return { name: GlobalData.player.nickname, rank, score: longToNumber(myScore) };
  }

  /**
   * The set removes a repeated number: a tier from 1 to 1 shows one place, while a tier from 4 to
   * 10 shows both, joined by a dash.
   */
  tiers() {
    return LimitTimeConsumeProxy.re.getRankRefs(this.activityId).map(({ refId, minRank, maxRank, reward }) => ({
      row: { refId, rank1: minRank, rank2: maxRank, reward },
      place: [...new Set([minRank, maxRank])].map((rank) => StringUtil.format(Lang.p508, rank)).join(' - '),
      type: 0,
    }));
  }

  /**
   * Describes the button that claims the reward. It appears after the contest if there is a reward for the player's
   * rank.
   */
  claimOf(tab: number): ConsumeClaim {
    const { re } = LimitTimeConsumeProxy;
    const { rank } = this.own();
    const isTaken = !!re.getMyRankExtraInfo(this.activityId).alreadyReceived;
    // Both limits are inclusive, so rank 10 belongs to a tier from 4 to 10. A rank outside all
    // tiers finds nothing, and the button stays hidden.
    const tier = re.getRankRefs(this.activityId).find(({ minRank, maxRank }) => minRank <= rank && rank <= maxRank);
    // Tab 1 would be for servers, which have no rewards here, so only tab 0 can show the button.
    const isVisible = tab === 0 && this.hasEnded && !!tier;
    const place = rank > 0 ? String(rank) : '';
    // After claiming, the button remains visible with another label, but it is no longer open,
    // which also removes the badge.
    return { place, isVisible, isOpen: isVisible && !isTaken, label: isTaken ? Lang.a32 : Lang.p343 };
  }

  claim(tab: number) {
    // The reward dialog calls this on a tap even while its button is gray, so the state is checked
    // here before sending.
    if (!this.claimOf(tab).isOpen) return;
    LimitTimeConsumeProxy.re.sendLimitRankActivityReward(this.activityId);
  }
}
