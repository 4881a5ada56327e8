/** Row of small tags for personalities: those that a talent (staff member) has, or those that suit a theatre play. */
import { BuildingNewStarCharacterTalentsSubUI } from '../../../../gen/ui/ui/buildingNewStar/sub/BuildingNewStarCharacterTalentsSubUI';
import { idsOf } from '../../../../model/dress/judge';
import { BuildingNewStarCharacterSub } from './BuildingNewStarCharacterSub';

export class BuildingNewStarCharacterTalentsSub extends BuildingNewStarCharacterTalentsSubUI {
  override $varName = 'BuildingNewStarCharacterTalentsSub';

  /** Shows a tag for each personality in `labels`, grey if it isn't in `wanted`. Both are IDs, joined by commas. */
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
