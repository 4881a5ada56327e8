/** Dialog with each member's donations to the guild. Leaders can remind those who haven't donated today. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { CmdGuildConstructHistoryVO } from '../../../gen/proto/guild_pb';
import { GuildConstructHistoryDialogUI } from '../../../gen/ui/ui/guild/GuildConstructHistoryDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GuildLevelRefMgr } from '../../../model/guild/config/GuildLevelRefMgr';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildMainShowVO } from '../../../model/guild/GuildMainShowVO';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GuildConstructHistoryItem } from './item/GuildConstructHistoryItem';

const { GuildConstructHistory, GuildConstructTips, GuildExit } = CmdCode;

/** Returns true if a member hasn't donated today and can still be reminded. */
const isIdle = ({ playerId, daily, constructTips }: CmdGuildConstructHistoryVO) =>
  playerId !== GlobalData.player.playerId && daily <= 0 && constructTips < GuildConst.GUILD_TIPS_COUNT;

/**
 * Opens with the totals that GuildProxy already has and requests the history, which arrives later
 * through reactions. The rows and the state of the remind button both come from that message, so
 * neither is final until it is there.
 */
export class GuildConstructHistoryDialog extends BaseMediator<GuildConstructHistoryDialogUI> {
  static override readonly NAME = 'GuildConstructHistoryDialog';
  override readonly layout = GuildConstructHistoryDialogUI;

  override onInitUI() {
    const { btnTipAll, lbProgress, lbTotal } = this.view;
    const guild = GuildProxy.re.guildInfoData;
    const level = GuildLevelRefMgr.it.getGuildLevelRefById(guild?.baseInfo?.level ?? 0);
    lbProgress.text = String(guild?.constructPeopleNum ?? 0);
    lbTotal.text = `/${level?.dailyGuildPeopleLimit ?? 0}`;
    btnTipAll.visible = GuildMainShowVO.current().getOpenFunction();
    // Nobody is known to need a reminder before the history arrives, so the button starts
    // disabled. The reaction below enables it if at least one row passes isIdle.
    btnTipAll.disabled = btnTipAll.gray = true;
    btnTipAll.on(NodeEvent.Tap, this, this.remindAll);
    GuildProxy.re.sendGuildConstructHistory(guild?.baseInfo?.guildId ?? 0);
  }

  /**
   * The reply to a reminder carries the history too, so it takes the same path. Once each idle
   * member has reached GUILD_TIPS_COUNT reminders, the button turns gray again.
   */
  protected override readonly reactions: Reactions = {
    ...onAny([GuildConstructHistory, GuildConstructTips], ({ history }) => {
      // Sorts a copy, because sort would reorder the message's own array. Lower types come first,
      // and within a type the larger donation of the day. Rows with type and daily of 1/5, 1/9 and
      // 0/2 end up as 0/2, 1/9, 1/5. Number() is there because a comparator has to return a
      // number.
      const rows = [...history].sort((a, b) => a.type - b.type || Number(b.daily - a.daily));
      GameUtil.setList(this.view.listHistory, rows, GuildConstructHistoryItem);
      const { btnTipAll } = this.view;
      btnTipAll.disabled = btnTipAll.gray = !rows.some(isIdle);
    }),
    [GuildExit]: () => this.destroy(),
  };

  /**
   * The tip appears only after the request has succeeded. If it is rejected, the await throws and
   * no success is reported.
   */
  private async remindAll() {
    await GuildProxy.re.sendGuildConstructTips(0, GuildProxy.re.guildInfoData?.baseInfo?.guildId ?? 0);
    UIHelper.showTips(Lang.y149);
  }
}
