/** Dialog with actions for another player: pranks, and for players of the same server also flowers and more. */
import { InteractionOptionRefMgr } from '../../../core/config/InteractionOptionRefMgr';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import type { CmdOtherPlayerDescVO } from '../../../gen/proto/friend_pb';
import { ChatInteractDialogUI } from '../../../gen/ui/ui/chat/ChatInteractDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { IndustryProxy } from '../../../model/building/IndustryProxy';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { sendFlowers } from '../friend/sendFlowers';
import { bringBasket } from '../shopFlowers/bringBasket';
import { ChatInteractItem, type Interaction } from './item/ChatInteractItem';
import { SpokesmanBans } from './SpokesmanBans';

declare global {
  interface ScreenArgs {
    /** Player who gets the pranks or flowers. Players on another server, or without `serverId`, get only pranks. */
    ChatInteractDialog: Interaction['player'];
  }
}

/**
 * Full height, with both optional boxes on screen. `show` subtracts hidden boxes from this
 * constant and not from the current height, so opening the dialog again doesn't shrink it twice.
 */
const HEIGHT = 496;

/**
 * `show` draws everything for the player in the arguments, both on the first opening and on each
 * reopening, then requests that player's description. The reply comes back through `reactions` and
 * fills `info`, which `cooperate` needs.
 */
export class ChatInteractDialog extends BaseMediator<ChatInteractDialogUI> {
  static override readonly NAME = 'ChatInteractDialog';
  override readonly layout = ChatInteractDialogUI;

  /**
   * Stays null from the start of `show` until the server's description of the current player
   * arrives.
   */
  private info: CmdOtherPlayerDescVO | null = null;
  private bans!: SpokesmanBans;

  override onInitUI() {
    const { view } = this;
    // Passes `this` as the caller, so a method such as `cooperate` can be given without binding
    // it.
    const on = (button: Node, run: (event: PointerEvent) => unknown) => button.on(NodeEvent.Tap, this, run);
    on(view.btnHelp, () => UIHelper.showSysDescView(eSysType.friendInteracr));
    on(view.btnCooperate, this.cooperate);
    on(view.btnGift, ({ target }) => bringBasket(this.player.playerId, this.player.serverId ?? 0, target));
    on(view.btnFlower, ({ target }) => {
      const { playerId, name, serverId = 0 } = this.player;
      sendFlowers({ playerId, nickname: name, serverId }, target);
    });
    // Must exist before `show` runs, which uses it. It gets a function instead of a player, so
    // each tap and each redraw reads the arguments anew.
    this.bans = new SpokesmanBans(view, () => this.player);
    this.show();
  }

  override onReopen() {
    this.show();
  }

  private get player() {
    return this.getArgs<'ChatInteractDialog'>();
  }

  private show() {
    const { view, player } = this;
    const { playerId, name, serverId } = player;
    // Drops the description of the previous player. Without this, a tap on the cooperate button
    // before the new reply could invite the wrong person.
    this.info = null;
    view.lbName.text = name;
    // A `serverId` of 0 counts as the same server, but a missing one doesn't: 0 gives true,
    // undefined gives false, and any other number is decided by `isSameServer`.
    const isNear = serverId === 0 || (!!serverId && FriendProxy.re.isSameServer(serverId));
    this.bans.show();
    view.boxCoop.visible = isNear;
    view.spokesmanBox.visible = isNear && this.bans.isAllowed;
    // Takes the height of each hidden box off the dialog. If the only hidden box were 100 high,
    // the dialog would be 496 - 100 = 396 high.
    const hidden = [view.boxCoop, view.spokesmanBox].filter(({ visible }) => !visible);
    view.height = HEIGHT - hidden.reduce((sum, { height }) => sum + height, 0);
    if (!view.boxCoop.visible) view.spokesmanBox.y = view.boxCoop.y;
    this.showTricks();
    this.showFlowers();
    FriendProxy.re.sendOtherPlayerDesc(playerId, serverId);
  }

  private showTricks() {
    const tricks = InteractionOptionRefMgr.it.getAllInteractionRef();
    const rows = tricks.map(({ refId }): Interaction => ({ player: this.player, operationId: refId }));
    GameUtil.setList(this.view.listTricks, rows, ChatInteractItem);
  }

  private showFlowers() {
    // Without flower information the count is 0, and a negative count is also shown as 0.
    const free = IndustryProxy.re.getFlowerInfoVO()?.getFreeTimer() ?? 0;
    this.view.lbFree.text = `免费×${Math.max(0, free)}`;
  }

  private cooperate({ target }: PointerEvent) {
    // A tap before the reply has arrived does nothing. Once it's there, a player who isn't a
    // friend only leads to a tip.
    if (!this.info) return;
    if (!this.info.friend) return UIHelper.showTips(Lang.w84);
    ViewMgr.it.pushFrom(target, 'InviteDialog', this.info);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.OtherPlayerDesc]: ([card]) => {
      // Ignores replies about other players, which screens behind this dialog may have requested.
      if (card?.playerId === this.player.playerId) this.info = card;
    },
    [CmdCode.BuildingFlowerSend]: () => this.showFlowers(),
    [CmdCode.PrankOther]: () => this.showTricks(),
    // This broadcast can concern other players too, so the list is drawn again only if the target
    // is the player of this client.
    [CmdCode.PlayerPrankBc]: ({ targetId }) => {
      if (targetId === GlobalData.player.playerId) this.showTricks();
    },
    ...onAny(SpokesmanBans.news, () => this.bans.show()),
  };
}
