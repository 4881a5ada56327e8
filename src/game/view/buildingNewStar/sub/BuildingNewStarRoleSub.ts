/** The role that a place of the heat rank wins. */
import { BuildingNewStarRoleSubUI } from '../../../../gen/ui/ui/buildingNewStar/sub/BuildingNewStarRoleSubUI';
import { BuildingStarNewRankRefMgr } from '../../../../model/buildingStar/BuildingStarNewRankRefMgr';

export class BuildingNewStarRoleSub extends BuildingNewStarRoleSubUI {
  override $varName = 'BuildingNewStarRoleSub';

  /** The caption stands where there is none. */
  setData(difficulty: number, caption = '') {
    const role = BuildingStarNewRankRefMgr.it.getDifficultyRef(difficulty);
    this.lbRole.text = role?.name ?? caption;
    this.gray = !role;
    this.visible = !!this.lbRole.text;
  }
}
