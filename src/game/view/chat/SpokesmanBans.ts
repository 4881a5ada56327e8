/** What the spokesman alone may do to others: keep them from the chat, or from everybody. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { escapeMarkup, NodeEvent } from '../../../engine';
import { callByName } from '../../../framework/callByName';
import type { ChatInteractDialogUI } from '../../../gen/ui/ui/chat/ChatInteractDialogUI';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CmdCode } from '../../../runtime/net/CmdCode';
import type { Interaction } from './item/ChatInteractItem';

interface Spokesman {
  dailyShutupCount: number;
  dailyRestrictionCount: number;
  getBannedChatTime(playerId: number): number;
  getBannedRestrictionTime(playerId: number): number;
}

/** In minutes. */
interface Durations {
  shutupT: number;
  restrictionT: number;
}

enum Ban {
  Chat = 1,
  Contact = 2,
}

interface Wording {
  lift: string;
  impose: string;
  liftQuestion: string;
  question: string;
}

const words: Record<Ban, Wording> = {
  [Ban.Chat]: { lift: Lang.x150, impose: Lang.x149, liftQuestion: Lang.x147, question: Lang.x145 },
  [Ban.Contact]: { lift: Lang.x152, impose: Lang.x151, liftQuestion: Lang.x148, question: Lang.x146 },
};

export class SpokesmanBans {
  static readonly news: readonly string[] = [
    CmdCode.SpokesmanPermissionCancelBc,
    CmdCode.SpokesmanRedPacketBc,
    CmdCode.SpokesmanPermissionBc,
    CmdCode.SpokesmanInfo,
    CmdCode.SpokesmanShutup,
    CmdCode.SpokesmanRestriction,
  ];

  readonly isAllowed = !!callByName('SpokesmanProxy', 'isSpokesman');

  constructor(
    private readonly view: ChatInteractDialogUI,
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
    if (!this.isAllowed) return;
    const { view } = this;
    view.labChat.text = this.isOn(Ban.Chat) ? words[Ban.Chat].lift : words[Ban.Chat].impose;
    view.labCommunication.text = this.isOn(Ban.Contact) ? words[Ban.Contact].lift : words[Ban.Contact].impose;
    view.lbBanned.text = String(this.leftOf(Ban.Chat));
    view.lbBidden.text = String(this.leftOf(Ban.Contact));
  }

  private get info() {
    return callByName('SpokesmanProxy', 'infoVO') as Spokesman | undefined;
  }

  private isOn(ban: Ban) {
    const { info } = this;
    const { playerId } = this.who();
    const left = ban === Ban.Chat ? info?.getBannedChatTime(playerId) : info?.getBannedRestrictionTime(playerId);
    return (left ?? 0) > 0;
  }

  private leftOf(ban: Ban) {
    return (ban === Ban.Chat ? this.info?.dailyShutupCount : this.info?.dailyRestrictionCount) ?? 0;
  }

  private ask(ban: Ban) {
    const { playerId, ...who } = this.who();
    const name = escapeMarkup(who.name);
    const { liftQuestion, question } = words[ban];
    if (this.isOn(ban)) {
      return UIHelper.showConfirmView(StringUtil.format(liftQuestion, name), () =>
        callByName('SpokesmanProxy', 'sendSpokesmanPermissionCancel', playerId, ban),
      );
    }
    if (this.leftOf(ban) <= 0) return UIHelper.showTips(Lang.z18);
    const [row] = (callByName('SpokesmanRefMgr', 'getAllRefs') as Durations[] | undefined) ?? [];
    const hours = ((ban === Ban.Chat ? row?.shutupT : row?.restrictionT) ?? 0) / 60;
    const send = ban === Ban.Chat ? 'sendSpokesmanShutup' : 'sendSpokesmanRestriction';
    UIHelper.showConfirmView(StringUtil.format(question, name, hours), () =>
      callByName('SpokesmanProxy', send, playerId),
    );
  }
}
