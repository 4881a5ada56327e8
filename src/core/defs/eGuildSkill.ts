/** What a skill of the guild's workshop helps with. */
export enum eGuildSkill {
  /** What a donation brings the donor. */
  Construction = 1,
  /** What workers of a shop cost. */
  Building = 2,
  /** The talents of a country. */
  Country = 3,
}
