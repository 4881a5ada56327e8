/** Screen with the rewards for the ranks of a contest (有奖冲榜). The player claims their reward after the contest. */
import { SystemDescRefMgr } from '../../../core/config/SystemDescRefMgr';
import { Day } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { Handler, NodeEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { DyRankActivityRewardViewUI } from '../../../gen/ui/ui/rankActivity/DyRankActivityRewardViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { closeWithActivity } from '../../../mg/view/common/closeWithActivity';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonRankVO } from '../../../model/common/CommonRankVO';
import { GlobalData } from '../../../model/player/GlobalData';
import { RankProxy } from '../../../model/rank/RankProxy';
import { DyRankActivityProxy } from '../../../model/rankActivity/DyRankActivityProxy';
import type { DyRankActivityVO } from '../../../model/rankActivity/DyRankActivityVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { hasMedal, placeName } from '../common/showRank';
import { RankTierItem, type Tier } from './item/RankTierItem';
import { openStrategy } from './strategy';

declare global {
  interface ScreenArgs {
    DyRankActivityRewardView: readonly [state: DyRankActivityVO];
  }
}

/** Tabs of a guild contest: rewards for the ranks of guilds, and for the ranks of members within their guild. */
const [PLACES, MEMBERS] = [0, 1];
/**
 * Vertical space between two reward cells, in layout pixels.
 */
const GAP = 12;
/**
 * Width of each of the two tabs, in layout pixels.
 */
const TAB = 220;

/** Data about the player's rewards, which the server sends with their rank. */
interface Claim {
  /**
   * True once the reward for the rank is taken. Like the other two flags, it counts as false while
   * it is missing.
   */
  dyAlreadyReceived?: boolean;
  dyCanReceivedReward?: boolean;
  /**
   * True while the player still has a member reward to claim. Unlike `dyAlreadyReceived`, it
   * stands for something open, so `claim` refuses when it is false.
   */
  dyGuildMemberReward?: boolean;
}

/**
 * Opening the screen draws the ranks' tab from the data that the client already has, then `fetch`
 * asks for newer data. Each reply in `reactions` redraws the selected tab through `showPlaces` or
 * `showMembers`, and both of them refresh the claim button and rebuild the list. The contest's
 * data isn't copied into fields: the getters read it from the proxies each time.
 */
export class DyRankActivityRewardView extends BaseMediator<DyRankActivityRewardViewUI> {
  static override readonly NAME = 'DyRankActivityRewardView';
  override readonly layout = DyRankActivityRewardViewUI;
  override readonly opensAnew = true;

  /**
   * Index of the open tab. The value -1 means that none is selected yet, so the first
   * `select(PLACES)` isn't skipped as a repeat.
   */
  private selected = -1;

  private get state() {
    return this.getArgs<'DyRankActivityRewardView'>()[0];
  }

  override onInitUI() {
    const { state, view } = this;
    const endTime = state.info?.endTime ?? 0;
    closeWithActivity(this, state.activityId);
    this.setTitle(state.activityRef.name);
    view.viewRes.dataSource = eItem.DIAMONDS;
    view.btnWay.visible = state.isShow;
    view.lbEnd.text = TimerUtils.timeFormat(endTime, 'yyyy-MM-dd hh:mm:ss');
    view.btnWay.on(NodeEvent.Tap, this, this.showStrategy);
    view.btnClaim.on(NodeEvent.Tap, this, this.claim);
    const ended = () => {
      view.lbLeft.text = Lang.p181;
      // If the contest is over when the screen opens, `ended` runs before a tab is selected. The last line of
      // `onInitUI` then calls `fetch`.
      if (this.selected >= 0) this.fetch();
    };
    // The end time is passed as a function, so each call reads the current value from
    // `state.info`.
    countDown(view.lbLeft, () => state.info?.endTime ?? 0, ended, timeText);
    // The tabs must be set up before `select`, which writes `tab.selectedIndex`.
    this.buildTabs();
    this.select(PLACES);
    this.fetch();
  }

  /** Loads the leaderboard. The reply also says which rewards the player can claim after the contest. */
  private fetch() {
    RankProxy.re.send2203(this.state.rankType);
  }

  // ---- tabs, only for guild contests

  private buildTabs() {
    const { tab, panel } = this.view;
    tab.visible = this.state.isGuild;
    // Other contests keep the list and its background where the layout puts them, because the
    // offsets below are set only when the tabs are visible.
    if (!tab.visible) return;
    tab.labels = `${Lang.p192},${Lang.p193}`;
    tab.labelSize = 30;
    for (const item of tab.items) item.width = TAB;
    tab.selectHandler = Handler.build(this, this.select);
    this.view.imgPanel.top = 154;
    panel.top = 170;
  }

  /**
   * Opens a tab. The ranks are drawn at once from the client's data, but the members' tab is drawn
   * only when its reply arrives. Until then the previous list and button stay on the screen.
   */
  private select(index: number) {
    if (index === this.selected) return;
    const { activityId, rankType } = this.state;
    // A player without a guild has no rank among members, so they get a tip and the control goes
    // back to the first tab. `selected` is still `PLACES` here, so nothing needs to be redrawn.
    if (index === MEMBERS && GlobalData.player.guildId <= 0) {
      UIHelper.showTips(Lang.p176);
      this.view.tab.selectedIndex = PLACES;
      return;
    }
    // Must be set before `selectedIndex`. If that assignment runs the tab's handler, the nested
    // call finds the same index and returns without drawing or sending twice.
    this.selected = index;
    this.view.tab.selectedIndex = index;
    if (index === PLACES) this.showPlaces();
    else DyRankActivityProxy.re.sendGuildMemberRank(activityId, rankType);
  }

  /**
   * Both replies matter to both tabs: `RankInfo` also brings the flags for the member reward,
   * which the button on the members' tab needs.
   */
  protected override readonly reactions = onAny([CmdCode.DynamicGuildMemberRank, CmdCode.RankInfo], () => {
    if (this.selected === MEMBERS) this.showMembers();
    else this.showPlaces();
  });

  // ---- rewards for each range of ranks

  private showPlaces() {
    const { activityRef, rankType, isGuild } = this.state;
    const { type, rankActivitytitleRefId } = activityRef;
    // Without a loaded leaderboard the rewards are still listed, but without the names of the
    // holders.
    const ranks = RankProxy.re.getRanks(rankType) ?? [];
    this.showState();
    this.view.lbRank.text = placeName(this.rank);
    // Only the first row gets the contest's banquet title; the others get 0.
    this.showTiers(
      this.state.getRankRewardList().map((row, index) => ({
        row,
        type,
        isGuild,
        holder: holderOf(ranks, index),
        banquetTitle: index ? 0 : rankActivitytitleRefId,
      })),
    );
  }

  private showMembers() {
    const { activityRef, activityId, rankType } = this.state;
    // The defaults cover the time before the first reply: no members, and -1 for a player without
    // a rank.
    const { rankInfos = [], curRank = -1 } = DyRankActivityProxy.re.getInfo(activityId) ?? {};
    const members = rankInfos.map((member, index) => new CommonRankVO(member, rankType, index));
    this.showState();
    this.view.lbRank.text = placeName(curRank);
    this.showTiers(
      this.state
        .getGuildRewardList()
        .map((row, index) => ({ row, type: activityRef.type, holder: holderOf(members, index) })),
    );
  }

  /**
   * Rebuilds the list from nothing, since it runs again after each reply and the old cells would
   * otherwise stay below the new ones.
   */
  private showTiers(tiers: readonly Tier[]) {
    const { panel } = this.view;
    panel.destroyChildren();
    let y = 0;
    for (const tier of tiers) {
      const cell = new RankTierItem();
      // The data is set before `height` is read, so a cell whose height depends on its data still
      // gets the right space. With heights of 150 and 200, the cells start at 0 and 162, and a
      // third one at 374.
      cell.setData(tier);
      panel.addChild(cell).pos(0, y);
      y += cell.height + GAP;
    }
  }

  // ---- the player's own reward

  private get rank() {
    // The player's rank, or their guild's in a guild contest. It is -1 if there is no entry for
    // it.
    return RankProxy.re.myRankVO(this.state.rankType)?.getRank() ?? -1;
  }

  private get claimInfo(): Claim {
    return RankProxy.re.myRankVO(this.state.rankType)?.getExtraInfo<Claim>() ?? {};
  }

  /**
   * Updates the claim button, the "done" image and the badges. It uses `selected`, so that must be
   * set first.
   */
  private showState() {
    const { btnClaim, imgDone, tab } = this.view;
    const { dyAlreadyReceived: isTaken, dyCanReceivedReward: canTake, dyGuildMemberReward: forMember } = this.claimInfo;
    const { state, rank } = this;
    // Uses the server's time, so a wrong clock on the device doesn't open the rewards early. A
    // missing end time counts as over.
    const isOver = (state.info?.endTime ?? 0) <= TimerUtils.serverTime;
    const isInTier = DyRankActivityProxy.re.isRank(state);
    const isOpen = !isTaken && !!canTake && isOver;
    // Members get a reward only if their guild ranks high enough. With a `guildRewardMaxRank` of
    // 10, rank 8 qualifies and rank 11 doesn't.
    const isMemberOpen = !!forMember && isOver && state.guildRewardMaxRank >= rank;
    const isMembers = this.selected === MEMBERS;
    btnClaim.visible = isMembers ? isMemberOpen : isOpen;
    // On the ranks' tab the button can be visible and gray at once, for example when the contest
    // is over but the rank is outside the rewarded ranges. Such a button gets no badge.
    btnClaim.gray = isMembers ? !forMember : !!isTaken || (isOver && rank === -1) || !isInTier;
    const label = isTaken ? Lang.p201 : canTake || isOver ? Lang.red8 : Lang.p177;
    btnClaim.label = isMembers ? (btnClaim.gray ? Lang.p201 : Lang.red8) : label;
    imgDone.visible = !isMembers && !!isTaken && isOver;
    RPMgr.setIcon(btnClaim.visible && !btnClaim.gray, btnClaim);
    // Only guild contests have labelled tabs that can carry a badge.
    if (!state.isGuild) return;
    // Both tabs are updated whichever is open, so the player sees that the other one has a reward
    // waiting.
    RPMgr.setIcon(isOpen && isInTier, tab.items[PLACES]);
    RPMgr.setIcon(isMemberOpen, tab.items[MEMBERS]);
  }

  /**
   * Checks the flags again on each tap. A reward that is already taken or a rank without a reward
   * gives a tip, and a reward that can't be claimed yet opens the strategy instead.
   */
  private claim() {
    const { dyAlreadyReceived, dyCanReceivedReward, dyGuildMemberReward } = this.claimInfo;
    const isMembers = this.selected === MEMBERS;
    if (isMembers ? !dyGuildMemberReward : dyAlreadyReceived) return UIHelper.showTips(Lang.p196);
    if (!isMembers && !DyRankActivityProxy.re.isRank(this.state)) return UIHelper.showTips(Lang.p174);
    if (!isMembers && !dyCanReceivedReward) return this.showStrategy();
    const { activityId, rankType } = this.state;
    DyRankActivityProxy.re.sendRankActivityReward(activityId, rankType, isMembers);
    // Sent after the claim, because the claim flags come with the leaderboard. If it were sent
    // first, the reply could still hold the flags from before the claim.
    RankProxy.re.send2203(rankType);
    // The screen closes without waiting for either reply.
    this.destroy();
  }

  /**
   * The description is undefined if the contest's `systemDesc` has no row.
   */
  private showStrategy() {
    const { activityRef } = this.state;
    openStrategy(activityRef, SystemDescRefMgr.it.getSystemDescRefById(activityRef.systemDesc)?.desc);
  }
}

/**
 * Shows days only if more than one day is left: 25 hours use the long pattern, while exactly 24
 * hours use the short one.
 */
const timeText = (left: number) => TimerUtils.leftTime(left, left > Day ? `d${Lang.p71} hh:mm:ss` : 'hh:mm:ss');

/** Returns the player or guild that now has the rank of this list entry. Only the first three entries show one. */
const holderOf = (ranks: readonly CommonRankVO[], index: number) =>
  hasMedal(index + 1) ? ranks.find((place) => place.getRank() === index + 1) : undefined;
