/** Player card: dialog about another player, with their outfits and buttons for chatting, flowers, visits and more. */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { hearTaps } from '../../../core/util/listBinding';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Node, NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdOtherPlayerDescVO } from '../../../gen/proto/friend_pb';
import type { ScreenName } from '../../../gen/screens';
import { OtherPlayerDescDialogUI } from '../../../gen/ui/ui/friend/OtherPlayerDescDialogUI';
import { AccountManager } from '../../../login/account/AccountManager';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { Opening } from '../../../mg/view/common/screenArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { IndustryProxy } from '../../../model/building/IndustryProxy';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { DressProxy } from '../../../model/dress/DressProxy';
import { FriendDeed } from '../../../model/friend/deeds';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GameMgr } from '../../../model/session/GameMgr';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { bringBasket } from '../shopFlowers/bringBasket';
import { type PlayerAction, PlayerActionItem } from './item/PlayerActionItem';
import { type PlayerFact, PlayerFactItem } from './item/PlayerFactItem';
import { sendFlowers } from './sendFlowers';

/**
 * Requests a player's card and stays hidden until the matching reply arrives. That reply is stored
 * and drawn in parts: fixed details once, friendship buttons and action buttons again whenever
 * something they depend on changes. Later events update the stored card before the redraw, so
 * handlers and buttons work from the same data. Which actions are offered depends on friendship,
 * on whether both players share a server, and on the viewer's own role.
 */
declare global {
  interface ScreenArgs {
    OtherPlayerDescDialog: readonly [playerId: number, serverId?: number];
  }
}

/** Height of the dialog without action buttons, in layout pixels. */
const WITHOUT_ACTIONS = 870;
/** Height of a row of action buttons, in layout pixels. */
const ACTION = 96;
/**
 * Buttons per row, used to turn the number of actions into a dialog height.
 */
const IN_A_ROW = 4;
/** Index for the player's outfit from the guild's night tour. It is listed before the saved outfits. */
const NIGHT_TOUR = -1;

export class OtherPlayerDescDialog extends BaseMediator<OtherPlayerDescDialogUI> {
  static override readonly NAME = 'OtherPlayerDescDialog';
  override readonly layout = OtherPlayerDescDialogUI;

  /**
   * Null until the first matching reply. The buttons can be wired up earlier than that, so the
   * handlers check for it.
   */
  private card: CmdOtherPlayerDescVO | null = null;
  private sameServer = true;

  override onInitUI() {
    const { boxCard, btnAdd, btnDelete, btnBlack, btnChat, lbName, boxId, listFacts, listActions } = this.view;
    boxCard.visible = false;
    btnAdd.on(NodeEvent.Tap, this, this.onAdd);
    btnDelete.on(NodeEvent.Tap, this, this.onDelete);
    btnBlack.on(NodeEvent.Tap, this, this.onBlack);
    btnChat.on(NodeEvent.Tap, this, this.onChat);
    lbName.on(NodeEvent.Tap, this, () => GameMgr.it.copyText2Clipboard(this.card?.nickname ?? ''));
    boxId.on(NodeEvent.Tap, this, () => GameMgr.it.copyText2Clipboard(String(this.card?.playerId ?? '')));
    hearTaps(listFacts, (index) => {
      // The third element of a fact is the text to copy. Facts without one, or with an empty one
      // such as the guild of a player who has none, ignore the tap.
      const [, , copied] = listFacts.array[index] as PlayerFact;
      if (copied) GameMgr.it.copyText2Clipboard(copied);
    });
    // Looks the action up at the time of the tap, because showActions replaces the whole array.
    hearTaps(listActions, (index, event) => this.actions[index].run(event.target as Node));
    this.ask();
  }

  override onReopen() {
    this.ask();
  }

  /** The number of action buttons depends on the other player. */
  override get awaitsContent() {
    // Becomes false with the first card and stays so, as the card is never set back to null.
    return !this.card;
  }

  private ask() {
    const [playerId, serverId] = this.getArgs<'OtherPlayerDescDialog'>();
    // The reply doesn't come back here but through the reactions, where take handles it.
    FriendProxy.re.sendOtherPlayerDesc(playerId, serverId);
  }

  protected override readonly reactions: Reactions = {
    // The reply is a pair: the card, and whether that player is on the same server.
    [CmdCode.OtherPlayerDesc]: (reply) => this.take(...reply),
    [CmdCode.FriendApply]: (reply) => {
      // Requests can also go to other players, so only one for the player on this card marks it as
      // applied.
      if (this.card?.playerId !== reply.playerId) return;
      this.card.isApply = true;
      this.showFriendship(this.card);
    },
    // Sending a basket changes the number left and the mark for players who have got one, both of
    // which are on a button.
    [CmdCode.BuildingFlowerSend]: () => this.showActions(),
    [NotifyName.FRIEND_OPERATE]: () => this.followFriendship(),
  };

