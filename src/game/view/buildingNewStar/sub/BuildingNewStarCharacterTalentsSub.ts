/** Row of personality tags: those that a talent has, or those that suit a theatre play. */
import { BuildingNewStarCharacterTalentsSubUI } from '../../../../gen/ui/ui/buildingNewStar/sub/BuildingNewStarCharacterTalentsSubUI';
import { idsOf } from '../../../../model/dress/judge';
import { BuildingNewStarCharacterSub } from './BuildingNewStarCharacterSub';

export class BuildingNewStarCharacterTalentsSub extends BuildingNewStarCharacterTalentsSubUI {
  override $varName = 'BuildingNewStarCharacterTalentsSub';

  /** Both parameters are IDs joined by commas. Tags that aren't in `wanted` are grey. */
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
