/** List entry with a guild that the player can apply to. */
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { GuildListItemUI } from '../../../../gen/ui/ui/guild/item/GuildListItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GuildConst } from '../../../../model/guild/GuildConst';
import type { GuildListItemShowVO } from '../../../../model/guild/GuildListItemShowVO';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { showGuild } from './showGuild';

/**
 * Shows one guild through showGuild and handles two kinds of tap: one on the entry opens the
 * guild's details, one on the button applies or withdraws an application. setData keeps the guild
 * in a field that both handlers read at tap time, so it has to run before the first tap.
 */
export class GuildListItem extends GuildListItemUI {
  override $varName = 'GuildListItem';
  private guild!: GuildListItemShowVO;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.openDetails);
    this.btnApply.on(NodeEvent.Tap, this, this.apply);
  }

  setData(guild: GuildListItemShowVO) {
    this.guild = guild;
    showGuild(this, guild);
    this.lbCheck.text = guild.getCheckTip();
    this.btnApply.label = guild.getBtnLabel();
    // The button gets the same value for disabled and gray, so it looks inactive exactly when it
    // is.
    this.btnApply.disabled = this.btnApply.gray = !guild.isCanApply();
  }

  private openDetails({ target }: PointerEvent) {
    BeMgr.it.bindView('GuildDetailedInfoDialog', BeTransVO.create(target));
    const { guild } = this;
    ViewMgr.it.pushByName('GuildDetailedInfoDialog', [guild.getID(), guild.getPower(), true, guild.getServerId()]);
  }

  private apply(event: PointerEvent) {
    // The button's tap would otherwise bubble up to the entry and open the details as well.
    event.stopPropagation();
    const { guild } = this;
    if (!guild.isCanApply()) return;
    // The waiting time is checked before the two requests part, so it holds back a withdrawal as
    // well as an application.
    if (guild.isApplyGuildCD()) {
      const left = TimerUtils.leftTime(guild.getNextCanApplyTime());
      return UIHelper.showTips(StringUtil.format(GuildConst.GUILD_APPLY_CD_TIP, left));
    }
    const { re } = GuildProxy;
    // A truthy applyState means that this tap withdraws the application. If that request fails,
    // the guild list is requested again.
    if (guild.applyState) re.sendGuildCancelApplyReqMsg(guild.getID()).catch(() => re.sendGuildInfoListReqMsg());
    else re.sendGuildApplyReqMsg(guild.getID());
  }
}
