/**
 * Badges (red dots) of the player profile: for titles that can be activated, and for new portraits, frames and chat
 * bubbles.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { RPPath } from '../../../core/defs/RPPath';
import { eRpSkinType } from '../../../framework/RPFactory';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';

/**
 * Switches the badges on the profile's tabs according to what `PlayerProxy` reports as new. Each
 * check sets all four badges from the current state, so it can be repeated after any change.
 */
const { avatar, avatarFrame, chatBubble } = CmdPlayerPersonalityType;

class PersonalCtrl extends RPBaseCtrl {
  checkNewPersonality() {
    // Has to build the same path as `IdentityTabItem.setData`, from the player prefix and the
    // badge ID. Otherwise a tab would be bound to a path that isn't switched here.
    const pathOf = (id: string) => RPPathMgr.p2(RPPathMgr.prePath(eFnId.player), id);
    this.toggle(PlayerProxy.re.isNewTitle(), pathOf(RPPath.Change_Title));
    for (const [type, id] of [
      [avatar, RPPath.Change_Avatar],
      [avatarFrame, RPPath.Change_AvatarFrame],
      [chatBubble, RPPath.Change_ChatBubble],
    ] as const)
      this.toggle(PlayerProxy.re.isNewPersonalityByType(type), pathOf(id), { skinType: eRpSkinType.newType });
  }
}

export const personalCtrl = new PersonalCtrl();
