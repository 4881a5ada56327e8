/** Dialog where the player founds a guild. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { GuildCreateDialogUI } from '../../../gen/ui/ui/guild/GuildCreateDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { GuildUtil } from '../../../model/guild/GuildUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { showStack } from '../common/component/showStack';
import { allowedWords, refusesEmoji } from '../common/typedWords';

/**
 * The refusal getter decides whether the player may found a guild. It is read on opening, for an
 * early tip, and again in create, since time, VIP level and possessions can change in between. The
 * dialog closes through reactions and not in create.
 */
export class GuildCreateDialog extends BaseMediator<GuildCreateDialogUI> {
  static override readonly NAME = 'GuildCreateDialog';
  static override readonly fnId = eFnId.guild;
  override readonly layout = GuildCreateDialogUI;

  override onInitUI() {
    const { inputName, txt, imgItem, lbCount, btnCreate, btnCancel } = this.view;
    const price = GuildConst.CREATE_GUILD_DIAMOND;
    inputName.prompt = StringUtil.format(Lang.p456, GuildConst.GUILD_NAME_MAX_LEN);
    // The prompt shows the declaration that create sends if this field is left empty.
    txt.prompt = GuildConst.GUILD_DEFAULT_DECLARATION;
    showStack(imgItem, lbCount, price);
    if (!this.canPay) lbCount.color = '#b23a22';
    btnCreate.on(NodeEvent.Tap, this, this.create);
    btnCancel.on(NodeEvent.Tap, this, () => this.destroy());
    // If the player can't found a guild now, tells them at once, before they think of a name.
    if (this.refusal) UIHelper.showTips(this.refusal);
  }

  /**
   * GuildInfo closes the dialog as well as GuildCreate, so it also goes away when guild
   * information arrives by another route.
   */
  protected override readonly reactions = onAny([CmdCode.GuildCreate, CmdCode.GuildInfo], () => this.destroy());

  /**
   * Owning exactly the price is enough. The result colours the price on opening and is the last
   * condition in refusal.
   */
  private get canPay() {
    const { itemRefId, count } = GuildConst.CREATE_GUILD_DIAMOND;
    return ItemUtils.getResItemNum(itemRefId) >= count;
  }

  /** Message that says why the player can't found a guild now. Empty if they can. */
  private get refusal() {
    // The order decides which message wins if several conditions fail: first the waiting time,
    // then the VIP level, then the price. A player who lacks both the level and the money hears
    // only about the level.
    const { nextCanCreateGuildTime, vipLevel } = GlobalData.player;
    if (nextCanCreateGuildTime > TimerUtils.serverTime) return Lang.Lang.l22;
    if (vipLevel < GuildConst.CREATE_GUILD_VIP_LEVEL)
      return StringUtil.format(GuildConst.CREATE_GUILD_VIP_TIP, GuildConst.CREATE_GUILD_VIP_LEVEL);
    return this.canPay ? '' : GuildConst.CREATE_GUILD_DIAMOND_TIP;
  }

  /**
   * Runs the checks from local to remote: refusal, emoji, lengths, and then the awaited check of
   * the words. Each failed check ends the method before anything is sent, and the input stays as
   * it is.
   */
  private async create({ target }: PointerEvent) {
    const { inputName, txt, checkCheck } = this.view;
    if (this.refusal) return UIHelper.showTips(this.refusal);
    if (refusesEmoji(inputName)) return;
    // Line breaks are removed before the length check, so they don't count towards the limits.
    // "a", a line break and "b" become "ab". A text of nothing but line breaks becomes empty and
    // is replaced by the default declaration.
    const declaration = txt.text.replace(/[\r\n]/g, '') || GuildConst.GUILD_DEFAULT_DECLARATION;
    const { GUILD_NAME_MIN_LEN, GUILD_NAME_MAX_LEN, GUILD_DECLARATION_MIN_LEN, GUILD_DECLARATION_MAX_LEN } = GuildConst;
    if (!GuildUtil.checkNameIsValid(inputName.text, GUILD_NAME_MIN_LEN, GUILD_NAME_MAX_LEN)) return;
    if (!GuildUtil.checkTextIsValid(declaration, GUILD_DECLARATION_MIN_LEN, GUILD_DECLARATION_MAX_LEN)) return;
    // The name and the declaration are checked in one call, and the results come back in the same
    // order. An undefined name stops the request for both.
    const [name, words] = await allowedWords(inputName, inputName.text, declaration);
    if (name === undefined) return;
    BeMgr.it.bindCode(target, CmdCode.GuildCreate);
    GuildProxy.re.sendGuildCreateReqMsg(GuildConst.GUILD_DEFAULT_BADGE, name, words, checkCheck.selected);
  }
}
