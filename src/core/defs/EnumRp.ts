/**
 * Badges (red dots on buttons) that appear only when a number, such as the player's remaining attempts, is high enough.
 * The data table `RedpointRef` contains the lowest number for each badge.
 */
export enum EnumRp {
  None = 0,
  Investment = 1,
  Bargain = 2,
  LeafEvent = 3,
  Arena = 4,
  ArenaReward = 5,
  GlobalTalent = 6,
  FashionShow = 7,
  GuildFeast = 8,
  KfInvest = 9,
  Yytd = 10,
  GuildPublicity = 11,
}
