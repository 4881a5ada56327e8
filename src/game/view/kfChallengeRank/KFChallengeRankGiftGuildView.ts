/**
 * Screen with the rewards of a cross-server contest (跨服冲榜) between guilds: one tab for the ranks of guilds, one for the
 * ranks of their members.
 */
import { Lang } from '../../../core/text/Lang';
import type { PointerEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { KFChallengeGuildRankProxy } from '../../../model/kfRankActivity/KFChallengeGuildRankProxy';
import type { KfGuildRankActivityConfigRef } from '../../../model/kfRankActivity/kfRankActivityTables';
import { GlobalData } from '../../../model/player/GlobalData';
import { SpokesmanRankRefMgr } from '../../../model/spokesman/SpokesmanRankRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import type { Tier } from '../rankActivity/item/RankTierItem';
import { KFChallengeRankGiftView, rowOf } from './KFChallengeRankGiftView';

/**
 * Keeps the tabs, drawing and claim steps of `KFChallengeRankGiftView`, but replaces its data with
 * that of `KFChallengeGuildRankProxy`. The inherited `tabIndex` decides between the two halves: 0
 * stands for guilds, 1 for guild members. `fetch` requests the lists for both tabs, and the
 * replies named in `reactions` redraw the open one through the inherited `redraw`.
 */
declare global {
  interface ScreenArgs {
    KFChallengeRankGiftGuildView: readonly [
      activityId: string,
      config?: KfGuildRankActivityConfigRef,
      tabIndex?: number,
    ];
  }
}

const { KFTypePerson, KFTypePlayer } = KFChallengeGuildRankProxy;

export class KFChallengeRankGiftGuildView extends KFChallengeRankGiftView {
  static override readonly NAME = 'KFChallengeRankGiftGuildView';
  /**
   * An overriding field gets its value only after the base constructor has finished, so the tabs
   * must not be built from a constructor: they would still get the labels for players and servers.
   */
  protected override readonly labels = [Lang.x37, Lang.x38];

  override getActivityType() {
    return CmdEnumActivityType.kfGuildRankActivity;
  }

  protected override readonly reactions = onAny(
    [
      CmdCode.KfGuildRankActivityRankReward,
      CmdCode.KfGuildRankActivityRankList,
      CmdCode.KfGuildRankActivityGuildMemberRank,
    ],
    () => this.redraw(),
  );

  /**
   * The constant names mislead here: the guild tab uses `KFTypePerson`, and the member tab uses
   * `KFTypePlayer`.
   */
  private get rankType() {
    return this.tabIndex ? KFTypePlayer : KFTypePerson;
  }

  /**
   * The order must match `labels`. It is the reverse of the base class: the server path comes
   * first, because it belongs to the guild tab.
   */
  protected override get paths() {
    const { re } = KFChallengeGuildRankProxy;
    return [re.getRPPathTabServer(this.getActivityId()), re.getRPPathTabPerson(this.getActivityId())];
  }

  /**
   * Requests both lists at once, because changing tabs only redraws and sends nothing.
   */
  protected override fetch() {
    void KFChallengeGuildRankProxy.re.sendCmdKfGuildRankListReq(this.getActivityId());
    void KFChallengeGuildRankProxy.re.sendCmdKfGuildMemberRankReq(this.getActivityId());
  }

  /**
   * The place is 0 as long as the proxy has no entry for the guild or the player.
   */
  protected override get own() {
    const { re } = KFChallengeGuildRankProxy;
    return this.tabIndex
      ? { caption: Lang.x40, place: re.getCommonMyRankVO(this.getActivityId())?.getRank() ?? 0 }
      : { caption: Lang.x39, place: re.getCommonKfRankVO(this.getActivityId())?.getRank() ?? 0 };
  }

  protected override get tiers(): Tier[] {
    const { re } = KFChallengeGuildRankProxy;
    const { activity } = this;
    if (!this.tabIndex) {
      const guilds = re.getKfRanks(activity.activityId);
      // `rowOf` returns only id, ranks and reward, so the two designations and the extra reward
      // are taken out first and added again below.
      return re.getRewardRef(activity).map(({ designation, designation1, reward1, ...row }, index) => ({
        row: { ...rowOf(row), designation, designation1, reward1 },
        type: 0,
        holder: guilds[index],
        isGuild: true,
      }));
    }
    // Reward rows and members are paired by position. If there are fewer members than rows,
    // `member` is undefined, the lookup is skipped and the row has no `wealth`.
    const members = re.getRanks(activity.activityId) ?? [];
    return re.getPlayerRewardRef(activity).map((row, index) => {
      const member = members[index];
      const wealth = member && SpokesmanRankRefMgr.it.getRefByType(member.getType(), member.getRank());
      return { row: rowOf(row), type: 0, wealth: wealth?.sc };
    });
  }

  /**
   * The argument order differs between the two proxy checks: `isInRank` takes the rank type first,
   * `canGetGift` takes it last.
   */
  protected override get isInRank() {
    return KFChallengeGuildRankProxy.re.isInRank(this.rankType, this.activity);
  }

  protected override get isTaken() {
    return !KFChallengeGuildRankProxy.re.canGetGift(this.getActivityId(), this.rankType);
  }

  protected override get canClaim() {
    const { re } = KFChallengeGuildRankProxy;
    return this.tabIndex ? re.isActivityHasPersonGift(this.activity) : re.isActivityHasServerGift(this.activity);
  }

  /**
   * The guild check comes before the inherited checks, so a player without a guild sees this
   * message and not the one about missing ranks.
   */
  protected override claim() {
    if (GlobalData.player.guildId <= 0) return UIHelper.showTips(Lang.p176);
    super.claim();
  }

  protected override sendClaim() {
    // The last argument is true for the member tab and false for the guild tab.
    KFChallengeGuildRankProxy.re.sendCmdKfGuildRankActivityRankRewardReq(this.getActivityId(), this.tabIndex > 0);
  }

  protected override openRanks({ target }: PointerEvent) {
    // The rank screen counts its tabs from 1 here: the guild tab 0 is passed as 1, and the member
    // tab 1 as 2.
    ViewMgr.it.pushFrom(target, 'KFChallengeRankRankGuildView', [this.getActivityId(), this.tabIndex + 1]);
  }
}
