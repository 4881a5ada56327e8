/** Data tables of sharing the game (每日分享) and of inviting friends (邀请好友). */

/** Settings for one kind of sharing. `refId` is a value of `CmdShareType`. */
export interface ShareConfigRef {
  refId: number;
  /** How often the player can share in one day. For invitations: how many friends can accept in one day. */
  shareCount: number;
  /** Seconds that the player has to wait before sharing again. */
  CDTime: number;
  /**
   * JSON list of titles for the message to friends. The client picks one title, and one picture from `imgId` and
   * `imgUrl`.
   */
  title: string;
  imgId: string;
  imgUrl: string;
  /** Reward for sharing once, as an item string such as "1_100002_50". */
  reward: string;
}

/** Reward that the player gets when invited friends achieve something. */
export interface ShareTaskRef {
  refId: number;
  /** 1 for the friends' merchant rank, 2 for their income, 3 for their VIP level. */
  category: number;
  /** Rank, income or VIP level that each friend has to reach. */
  need: number;
  /** How many friends have to reach the value in `need`. */
  count: number;
  desc: string;
  reward: string;
}
