/** Dialog where guild leaders give a member another position in the guild, or remove them from it. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { GuildAppointDialogUI } from '../../../gen/ui/ui/guild/GuildAppointDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GuildLevelRefMgr } from '../../../model/guild/config/GuildLevelRefMgr';
import { GuildAppointShowVO } from '../../../model/guild/GuildAppointShowVO';
import { GuildAppointShowVO1 } from '../../../model/guild/GuildAppointShowVO1';
import { GuildConst } from '../../../model/guild/GuildConst';
import type { GuildMember } from '../../../model/guild/GuildMember';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { GuildUtil } from '../../../model/guild/GuildUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { KeLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdMemberType } from '../../../runtime/net/protocol/enums';
import type { GuildAppointItem } from './item/GuildAppointItem';

/**
 * Offers three positions and expulsion for the member passed in the arguments. `onInitUI` pairs
 * the first three entries with the rows of `posts` and gives the fourth to expulsion. A tap leads
 * to `appoint`, which checks rights and sends the request, or to `expel`, which asks for
 * confirmation first. After an appointment the dialog stays open until the server's message closes
 * it, whereas an expulsion closes it at once.
 */
declare global {
  interface ScreenArgs {
    GuildAppointDialog: readonly [member: GuildMember];
  }
}

const { VICE_PRESIDENT, ELITE, MEMBER } = CmdMemberType;
const { MEMBER_POWER_CHAIRMAN_LEVEL, MEMBER_POWER_VICE_CHAIRMAN_LEVEL } = GuildConst;
const { MEMBER_POWER_ELITE_LEVEL, MEMBER_POWER_MEMBER_LEVEL } = GuildConst;

/**
 * Each row holds the type sent to the server, the power level, the label, the field of the guild
 * level row with the limit, and the picture number. The order must match `item1` to `item3`. The
 * picture numbers don't follow that order.
 */
const posts = [
  [VICE_PRESIDENT, MEMBER_POWER_VICE_CHAIRMAN_LEVEL, Lang.p62, 'vicePresidentLimit', '01'],
  [ELITE, MEMBER_POWER_ELITE_LEVEL, Lang.p53, 'eliteLimit', '03'],
  [MEMBER, MEMBER_POWER_MEMBER_LEVEL, Lang.p59, 'memberLimit', '02'],
] as const;

export class GuildAppointDialog extends BaseMediator<GuildAppointDialogUI> {
  static override readonly NAME = 'GuildAppointDialog';
  static override readonly fnId = eFnId.guild;
  override readonly layout = GuildAppointDialogUI;

  /**
   * Reads the member from the arguments at each access, so the dialog keeps no copy of its own.
   */
  private get member(): GuildMember {
    return (this._args as ScreenArgs['GuildAppointDialog'])[0];
  }

  override onInitUI() {
    const { lbMember, item1, item2, item3, item4 } = this.view;
    lbMember.text = `${this.member.getInfo().nickname} (${this.member.getJob()})`;
    // Missing guild data falls back to level 0, and a missing row for the level makes every limit
    // 0 below.
    const ref = GuildLevelRefMgr.it.getGuildLevelRefById(GuildProxy.re.guildInfoData?.baseInfo?.level ?? 0);
    for (const [index, item] of [item1, item2, item3].entries()) {
      const [type, powerLevel, job, limit, picture] = posts[index];
      const post = new GuildAppointShowVO1(powerLevel, job);
      post.setAppointLimit(ref?.[limit] ?? 0);
      // Members are counted by power level, the same value that marks the member's current
      // position in the next line.
      post.setCurrentAppointCount(GuildProxy.re.getMemberCount(powerLevel));
      this.fill(item, post, picture, powerLevel === this.member.getPowerLevel());
      item.on(NodeEvent.Tap, this, () => this.appoint(type, post));
    }
    // Expulsion has no limit or head count and is never marked as current, so it uses the plain
    // option class.
    this.fill(item4, new GuildAppointShowVO(), '04', false);
    item4.on(NodeEvent.Tap, this, this.expel);
  }

  private fill(item: GuildAppointItem, option: GuildAppointShowVO, picture: string, isCurrent: boolean) {
    item.setData(option);
    item.imgJob.skin = `ui/guild/sh_tb_${picture}.png`;
    item.select(isCurrent);
  }

  protected override readonly reactions = onAny([CmdCode.GuildNominate, CmdCode.GuildApply, CmdCode.GuildExit], () =>
    this.destroy(),
  );

  private appoint(type: CmdMemberType, post: GuildAppointShowVO1) {
    // If the player's own position is unknown, they are treated as an ordinary member, the
    // cautious choice for the check below.
    const own = GuildUtil.createBehavior(GuildProxy.re.powerType ?? MEMBER).getPowerLevel();
    // Choosing the position that the member already has sends nothing and shows no tip.
    if (post.getPowerLevel() === this.member.getPowerLevel()) return;
    // A higher number means more power. Appointing a vice president takes at least the chairman's
    // level, so another vice president gets the tip instead.
    if (type === VICE_PRESIDENT && own < MEMBER_POWER_CHAIRMAN_LEVEL)
      return UIHelper.showTips(GuildConst.GUILD_JURISDICTION_NOT_ENOUGH_TIP);
    if (!GuildUtil.isCanAppoint(post, this.member)) return;
    GuildProxy.re.sendGuildNominateReqMsg(this.member.getPlayerId(), type);
  }

  private expel({ target }: PointerEvent) {
    // Ties the tapped entry to the confirmation dialog, so it must come before the call that opens
    // that dialog.
    BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(target));
    // Read before the question is shown, so the answer applies to the member that was tapped.
    const playerId = this.member.getPlayerId();
    UIHelper.showConfirmView(GuildConst.OUT_GUILD_TIP, () => {
      KeLog.info(Lang.p451);
      GuildProxy.re.sendGuildKickMemberReqMsg(playerId);
      this.destroy();
    });
  }
}
