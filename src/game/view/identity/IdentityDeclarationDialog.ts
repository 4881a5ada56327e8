/** Dialog where the player changes their motto, which others read on the player card. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { IdentityDeclarationDialogUI } from '../../../gen/ui/ui/identity/IdentityDeclarationDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { IdentityProxy } from '../../../model/identity/IdentityProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { allowedWords, refusesEmoji } from '../common/typedWords';

/**
 * Takes a typed motto through a chain of checks and sends it only if it gets past them all: emoji
 * first, then the length, then the awaited word check. Each failed check ends the save and leaves
 * the dialog's field as the place to try again.
 */
export class IdentityDeclarationDialog extends BaseMediator<IdentityDeclarationDialogUI> {
  static override readonly NAME = 'IdentityDeclarationDialog';
  static override readonly fnId = eFnId.player;
  override readonly layout = IdentityDeclarationDialogUI;

  override onInitUI() {
    const { input, btnSure } = this.view;
    // The || also replaces an empty motto, so the field then starts with the default text.
    input.text = GlobalData.player.declaration || GameUtil.getConstantRefValue('DEFAULT_AUTOGRAPH');
    btnSure.on(NodeEvent.Tap, this, this.save);
  }

  private async save({ target }: PointerEvent) {
    const { input } = this.view;
    if (refusesEmoji(input)) return;
    const text = input.text.trim();
    const most = GameUtil.getConstantRefNumber('PLAYER_DECLARATION_MAX_LEN');
    // Measures the trimmed text, so spaces at the ends don't count. Both limits are allowed
    // values: with limits of 2 and 20, lengths 2 and 20 pass, while 1 and 21 show the tip.
    const length = StringUtil.getUtf8len(text);
    if (length < GameUtil.getConstantRefNumber('PLAYER_DECLARATION_MIN_LEN') || length > most)
      return UIHelper.showTips(Lang.p111 + most + Lang.p112);
    const [words] = await allowedWords(input, text);
    // Only undefined stops the save here. The text that is sent is the one the word check
    // returned.
    if (words === undefined) return;
    BeMgr.it.bindCode(target, CmdCode.PlayerModifyDeclaration);
    IdentityProxy.re.sendrModifyDeclaration(words);
  }
}
