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
  /** Reward for the number of members who take part. */
  Company = 2,
}

export interface GuildNoctivagantRewardRef {
  refId: number;
  type: eNightReward;
  /** Position of the reward in the list for its type, from 1. For outfit rewards, this is the outfit's grade. */
  id: number;
  /** Lowest score, or lowest number of members, that gets this reward. */
  param: number;
  reward: string;
}

/** Letters for the grades in the file names of pictures, beginning with grade 1. */
const letters = ['f', 'e', 'c', 'b', 'a', 's', 'ss'];

export class GuildNoctivagantRefMgr {
  static get it() {
    return single(this);
  }

  private readonly titles = RefLoader.it.gainDict<GuildNoctivagantTitleRef>('GuildNoctivagantTitleRef');
  private readonly rewards = RefLoader.it.gainDict<GuildNoctivagantRewardRef>('GuildNoctivagantRewardRef');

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

  /** Returns the path of the picture for a grade. Empty for grade 0. */
  gradeSkin(grade: number) {
    const letter = letters[grade - 1];
    return letter ? `ui/guildNoctivagant/commerce_${letter}.png` : '';
  }
}
