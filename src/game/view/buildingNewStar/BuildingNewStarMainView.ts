/**
 * Screen of the star tower (造星楼), where players win a role by outfit duels and then act in a theatre play. Has buttons
 * for the auditions, the theatre, and a shop that sells suits.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { drawsAt } from '../../../framework/Mediator';
import { eRpSkinType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import { BuildingNewStarMainViewUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarMainViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { buildingNewStarCtrl } from './buildingNewStarCtrl';
import { RULES } from './rules';
import { PLATE_BADGE, starPaths } from './starPaths';

export class BuildingNewStarMainView extends BaseMediator<BuildingNewStarMainViewUI> {
  static override readonly NAME = 'BuildingNewStarMainView';
  static override readonly fnId = eFnId.BuildingStar;
  override readonly layout = BuildingNewStarMainViewUI;

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.btnHelp];
    view.rules.sysId = RULES;
    opens(view.btnHall, 'BuildingNewStarTheatreStageView');
    opens(view.btnClouds, 'DreamMainNewView');
    RPMgr.setNode(view.viewAudition, starPaths.drama());
    RPMgr.setNode(view.viewTitle, starPaths.fame(), null, PLATE_BADGE);
    RPMgr.setNode(view.btnClouds, starPaths.shop(), { skinType: eRpSkinType.upType });
    buildingNewStarCtrl.throttleShop();
    this.draw();
  }

  protected override readonly reactions = drawsAt(
    [
      CmdCode.ItemBc,
      CmdCode.BuildingStarNewInfo,
      CmdCode.BuildingStarNewInfoBc,
      // The client requests this again at midnight. If the auditions have ended by then, the screen offers the theatre
      // play instead.
      CmdCode.BuildingStarNewPlayInfo,
      CmdCode.DynamicActivityAddOrUpdate,
    ],
    () => this.draw(),
  );

  private draw() {
    this.view.viewTitle.setData();
    this.view.viewAudition.setData();
  }
}
