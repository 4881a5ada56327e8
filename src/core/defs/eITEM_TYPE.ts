/** Types of items. The values are those of the column `type` in the data table `ItemRef`. */
export enum eITEM_TYPE {
  item = 1,
  /** Item that players collect to get a talent (staff member). */
  talentFragment = 2,
  vehicle = 4,
  clothes = 5,
  soulmateCard = 8,
  /** Talent (staff member). */
  talent = 10,
  talentIntimate = 11,
  /** Medicine that trains a talent (staff member). */
  training = 12,
  /** Portrait for the player's profile. */
  avatar = 16,
  /** Frame around the player's portrait. */
  headPortrait = 17,
  /** Speech bubble for the player's chat messages. */
  chatBubble = 18,
  playerTitle = 19,
  suit = 20,
  vehicleFragment = 21,
  paint = 22,
  pet = 24,
  petFragment = 25,
  friendGift = 27,
  /** Item for a timed activity. */
  dyActivityItem = 28,
  redpacket = 29,
  /** Voucher that contains a gift code. */
  cdk = 35,
  /** Blueprint that players need to make a piece of clothing in the design workshop. */
  clothingDraw = 36,
  furniture = 42,
  /** Items without a type of their own, such as currencies. */
  other = 999,
}
