/** Dialog where guild leaders pay to rename the guild. */
import { eFnId } from '../../../core/defs/eFnId';
import { eGuildInfo } from '../../../core/defs/eGuildInfo';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { GuildChangeNameDialogUI } from '../../../gen/ui/ui/guild/GuildChangeNameDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { GuildUtil } from '../../../model/guild/GuildUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { showStack } from '../common/component/showStack';
import { allowedWords, refusesEmoji } from '../common/typedWords';

/**
 * Shows the price on opening and checks the typed name in save. The dialog doesn't close itself
 * after sending: it waits for the GuildChangeBaseInfo command, so it stays open with the typed
 * name until then.
 */
export class GuildChangeNameDialog extends BaseMediator<GuildChangeNameDialogUI> {
  static override readonly NAME = 'GuildChangeNameDialog';
  static override readonly fnId = eFnId.guild;
  override readonly layout = GuildChangeNameDialogUI;

  override onInitUI() {
    const { input, imgItem, lbCount, btnConfirm } = this.view;
    const price = GuildConst.GUILD_CHANGE_NAME_DIAMOND;
    input.prompt = StringUtil.format(Lang.p456, GuildConst.GUILD_NAME_MAX_LEN);
    showStack(imgItem, lbCount, price);
    if (!this.canPay) lbCount.color = '#b23a22';
    btnConfirm.on(NodeEvent.Tap, this, this.save);
  }

  /**
   * Worked out afresh on each access, so save judges by what the player owns at the time of the
   * tap and not when the dialog opened. Owning exactly the price is enough.
   */
  private get canPay() {
    const { itemRefId, count } = GuildConst.GUILD_CHANGE_NAME_DIAMOND;
    return ItemUtils.getResItemNum(itemRefId) >= count;
  }

  protected override readonly reactions = onAny([CmdCode.GuildChangeBaseInfo, CmdCode.GuildExit], () => this.destroy());

  private async save({ target }: PointerEvent) {
    const { input } = this.view;
    // This tip doesn't end the method. The check of canPay further down does, and it comes before
    // the name check, so a player who can't pay gets no verdict on the length of the name.
    if (!this.canPay)
      UIHelper.showTips(`${ItemUtils.getItemName(GuildConst.GUILD_CHANGE_NAME_DIAMOND.itemRefId)}  ${Lang.p169}`);
    if (refusesEmoji(input)) return;
    const { GUILD_NAME_MIN_LEN: min, GUILD_NAME_MAX_LEN: max } = GuildConst;
    if (!this.canPay || !GuildUtil.checkNameIsValid(input.text, min, max)) return;
    const [name] = await allowedWords(input, input.text);
    // Without an approved name nothing is sent, and the player can edit the input and tap again.
    if (name === undefined) return;
    // The binding is made before the request goes out, so it is in place when the reply arrives.
    BeMgr.it.bindCode(target, CmdCode.GuildChangeBaseInfo);
    GuildProxy.re.sendGuildChangeBaseInfoReqMsg(eGuildInfo.Name, name);
  }
}
