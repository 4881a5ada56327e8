/** Row of small tags for personalities: those that a talent (staff member) has, or those that suit a theatre play. */
import { BuildingNewStarCharacterTalentsSubUI } from '../../../../gen/ui/ui/buildingNewStar/sub/BuildingNewStarCharacterTalentsSubUI';
import { idsOf } from '../../../../model/dress/judge';
import { BuildingNewStarCharacterSub } from './BuildingNewStarCharacterSub';

export class BuildingNewStarCharacterTalentsSub extends BuildingNewStarCharacterTalentsSubUI {
  override $varName = 'BuildingNewStarCharacterTalentsSub';

  /** Both parameters are IDs of personalities, joined by commas. Tags whose ID isn't in `wanted` are grey. */
  setData(labels = '', wanted = labels) {
    const ids = idsOf(wanted);
    this.destroyChildren();
    for (const id of idsOf(labels)) {
      const tag = this.addChild(new BuildingNewStarCharacterSub());
      tag.setData(id);
      tag.isDisabled(!ids.includes(id));
    }
  }
}
