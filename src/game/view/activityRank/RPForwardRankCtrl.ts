/** Badges (red dots) on the tabs of the token contest, for rewards to claim and tokens to use. */
import { eFnId } from '../../../core/defs/eFnId';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { ActivityRankProxy } from '../../../model/forwardRank/ActivityRankProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { currentDrawTier } from './drawTiers';

/**
 * Tab indexes that end the badge paths. They must match the order of `getSubNameList` in
 * `ActivityRankMain`.
 */
const [RANK, TURN, PAY, COST] = [0, 1, 4, 5];
const isRunning = () => DynamicActivityProxy.re.activityIsOpen(CmdEnumActivityType.ForwardRank);

class ForwardRankFn extends RPBaseFn {
  protected override onCheck() {
    if (!isRunning()) return false;
    const { re } = ActivityRankProxy;
    // Needs no data about the wheel, so it is set before the check for `lottery` below.
    this.show(RANK, hasToken() || hasMilestone());
    const lottery = re.getlotteryInfo();
    if (!lottery) return true;
    const tier = currentDrawTier();
    // Testing one tier is enough, because `currentDrawTier` skips those that are reached and
    // claimed. With tiers at 50 and 100 and a total of 60, the badge is on until the first is
    // claimed; then the tier at 100 is chosen, and 60 is too few. The check of `processIds`
    // matters when all are claimed, since the last tier is returned then.
    const isWaiting = !!tier && lottery.totalCount >= tier.needScore && !lottery.processIds.includes(tier.refId);
    const [pay, cost] = [re.getpayInfo(), re.getcostInfo()];
    // A reward can be claimed if its threshold is reached and its id isn't among the claimed ones.
    // Payments and spending follow the same rule.
    const isOpen = ({ totalCount, processIds }: typeof pay, refId: number, need: number) =>
      need <= totalCount && !processIds.includes(refId);
    this.show(TURN, isWaiting);
    this.show(
      PAY,
      re.getAccPayProcessRef().some(({ refId, needVipExp }) => isOpen(pay, refId, needVipExp)),
    );
    this.show(
      COST,
      re.getCostProcessRef().some(({ refId, needCount }) => isOpen(cost, refId, needCount)),
    );
    return true;
  }

  private show(tab: number, isOn: boolean) {
    this.owner.toggle(isOn, RPPathMgr.p2(this.prePath(), tab));
  }
}

/**
 * `costItemScore` holds pairs joined by `&`, with the item id before the underscore. From
 * `5_10&6_20`, items 5 and 6 are looked up, and owning one of either is enough.
 */
const hasToken = () =>
  (ActivityRankProxy.re.getCurConfigRef()?.costItemScore ?? '')
    .split('&')
    .some((pair) => ItemProxy.re.getCount(Number(pair.split('_')[0])) > 0);

/**
 * Tests the single tier that the proxy returns for the player's score. Until a rank is known, the
 * score counts as 0.
 */
function hasMilestone() {
  const { re } = ActivityRankProxy;
  const tier = re.getActivityScoreRef(re.getMyRank()?.myScore ?? 0);
  return !!tier && !re.getScoreInfo().processIds.includes(tier.refId);
}

class ForwardRankCtrl extends RPBaseCtrl {
  /**
   * Messages after which the badges are checked again. A new message that changes tokens, scores,
   * totals or claimed rewards has to be added here, or the badges stay outdated until another one
   * arrives.
   */
  override readonly follows: Follows<ForwardRankCtrl> = {
    throttle: [
      'DynamicActivityAddOrUpdate',
      'ForwardRankInfo',
      'ForwardRankCostItemBc',
      'ForwardRankPayBc',
      'ForwardRankScoreBc',
      'ForwardRankScoreProcessReward',
      'ForwardRankAccCostReward',
      'ForwardRankAccPayReward',
      'ForwardRankLotteryProcessReward',
      'ForwardRankLottery',
    ],
  };
  private readonly fn = new ForwardRankFn(this, eFnId.ForwardRank);

  override init() {
    if (isRunning()) void this.load();
  }

  private async load() {
    // Both replies are needed before the check: the first request loads the contest, the second
    // the ranks, from which `hasMilestone` reads the player's score.
    await ActivityRankProxy.re.sendForwardRankInfo();
    await ActivityRankProxy.re.sendForwardRank();
    this.throttle();
  }

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.ForwardRank, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.ForwardRank, (isOpen = true) => this.fn.checkByUI(isOpen));
    return wishes;
  }

  throttle() {
    this.fn.throttle();
  }
}

export const RPForwardRankCtrl = new ForwardRankCtrl();
