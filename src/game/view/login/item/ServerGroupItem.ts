/** A group of servers, as a tab of the server list. */
import { ServerGroupItemUI } from '../../../../gen/ui/ui/login/ServerGroupItemUI';
import { AccountManager } from '../../../../login/account/AccountManager';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { showSponsorFrame } from './showSponsorFrame';

const looks = {
  on: { skin: 'dl_xq_an1', fontSize: 28, color: '#fff3d6' },
  off: { skin: 'dl_xq_an2', fontSize: 24, color: '#5a3a22' },
};

export class ServerGroupItem extends ServerGroupItemUI {
  setData(name: string, isSelected: boolean) {
    const { labName, imgBg, imgNew, boxTitle } = this;
    const accounts = AccountManager.ins();
    const { skin, ...text } = looks[isSelected ? 'on' : 'off'];
    imgBg.skin = PathUtil.getServerIcon(skin);
    Object.assign(labName, text, { text: name });
    imgNew.visible = accounts.isServerCommend(name);
    showSponsorFrame(boxTitle, accounts.getServerSponsorshipRefId(name), 120, 50);
  }
}
