/** The tables that a questionnaire brings. */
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

export interface QuestionSelectRef {
  refId: number;
  titleId: number;
  text: string;
  /** 1 asks for a text besides. */
  other?: number;
  /** The question that follows from choosing it. */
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
