/** Data tables of a questionnaire (有奖问卷): its questions, their options, and the reward. */
export enum QuestionType {
  Single = 1,
  Several = 2,
  Text = 3,
}

export interface QuestionTitleRef {
  refId: number;
  title: string;
  type: QuestionType;
}

/** Option that players can choose as their answer. */
export interface QuestionSelectRef {
  refId: number;
  titleId: number;
  text: string;
  /** 1 if players who choose this option must also type a text. */
  other?: number;
  /** Further question that is asked if the player chooses this option. */
  secondaryTitleId?: number;
}

export interface QuestionRewardRef {
  refId: number;
  reward: string;
}

declare global {
  interface ActivityTables {
    questionTitleRef: QuestionTitleRef;
    questionSelectRef: QuestionSelectRef;
    questionRewardRef: QuestionRewardRef;
  }
}
