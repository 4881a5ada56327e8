/** Screen with the rewards for ranks in the star tower's auditions. Players claim them during the theatre play. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { BuildingNewStarRankRewardViewUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarRankRewardViewUI';
import { AccountManager } from '../../../login/account/AccountManager';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import {
  type BuildingStarNewRankRewardRef,
  BuildingStarNewRankRewardRefMgr,
  placesOfTier,
} from '../../../model/buildingStar/BuildingStarNewRankRewardRefMgr';
import { BuildingStarNewTimeRefMgr, PLAY } from '../../../model/buildingStar/BuildingStarNewTimeRefMgr';
import { CommonRankVO } from '../../../model/common/CommonRankVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { hasMedal, placeName } from '../common/showRank';
import { StarTierItem } from './item/StarTierItem';

/**
 * Shows whether the player can claim a rank reward and lists the reward tiers. The season window
 * drives the screen: showSeason sets the end time and countdown, then calls showState for the
 * button and showTiers for the list. Reward and rank messages refresh only the button state, while
 * the season broadcast redraws everything. A claim just sends the request, and the button changes
 * when the reply reaches the reactions.
 */
const GAP = 12;
const BRACKETS = 2;

export class BuildingNewStarRankRewardView extends BaseMediator<BuildingNewStarRankRewardViewUI> {
  static override readonly NAME = 'BuildingNewStarRankRewardView';
  static override readonly fnId = eFnId.BuildingStar;
  override readonly layout = BuildingNewStarRankRewardViewUI;

  private get rank() {
    return BuildingStarNewProxy.re.getMyRank()?.rank ?? 0;
  }

  private get hasBegun() {
    return TimerUtils.serverTime >= BuildingStarNewTimeRefMgr.it.windowOf(PLAY).start;
  }

  override onInitUI() {
    this.view.btnClaim.on(NodeEvent.Tap, this, this.claim);
    this.showSeason();
  }

  private showSeason() {
    const { view } = this;
    const { start, end } = BuildingStarNewTimeRefMgr.it.windowOf(PLAY);
    view.lbEnd.text = TimerUtils.timeFormat(end, 'yyyy-MM-dd hh:mm:ss');
    countDown(view.lbLeft, end, Lang.p181);
    // No message has to arrive at the moment the play starts, so a timer redraws the button then.
    if (!this.hasBegun) timer.once(start - TimerUtils.serverTime, this, this.showState);
    this.showState();
    this.showTiers();
  }

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.BuildingStarNewGainRankReward, CmdCode.BuildingStarNewHeatRankInfo], () => this.showState()),
    [CmdCode.BuildingStarNewInfoBc]: () => this.showSeason(),
  };

  private showState() {
    const { lbRank, btnClaim, imgDone } = this.view;
    const { rank } = this;
    const isTaken = BuildingStarNewProxy.re.getBuildingNewStarMainVO().getRankReward();
    // Rank 0 stands for a player without a rank entry. Rank 4 gives a gray button before the start
    // of the play and an active one after it.
    const canClaim = !isTaken && rank > 0 && this.hasBegun;
    lbRank.text = placeName(rank);
    imgDone.visible = isTaken;
    btnClaim.visible = !isTaken;
    btnClaim.gray = !canClaim;
    RPMgr.setIcon(canClaim, btnClaim);
  }

  private claim() {
    // The gray state set by showState decides here. Once the play has begun, a button that is
    // visible and gray means a missing rank, hence the two different tips.
    if (this.view.btnClaim.gray) return UIHelper.showTips(this.hasBegun ? Lang.p174 : Lang.p850);
    void BuildingStarNewProxy.re.sendBuildingStarNewGainRankReward();
  }

  private showTiers() {
    let y = 0;
    // The season broadcast runs this again, so the old cells must go first or the new ones would
    // lie on top of them.
    this.view.panel.destroyChildren();
    for (const tier of BuildingStarNewRankRewardRefMgr.it.getRefs()) {
      const cell = new StarTierItem();
      const { first, last } = placesOfTier(tier);
      cell.setData({ row: { ...tier, rank1: first, rank2: last }, type: 0, holder: holderOf(tier) });
      this.view.panel.addChild(cell).pos(0, y);
      // With cells 100 and 140 high, the tops are at 0, 112 and 264.
      y += cell.height + GAP;
    }
  }
}

/**
 * Returns the player who has this rank, but only for the best ranks, which have a medal. Other ranks show no player.
 */
function holderOf(tier: BuildingStarNewRankRewardRef) {
  const { first, last } = placesOfTier(tier);
  // A tier for places 4 to 10 fails the first test, so the proxy is asked only about tiers with a
  // single place.
  const player = first === last && hasMedal(first) && BuildingStarNewProxy.re.getCmdBuildingStarNewRankPlayer(first);
  if (!player) return undefined;
  const { playerId, serverId, playerName, playerPersonality, vipLevel, popularityLevel } = player;
  const server = AccountManager.ins().getServerNameById(serverId, BRACKETS);
  const shown = { playerId, serverId, playerName, playerPersonality, vipLevel, popularityLevel, serverName: server };
  // Ranks count from 1, but this argument counts from 0: rank 1 is passed as 0.
  return new CommonRankVO(shown, 0, first - 1);
}
