/** Reasons to open the list of the player's teams in the guild war (商会争锋). */
export enum EInvestSelectTeamType {
  /** The player manages the teams. */
  Formation = 0,
  /** The player chooses a team to send to a city. */
  dispatch = 1,
  Please = 2,
}
