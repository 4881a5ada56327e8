/** The night tour: its themes, the grades of looks, and what both bring. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildNoctivagantTitleRef {
  refId: number;
  title: string;
  /** The contest that judges the looks. */
  clothingStageRefId: number;
}

export enum eNightReward {
  /** By the score of a look. */
  Grade = 1,
  /** By how many have come. */
  Company = 2,
}

export interface GuildNoctivagantRewardRef {
  refId: number;
  type: eNightReward;
  /** The grade's number from 1, or the step's. */
  id: number;
  /** The least score, or the least number of members. */
  param: number;
  reward: string;
}

/** Of the grades from 1 on. */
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

  /** 0 below the first. */
  gradeOf(score: number) {
    return this.getRewardRefsWithType(1)
      .filter(({ param }) => param <= score)
      .reduce((_, { id }) => id, 0);
  }

  /** The grade's picture, none below the first. */
  gradeSkin(grade: number) {
    const letter = letters[grade - 1];
    return letter ? `ui/guildNoctivagant/commerce_${letter}.png` : '';
  }
}
