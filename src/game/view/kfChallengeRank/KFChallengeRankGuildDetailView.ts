/**
 * Screen of a cross-server contest (跨服冲榜), where guilds of several servers compete, for example to increase their
 * income the most. Shows the best guilds, with buttons for all ranks, rewards and packs.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eSysType } from '../../../core/defs/eSysType';
import { MathUtil } from '../../../core/util/MathUtil';
import { RPMgr } from '../../../framework/RPMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { KFChallengeGuildRankProxy } from '../../../model/kfRankActivity/KFChallengeGuildRankProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { ContestDetailView, type OwnPlace } from '../rankActivity/ContestDetailView';
import { hasFreePack } from './hasFreePack';
import { KFChallengeRankGuildVSItem } from './item/KFChallengeRankGuildVSItem';

/**
 * Supplies the shared contest screen with the data of one guild contest, which whoever opens the
 * screen passes in as its argument. `onInitUI` prepares the buttons and the server label and then
 * calls `build` with the contest's name. `fetch` sends the requests, while `ranks`, `valueName`
 * and `own` read from the proxies again on each use, so they keep no copies here that could go
 * stale. Taps lead on to the screens for ranks, rewards, stages and packs, which get the same
 * contest or its id.
 */
declare global {
  interface ScreenArgs {
    KFChallengeRankGuildDetailView: DynamicActivityVO;
  }
}

export class KFChallengeRankGuildDetailView extends ContestDetailView {
  static override readonly NAME = 'KFChallengeRankGuildDetailView';
  static override readonly fnId = eFnId.kfChallengeRank;
  protected readonly isGuild = true;
  private readonly servers = new KFChallengeRankGuildVSItem();

  /**
   * Only `getActivityId` copes with a missing argument, by returning an empty string. The other
   * members use the contest unchecked, so the screen has to be opened with one.
   */
  private get activity() {
    return this.getArgs<'KFChallengeRankGuildDetailView'>();
  }

  override getActivityType() {
    return CmdEnumActivityType.kfGuildRankActivity;
  }

  override getActivityId() {
    return this.activity?.activityId ?? '';
  }

  override onInitUI() {
    const { activity, view } = this;
    const { re } = KFChallengeGuildRankProxy;
    view.btnMember.visible = false;
    view.btnRank.visible = true;
    // A contest without stage rewards has no use for this button. The tap handler in `bindButtons`
    // looks them up again, because it needs the rows themselves.
    view.btnStage.visible = !!re.getRankStageRef(activity);
    Object.assign(view.boxSide.addChild(this.servers), { centerX: 0, top: 8 });
    this.bindButtons();
    RPMgr.setNode(view.btnReward, re.getRPPathGift(activity.activityId));
    RPMgr.setNode(view.btnStage, re.getRPPathRankStage(activity.activityId));
    this.build(re.getActivityRef(activity)?.name ?? '');
  }

  // ---- leaderboard

  protected fetch() {
    // Neither request is awaited, so the replies can come in either order and nothing below may
    // rely on one being there first.
    void KFChallengeGuildRankProxy.re.sendCmdKfGuildRankListReq(this.getActivityId());
    void KFChallengeGuildRankProxy.re.sendCmdKfGuildMemberRankReq(this.getActivityId());
    void this.markFreePack();
  }

  private async markFreePack() {
    const { activity } = this;
    const { re } = KFChallengeGuildRankProxy;
    const { activityId } = activity;
    // The numbers of bought packs are read from the proxy, so the check comes after this request.
    // Without the wait it would judge by whatever counts the proxy held before.
    await re.sendCmdKfGuildGiftListReq(activityId);
    // A pack without price and product id counts as free while this number is below its limit.
    // With a limit of 1, a count of 0 gives a mark (0 < 1), and a count of 1 gives none.
    const countBought = (packId: number) => re.getPackBuyCount(activityId, packId);
    this.markPacks(hasFreePack(activityId, re.getGiftRef(activity), countBought));
  }

  protected boardNews() {
    return CmdCode.KfGuildRankActivityRankList;
  }

  protected override show() {
    super.show();
    this.servers.setData(this.getActivityId(), this.showServers);
  }

  /**
   * An arrow function in a field, because the label gets it as a bare callback and `this` must
   * still be the screen. If the proxy has no server ids, the tip's text is empty.
   */
  private readonly showServers = () => {
    const { re } = KFChallengeGuildRankProxy;
    const names = (re.getServerIds(this.getActivityId()) ?? []).map((id) => re.getServerName(id));
    UIHelper.showTips(names.join('、'));
  };

  protected get ranks() {
    return KFChallengeGuildRankProxy.re.getKfRanks(this.getActivityId());
  }

  protected get valueName() {
    return KFChallengeGuildRankProxy.re.getRankTypeName(this.activity);
  }

  /**
   * Without an entry on the leaderboard, the rank is -1 and the score 0. The guild's name and
   * badge come from the player's own guild data instead, so they don't depend on a rank; `guild`
   * stays undefined until that data exists.
   */
  protected get own(): OwnPlace {
    const own = KFChallengeGuildRankProxy.re.getCommonKfRankVO(this.getActivityId());
    const guild = GuildProxy.re.guildInfoData?.baseInfo;
    return {
      rank: own?.getRank() ?? -1,
      score: `${this.valueName}:${MathUtil.activityBrief(own?.myScore() ?? 0)}`,
      guild: guild && { name: guild.name, president: guild.presidentName, badgeRefId: guild.badgeRefId },
    };
  }

  // ---- buttons

  private bindButtons() {
    const { view, activity } = this;
    const { re, KFTypePerson } = KFChallengeGuildRankProxy;
    const { activityId } = activity;
    this.on(view.btnHelp, () => UIHelper.showSysDescView(eSysType.kfChallengeRank));
    this.on(view.btnWay, () => re.showStrategyView(activity));
    // Despite its name, `KFTypePerson` selects the tab with guilds here, as `showTab` in
    // `KFChallengeRankRankGuildView` shows.
    this.on(view.btnRank, (event) => this.open('KFChallengeRankRankGuildView', [activityId, KFTypePerson], event));
    // The proxy opens this screen and gets no event, so the tapped button is bound to the screen's
    // name by hand beforehand. The packs below work the same way.
    this.on(view.btnReward, ({ target }) => {
      BeMgr.it.bindView('KFChallengeRankGiftGuildView', BeTransVO.create(target));
      re.showGiftView(activityId, re.getConfigRef(activity));
    });
    this.on(view.btnStage, (event) => {
      // Stages go by the player's own score, not by the guild's, which `own` takes from
      // `getCommonKfRankVO`. It is read at the tap, so the screen gets the value of that moment,
      // or 0 without an entry.
      const score = re.getCommonMyRankVO(activityId)?.myScore() ?? 0;
      const stages = re.getRankStageRef(activity);
      if (stages) this.open('KFChallengeRankStageRewardView', [activity, stages, score], event);
    });
    this.on(view.btnGift, ({ target }) => {
      BeMgr.it.bindView('KFChallengeRankGuildShopView', BeTransVO.create(target));
      re.showPackView(activityId, re.getConfigRef(activity));
    });
  }
}
