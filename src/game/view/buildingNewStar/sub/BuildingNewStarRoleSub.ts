/** Label with the name of a role in the theatre play. */
import { BuildingNewStarRoleSubUI } from '../../../../gen/ui/ui/buildingNewStar/sub/BuildingNewStarRoleSubUI';
import { BuildingStarNewRankRefMgr } from '../../../../model/buildingStar/BuildingStarNewRankRefMgr';

export class BuildingNewStarRoleSub extends BuildingNewStarRoleSubUI {
  override $varName = 'BuildingNewStarRoleSub';

  /** Shows the name of the role whose ID is `difficulty`, or `caption` if there is no such role. */
  setData(difficulty: number, caption = '') {
    const role = BuildingStarNewRankRefMgr.it.getDifficultyRef(difficulty);
    this.lbRole.text = role?.name ?? caption;
    this.gray = !role;
    this.visible = !!this.lbRole.text;
  }
}
