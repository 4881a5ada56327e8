/** Base class of the dialogs where guild leaders change the guild's announcement or declaration. */
import { eFnId } from '../../../core/defs/eFnId';
import type { eGuildInfo } from '../../../core/defs/eGuildInfo';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { GuildChangeTextDialogUI } from '../../../gen/ui/ui/guild/GuildChangeTextDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { GuildUtil } from '../../../model/guild/GuildUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { allowedWords } from '../common/typedWords';

/**
 * Holds what distinguishes one text dialog from another, so that a subclass supplies only these
 * values and the base class does the rest. The text goes from here into the input, through a
 * length check and a word check, and then to the server. The dialog closes on the
 * GuildChangeBaseInfo notification, not on the tap.
 */
interface Words {
  title: string;
  label: string;
  /** The guild's current announcement or declaration. */
  text: string;
  /** Minimum length of the text. */
  min: number;
  /** Maximum length of the text. */
  max: number;
  type: eGuildInfo;
}

export abstract class GuildTextDialog extends BaseMediator<GuildChangeTextDialogUI> {
  static override readonly fnId = eFnId.guild;
  override readonly layout = GuildChangeTextDialogUI;

  /**
   * Read once at opening and again at each save, so a getter that computes its values gives the
   * current limits when the player saves.
   */
  protected abstract get words(): Words;

  override onInitUI() {
    const { lbTitle, lbLabel, input, btnConfirm } = this.view;
    const { title, label, text } = this.words;
    lbTitle.text = title;
    lbLabel.text = label;
    input.text = text;
    btnConfirm.on(NodeEvent.Tap, this, this.save);
  }

  /**
   * `save` doesn't close the dialog itself. Until one of these arrives, the typed text stays on
   * the screen.
   */
  protected override readonly reactions = onAny([CmdCode.GuildChangeBaseInfo, CmdCode.GuildExit], () => this.destroy());

  private async save({ target }: PointerEvent) {
    const { min, max, type } = this.words;
    const { input } = this.view;
    // A text outside the limits ends the attempt here, before the word check, and the player can
    // correct it.
    if (!GuildUtil.checkTextIsValid(input.text, min, max)) return;
    const [text] = await allowedWords(input, input.text);
    // The word check may give no text back. Then nothing is sent, and the dialog stays open.
    if (text === undefined) return;
    BeMgr.it.bindCode(target, CmdCode.GuildChangeBaseInfo);
    GuildProxy.re.sendGuildChangeBaseInfoReqMsg(type, text);
  }
}
