/** Shows the owner of a visited manor: portrait, name, merchant rank and power. */
import { PlayerIdentityRefMgr } from '../../../../../core/config/PlayerIdentityRefMgr';
import { Lang } from '../../../../../core/text/Lang';
import { MathUtil } from '../../../../../core/util/MathUtil';
import { ManorPlayerInfoUI } from '../../../../../gen/ui/ui/manor/item/ManorPlayerInfoUI';
import type { FriendInfo } from '../../../../../model/friend/FriendInfo';

/**
 * Copies one player's record into the labels and the portrait; only the rank's name needs a
 * lookup, by `identityId`.
 */
export class ManorPlayerInfo extends ManorPlayerInfoUI {
  override $varName = 'ManorPlayerInfo';

  setData({ nickname, identityId, power, personality }: FriendInfo) {
    this.txtPlayerName.text = nickname;
    // An identity without a row leaves the label empty.
    this.txtPlayerIdentity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityId)?.name ?? '';
    this.txtPlayerPower.text = `${Lang.p411}:${MathUtil.brief(power)}`;
    // The portrait is drawn from the record's `personality`, not from the player's id.
    this.viewPlayerHead.setData(personality);
  }
}
