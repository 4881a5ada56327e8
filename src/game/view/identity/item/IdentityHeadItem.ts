/** Portrait of a player with its frame and VIP icon. Used wherever a player is shown. */
import { hideOldPictures } from '../../../../engine';
import { IdentityHeadItemUI } from '../../../../gen/ui/ui/identity/item/IdentityHeadItemUI';
import { CommonProxy } from '../../../../model/common/CommonProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import type { Personality } from '../../../../model/player/PlayerData';
import { PlayerProxy } from '../../../../model/player/PlayerProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { CmdPlayerPersonalityType } from '../../../../runtime/net/protocol/enums';

/** Frame for players who haven't chosen one. */
const PLAIN_FRAME = 'ui/common/avatar_frame.png';

export class IdentityHeadItem extends IdentityHeadItemUI {
  override $varName = 'IdentityHeadItem';

  setData(personality: readonly Personality[]) {
    const idOf = (type: CmdPlayerPersonalityType) => PlayerProxy.re.getPersonalityId(personality, type);
    this.setDataById(idOf(CmdPlayerPersonalityType.avatar), idOf(CmdPlayerPersonalityType.avatarFrame));
  }

  setDataById(avatarId: number, frameId: number) {
    this.imgHead.skin = PathUtil.getHeadImgUrl(avatarId);
    this.imgFrame.skin = PathUtil.getHeadFrameUrl(frameId) || PLAIN_FRAME;
    hideOldPictures(this);
  }

  /** Shows the player's VIP icon, unless they hide it. */
  setVip(level = GlobalData.player.vipLevel, playerId = GlobalData.player.playerId) {
    const isHidden = CommonProxy.re.getVipCustomerHeadPlayerId(playerId);
    this.imgVip.skin = isHidden ? '' : PathUtil.getHeadVip(level);
  }
}
