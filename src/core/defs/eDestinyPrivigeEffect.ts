/**
 * Lasting bonuses that players buy in the destiny feature (天命). Each value is an id in the data table
 * `DestinyPrivigeEffectRef`.
 */
export enum eDestinyPrivigeEffect {
  /** Additional attempts per day at each stage of the story chapters about soulmates. */
  Privige1 = 1,
  /** Multiplies the hourly reward of the arena. */
  Privige2 = 2,
  /** Multiplies the rewards for passing stages of the soulmate chapters. */
  Privige3 = 3,
  /** Multiplies the rewards for completing soulmate chapters. */
  Privige4 = 4,
  Privige5 = 5,
  Privige6 = 6,
  /** Bonus on the income of stalls, in ten-thousandths. */
  Privige7 = 7,
  /** Shortens production in factories: the time is divided by this bonus. */
  Privige10 = 10,
  Privige11 = 11,
  /** Raises the income per minute from the suit show, where players display whole suits of clothes. */
  Privige12 = 12,
  /** Raises the stamina limit on the silk road. */
  Privige13 = 13,
  /** Additional space for finished products in product development. */
  Privige14 = 14,
  /** Multiplies the income that workers earn in the player's shops. */
  Privige15 = 15,
  Privige16 = 16,
  Privige17 = 17,
  /** Unlocks recipes for combining items. */
  Privige1001 = 1001,
  Privige1002 = 1002,
  Privige1003 = 1003,
}
