/** Dialog where the player opens a red packet (a gift) from the spokesman (代言人), the wealthiest player. */
import { NodeEvent } from '../../../engine';
import type { CmdSpokesmanRedPacket } from '../../../gen/proto/spokesman_pb';
import { SpokesmanGetRedBagViewUI } from '../../../gen/ui/ui/spokesman/SpokesmanGetRedBagViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';

declare global {
  interface ScreenArgs {
    SpokesmanGetRedBagView: CmdSpokesmanRedPacket;
  }
}

export class SpokesmanGetRedBagView extends BaseMediator<SpokesmanGetRedBagViewUI> {
  static override readonly NAME = 'SpokesmanGetRedBagView';
  override readonly layout = SpokesmanGetRedBagViewUI;

  override onInitUI() {
    this.view.btnOpen.on(NodeEvent.Tap, this, () => {
      void SpokesmanProxy.re.sendSpokesmanRedPacketGet(this.packet);
      this.destroy();
    });
    this.draw();
  }

  override onReopen() {
    this.draw();
  }

  private get packet() {
    return this.getArgs<'SpokesmanGetRedBagView'>();
  }

  private draw() {
    const { playerId, playerName } = this.packet;
    // Finds the player who gave the red packet among all spokesmen so far, because somebody else may be spokesman now.
    const giver = SpokesmanProxy.re.historyVOs.get(playerId)?.playerInfo;
    this.view.lbName.text = playerName;
    this.view.head.setDataById(giver?.avatar ?? 0, giver?.avatarFrame ?? 0);
  }
}
