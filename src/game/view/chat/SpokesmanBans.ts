/**
 * Buttons for the spokesman (代言人, the wealthiest player), who can ban other players from the world chat or from sending
 * and receiving flowers.
 */
import { Hour } from '../../../core/defs/Constants';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { escapeMarkup, type Label, type Node, NodeEvent } from '../../../engine';
import type { NewsName } from '../../../framework/news';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { Ban, lengthOf } from '../../../model/spokesman/SpokesmanInfoVO';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import type { Interaction } from './item/ChatInteractItem';

interface Wording {
  lift: string;
  impose: string;
  liftQuestion: string;
  question: string;
}

/**
 * The `Record` type requires an entry for every kind of ban, so a new kind won't compile until its
 * texts are added.
 */
const words: Record<Ban, Wording> = {
  [Ban.Chat]: { lift: Lang.x150, impose: Lang.x149, liftQuestion: Lang.x147, question: Lang.x145 },
  [Ban.Contact]: { lift: Lang.x152, impose: Lang.x151, liftQuestion: Lang.x148, question: Lang.x146 },
};

/**
 * Buttons for a ban from the chat and a ban from sending flowers, each with a text and the number of bans left today.
 */
interface Buttons {
  btnBanned: Node;
  labChat: Label;
  lbBanned: Label;
  btnBidden: Node;
  labCommunication: Label;
  lbBidden: Label;
}

/**
 * Works on the buttons of any dialog whose view fits `Buttons`. It listens for taps itself but not
 * for server news: the owner has to call `show` after opening and whenever something in `news`
 * arrives.
 */
export class SpokesmanBans {
  /**
   * News after which the texts or numbers may be out of date. Owners pass this list to `onAny` in
   * their reactions.
   */
  static readonly news: readonly NewsName[] = [
    CmdCode.SpokesmanPermissionCancelBc,
    CmdCode.SpokesmanRedPacketBc,
    CmdCode.SpokesmanPermissionBc,
    CmdCode.SpokesmanInfo,
    CmdCode.SpokesmanShutup,
    CmdCode.SpokesmanRestriction,
  ];

  /**
   * Read once, when the object is made. A change of spokesman while the dialog is open has no
   * effect on it.
   */
  readonly isAllowed = SpokesmanProxy.re.isSpokesman;

  constructor(
    private readonly view: Buttons,
    private readonly who: () => Interaction['player'],
  ) {
    for (const [button, ban] of [
      [view.btnBanned, Ban.Chat],
      [view.btnBidden, Ban.Contact],
    ] as const) {
      button.on(NodeEvent.Tap, this, () => this.ask(ban));
    }
  }

  show() {
    // For other players the labels stay untouched. `ChatInteractDialog` also uses `isAllowed` to
    // hide the whole box.
    if (!this.isAllowed) return;
    const { view } = this;
    view.labChat.text = this.isOn(Ban.Chat) ? words[Ban.Chat].lift : words[Ban.Chat].impose;
    view.labCommunication.text = this.isOn(Ban.Contact) ? words[Ban.Contact].lift : words[Ban.Contact].impose;
    view.lbBanned.text = String(this.leftOf(Ban.Chat));
    view.lbBidden.text = String(this.leftOf(Ban.Contact));
  }

  private isOn(ban: Ban) {
    const { infoVO } = SpokesmanProxy.re;
    const { playerId } = this.who();
    // A ban is active while its time is above 0. The button then offers to lift it, otherwise to
    // impose it.
    return (ban === Ban.Chat ? infoVO.getBannedChatTime(playerId) : infoVO.getBannedRestrictionTime(playerId)) > 0;
  }

  private leftOf(ban: Ban) {
    const { dailyShutupCount, dailyRestrictionCount } = SpokesmanProxy.re.infoVO;
    return ban === Ban.Chat ? dailyShutupCount : dailyRestrictionCount;
  }

  private ask(ban: Ban) {
    // Takes the id now, before the question appears. The answer therefore applies to the player
    // named in the question, even if the dialog has moved on to another one.
    const { playerId, ...who } = this.who();
    // Players' names may contain markup characters, which must appear as plain text in the
    // question.
    const name = escapeMarkup(who.name);
    const { liftQuestion, question } = words[ban];
    const { re } = SpokesmanProxy;
    // Checked before the daily limit, so a ban can still be lifted when no bans are left for
    // today.
    if (this.isOn(ban)) {
      const lift = () => void re.sendSpokesmanPermissionCancel(playerId, ban);
      return UIHelper.showConfirmView(StringUtil.format(liftQuestion, name), lift);
    }
    if (this.leftOf(ban) <= 0) return UIHelper.showTips(Lang.z18);
    const impose = () =>
      void (ban === Ban.Chat ? re.sendSpokesmanShutup(playerId) : re.sendSpokesmanRestriction(playerId));
    // The question states the length in hours: a ban of 2 * `Hour` appears as 2.
    UIHelper.showConfirmView(StringUtil.format(question, name, lengthOf(ban) / Hour), impose);
  }
}
