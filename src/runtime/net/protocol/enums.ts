/** Enums that appear in the messages of the game server. */

/** Leaderboards of a single server. */
export enum CmdRankType {
  arena = 1,
  makeMoney = 2,
  power = 3,
  vehicleScore = 4,
  clothingCount = 5,
  soulmateIntimacy = 6,
  guildBossDamage = 7,
  activityMakeMoney = 8,
  activityPower = 9,
  activityArena = 10,
  activityVehicleScore = 11,
  activityClothingCount = 12,
  activitySoulMateIntimacy = 13,
  activitySoulMateMeeting = 14,
  activityPrayCount = 15,
  limitRewardDiamondConsume = 16,
  limitRewardGoldConsume = 17,
  limitRewardSoulmateIntimacyReward = 18,
  limitRewardSoulmateEnergyUse = 19,
  limitRewardLoginDay = 20,
  activityInjectionCount = 21,
  activityTradeWarCount = 22,
  activityTalentMarketRefresh = 23,
  activityGlobalTalentGift = 24,
  limitRewardPrayCount = 25,
  limitRewardAddPower = 26,
  limitRewardCostInjectionCard = 27,
  limitRewardCostConnections = 28,
  limitRewardGlobalCityLevelUp = 29,
  homeLike = 30,
  easyPassRank = 31,
  limitRewardCostAurum = 32,
  limitRewardCostTradeWardStrength = 33,
  prestige = 34,
  fashionShowRank = 35,
  stallRank = 36,
  clothingActivity = 37,
  limitRewardFarmPlant = 38,
  activityGuildPower = 39,
  activityGuildExp = 40,
  activityGuildMakeMoney = 41,
  limitRewardMakeMoney = 42,
  activityFarm = 43,
  activityTalentRecruit = 44,
  limitRewardTalentRecruit = 45,
  activityStage = 47,
  fashionCompetition = 48,
  redPacketRank = 49,
  dyFarmActivity = 50,
  buildingFurnitureValue1 = 51,
  buildingFurnitureValue2 = 52,
  buildingFurnitureValue3 = 53,
  buildingFurnitureValue4 = 54,
  buildingFurnitureValue5 = 55,
  buildingFurnitureValue6 = 56,
  buildingFurnitureValue7 = 57,
  buildingFurnitureValue8 = 58,
  limitRewardCostPetExp = 59,
  limitRewardCostWood = 60,
  activityPetSummon = 61,
  silkRoadCoinProfit = 62,
  activityPetPower = 63,
  clothingSuitShowProfit = 64,
  clothingSuitShowProfitLast = 65,
  silkRoadCoinProfitLast = 66,
  petPower = 67,
  activityVehiclePower = 68,
  activityRecruitCount = 69,
  activitySoulmateRandomCount = 70,
  buildingStarFinishCount = 71,
  buildingStarScore = 72,
  activityObservatory = 73,
  popularity = 74,
  normalClothingActivity = 75,
  limitRank1 = 76,
  limitRank2 = 77,
  limitRank3 = 78,
  limitRank4 = 79,
  homeProsperity = 80,
  stallGuildRank = 81,
  stallLastRank = 82,
  stallGuildLastRank = 83,
  charmRank = 84,
  activityCharmRank = 85,
  clothesRank = 86,
}

export enum CmdTaskType {
  dailyType = 1,
  achievementType = 2,
  mainType = 3,
  sevenDayType = 4,
  identityTask = 5,
  easyPassDaily = 6,
  easyPassWeekly = 7,
  talentType = 8,
  guildType = 9,
  dynamicTalentType = 10,
  dynamicEasyPassDaily = 11,
  dynamicEasyPassWeekly = 12,
  interactTarget = 13,
  clothesTarget = 14,
  targetTask = 15,
}

/**
 * Channels in which a chat message appears. `kuaFu` means cross-server, and `Rolling` is a text that scrolls over the
 * screen.
 */
