/** What the dress-up screen starts from in each of its modes, and which of its parts stand there. */
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressType } from '../../../model/dress/DressType';
import { FashionCompetitionProxy } from '../../../model/fashionCompetition/FashionCompetitionProxy';

type Ids = readonly number[];

interface DressMode {
  /** What the figure wears at first; the extra argument is the opener's. */
  start(extra: unknown): Ids | undefined;
  /** The ways to the whole wardrobe. */
  hasWardrobe?: boolean;
  /** The best clothes can be put on at once. */
  hasAuto?: boolean;
  /** Her plans stand in a bar, or open from a button. */
  plans?: 'bar' | 'button';
  /** Closing asks whether to give the contest up. */
  isContest?: boolean;
}

const worn = () => DressProxy.re.getDressClothes();
const entered = () => FashionCompetitionProxy.re.getFcDressClothes();
/** Until she has entered a look, she begins with what she wears. */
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