  /** Shows the data of the player. Ignores data of other players, which a screen behind this dialog has requested. */
  private take(card: CmdOtherPlayerDescVO | undefined, sameServer: boolean) {
    // Compares with the arguments and not with the stored card, which is still null the first time
    // and may belong to another player after a reopening.
    if (!card || card.playerId !== this.getArgs<'OtherPlayerDescDialog'>()[0]) return;
    this.card = card;
    this.sameServer = sameServer;
    const { view } = this;
    const isHidden = CommonProxy.re.getVipCustomerHeadPlayerId(card.playerId);
    view.boxCard.visible = true;
    view.lbName.text = card.nickname;
    view.lbId.text = `ID ${card.playerId}`;
    // Players who hide their VIP level get no badge.
    view.imgVip.skin = isHidden ? '' : PathUtil.getHeadVip(card.vipLevel);
    view.title.setTitle(card.designationRefId, card.playerId);
    view.viewStarTitle.setOtherData(card.popularityLevel);
    // The star title reacts to taps only for players on the same server.
    view.viewStarTitle.mouseEnabled = sameServer;
    view.stand.setOutfits(outfitsOf(card), card.favoriteIndex);
    GameUtil.setList(view.listFacts, factsOf(card), PlayerFactItem);
    this.showFriendship(card);
    this.showActions();
  }

  /**
   * A friend gets the buttons for deleting and chatting, anybody else the one for adding. The note
   * about a sent request appears in addition to the add button, not in its place.
   */
  private showFriendship({ friend, isApply }: CmdOtherPlayerDescVO) {
    const { btnAdd, btnDelete, btnChat, lbApplied } = this.view;
    btnDelete.visible = btnChat.visible = friend;
    btnAdd.visible = !friend;
    lbApplied.visible = !friend && isApply;
  }

  /** Updates the buttons if the other player accepts a friend request or ends the friendship while the card is open. */
  private followFriendship() {
    const { card } = this;
    if (!card) return;
    // The notification brings no data, so the proxy's list decides. The card is changed in place,
    // so an action created earlier reads the new value too.
    card.friend = !!FriendProxy.re.getFriendInfo(card.playerId);
    this.showFriendship(card);
    // The button for sending flowers exists only for friends, so the actions have to be rebuilt as
    // well.
    this.showActions();
  }

  // ---- action buttons

  private actions: PlayerAction[] = [];

  /**
   * Builds the actions from scratch. A condition that fails leaves a false value in the array, and
   * the filter at the end removes it; the order in the array is the order on screen.
   */
  private showActions() {
    const { card } = this;
    if (!card) return;
    const flowers = IndustryProxy.re.getFlowerInfoVO();
    // A negative count of free baskets is shown as 0.
    const free = Math.max(0, flowers.getFreeTimer());
    // The same player in the two forms that the target screens take: an object with the name, and
    // a tuple of ids.
    const who = { playerId: card.playerId, name: card.nickname, serverId: card.serverId };
    const ids = [card.playerId, card.serverId] as const;
    this.actions = [
      card.friend && { name: '赠 花', sign: 'ui/item/200127.png', run: (from: Node) => sendFlowers(card, from) },
      {
        name: '花 篮',
        sign: 'ui/common/flower.png',
        count: flowers.isAlreadyGive(card.playerId) ? '已赠' : `×${free}`,
        run: (from: Node) => bringBasket(...ids, from),
      },
      opens('ChatInteractDialog', '互 动', 'ui/common/heart.png', who),
      opens('FriendMakeMoneyDialog', '店 铺', 'ui/common/icon_coin.png', ids),
      opens('OtherBattleTalentDialog', '门 客', 'ui/common/icon_power.png', ids),
      opens('OtherHomeView', '府 邸', 'ui/common/home.png', [card]),
      this.sameServer && {
        name: '收藏穿搭',
        sign: 'ui/common/icon_jade.png',
        run: () => this.saveOutfit(),
      },
      this.sameServer && {
        name: '研 制',
        sign: 'ui/common/icon_ticket.png',
        // Players on the same server see this button even if they aren't friends, and the tap then
        // explains what is missing. Friendship is read at the tap, not when the button is built.
        run: (from: Node) => {
          if (card.friend) ViewMgr.it.pushFrom(from, 'InviteDialog', card);
          else UIHelper.showTips(Lang.w84);
        },
      },
      this.sameServer &&
        SpokesmanProxy.re.isSpokesman &&
        opens('ChatSpokesmanDialog', '代言人', 'ui/common/icon_fame.png', who),
    ].filter((action) => !!action);
    GameUtil.setList(this.view.listActions, this.actions, PlayerActionItem);
    // The list has between 5 and 9 actions. A stranger on another server has 5, which makes 2 rows
    // and a height of 870 + 2 × 96 = 1062; all 9 make 3 rows and 1158.
    this.view.height = WITHOUT_ACTIONS + Math.ceil(this.actions.length / IN_A_ROW) * ACTION;
  }