export enum ChatChannel {
  World = 1,
  Guild = 2,
  Private = 3,
  System = 4,
  Rolling = 5,
  Horn = 6,
  RollingAndWorld = 7,
  RollingAndSystem = 8,
  kuaFuRankActivity = 9,
  kuaFu = 10,
  kuaFuInvest = 11,
  kuaFuStall = 12,
  privateRolling = 13,
}

/** Types of timed activities, which are features that are open for some days. */
export enum CmdEnumActivityType {
  SevenHappy = 0,
  ClothingActivity = 1,
  Question = 2,
  tailor = 3,
  kfRankActivity = 4,
  commonClothingActivity = 5,
  activityPump = 6,
  DoubleSeventhFestival = 7,
  TravelMerchant = 8,
  Pucky = 9,
  CyclicityActivity = 10,
  GlazedPagoda = 11,
  Flop = 12,
  PetActivity = 13,
  kfLimitRankActivity = 14,
  rechargeEgg = 15,
  selectShop = 16,
  DyCumulativeCharge = 17,
  vipClothingActivity = 18,
  farmActivity = 19,
  guildBargain = 20,
  ClothesShow = 21,
  LimitBenefits = 22,
  LimitLottery = 23,
  DiamondConsume = 24,
  ForwardRank = 25,
  HorsePet = 26,
  SevenDayActivity = 27,
  LimitRankActivity = 28,
  LimitBuyGiftActivity = 29,
  RankActivity = 30,
  OneYuanBuyActivity = 31,
  DailyRecharge = 32,
  AccRecharge = 33,
  SignInRecharge = 34,
  FirstCharge = 35,
  GrowFundActivity = 36,
  DyLimitRewardActivity = 37,
  EasyPassActivity = 38,
  Treasure = 39,
  DyGuildMassTask = 40,
  TalentTaskActivity = 41,
  StochasticRechargeActivity = 42,
  kfGuildRankActivity = 43,
  buildingStar = 44,
  observatory = 45,
  reception = 46,
  normalClothing = 47,
  treasure_Pot = 48,
  GarmentShop = 49,
  Climbing = 50,
  PayPuzzle = 51,
  DyGuildName = 52,
  SpringFestival = 53,
  BuildingStarNew = 54,
  Wish = 55,
  CollectWord = 56,
  FurnitureLottery = 57,
  EncoreActivity = 58,
  BigGift = 59,
  EggMachine = 60,
  LuckyTurn = 61,
  HouseElite = 62,
  HouseTurntable = 63,
  DirectPurchaseNew = 64,
  OneYuan = 65,
  OneYuanNoble = 66,
  OneYuanDisappear = 67,
  TreasureBuyActivity = 68,
  ZhouTianJinBao = 69,
  LuckyDraw = 70,
  SkyGift = 71,
  Shzf = 72,
}

/**
 * Cross-server leaderboards. If the names of two leaderboards differ only in the prefix (`kf` or `skf`), both rank by
 * the same value.
 */
