/**
 * Tab page for finding friends: shows players recommended by the server, and searches for a name on a chosen server.
 */
import { FriendListType } from '../../../../core/defs/FriendListType';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { FriendAddBoxUI } from '../../../../gen/ui/ui/friend/FriendAddBoxUI';
import { AccountManager } from '../../../../login/account/AccountManager';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { FriendProxy } from '../../../../model/friend/FriendProxy';
import { serverName } from '../../../../model/kfRankActivity/serverName';
import { GlobalData } from '../../../../model/player/GlobalData';
import { GameMgr } from '../../../../model/session/GameMgr';
import { CmdRemoteFunction } from '../../../../runtime/net/protocol/enums';
import { RemoteProxy } from '../../../../runtime/net/RemoteProxy';
import { FriendAddItem } from '../item/FriendAddItem';
import { FriendServerItem } from '../item/FriendServerItem';

/**
 * Shows one of two lists held by FriendProxy, and the field type says which. A search switches
 * type and redraws by itself. The request for recommendations doesn't wait for the reply, so
 * refresh must be called from outside once the players are there. The chosen server affects the
 * search but not the recommendations.
 */
const { Recommend, Search } = FriendListType;

export class FriendAddBox extends FriendAddBoxUI {
  override $varName = 'FriendAddBox';
  private type = Recommend;
  private servers: number[] = [];
  /**
   * Starts as the server of the login, or 0 if there is none. Later it holds the server chosen for
   * the search.
   */
  private serverId = AccountManager.ins().getLoginServer()?.id ?? 0;

  constructor() {
    super();
    const { playerId } = GlobalData.player;
    // Leaves out the player's own server, which is then put in front, so that it comes first and
    // isn't listed twice.
    const others = RemoteProxy.re.getGroupServerIds(CmdRemoteFunction.KuaFuChat).filter((id) => id !== this.serverId);
    this.servers = [this.serverId, ...others];
    this.lbOwnId.text = `我的编号 ${playerId}`;
    const on = (button: Node, run: (event: PointerEvent) => unknown) => button.on(NodeEvent.Tap, this, run);
    on(this.btnSearch, this.search);
    on(this.btnRefresh, this.recommend);
    on(this.btnAll, this.applyToAll);
    on(this.btnCopy, () => GameMgr.it.copyText2Clipboard(String(playerId)));
    on(this.boxServer, () => {
      this.boxServers.visible = !this.boxServers.visible;
    });
    // Needs servers to be filled, because it also draws the server list.
    this.chooseServer(this.serverId);
    this.recommend();
  }

  /**
   * Sets up the server list anew on each choice, so that the tick moves to the new server. A tap
   * on a server leads back here with the id at that index, and this also closes the list.
   */
  private chooseServer(serverId: number) {
    this.serverId = serverId;
    this.lbServer.text = serverName(serverId);
    this.boxServers.visible = false;
    GameUtil.setSelectableList(
      this.listServer,
      this.servers,
      FriendServerItem,
      (index: number) => this.chooseServer(this.servers[index]),
      (index: number) => this.servers[index] === this.serverId,
    );
  }

  refresh() {
    const players = FriendProxy.re.getList(this.type);
    GameUtil.setList(this.listPlayer, players, FriendAddItem);
    EmptyTip.checkTip(!players.length, Lang.languageFriend.friendNoRecommend, this.listPlayer);
    // An empty list makes the button gray too, since every returns true for an empty array.
    this.btnAll.gray = players.every(({ hadApplied }) => hadApplied);
  }

  /**
   * Switches the type before the reply comes, so a refresh in the meantime already shows the list
   * of recommendations.
   */
  private recommend() {
    this.type = Recommend;
    FriendProxy.re.requestRecommendList();
  }

  /** Searches for a player by name. Leaves the list unchanged if nobody is found. */
  private async search() {
    const name = this.inputName.text.trim();
    // A name that is empty or just spaces brings back the recommendations.
    if (!name) return this.recommend();
    // A failed request is treated like a search that found nobody.
    const isFound = await FriendProxy.re.requestFriendFind(name, this.serverId).catch(() => false);
    // The page may have been closed during the wait, and then its list must no longer be touched.
    if (!isFound || this.destroyed) return;
    this.type = Search;
    this.refresh();
  }

  private applyToAll() {
    // Asks just those who haven't been asked yet: with five players listed and two already asked,
    // three requests go out in one call. If nobody is left, a tip appears instead.
    const players = FriendProxy.re.getList(this.type).filter(({ hadApplied }) => !hadApplied);
    if (!players.length) return UIHelper.showTips(Lang.zz113);
    FriendProxy.re.sendFriendApplyOneKey(players.map((info) => info.getCmdPlayerServerVO));
  }
}
