/** Label with the name of a role in the theatre play. */
import { BuildingNewStarRoleSubUI } from '../../../../gen/ui/ui/buildingNewStar/sub/BuildingNewStarRoleSubUI';
import { BuildingStarNewRankRefMgr } from '../../../../model/buildingStar/BuildingStarNewRankRefMgr';

export class BuildingNewStarRoleSub extends BuildingNewStarRoleSubUI {
  override $varName = 'BuildingNewStarRoleSub';

  /** `difficulty` is the ID of the role. If there is no role with this ID, shows `caption` instead. */
  setData(difficulty: number, caption = '') {
    const role = BuildingStarNewRankRefMgr.it.getDifficultyRef(difficulty);
    this.lbRole.text = role?.name ?? caption;
    this.gray = !role;
    this.visible = !!this.lbRole.text;
  }
}