  private saveOutfit() {
    // Takes the outfit that the stand shows at this moment, which needn't be the favorite one.
    // Without clothes there is nothing to save.
    const clothes = this.view.stand.outfit?.look?.clothingRefId;
    if (!this.card || !clothes?.length) return;
    DressProxy.re.sendOtherPlayerClothingSave(this.card.playerId, clothes);
  }

  private onAdd() {
    if (!this.card) return;
    FriendProxy.re.requestFriendApply(this.card.playerId, this.card.serverId);
  }

  private onDelete() {
    this.confirm(Lang.languageFriend.friendConfirmDelete, FriendDeed.Delete);
  }

  private onBlack() {
    this.confirm(Lang.languageFriend.friendConfirmBlack, FriendDeed.Ban);
  }

  /**
   * Shared by deleting and blocking, which differ only in the question and the deed.
   */
  private confirm(question: string, deed: FriendDeed) {
    if (!this.card) return;
    // Reads the ids before asking, so the deed applies to the player in question even if the card
    // changes while the question is open.
    const { playerId, serverId } = this.card;
    UIHelper.showConfirmView(question, () => {
      // Closes the card before sending, since it is of no more use once the player has confirmed.
      this.destroy();
      FriendProxy.re.requestFriendOpera(deed, [{ playerId, serverId }]);
    });
  }

  private onChat({ target }: PointerEvent) {
    const { card } = this;
    // Checks friendship before the chat function itself, so a stranger gets the tip about
    // friendship first.
    if (!card?.friend) return UIHelper.showTips(Lang.y7);
    if (!OpenMgr.checkTipsOpen(eFnId.privateChat)) return;
    // The tapped node belongs to this dialog, so it is handed over before the dialog is destroyed.
    // The card is held in a local constant and can still be used afterwards to start the chat.
    BeMgr.it.bindView('ChatDialogView', BeTransVO.create(target));
    this.destroy();
    FriendUtil.chatSomeone1(card, card.playerId);
  }
}

/**
 * Makes an action that opens a screen from the tapped button. The type parameter ties the
 * arguments to the screen, so a wrong tuple fails to compile.
 */
function opens<Screen extends ScreenName>(
  screen: Screen,
  name: string,
  sign: string,
  ...args: Opening<Screen>
): PlayerAction {
  return { name, sign, run: (from) => ViewMgr.it.pushFrom(from, screen, ...args) };
}

function outfitsOf({ customizeInfo, guildNoctivagantClothingId: clothes }: CmdOtherPlayerDescVO) {
  // Without night tour clothes, the saved outfits are used as they are.
  if (!clothes.length) return customizeInfo;
  const night = { index: NIGHT_TOUR, name: Lang.kk28, look: { clothingRefId: clothes } };
  // Builds a new array, so the card keeps its own list. The cast is needed because the literal has
  // only an index, a name and a look.
  return [night as (typeof customizeInfo)[number], ...customizeInfo];
}

/**
 * Builds the rows in a fixed order, with the guild last. The guild row shows a substitute text if
 * the name is empty, but passes the real name as the text to copy.
 */
function factsOf(card: CmdOtherPlayerDescVO): PlayerFact[] {
  // A server id of 0 or none stands for the server the viewer is logged in to. If that is unknown
  // as well, 0 is used.
  const serverId = card.serverId || (AccountManager.ins().getLoginServer()?.id ?? 0);
  return [
    ['等级', String(card.level)],
    ['身份', PlayerIdentityRefMgr.it.getPlayerIdentityRefById(card.identityRefId)?.name ?? ''],
    ['势力', MathUtil.brief(card.power)],
    ['进账', `${MathUtil.brief(card.makeMoneySpeed)}/${Lang.p159}`],
    ['魅力', String(card.charm)],
    ['区服', AccountManager.ins().getServerNameById(serverId, 4)],
    ['商会', card.guildName || Lang.p422, card.guildName],
  ];
}
