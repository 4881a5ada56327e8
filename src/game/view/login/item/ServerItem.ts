/** List entry for a game server, with its name, its state, and the level of the player's role on it. */
import { Lang } from '../../../../core/text/Lang';
import { ServerItemUI } from '../../../../gen/ui/ui/login/ServerItemUI';
import { AccountManager } from '../../../../login/account/AccountManager';
import { EServerCommend } from '../../../../login/account/EServerCommend';
import { EServerStatus } from '../../../../login/account/EServerStatus';
import type { ServerVO } from '../../../../login/account/ServerVO';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { GameConfig } from '../../../../runtime/boot/GameConfig';
import { stateIcon } from '../stateIcon';
import { showSponsorFrame } from './showSponsorFrame';

/**
 * Fills one entry from a server's record, and can be called again with another server because each
 * call sets or hides every part. The small badge comes from `tagOf`, the state icon from
 * `stateIcon`, and the frame from `showSponsorFrame`.
 */
export class ServerItem extends ServerItemUI {
  setData(row: ServerVO) {
    const { labelName, lbLv, imgNew, imgState, boxTitle } = this;
    const accounts = AccountManager.ins();
    // The account manager's record wins over the row that the list passes in. The row is only the
    // fallback for an unknown id.
    const server = accounts.getServerById(row.id) ?? row;
    const tag = tagOf(server);
    imgNew.visible = !!tag;
    if (tag) imgNew.skin = PathUtil.getServerIcon(tag);
    labelName.font = GameConfig.defaultTTF;
    labelName.text = server.gmName || server.name;
    const level = accounts.getLvByServerId(server.id);
    // Without a role the level isn't above 0, and the label stays empty.
    lbLv.text = level > 0 ? level + Lang.hx22 : '';
    imgState.skin = stateIcon(server.state);
    showSponsorFrame(boxTitle, server.gmServerStyle, 298, -13);
  }
}

function tagOf({ commend, newStatus }: ServerVO) {
  // A server that is both recommended and new shows only the recommended badge.
  if (commend === EServerCommend.Commend) return 'bq_jian';
  return newStatus === EServerStatus.New ? 'bq_xin' : '';
}
