/** Dialog where players change their name. The first changes are free. */
import { eFnId } from '../../../core/defs/eFnId';
import { PlayerAttrType } from '../../../core/defs/PlayerAttrType';
import { Lang } from '../../../core/text/Lang';
import { CommonUtils } from '../../../core/util/CommonUtils';
import { GameUtil } from '../../../core/util/GameUtil';
import { InputMgr } from '../../../core/util/InputMgr';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { ChangeNameViewUI } from '../../../gen/ui/ui/mainCity/ChangeNameViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ChatProxy } from '../../../model/chat/ChatProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { allowedWords, NO_EMOJI } from '../common/typedWords';
import { sharedPrefix } from '../identity/sharedPrefix';

/** Number of characters in a guild's prefix, which members can put before their names. */
const PREFIX = 2;

/**
 * Opening shows the full price and a random name, then asks the server how many changes were made.
 * `confirm` checks the typed name in several steps and sends it. The dialog closes on the server's
 * message `PlayerRename`.
 */
export class ChangeNameView extends BaseMediator<ChangeNameViewUI> {
  static override readonly NAME = 'ChangeNameView';
  static override readonly fnId = eFnId.player;
  override readonly layout = ChangeNameViewUI;

  /**
   * What the change costs, as an item string. It is empty if the change is free.
   */
  private cost = '';
  /**
   * True while the words are being checked or a rename is under way. `confirm` ignores taps
   * meanwhile.
   */
  private isAsking = false;

  override onInitUI() {
    const { input, randomBtn, suerBtn, imgCost, labConsumeNum } = this.view;
    // Starts with the full price, so nothing looks free before the server has sent the count.
    this.cost = GameUtil.getConstantRefValue('PLAYER_RENAME_COST');
    const [stack] = ItemUtils.design2itemList(this.cost);
    imgCost.skin = stack?.getItemIcon() ?? '';
    labConsumeNum.text = String(stack?.count ?? 0);
    const draw = () => {
      input.text = CommonUtils.getRandomName();
    };
    randomBtn.on(NodeEvent.Tap, this, draw);
    suerBtn.on(NodeEvent.Tap, this, (event: PointerEvent) => this.confirm(event));
    this.showCost();
    draw();
    // If the request fails, the error is dropped and the price stays as it is.
    PlayerProxy.re.sendPlayerGetAttrs().then(
      () => this.takeCount(),
      () => {},
    );
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.PlayerRename]: () => {
      UIHelper.showTips(Lang.p538);
      this.destroy();
    },
  };

  private takeCount() {
    // The answer can arrive after the player has closed the dialog.
    if (this._isClose) return;
    const count = PlayerProxy.re.getAttr(PlayerAttrType.CHANGE_NAME_COUNT);
    // The count is that of changes already made. With a limit of 2, counts of 0 and 1 are free and
    // 2 has to be paid. A missing count keeps the price.
    if (typeof count === 'number' && count < PlayerProxy.FREE_RENAME_COUNT) this.cost = '';
    this.showCost();
  }

  private showCost() {
    const { boxCost, boxFree } = this.view;
    boxCost.visible = !!this.cost;
    boxFree.visible = !this.cost;
  }

  /**
   * The local checks come first, then the payment check, then the check of the words, which takes
   * time, and last the question about the prefix.
   */
  private async confirm(event: PointerEvent) {
    if (this.isAsking) return;
    const { input } = this.view;
    // Kept in a variable, because `rename` needs it after the wait.
    const { target } = event;
    const text = input.text.trim();
    const problem = problemOf(text);
    if (problem !== null) {
      // Emoji and a blocked chat leave the typed text in place. The other problems put the current
      // name back.
      if (problem !== NO_EMOJI && problem !== Lang.w199) input.text = GlobalData.player.nickname;
      return UIHelper.showTips(problem);
    }
    if (this.cost && !ItemUtils.checkAndShowConsumeEnoughWithLog(this.cost, event)) return;
    this.isAsking = true;
    const [name] = await allowedWords(input, text);
    this.isAsking = false;
    // No name came back, so the rename ends here. The input is reset only if the dialog is still
    // open.
    if (name === undefined) {
      if (!this._isClose) input.text = GlobalData.player.nickname;
      return;
    }
    const rename = () => {
      BeMgr.it.bindCode(target, CmdCode.PlayerRename);
      // Keep the button blocked: a second tap would pay again.
      this.isAsking = true;
      // Only a failure frees the button again. After a success the dialog closes, so the flag
      // stays set.
      PlayerProxy.re.playerRename(GlobalData.player.nickname, name).catch(() => {
        this.isAsking = false;
      });
    };
    const prefix = sharedPrefix();
    // Only the first two characters are compared. With the prefix "AB", the name "ABcd" is sent at
    // once, while "cdAB" needs the player's confirmation first.
    if (prefix && prefix !== text.slice(0, PREFIX)) UIHelper.showConfirmView(Lang.zz104, rename);
    else rename();
  }
}

/** Returns why the player can't have this name, or null if they can. */
function problemOf(text: string) {
  // Comes first, because no name can be accepted while chat is unavailable, whatever the text is.
  if (!ChatProxy.re.isChat()) return Lang.w199;
  if (!text) return Lang.p535;
  if (InputMgr.isHaveEmoji(text)) return NO_EMOJI;
  // Counts bytes, not characters. With a maximum of 18, six Chinese characters fit, and 18 / 3
  // gives the 6 in the message.
  const length = StringUtil.getUtf8len(text);
  const most = GameUtil.getConstantRefNumber('PLAYER_NICKNAME_MAX_LEN');
  if (length < GameUtil.getConstantRefNumber('PLAYER_NICKNAME_MIN_LEN') || length > most)
    // The limit is in bytes, and a Chinese character has three.
    return StringUtil.format(Lang.p540, Math.floor(most / 3));
  return StringUtil.isSpecialChar(text) ? Lang.p537 : null;
}
