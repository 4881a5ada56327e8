/**
 * Screen that opens from the leaderboard of the star tower's auditions. Shows the clothes, partners and scores of one
 * player.
 */
import type { Reactions } from '../../../framework/Mediator';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { BuildingNewStarSchemePreView } from './BuildingNewStarSchemePreView';

declare global {
  interface ScreenArgs {
    /** ID of the player whose clothes, partners and scores are shown. */
    BuildingNewStarSchemeRankPreView: number;
  }
}

export class BuildingNewStarSchemeRankPreView extends BuildingNewStarSchemePreView {
  static override readonly NAME = 'BuildingNewStarSchemeRankPreView';

  protected override ask(playerId: number) {
    void BuildingStarNewProxy.re.sendBuildingStarNewViewRankPlayer(playerId);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.BuildingStarNewViewRankPlayer]: (target) => this.take(target),
  };
}
