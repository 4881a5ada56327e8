/** Leaderboard (a number of `CmdRankType`) for each type of ranking contest. */
export const CHALLENGE_RANK_TYPE: Readonly<Record<number, number>> = {
  1: 8, // activityMakeMoney
  2: 9, // activityPower
  3: 10, // activityArena
  4: 11, // activityVehicleScore
  5: 12, // activityClothingCount
  6: 13, // activitySoulMateIntimacy
  7: 14, // activitySoulMateMeeting
  8: 15, // activityPrayCount
  9: 21, // activityInjectionCount
  10: 22, // activityTradeWarCount
  11: 23, // activityTalentMarketRefresh
  12: 24, // activityGlobalTalentGift
  13: 39, // activityGuildPower
  14: 40, // activityGuildExp
  15: 41, // activityGuildMakeMoney
  16: 43, // activityFarm
  17: 44, // activityTalentRecruit
  18: 47, // activityStage
  19: 61, // activityPetSummon
  20: 63, // activityPetPower
  21: 68, // activityVehiclePower
  22: 69, // activityRecruitCount
  23: 70, // activitySoulmateRandomCount
  24: 73, // activityObservatory
  25: 85, // activityCharmRank
};
