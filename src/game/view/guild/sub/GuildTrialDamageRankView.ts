/**
 * Tab page with this week's leaderboard of the guild trial (试炼塔), by the damage that members have dealt to bosses.
 * Leaders can remind members who haven't fought.
 */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent } from '../../../../engine';
import type { Reactions } from '../../../../framework/Mediator';
import { GuildTrialDamageRankViewUI } from '../../../../gen/ui/ui/guild/GuildTrialDamageRankViewUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';
import { GuildConst } from '../../../../model/guild/GuildConst';
import { GuildMainShowVO } from '../../../../model/guild/GuildMainShowVO';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { RankProxy } from '../../../../model/rank/RankProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdRankType } from '../../../../runtime/net/protocol/enums';
import { placeText } from '../../common/showRank';
import { countWeek } from '../countWeek';
import { GuildTrialDamageRankItem, type TrialDetails } from '../item/GuildTrialDamageRankItem';

/**
 * Requests the damage ranks when the tab changes, and draws them when a RankInfo message comes,
 * with the list and the player's own row both read from RankProxy. A GuildBossTips message makes
 * it request the ranks again, so the reminder counts in the rows, and with them the state of the
 * remind button, are brought up to date.
 */
const { guildBossDamage } = CmdRankType;
const { RankInfo, GuildBossTips } = CmdCode;

/**
 * True for a member whom a reminder can still reach: no damage yet, not the player, and fewer
 * reminders than GUILD_TIPS_COUNT. A row without extra info counts as never reminded.
 */
const isIdle = (place: CommonRankVO) =>
  place.getValue() <= 0 &&
  place.getPlayerId() !== GlobalData.player.playerId &&
  (place.getExtraInfo<TrialDetails>()?.guildBossTips ?? 0) < GuildConst.GUILD_TIPS_COUNT;

export class GuildTrialDamageRankView extends BaseSubMediator<GuildTrialDamageRankViewUI> {
  static override readonly NAME = 'GuildTrialDamageRankView';
  override readonly layout = GuildTrialDamageRankViewUI;

  override onInitUI() {
    const { btnTipAll, boxContent } = this.view;
    boxContent.visible = false;
    btnTipAll.visible = GuildMainShowVO.current().getOpenFunction();
    // Stays disabled until show() has found at least one idle member.
    btnTipAll.disabled = btnTipAll.gray = true;
    btnTipAll.on(NodeEvent.Tap, this, this.remindAll);
    countWeek(this.view.lbTime);
  }

  override byTabChanged() {
    RankProxy.re.send2203(guildBossDamage);
  }

  /**
   * Neither reaction reads its message. A RankInfo message for another type of rank also leads to
   * show(), which then draws the guildBossDamage ranks again.
   */
  protected override readonly reactions: Reactions = {
    [GuildBossTips]: () => this.byTabChanged(),
    [RankInfo]: () => this.show(),
  };

  private show() {
    const { view } = this;
    const places = RankProxy.re.getRanks(guildBossDamage) ?? [];
    const own = RankProxy.re.myRankVO(guildBossDamage);
    view.boxContent.visible = places.length > 0;
    EmptyTip.checkTip(!places.length, '本周还没有人进过试炼塔', view);
    GameUtil.setList(view.listRank, places, GuildTrialDamageRankItem);
    const damage = own?.myScore() ?? 0;
    // A rank counts only together with damage. With damage 500 and rank 3 placeText gets 3, but
    // with damage 0, or without an own row, it gets 0 whatever the rank says.
    view.lbMyRank.text = placeText(damage > 0 ? own?.getRank() : 0);
    view.lbMyName.text = GlobalData.player.nickname;
    view.lbMyDamage.text = MathUtil.brief(damage);
    view.btnTipAll.disabled = view.btnTipAll.gray = !places.some(isIdle);
  }

  /**
   * The tip waits for the request, so it doesn't appear if the request fails. The button isn't
   * touched here, as show() sets it from the new ranks.
   */
  private async remindAll() {
    await GuildProxy.re.sendGuildBossTips(0, GuildProxy.re.guildInfoData?.baseInfo?.guildId ?? 0);
    UIHelper.showTips(Lang.y149);
  }
}
