/**
 * Base class of two tab pages in the token contest, where players use tokens to get points. One page has rewards for
 * paying real money, the other for spending diamonds or other items.
 */
import type { eGetWay } from '../../../../core/defs/eGetWay';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { ForwardListSubUI } from '../../../../gen/ui/ui/activityRank/sub/ForwardListSubUI';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { TierItem, type TierRow } from '../../rankActivity/item/TierItem';
import { ForwardSub } from './ForwardSub';

class WideTierItem extends TierItem {
  override $varName = 'WideTierItem';

  constructor() {
    super();
    this.width = 678;
  }
}

export interface ForwardTier {
  refId: number;
  need: number;
  reward: string;
  desc: string;
}

export abstract class ForwardTierSub extends ForwardSub<ForwardListSubUI> {
  override readonly layout = ForwardListSubUI;
  protected readonly banner: string = '';
  protected abstract get tiers(): ForwardTier[];
  protected abstract get process(): { totalCount: number; processIds: readonly number[] };
  /** Link to the screen where the player can get closer to the next milestone. */
  protected abstract get jump(): eGetWay;
  protected abstract send(refId: number): unknown;

  protected draw() {
    const { totalCount, processIds } = this.process;
    const isClaimed = ({ refId }: ForwardTier) => processIds.includes(refId);
    const rows = this.tiers.sort((a, b) => Number(isClaimed(a)) - Number(isClaimed(b)));
    this.view.lbBanner.text = this.banner;
    GameUtil.setList(
      this.view.list,
      rows.map(
        (tier): TierRow => ({
          reward: tier.reward,
          desc: tier.desc,
          count: `${totalCount}/${tier.need}`,
          isReached: totalCount >= tier.need,
          isClaimed: isClaimed(tier),
          labels: { claim: Lang.p200, go: Lang.BtnText.Goto },
          claim: () => this.send(tier.refId),
          go: (event) => GetWayMgr.it.pushMediatorOfId(this.jump, 'ActivityRankMain', event),
        }),
      ),
      WideTierItem,
    );
  }
}
