/**
 * Screen with all ranks of a cross-server contest (跨服冲榜) between guilds: one tab for guilds, one for members of the
 * player's guild.
 */
import { Lang } from '../../../core/text/Lang';
import type { PointerEvent } from '../../../engine';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { KFChallengeGuildRankProxy } from '../../../model/kfRankActivity/KFChallengeGuildRankProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { KFChallengeRankGuildListItem } from './item/KFChallengeRankGuildListItem';
import { KFChallengeRankRankView } from './KFChallengeRankRankView';

/** Shown when the leaderboard is empty. */
const NOBODY = '榜上还空着，等您来占个座';

declare global {
  interface ScreenArgs {
    KFChallengeRankRankGuildView: readonly [activityId: string, tab: number];
  }
}

export class KFChallengeRankRankGuildView extends KFChallengeRankRankView {
  static override readonly NAME = 'KFChallengeRankRankGuildView';
  /**
   * The order must fit the tab numbers, since the base class turns the position of a label into
   * `tab`, and `showTab` decides by that number whose ranks to list.
   */
  protected override readonly labels = [Lang.x35, Lang.x36];

  override getActivityType() {
    return CmdEnumActivityType.kfGuildRankActivity;
  }

  protected override get scoreName() {
    return KFChallengeGuildRankProxy.re.getRankTypeName(this.activity);
  }

  protected override showTab() {
    const { re, KFTypePerson } = KFChallengeGuildRankProxy;
    const { own, lbHeadName } = this.view;
    const { activityId } = this.activity;
    const isGuilds = this.tab === KFTypePerson;
    lbHeadName.text = isGuilds ? '商会名称' : Lang.t16;
    // Ranks that the proxy doesn't have yet are treated like an empty leaderboard, so the tip
    // below appears in both cases.
    const ranks = (isGuilds ? re.getKfRanks(activityId) : re.getRanks(activityId)) ?? [];
    this.showList(ranks, KFChallengeRankGuildListItem);
    // Only matters on the members' tab: a player without a guild is told to join one, while an
    // empty list in a guild gets the usual text. The negated comparison also covers a missing id,
    // which `guildId <= 0` would not.
    const isAlone = !isGuilds && !(GlobalData.player.guildId > 0);
    EmptyTip.checkTip(!ranks.length, isAlone ? '加入商会，便可与会友一较高下' : NOBODY, this.view.list);
    const ownRank = isGuilds ? re.getCommonKfRankVO(activityId) : re.getCommonMyRankVO(activityId);
    own.setGuildPersonInfo(ownRank, this.activity);
    // The row was just filled for either tab; only a member's entry gets this extra step.
    if (!isGuilds) own.showGuildHead(ownRank);
  }

  protected override openGifts({ target }: PointerEvent) {
    BeMgr.it.bindView('KFChallengeRankGiftGuildView', BeTransVO.create(target));
    // The arguments of this screen hold no config, unlike those of the base class, so the first
    // row of the contest is used. The reward screen counts tabs from 0: tab 1 here is 0 there.
    const [config] = this.activity.rows('kfGuildRankActivityConfigRef');
    KFChallengeGuildRankProxy.re.showGiftView(this.activity.activityId, config, this.tab - 1);
  }
}
