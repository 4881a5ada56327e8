/** Shows a player of this server in a container, in the clothes she wears now: `update(playerId)`. */
import type { Reactions } from '../../../../framework/Mediator';
import { SMediator } from '../../../../mg/view/common/SMediator';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { FriendProxy } from '../../../../model/friend/FriendProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { CmdCode } from '../../../../runtime/net/CmdCode';

export class PlayerShowScript extends SMediator {
  static override readonly NAME = 'PlayerShowScript';

  private playerId = 0;

  /** Nobody stands there for 0, and until her clothes are known. */
  update(playerId: number) {
    if (playerId === this.playerId) return;
    this.playerId = playerId;
    this.view.destroyChildren();
    if (playerId === GlobalData.player.playerId) DressHelper.putModelWithClothes(this.view);
    else if (playerId) FriendProxy.re.reqOtherPlayerModel(playerId);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.OtherPlayerModel]: ({ playerId, look }) => {
      // Others ask for players of their own.
      if (playerId === this.playerId) DressHelper.putModelWithClothes(this.view, look?.clothingRefId ?? []);
    },
  };
}