export enum CmdKfRankType {
  kfActivityMakeMoney = 101,
  kfActivityPower = 102,
  kfActivitySoulMateIntimacy = 103,
  kfActivityPrayCount = 104,
  kfActivityTreasure = 105,
  kfActivitySoulMateMeeting = 106,
  kfActivityInjectionCount = 107,
  kfActivityTradeWarCount = 108,
  kfActivityGlobalTalentGift = 109,
  kfActivityTalentMarketRefresh = 110,
  kfActivityFarmPlant = 111,
  kfActivityVehiclePower = 112,
  kfActivityGuildExp = 113,
  kfActivityPetPower = 114,
  kfActivityPetSummon = 115,
  kfActivityRecruitCount = 116,
  kfActivitySoulMateRandomCount = 117,
  kfActivityGuildMakeMoney = 118,
  kfActivityCharm = 119,
  skfActivityMakeMoney = 1101,
  skfActivityPower = 1102,
  skfActivitySoulMateIntimacy = 1103,
  skfActivityPrayCount = 1104,
  skfActivityTreasure = 1105,
  skfActivitySoulMateMeeting = 1106,
  skfActivityInjectionCount = 1107,
  skfActivityTradeWarCount = 1108,
  skfActivityGlobalTalentGift = 1109,
  skfActivityTalentMarketRefresh = 1110,
  skfActivityFarmPlant = 1111,
  skfActivityVehiclePower = 1112,
  skfActivityGuildExp = 1113,
  skfActivityPetPower = 1114,
  skfActivityPetSummon = 1115,
  skfActivityRecruitCount = 1116,
  skfActivitySoulMateRandomCount = 1117,
  skfActivityGuildMakeMoney = 1118,
  skfActivityCharm = 1119,
  kfLimitRank1 = 301,
  kfLimitRank2 = 302,
  kfLimitRank3 = 303,
  kfLimitRank4 = 304,
  kfLimitRank5 = 305,
  skfLimitRank1 = 3001,
  skfLimitRank2 = 3002,
  skfLimitRank3 = 3003,
  skfLimitRank4 = 3004,
  skfLimitRank5 = 3005,
  skfLimitRank6 = 3006,
  skfLimitRank7 = 3007,
  skfLimitRank8 = 3008,
  skfLimitRank9 = 3009,
  skfLimitRank10 = 3010,
  skfLimitRank11 = 3011,
  kfSpringFestival = 401,
  kfInvestPersonal = 501,
  kfInvestGuild = 502,
  kfStallRank = 601,
  kfStallLastRank = 602,
  kfStallGuildRank = 603,
  kfStallGuildLastRank = 604,
  kfStallServerRank = 6001,
  kfLuckyDraw = 701,
  kfLuckyPetRank = 702,
  kfLuckyTalentRank = 703,
  kfNormalClothing = 801,
  observatoryConfig = 901,
  kfSkyGift = 1001,
}

/** Products that players buy with real money. */
export enum CmdPayType {
  Diamond = 1,
  OneYuanBuy = 2,
  MonthlyCard = 3,
  OneYuanAllBuy = 4,
  GrowFund = 5,
  EasyPassAdvanced = 6,
  EasyPassLevel = 7,
  LimitGift = 8,
  DoubleDiamond = 9,
  DoubleSeventhFestivalType = 10,
  TravelMerchantGift = 11,
  CyclicityActivityType = 12,
  CyclicityActivityInvestmentType = 13,
  LimitBuyGift = 14,
  SelectShop = 15,
  SystemPrivilege = 16,
  vipClothingActivityType = 17,
  FarmActivityType = 18,
  Clothes_Show = 19,
  LimitBenefitsActivityType = 20,
  LimitLotteryActivityType = 21,
  RankActivityType = 22,
  HorsePetActivityType = 23,
  DynamicRankActivityType = 24,
  DynamicOneYuanBuy = 25,
  DynamicOneYuanAllBuy = 26,
  LimitBuyGiftActivityType = 27,
  DynamicGrowFund = 28,
  dynamicEasyPassAdvanced = 29,
  specialCode = 30,
  weeklyCard = 31,
  buildingCat = 32,
  vipChargeGift = 33,
  kfRankActivityType = 34,
  observatoryType = 35,
  treasurePot = 36,
  receptionType = 37,
  normalClothingType = 38,
  investType = 39,
  garmentShopType = 40,
  flopType = 41,
  newHandGiftType = 42,
  fiveGodsDirectBuy = 43,
  furnitureLotteryDirectBuy = 44,
  bigGift = 45,
  zeroBuy = 46,
  soulJadePay = 51,
  privilegeCard = 52,
  investFund = 53,
  disBlessings = 54,
  expertPurchase = 55,
  FirstCharges = 56,
  StallState = 57,
  OneYuanHaoLi = 58,
  OneYuanNobleOne = 59,
  OneYuanDisappearOne = 60,
  OneYuanJuxianOne = 61,
  TreasureBuyActivityOne = 62,
  TreasureBuyActivityAll = 63,
  ShzfExchange = 64,
  SkyGiftOne = 65,
}

