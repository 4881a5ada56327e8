/** What a team is picked for. */
export enum EInvestSelectTeamType {
  Formation = 0,
  dispatch = 1,
  Please = 2,
}
