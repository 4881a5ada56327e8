/** List entry for a group of servers, shown as a tab of the server list. */
import { ServerGroupItemUI } from '../../../../gen/ui/ui/login/ServerGroupItemUI';
import { AccountManager } from '../../../../login/account/AccountManager';
import { showSponsorFrame } from './showSponsorFrame';

export class ServerGroupItem extends ServerGroupItemUI {
  setData(name: string, isSelected: boolean) {
    const { btnTab, imgNew, boxTitle } = this;
    const accounts = AccountManager.ins();
    btnTab.label = name;
    btnTab.selected = isSelected;
    imgNew.visible = accounts.isServerCommend(name);
    showSponsorFrame(boxTitle, accounts.getServerSponsorshipRefId(name), 120, 50);
  }
}