/** Badges that the server switches on and off. */
export enum CmdRedPointType {
  monthSignIn = 1,
  rankReward = 2,
  oneYuanBuy = 3,
  vipGift = 4,
  soulmateStage = 5,
  soulmateLetter = 6,
  dailyTask = 8,
  achievementTask = 9,
  email = 10,
  guild_construct = 11,
  guild_boss = 12,
  guild_skill = 13,
  guild_hall = 14,
  investment = 15,
  arenaRed = 16,
  growFund = 17,
  rankActivity = 18,
  wishTree = 19,
  identity = 20,
  superFactory = 21,
  firstCharge = 22,
  personalityRed = 23,
  designationRed = 24,
  SevenHappyRed = 25,
  LimitRankRed = 26,
  GlobalTalentRed = 27,
  EasyPassRed = 28,
  soulMateCard = 29,
  FashionShow = 30,
  Stall = 31,
  Shop = 32,
  QuestionRed = 33,
  ShopRefresh = 34,
  WeekendReward = 35,
  DyClothingActivity = 36,
  DyTailor = 37,
  DyCommonClothingActivity = 38,
  OldCity = 39,
  DyDoubleSeventhFestival = 40,
  KuaFuRankActivity = 41,
  PuckyRed = 42,
  SilkRoad = 43,
  FarmRed = 44,
  HomeRed = 45,
  CyclicityActivityRed = 46,
  PetTree = 47,
  GlazedPagodaRed = 48,
  DyFlop = 49,
  TalentTask = 50,
  TalentRecruit = 51,
  limitBuyGift = 52,
  petActivity = 53,
  KfLimitRank = 54,
  HeadhuntingCenterShop = 55,
  GuildTask = 56,
  Business = 57,
  DyRechargeEgg = 58,
  SelectShopRed = 60,
  DyCumulativeChargeRed = 61,
  GuildNoctivagant = 63,
  GuildBargainRed = 66,
  LimitLotteryRed = 67,
  LimitBenefitsRed = 68,
  SevenDayActivityRed = 69,
  DyGuildTask = 70,
}

/** How many prizes are drawn at once. */
export enum CmdBuyType {
  One_Times = 1,
  Ten_Times = 10,
}

/** Leaderboards that exist both for a single server and across servers. The numbers are those of `CmdRankType`. */
export enum CmdRemoteSystemRankType {
  remote_makeMoney = 2,
  remote_power = 3,
  remote_vehicleScore = 4,
  remote_clothingCount = 5,
  remote_soulmateIntimacy = 6,
  remote_petPower = 67,
  remote_charm = 84,
}

/**
 * In the word collection activity, players can ask others for missing words. These are the states of such a request.
 */
export enum CmdCollectWordApplyType {
  Type_Not_Handle = 0,
  Type_Give = 1,
  Type_Refuse = 2,
}

/** Why a player gives a collected word to another player: as a present, in exchange, or because it was requested. */
export enum CmdCollectWordGiveType {
  Type_Direct_Give = 1,
  Type_Swap_Give = 2,
  Type_Apply_Give = 3,
}

/** Whether a player asks for a collected word as a present, or in exchange for another word. */
export enum CmdCollectWordAskType {
  Type_Direct_Ask = 1,
  Type_Swap_Ask = 2,
}

/** Whether a player has written a chat message, or the server has made it from a template. */
export enum ChatType {
  NormalMsg = 1,
  GameServerMsg = 2,
}

/** Answers to players who want to join the guild. */
export enum CmdApplyAction {
  ALLOW = 1,
  REJECT = 2,
  ALLOW_ALL = 3,
  REJECT_ALL = 4,
}

/** Results of an outfit duel in the star tower. */
export enum CmdBuildingStarNewPKResult {
  TYPE_PK_WIN = 1,
  TYPE_PK_LOST = 2,
  TYPE_PK_DRAW = 3,
}

/** Upgrades of a battle pass that players can buy. */
export enum CmdEasyPassBuyType {
  EasyPassAdvancedType = 1,
}

export enum CmdGenderEnum {
  MALE = 1,
}

