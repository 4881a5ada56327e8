/** Dialog where guild leaders choose the guild emblem. */
import { eFnId } from '../../../core/defs/eFnId';
import { eGuildInfo } from '../../../core/defs/eGuildInfo';
import { GameUtil } from '../../../core/util/GameUtil';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { GuildBadgeDialogUI } from '../../../gen/ui/ui/guild/GuildBadgeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GuildBadgeRefMgr } from '../../../model/guild/config/GuildBadgeRefMgr';
import { GuildBadgeShowVO } from '../../../model/guild/GuildBadgeShowVO';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { GuildBadgeItem } from './item/GuildBadgeItem';

/**
 * Lists the guild emblems and sends the chosen one to the server. `show` builds the entries anew
 * on opening and whenever the guild's base info changes, and `choose` only sends a request. The
 * new emblem therefore appears as worn through the server's message, not through the tap. Leaving
 * the guild closes the dialog.
 */
export class GuildBadgeDialog extends BaseMediator<GuildBadgeDialogUI> {
  static override readonly NAME = 'GuildBadgeDialog';
  static override readonly fnId = eFnId.guild;
  override readonly layout = GuildBadgeDialogUI;

  private badges: GuildBadgeShowVO[] = [];

  override onInitUI() {
    this.show();
  }

  protected override readonly reactions: Reactions = {
    ...drawsAt([CmdCode.GuildChangeBaseInfo, CmdCode.GuildChangeBaseInfoBc], () => this.show()),
    [CmdCode.GuildExit]: () => this.destroy(),
  };

  private show() {
    this.badges = GuildBadgeRefMgr.it.getGuildBadgeRefList().map((row) => new GuildBadgeShowVO(row));
    // The handler looks up the index in `badges` at the time of the tap, so the field and the
    // displayed list must be replaced together.
    GameUtil.setMouseHandlerList(this.view.listBadge, this.badges, GuildBadgeItem, (index: number) =>
      this.choose(this.badges[index]),
    );
  }

  private choose(badge: GuildBadgeShowVO) {
    // A gray emblem explains itself with its tip. The one already worn is ignored without a word,
    // which saves a request that would change nothing.
    if (badge.isGray()) return UIHelper.showTips(badge.getTip());
    if (badge.isWorn()) return;
    // The base info request takes its value as text, hence the conversion of the numeric ID.
    GuildProxy.re.sendGuildChangeBaseInfoReqMsg(eGuildInfo.Badge, String(badge.row.refId));
  }
}
