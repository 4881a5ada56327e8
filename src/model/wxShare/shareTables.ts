/** Rows of the share tables. */

/** One for each kind of share: its `refId` is the kind. */
export interface ShareConfigRef {
  refId: number;
  /** A day; of invitations, those that friends have accepted. */
  shareCount: number;
  /** In seconds, from one share to the next. */
  CDTime: number;
  /** The texts and pictures to choose from, each a list as JSON. */
  title: string;
  imgId: string;
  imgUrl: string;
  /** For one share, as an item string. */
  reward: string;
}

/** What the player gets for what those achieve whom she has invited. */
export interface ShareTaskRef {
  refId: number;
  /** 1 for their rank, 2 for what they earn, 3 for their VIP level. */
  category: number;
  /** How far each of them must be. */
  need: number;
  /** How many of them it takes. */
  count: number;
  desc: string;
  reward: string;
}
