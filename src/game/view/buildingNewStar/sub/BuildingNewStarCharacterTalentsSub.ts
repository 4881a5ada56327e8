/** Several personalities in a row: those that a script wants, or those that somebody has. */
import { BuildingNewStarCharacterTalentsSubUI } from '../../../../gen/ui/ui/buildingNewStar/sub/BuildingNewStarCharacterTalentsSubUI';
import { idsOf } from '../../../../model/dress/judge';
import { BuildingNewStarCharacterSub } from './BuildingNewStarCharacterSub';

export class BuildingNewStarCharacterTalentsSub extends BuildingNewStarCharacterTalentsSubUI {
  override $varName = 'BuildingNewStarCharacterTalentsSub';

  /** Ids joined by commas; those that aren't wanted are grey. */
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
