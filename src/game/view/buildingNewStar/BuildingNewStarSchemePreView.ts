/** Screen that shows the clothes, partners and scores of the player's opponent in an outfit duel. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdBuildingStarNewTarget } from '../../../gen/proto/buildingStarNew_pb';
import { BuildingNewStarSchemePreViewUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarSchemePreViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { DressHelper } from '../../../model/dress/DressHelper';
import { serverName } from '../../../model/kfRankActivity/serverName';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { BuildingNewStarSchemePreClothingItem } from './item/BuildingNewStarSchemePreClothingItem';

/**
 * Requests one lineup by ID and shows it when the server replies. The steps are split so that a
 * subclass can reuse the page: ask sends the request, reactions picks the matching reply, and take
 * passes the target on to show. A subclass with another source replaces the first two and keeps
 * the rest. The page box stays hidden until a target has arrived, so no empty labels are seen.
 */
declare global {
  interface ScreenArgs {
    /** Argument of this screen: ID of the report on an outfit duel. The screen shows the opponent in this duel. */
    BuildingNewStarSchemePreView: number;
  }
}

const DECIMALS = 2;

export class BuildingNewStarSchemePreView extends BaseMediator<BuildingNewStarSchemePreViewUI> {
  /**
   * The explicit string type matters. Without it the type would be this exact literal, and a
   * subclass could not declare a different NAME.
   */
  static override readonly NAME: string = 'BuildingNewStarSchemePreView';
  override readonly layout = BuildingNewStarSchemePreViewUI;
  override readonly opensAnew = true;

  override onInitUI() {
    this.view.boxPage.visible = false;
    this.ask(this.getArgs<'BuildingNewStarSchemePreView'>());
  }

  protected ask(uniqueId: number) {
    void BuildingStarNewProxy.re.sendBuildingStarNewViewReportTarget(uniqueId);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.BuildingStarNewViewReportTarget]: (target) => this.take(target),
  };

  protected take(target: CmdBuildingStarNewTarget | undefined) {
    // A reply without a target leaves the page as it is, which is hidden if nothing was shown
    // before.
    if (target) this.show(target);
  }

  private show({
    playerName,
    serverId,
    totalScore,
    clothingScore,
    clothingRefIds,
    partners,
  }: CmdBuildingStarNewTarget) {
    const { view } = this;
    const main = BuildingStarNewProxy.re.getBuildingNewStarMainVO();
    // The scores come ready from the server, but the bonus is added up here from each partner's
    // refId and star. Partners worth 4.5 and 3.25 give +7.75%, and an empty list gives 0.
    const bonus = partners.reduce((sum, { refId, star }) => sum + main.getOtherSingleTalentInfoAdd(refId, star), 0);
    view.boxPage.visible = true;
    view.lbName.text = playerName;
    view.lbServer.text = serverName(serverId) || Lang.x32;
    view.lbTotal.text = String(totalScore);
    view.lbClothing.text = String(clothingScore);
    view.lbBonus.text = `+${MathUtil.toFixed(bonus, DECIMALS)}%`;
    [view.viewPartner1, view.viewPartner2, view.viewPartner3].forEach((slot, index) => {
      // For a slot without a partner, both arguments are undefined.
      slot.setData(partners[index]?.refId, partners[index]?.star);
    });
    GameUtil.setList(view.listClothing, clothingRefIds, BuildingNewStarSchemePreClothingItem);
    DressHelper.putModelWithClothes(view.boxAvatar, clothingRefIds);
  }
}
