/**
 * Screen where the player chooses a game server: groups of servers are on the left, the servers of a group on the
 * right.
 */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { escapeMarkup, Handler } from '../../../engine';
import { ServerListViewUI } from '../../../gen/ui/ui/login/ServerListViewUI';
import { AccountManager } from '../../../login/account/AccountManager';
import { ServersVO } from '../../../login/account/ServersVO';
import type { ServerVO } from '../../../login/account/ServerVO';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ServerGroupItem } from './item/ServerGroupItem';
import { ServerItem } from './item/ServerItem';

/** Index of the group with the recommended servers. */
const RECOMMENDED = 1;

/**
 * Two linked lists drive this screen, both fed by `AccountManager`. Selecting a group runs
 * `showGroup`, which refills the server list, and selecting a server runs `onSelectServer`. An
 * enabled server is stored as the login server and the screen closes; a disabled one only brings
 * up a message.
 */
export class ServerListView extends BaseMediator<ServerListViewUI> {
  static override readonly NAME = 'ServerListView';
  override readonly layout = ServerListViewUI;

  override onInitUI() {
    const { listServerItem: groups, listServer: servers } = this.view;
    groups.itemRender = ServerGroupItem;
    groups.renderHandler = (cell: ServerGroupItem, index: number) =>
      cell.setData(groups.array[index], index === groups.selectedIndex);
    groups.selectHandler = Handler.build(this, this.showGroup);
    servers.itemRender = ServerItem;
    servers.renderHandler = (cell: ServerItem, index: number) => cell.setData(servers.array[index]);
    servers.selectHandler = Handler.build(this, this.onSelectServer);
    groups.array = AccountManager.ins().getServerName();
    // Comes last, since `showGroup` reads the group array and fills a server list that must
    // already have its renderer and handler.
    groups.selectedIndex = RECOMMENDED;
  }

  private showGroup(index: number) {
    const { listServerItem, listServer, imageTips, lableTips } = this.view;
    const accounts = AccountManager.ins();
    const all = accounts.getVerServerList(listServerItem.array[index]);
    imageTips.visible = !all.length;
    lableTips.text = Lang.xf65;
    // An index kept from the previous group would point at an unrelated server in the new list.
    listServer.selectedIndex = -1;
    // Indexes count only the servers that pass this filter: if the second of three is hidden,
    // index 1 means the third. `onSelectServer` therefore looks servers up in this array, not in
    // the whole group.
    listServer.array = all.filter((server) => accounts.isServerShow(server));
    listServer.scrollBar.value = 0;
  }

  private onSelectServer(index: number) {
    const server: ServerVO | undefined = this.view.listServer.array[index];
    // Index -1, which stands for no selection, finds no server and ends here.
    if (!server) return;
    if (!AccountManager.ins().isServerEnable(server)) {
      // Otherwise another tap on the same server wouldn't show the message again.
      this.view.listServer.selectedIndex = -1;
      return UIHelper.showTips(escapeMarkup(server.warning) || Lang.p511);
    }
    // Must precede the notification below, because `LoginView` answers it by reading the login
    // server again to show its name and state.
    AccountManager.ins().setLoginServer(server);
    ServersVO.curServer = server;
    this.destroy();
    this.sendNotification(NotifyName.ON_REFRESH_CHAPTER);
  }
}
