/**
 * Settings of the dress-up screen for each purpose, such as an outfit contest: the outfit to start with, and which
 * buttons are visible.
 */
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressType } from '../../../model/dress/DressType';
import { FashionCompetitionProxy } from '../../../model/fashionCompetition/FashionCompetitionProxy';

type Ids = readonly number[];

interface DressMode {
  /** Returns the garments that the character wears at first. For a theatre play, `extra` contains them. */
  start(extra: unknown): Ids | undefined;
  /** True if there are buttons for the wardrobe and for the list of suits. */
  hasWardrobe?: boolean;
  /** True if there is a button that puts on the player's best clothes. */
  hasAuto?: boolean;
  /** How the player selects a saved outfit: in a bar on the screen, or in a dialog that a button opens. */
  plans?: 'bar' | 'button';
  /** True for outfit contests. The screen then shows a score, and asks before it closes and gives up the contest. */
  isContest?: boolean;
}

const worn = () => DressProxy.re.getDressClothes();
const entered = () => FashionCompetitionProxy.re.getFcDressClothes();
/** Players who haven't entered the fashion competition yet start with the outfit that they wear. */
const enteredOrWorn = () => (entered().length ? entered() : worn());
const nothing = () => [];

export const dressModes: Record<DressType, DressMode> = {
  [DressType.Normal]: { start: worn, hasWardrobe: true, plans: 'bar' },
  [DressType.Level]: { start: entered, hasAuto: true, plans: 'button', isContest: true },
  [DressType.BuildingStarLevel]: { start: nothing, hasAuto: true, plans: 'button', isContest: true },
  [DressType.Noctivagant]: { start: entered, hasAuto: true },
  [DressType.Fc]: { start: enteredOrWorn },
  [DressType.BuildingNewStar]: {
    start: () => BuildingStarNewProxy.re.getBuildingNewStarMainVO().getStageLook(),
    hasWardrobe: true,
  },
  [DressType.BuildingStarTheatre]: { start: (look) => look as Ids, hasWardrobe: true },
  [DressType.Observatory]: { start: nothing, hasWardrobe: true },
  [DressType.BuildingStar]: { start: entered, hasWardrobe: true },
};
