/** Types of skills that guild members learn in the guild workshop. */
export enum eGuildSkill {
  /** Raises the points (guild contribution) that the player gets for donations to the guild. */
  Construction = 1,
  /** Lowers the price of workers in one type of shop. */
  Building = 2,
  /** Strengthens talents (staff members) from one country. */
  Country = 3,
}
