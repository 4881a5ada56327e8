/** Data tables of the night tour (夜游): guild members dress for the evening's theme and walk together. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildNoctivagantTitleRef {
  refId: number;
  title: string;
  /** ID of the outfit contest whose rules are used to score the outfits. */
  clothingStageRefId: number;
}

export enum eNightReward {
  /** Reward for the score of the player's outfit. */
  Grade = 1,
  /** Reward for the number of guild members who join the night tour. */
  Company = 2,
}

export interface GuildNoctivagantRewardRef {
  refId: number;
  type: eNightReward;
  /** 1 for the lowest reward of this type, 2 for the next, and so on. For outfits, this number is also the grade. */
  id: number;
  /** Minimum score of the player's outfit, or minimum number of members on the tour, depending on `type`. */
  param: number;
  reward: string;
}

/** The picture for grade 1 has an "f" in its file name, the picture for grade 2 an "e", and so on. */
const letters = ['f', 'e', 'c', 'b', 'a', 's', 'ss'];

export class GuildNoctivagantRefMgr {
  static get it() {
    return single(this);
  }

  private readonly titles = RefLoader.it.gainDict<GuildNoctivagantTitleRef>('GuildNoctivagantTitleRef');
  private readonly rewards = RefLoader.it.gainDict<GuildNoctivagantRewardRef>(
    'GuildNoctivagantRewardRef',
    undefined,
    (a, b) => a.id - b.id,
  );

  getTitleRef(refId: number) {
    return this.titles.get(refId);
  }

  getRewardRefsWithType(type: number) {
    return this.rewards.values().filter((row) => row.type === type);
  }

  /** Returns the grade for an outfit's score, or 0 if the score is too low for a grade. */
  gradeOf(score: number) {
    return this.getRewardRefsWithType(1)
      .filter(({ param }) => param <= score)
      .reduce((_, { id }) => id, 0);
  }

  /** Returns the path of the picture that shows the grade of a player's outfit. Empty for grade 0. */
  gradeSkin(grade: number) {
    const letter = letters[grade - 1];
    return letter ? `ui/guildNoctivagant/commerce_${letter}.png` : '';
  }
}
