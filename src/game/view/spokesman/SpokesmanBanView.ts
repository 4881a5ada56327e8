/**
 * Dialog for a player whom the spokesman (代言人), the wealthiest player, has banned from the chat or from sending
 * flowers. In return, the banned player can play pranks on the spokesman.
 */
import { InteractionOptionRefMgr } from '../../../core/config/InteractionOptionRefMgr';
import { Hour, Minute } from '../../../core/defs/Constants';
import { GameUtil } from '../../../core/util/GameUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { SpokesmanBanViewUI } from '../../../gen/ui/ui/spokesman/SpokesmanBanViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { Ban, lengthOf } from '../../../model/spokesman/SpokesmanInfoVO';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ChatInteractItem } from '../chat/item/ChatInteractItem';
import { countDown, stopCountDown } from '../common/countDown';

declare global {
  interface ScreenArgs {
    /**
     * `time` is the time left until the ban ends, in milliseconds. If the value is larger than the length of a whole
     * ban, it is the timestamp at which the ban began.
     */
    SpokesmanBanView: readonly [time: number | bigint, kind: Ban, ...more: unknown[]];
  }
}

/** Types of pranks that players can play on the spokesman. */
const TRICKS = [3, 4];
const CELL = 149;
const GAP = 8;

export class SpokesmanBanView extends BaseMediator<SpokesmanBanViewUI> {
  static override readonly NAME = 'SpokesmanBanView';
  override readonly layout = SpokesmanBanViewUI;

  override init() {
    super.init();
    this.toDialog(true, false);
  }

  override onInitUI() {
    this.draw();
  }

  override onReopen() {
    this.draw();
  }

  /** Closes the dialog if the spokesman lifts the ban. */
  protected override readonly reactions: Reactions = {
    [CmdCode.SpokesmanPermissionCancelBc]: () => {
      const { bannedChatTime, bannedRestrictionTime } = SpokesmanProxy.re.infoVO;
      const left = this.ban[1] === Ban.Chat ? bannedChatTime : bannedRestrictionTime;
      if (!left) this.destroy();
    },
  };

  private get ban() {
    return this.getArgs<'SpokesmanBanView'>();
  }

  private draw() {
    const { view } = this;
    const [given, kind] = this.ban;
    const time = Number(given);
    // If `time` is longer than a whole ban, it is a date: when the ban began. Otherwise, it is the time left.
    const end = time > lengthOf(kind) ? time + lengthOf(kind) : TimerUtils.serverTime + time;
    view.imgBan1.visible = kind === Ban.Chat;
    view.imgBan2.visible = kind === Ban.Contact;
    const label = kind === Ban.Chat ? view.lbBan1 : view.lbBan2;
    // The dialog may have shown the other type of ban before.
    for (const other of [view.lbBan1, view.lbBan2]) stopCountDown(other);
    countDown(label, end, () => timer.callLater(this, this.destroy), kind === Ban.Chat ? chatText : contactText);
    this.showTricks();
  }

  private showTricks() {
    const { list } = this.view;
    const { playerId = 0, playerName: name = '', serverId = 0 } = SpokesmanProxy.re.curVO ?? {};
    const { it } = InteractionOptionRefMgr;
    const options = TRICKS.flatMap((trick) => it.getInteractionOptionRefs(trick).slice(0, 1));
    const records = options.map(({ optionId: operationId }) => ({
      player: { playerId, name, serverId },
      operationId,
      isSpokesmanBan: true,
    }));
    list.width = records.length * (CELL + GAP) - GAP;
    GameUtil.setList(list, records, ChatInteractItem);
  }
}

const within = (left: number) => `${Math.floor(left / Hour)}小时${Math.floor((left % Hour) / Minute)}分内`;
const chatText = (left: number) => `被代言人降下禁言惩罚，${within(left)}无法在世界聊天发送消息`;
const contactText = (left: number) => `被代言人禁止往来惩罚，${within(left)}无法收到和赠送其他玩家鲜花篮与鲜花`;