/** Phases of the guild feast. The tabs of its screen have the same numbers. */
export enum CmdGuildFeastStatus {
  Guild_Feast_Apply = 1,
  Guild_Feast_Vote = 2,
  Guild_Feast_Task = 3,
  Guild_Feast_Open = 4,
}

/** Results of a quick investment, in which a single request does all the steps of developing a product. */
export enum CmdInvestmentQuickResultType {
  Quick_Result_Type_Success = 1,
  Quick_Result_Type_Success_Coop = 2,
  Quick_Result_Type_Not_Project = 3,
  Quick_Result_Type_Not_Enough_Money = 4,
  Quick_Result_Type_Not_Enough_Invest_Times = 5,
  Quick_Result_Type_Not_Enough_Refresh = 6,
  Quick_Result_Type_Not_ChooseAuto = 7,
}

/** Item types in the server's messages. Types that `eITEM_TYPE` also contains have the same number there. */
export enum CmdItemType {
  vehicle = 4,
  clothing = 5,
  soulmateCard = 8,
  talentReward = 10,
  talentTrainingMedicine = 12,
  pet = 24,
  dyActivityItem = 28,
  cdkeyGift = 35,
  bell = 41,
  furniture = 42,
  limitRankPoints = 43,
  limitRankScore = 44,
  observatoryStar = 45,
  soulmateClothing = 46,
  soulmateIntimacyType = 47,
  workshopDrawing = 48,
}

/** Positions in a guild, beginning with the leader. */
export enum CmdMemberType {
  PRESIDENT = 1,
  VICE_PRESIDENT = 2,
  ELITE = 3,
  MEMBER = 4,
}

/** Options of a decision in the story. */
export enum CmdOptEnum {
  A = 1,
  B = 2,
}

/** Whether a player promotes the guild alone or together with another member. */
export enum CmdPlayerGuildPublicityType {
  GuildPublicityType_None = 0,
  GuildPublicityType_Single = 1,
  GuildPublicityType_Coop = 2,
}

/** Decorations that players choose for their profile and their chat messages. */
export enum CmdPlayerPersonalityType {
  avatar = 1,
  avatarFrame = 2,
  chatBubble = 3,
  designation = 4,
}

/** Features that a group of servers can share. */
export enum CmdRemoteFunction {
  KuaFuChat = 1,
  KuaFu_System_Rank = 2,
}

/** Reasons for sharing the game: once a day, to invite a friend, or after getting something new. */
export enum CmdShareType {
  DailyShare = 1,
  FriendShare = 2,
  NewGetShare = 3,
}

export enum CmdTalentSkillType {
  makeMoneySkill = 1,
  buildingSkill = 2,
  battleSkill = 3,
  passiveSkill = 4,
  onBattleSkill = 5,
  operateBuildingSkill = 6,
}

/** Attributes of a vehicle that a refit changes. */
export enum CmdVehicleRefinementAttrType {
  ATK = 1,
  HP = 2,
  OPE = 3,
}

/** How many prizes are drawn at once. */
export enum DynamicLotteryTimes {
  ONE_TIMES = 1,
  TEN_TIMES = 10,
}

/** Phases of the guild war. */
export enum InvestState {
  ready = 1,
  show = 2,
  truce = 3,
  fight = 4,
}

/** States of a factory, in which talents (staff members) make items. */
export enum SuperFactoryState {
  free = 1,
  producing = 2,
  canReceived = 3,
}

/** States of a task, in the order in which it reaches them. */
export enum TaskState {
  UnAccepted = 0,
  Accepted = 1,
  Achieved = 2,
  Finished = 3,
}

/** Kinds of prize draws in the treasure hunt: free, paid, or ten paid draws at once. */
export enum TreasureCostType {
  FreeTreasure = 1,
  OnceTreasure = 2,
  TenTreasure = 3,
}

/** Kinds of prize draws from the wish tree and similar prize pools: free, paid, or ten paid draws at once. */
export enum WishTreeCostType {
  FreeSummon = 1,
  OnceSummon = 2,
  TenSummon = 3,
}
