/** Script that shows a player of this server in their current clothes. Call `update(playerId)`. */
import type { Reactions } from '../../../../framework/Mediator';
import { SMediator } from '../../../../mg/view/common/SMediator';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { FriendProxy } from '../../../../model/friend/FriendProxy';
import { GlobalData } from '../../../../model/player/GlobalData';
import { CmdCode } from '../../../../runtime/net/CmdCode';

export class PlayerShowScript extends SMediator {
  static override readonly NAME = 'PlayerShowScript';

  private playerId = 0;

  /** Shows another player, or nobody if the ID is 0. The node stays empty until the server has sent the clothes. */
  update(playerId: number) {
    if (playerId === this.playerId) return;
    this.playerId = playerId;
    this.view.destroyChildren();
    if (playerId === GlobalData.player.playerId) DressHelper.putModelWithClothes(this.view);
    else if (playerId) FriendProxy.re.reqOtherPlayerModel(playerId);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.OtherPlayerModel]: ({ playerId, look }) => {
      // Several nodes can have this script and show different players. Ignores replies about the other players.
      if (playerId === this.playerId) DressHelper.putModelWithClothes(this.view, look?.clothingRefId ?? []);
    },
  };
}
