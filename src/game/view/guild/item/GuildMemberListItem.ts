/** List entry with a guild member, and buttons to change their position in the guild or to replace the president. */
import { Second } from '../../../../core/defs/Constants';
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { GuildMemberListItemUI } from '../../../../gen/ui/ui/guild/item/GuildMemberListItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GuildConfigRefMgr } from '../../../../model/guild/config/GuildConfigRefMgr';
import { GuildConst } from '../../../../model/guild/GuildConst';
import { GuildHelper } from '../../../../model/guild/GuildHelper';
import type { GuildMemberListItemShowVO } from '../../../../model/guild/GuildMemberListItemShowVO';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { leadToCard, showPerson } from './personRow';

/**
 * Fills a row with a guild member and offers appointment or impeachment, depending on the rights
 * that the row reports. setData stores the row, and the handlers made in the constructor read it
 * at tap time, so they act on the member shown last. Impeachment has further conditions, which are
 * only checked on the tap.
 */
const [LEADER, OTHER] = ['#00a11a', '#8a6a4a'];

export class GuildMemberListItem extends GuildMemberListItemUI {
  override $varName = 'GuildMemberListItem';
  private row!: GuildMemberListItemShowVO;

  constructor() {
    super();
    // The id is passed as a function because row is still undefined in the constructor.
    leadToCard(this.head, () => this.row.getPlayerId());
    this.btnAppoint.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      BeMgr.it.bindView('GuildAppointDialog', BeTransVO.create(target));
      GuildHelper.openGuildAppointDialog(this.row.member);
    });
    this.btnImpeach.on(NodeEvent.Tap, this, this.impeach);
  }

  setData(row: GuildMemberListItemShowVO) {
    this.row = row;
    showPerson(this, row.member.getInfo());
    this.lbJob.text = `(${row.getJob()})`;
    this.lbJob.color = row.powerLevel() >= GuildConst.MEMBER_POWER_VICE_CHAIRMAN_LEVEL ? LEADER : OTHER;
    this.lbContribution.text = row.getContribution();
    this.btnAppoint.visible = row.isCanApposition();
    // Impeachment is offered only on the chairman's own row, and only to a player who isn't
    // chairman.
    this.btnImpeach.visible = row.member.isChairman() && !row.getMine().isChairman();
  }

  private impeach({ target }: PointerEvent) {
    if (this.row.isOnLine()) return UIHelper.showTips(Lang.w283);
    // The difference between server time and offlineTime is how long the chairman has been away,
    // so it isn't affected by the clock of the device.
    const away = TimerUtils.serverTime - longToNumber(this.row.member.getInfo().offlineTime);
    // Without a config entry the required time is infinite, so the comparison below refuses every
    // impeachment instead of allowing it at once.
    const needed = GuildConfigRefMgr.it.getGuildConfigRefById(1)?.dhLeaderTime ?? Number.POSITIVE_INFINITY;
    if (away < needed * Second) return UIHelper.showTips(Lang.w282);
    ViewMgr.it.pushFrom(target, 'GuildAppointImpeachmentDialog');
  }
}
