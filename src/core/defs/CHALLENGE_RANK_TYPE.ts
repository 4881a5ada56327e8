/** Leaderboard for each type of ranking contest. */
export const CHALLENGE_RANK_TYPE: Readonly<Record<number, number>> = {
  1: 8, // CmdRankType.activityMakeMoney
  2: 9, // CmdRankType.activityPower
  3: 10, // CmdRankType.activityArena
  4: 11, // CmdRankType.activityVehicleScore
  5: 12, // CmdRankType.activityClothingCount
  6: 13, // CmdRankType.activitySoulMateIntimacy
  7: 14, // CmdRankType.activitySoulMateMeeting
  8: 15, // CmdRankType.activityPrayCount
  9: 21, // CmdRankType.activityInjectionCount
  10: 22, // CmdRankType.activityTradeWarCount
  11: 23, // CmdRankType.activityTalentMarketRefresh
  12: 24, // CmdRankType.activityGlobalTalentGift
  13: 39, // CmdRankType.activityGuildPower
  14: 40, // CmdRankType.activityGuildExp
  15: 41, // CmdRankType.activityGuildMakeMoney
  16: 43, // CmdRankType.activityFarm
  17: 44, // CmdRankType.activityTalentRecruit
  18: 47, // CmdRankType.activityStage
  19: 61, // CmdRankType.activityPetSummon
  20: 63, // CmdRankType.activityPetPower
  21: 68, // CmdRankType.activityVehiclePower
  22: 69, // CmdRankType.activityRecruitCount
  23: 70, // CmdRankType.activitySoulmateRandomCount
  24: 73, // CmdRankType.activityObservatory
  25: 85, // CmdRankType.activityCharmRank
};
