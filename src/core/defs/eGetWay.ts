/** Links to other screens, used by tasks and icons. Each value is an id in the data table `GetAwayRef`. */
export enum eGetWay {
  TALENT = 1,
  BUILDING = 2,
  MAINLINE = 3,
  /** First of the player's shops. */
  BUILDING_1 = 4,
  BUILDING_2 = 5,
  BUILDING_3 = 6,
  BUILDING_4 = 7,
  BUILDING_5 = 8,
  BUILDING_6 = 9,
  BUILDING_7 = 10,
  BUILDING_8 = 11,
  TALENT_SHOP = 12,
  VEHICLE_GARAGE = 13,
  PLAYER_INFO_VIEW = 14,
  /** Shop celebration (庆典活动): fireworks over the player's shops, which earn coins. */
  MARKETING_VIEW = 15,
  ACHIEVEMENT_TASK_VIEW = 16,
  /** Product development (研制坊): players develop products and sell them. */
  investor = 17,
  rank = 21,
  Diamond_Shop = 23,
  Welfare = 24,
  VIP = 25,
  Bargain = 27,
  BAG = 28,
  Questionnaire = 29,
  /** Dialog where players exchange an item for coins. */
  MoneyCard = 30,
  Mount_Shop = 31,
  Daily_Task = 32,
  Fragment_Transformation = 33,
  Guild_Juanxian = 34,
  Guild_Shop = 35,
  arena = 36,
  Arena_Shop = 37,
  /** Story chapters about `ESoulmateId.MY`, one of the soulmates whose affection players win. */
  mihui_MY = 38,
  /** Chance meetings with soulmates. */
  Yuan_You_Tian_Ding = 39,
  /** Presents for soulmates. */
  Song_Li = 40,
  /** Clothes shop. */
  Fu_Zhuan_Dian = 41,
  /** Daily sign-in rewards. */
  Yue_Qian_Dao = 42,
  Mo_Pai = 43,
  Identity_Reward = 44,
  Friends = 45,
  Li_Wu_Shu_Di = 46,
  Diamonds_Shop = 47,
  Decompose = 48,
  Synthesis = 49,
  Vip = 50,
  /** Growth fund: players buy it once, and claim a reward for each goal that they reach. */
  Cheng_Zhang_Ji_Jing = 51,
  Monthly_Card = 53,
  Huo_Dong_Tou_Fang = 55,
  Building_Detail_By_Less_Worker = 56,
  LIMIT_TIME_ACTIVTY = 57,
  /** Shop that sells items for talents (staff members). */
  FENG_YA_GE = 58,
  /** Guild. */
  SHANG_HUI = 59,
  SOUL_MATE_GIFT1 = 60,
  SOUL_MATE_GIFT2 = 61,
  SOUL_MATE_GIFT3 = 62,
  SOUL_MATE_GIFT4 = 63,
  SEVEN_DAY_ACTIVITY = 68,
  /** Factories (百味坊), where talents (staff members) make items. */
  SUPER_FACTORY_Production = 69,
  /** Factories (百味坊), where players can also rob their rivals. */
  SUPER_FACTORY_Compete = 70,
  /** Famous characters (君山会), whom players visit for rewards. */
  Global_Talent = 71,
  SEVEN_DAY_SIGN = 72,
  /** Wish tree, where players pay diamonds to draw clothes. */
  DIAMOND_WISH = 73,
  /** Wish tree, where players pay silver coins to draw clothes. */
  SILVER_WISH = 74,
  WISH_CARD_SHOP = 75,
  /** Packs whose price the player gets back after some days (零元购). */
  ZERO_MONEY_SHOPPING = 76,
  FARM = 81,
  /** Manor, where players furnish rooms. */
  home = 82,
  FARM_SHOP = 83,
  LIMIT_TIME_CONSUME_1 = 84,
  LIMIT_TIME_CONSUME_2 = 87,
  LIMIT_TIME_CONSUME_3 = 90,
  LIMIT_TIME_CONSUME_4 = 93,
  /** Talent exchange (名人雅士), where players give special items and get talents (staff members). */
  BigFour2 = 98,
  RANK_ACTIVITY_GIFT = 100,
  Dress_Decompose = 101,
  Dress_Suit = 102,
  /** Battle pass (通行证): players do tasks to raise its level, and each level gives rewards. */
  Easy_Pass = 107,
  Easy_Pass_Exchange = 108,
  FUND_TALENT = 109,
  FUND_DRESS = 110,
  FUND_PLOT = 111,
  /** Dream pavilion (织梦阁), a shop where players buy suits of clothes piece by piece. */
  COLOURED_GLAZE = 112,
  RECHARGE_DIAMOND = 114,
  MY_SHOP = 115,
  SGMY_SHOP = 116,
  STH_SHOP = 117,
  CW_SHOP = 118,
  /** Prize draw (充值扭蛋): players win extra diamonds, which they get with their next payment. */
  RECHARGE_EGG = 119,
  /** Council hall (议事堂), where players help visitors and get rewards. */
  LeafEvent = 120,
  /** Suit show (服饰展): players put whole suits of clothes on show to earn items. */
  FASHION_SHOW = 121,
  FASHION_SHOW_SHOP = 122,
  STALL = 123,
  STALL_SHOP = 124,
  MANOR_SHOP = 129,
  /** The player's home, shown on a tab of the game's main screen. */
  HOME = 131,
  /** Merchant rank (身份), a step of the player's career. */
  IDENTITY_UPGRADE = 140,
  EARNINGS = 141,
  BUILDING_EXTENSION = 142,
  /** Shop where one more talent (staff member) can work. */
  BUILDING_SEND = 143,
  /** Shop for which the player can hire more workers. */
  BUILDING_RECRUIT = 144,
  GUILD_INS = 145,
  CLOTHING_ACTIVITY_MOON_CLOUD = 147,
  CLOTHING_ACTIVITY_MOON_CLOUD_TASK = 148,
  CLOTHING_ACTIVITY_MOON_CLOUD_PACK = 149,
  /** Contest (跨服冲榜) in which players and guilds of several servers compete for ranks. */
  KF_CHALLENGE_RANK = 150,
  COMMON_CLOTHING_ACTIVITY = 151,
  COMMON_CLOTHING_ACTIVITY_TASK = 152,
  COMMON_CLOTHING_ACTIVITY_PACK = 153,
  DOUBLE_SEVENTH_FESTIVAL = 155,
  /** Travelling merchant (远方商队), whose packs change every day. */
  LIMIT_CARAVAN = 156,
  /** Mystery boxes (奇趣盲盒), which contain random rewards. */
  PUCKY = 157,
  SilkRoad = 158,
  PET_LOTTERY = 159,
  /** Lantern fair (走马灯会): players do tasks, and exchange lanterns for rewards. */
  CYCLICITY_ACTIVITY = 160,
  SilkRoadShop = 161,
  PET_LOTTERY_SHOP = 162,
  /** Glazed pagoda (琉璃宝塔): players win all prizes of a floor to reach the next one. */
  GLAZED_PAGODA = 163,
  /** Card flip (妙手翻牌): players turn cards over to get rewards. */
  FLOP = 164,
  TalentRecruit = 165,
  TalentRecruitPoint = 166,
  LimitedPur = 167,
  KfLimitRank1 = 170,
  KfLimitRank2 = 171,
  /** Zodiac (生肖守护): twelve signs that strengthen talents (staff members) when players upgrade them. */
  Zodiac = 174,
  FLOP_TASK = 175,
  FLOP_GIFT = 176,
  /** Guild prefix (商会同名): players add their guild's prefix to their names to get rewards. */
  GuildMassTask = 179,
  FashionCompetition = 180,
  /** Custom packs (随心礼匣): players choose the items in a pack before they buy it. */
  SelectShop = 181,
  /** Timed activity (累充豪礼): players get rewards when their payments reach certain totals. */
  DyCumulativeCharge = 183,
  Chat = 184,
  Wardrobe = 185,
  homeBook = 198,
  /** Benefit packs (限时福利): some are free, the others can be bought. */
  LimitBene = 199,
  /** Magpie tree (鹊桥许愿): players throw rings into it to win clothes. */
  LimitLottery = 200,
  /** Rewards for spending diamonds (千金散尽). */
  DiamondConsume = 202,
  /** Token contest (进取榜): players use tokens to score points. */
  ForwardRank = 203,
  /** Tasks for which players get rings. They throw the rings into the magpie tree to win clothes. */
  LimitLotteryRing = 204,
  /** Ranking contests (有奖冲榜), in which players compete for ranks. */
  DyRankActivity = 206,
  /** Treasure hunt (寻宝): players draw rewards from a ring of slots. */
  DynamicTreasure = 207,
  DyFirstRecharge = 208,
  /** Rewards for today's payments, and for the number of days with payments (充值有礼). */
  DyRechargeActivity = 209,
  /** Limited packs (限购礼包), which each player can buy only a few times. */
  DyLimitBuy = 210,
  /** Small daily packs (一元特惠), which players buy singly or all at once. */
  DyOneYuanBuy = 211,
  PetBag = 212,
  SoulmateShop = 213,
  DirectBuy = 215,
  DirectBuy1 = 216,
  /** Tasks such as chatting and making friends, for which players get rewards (互动目标). */
  INTERACT_TARGET = 217,
  /** Wardrobe goals (衣饰目标): tasks for which players get suits of clothes. */
  CLOTHES_TARGET = 218,
  /** Dialog about renown, which raises the player's level. */
  RENOWN_PATH = 219,
  WxDayShare = 220,
  WxFriendShare = 221,
  /** Rewards for watching advertisements (财神赐福). */
  ADGodBless = 222,
  guildPublicity = 223,
  /** Daily payment goal (今日豪礼): players who pay the day's sum get a reward. */
  StochasticRecharge = 225,
  /** Lifetime card (终身特权), which players buy once for lasting benefits. */
  LifelongPrivilege = 226,
  /** Packs that players can buy when they reach a VIP level (尊享礼包). */
  VipChargeGift = 227,
  kfLimitQingBao = 228,
  kfLimitShihui = 229,
  kfLimitHeSuan = 230,
  /** Star tower (造星楼): players compete with their clothes for a role in a theatre play. */
  BuildingStar = 231,
  /** Observatory (观星): players do tasks and pass outfit contests to win a suit of clothes. */
  Observatory1 = 232,
  /** Welcome feast (接风宴), for which guild members find ingredients and lay tables. */
  Feast = 233,
  /** Treasure pot (聚宝盆), which fills with diamonds when players spend diamonds or real money. */
  Cornucopia = 234,
  NativeFriendShare = 235,
  mainShop = 237,
  ObservatoryGift = 238,
  WxSubscribe = 239,
  WxAddDesktop = 240,
  WxAddApplets = 241,
  WxBindPhone = 242,
  BuildingStarPearOrchard = 244,
  SoulmateMeetCard = 247,
  /** Clothing activity (节气华裳): players do tasks for tokens, and exchange them for a suit of clothes. */
  NormalClothing = 248,
  /** Clothing sale (霓裳特卖), where players buy single pieces of fine suits. */
  DressSale = 249,
  /** Guild war (商会争锋), which is called `Invest` in the code. */
  Invest = 250,
  /** Temple (五路财神): its gods strengthen talents (staff members) and shops. */
  Temple = 251,
  Temple1 = 252,
  Temple2 = 253,
  Temple3 = 254,
  Temple4 = 255,
  Temple5 = 256,
  /** Climbing tower (凌云塔): players beat guards and take treasures. */
  Climbing = 257,
  /** Payment puzzle (良辰拼图): players make a payment each day to complete pictures. */
  PayPuzzle = 258,
  /** Daily rewards that the player missed in the last three days, and can still claim (奖励找回). */
  rewardRecovery = 259,
  /** Cloud pavilion (云想阁), a clothes shop that sells suits piece by piece. */
  YunXiangGe = 260,
  guildName = 261,
  Email = 262,
  /** Change log: a list of what has changed the player's income and power. */
  Change = 263,
  /** Support staff for VIP players (贵宾客服). */
  vipCustomer = 264,
  /** Cross-server market (南唐商圈), where players of several servers fight for stalls. */
  kfStall = 265,
  GuildFeastUserItem = 267,
  /** Spokesman (代言人), the title of the wealthiest player. */
  spokesman = 268,
  limitTimeConsume5 = 269,
  ManorMake = 272,
  /** Offer of a god for the temple, sold for real money. */
  GodBuy1 = 273,
  GodBuy2 = 274,
  GodBuy3 = 275,
  SuitUpgrade = 276,
  DesignWorkshop = 277,
  InvestShop = 278,
  Observatory2 = 279,
  Observatory3 = 280,
  Observatory4 = 281,
  Observatory5 = 282,
  Observatory6 = 283,
  Observatory7 = 284,
  Observatory8 = 285,
  Observatory9 = 286,
  Observatory10 = 287,
  Observatory11 = 288,
  Observatory12 = 289,
  /** Word collection (集字纳福): players collect words, and exchange phrases for rewards. */
  CollectWord = 290,
  mainlineClothes = 291,
  FurnitureLottery = 292,
  /** Story chapters about `ESoulmateId.SGMY`, one of the soulmates whose affection players win. */
  mihui_SGMY = 294,
  /** Story chapters about `ESoulmateId.LY`, one of the soulmates whose affection players win. */
  mihui_LY = 295,
  /** Story chapters about `ESoulmateId.STH`, one of the soulmates whose affection players win. */
  mihui_STH = 296,
  /** Clothing rerun (旧梦重裳): players open earlier clothing activities again. */
  clothingReturn = 298,
  CurrentClothing1 = 299,
  CurrentClothing2 = 300,
  CurrentClothing3 = 301,
  CurrentClothing4 = 302,
  CurrentClothing5 = 303,
  CurrentClothing6 = 304,
  CurrentClothing7 = 305,
  CurrentClothing8 = 306,
  CurrentClothing9 = 307,
  Onlinerewards = 401,
  /** Pet eggs (万宠相送), which players get at certain levels. */
  SendWanChong = 402,
  /** Welcome gifts (进城贺礼) for new players. */
  EenterGame = 403,
  /** Gift (刮刮有礼) that players can claim after their first payment. */
  StartScratchRechargeGift = 404,
  /** Big packs (锦绣大礼): many items that are sold together for real money. */
  BigGift = 405,
  MakeTotalTarget406 = 406,
  MakeTotalTarget407 = 407,
  MakeTotalTarget408 = 408,
  MakeTotalTarget409 = 409,
  MakeTotalTarget410 = 410,
  /** Tab of the destiny feature (天命) where players buy lasting bonuses. */
  DestinyPrivige = 411,
  /** Tab of the destiny feature (天命) with an item shop. */
  DestinyShow = 412,
  /** Tab of the destiny feature (天命) where players buy whole suits of clothes. */
  DestinyStore = 413,
  /** Tab of the destiny feature (天命) with packs that are sold in a fixed order. */
  DestinyCome = 414,
  /** Lucky wheel (幸运转盘), which players spin to win a prize. */
  LuckyTurn = 418,
  /** Egg machine (幸运扭蛋机), from which players draw prizes. */
  EggMachine = 419,
  /** Titles (名动江湖) for players whose payments add up to a certain sum. */
  CustomRumor = 420,
  /** Destiny (天命), where players buy lasting bonuses, suits of clothes and packs. */
  Destiny = 421,
  /** Club for paying players (贵客雅集), where they claim rewards for their payments. */
  HouseElite = 422,
  /** Packs that are only offered for a short time (机缘礼包), for example after a lost battle. */
  LimitGift1 = 423,
  LimitGift2 = 424,
  BigGift1 = 425,
  BigGift2 = 426,
  BigGift3 = 427,
  MakeTotalTarge = 428,
  /** Privilege cards (特权令): players buy a card once for daily rewards and lasting bonuses. */
  Privilege = 429,
  /** Dividend fund (商股分红): players buy it, then claim a reward every day. */
  InvestFund = 430,
  /** Blessing packs (福泽特惠): items that are sold together for real money. */
  DisBlessings = 431,
  /** Expert packs (行家甄选): items that are sold together for real money. */
  ExpertPurchase = 432,
  /** Mansion wheel (豪宅转盘), which players spin to win a prize. */
  HouseTurntable = 433,
  SoulJadeRecharge = 434,
  /** Dialog for gift codes. */
  JIHUOMA = 435,
  DyOneYuanBuy436 = 436,
  DyOneYuanBuy437 = 437,
  DyOneYuanBuy438 = 438,
  DyLimitBuy439 = 439,
  DyLimitBuy440 = 440,
  DyLimitBuy441 = 441,
  DyLimitBuy442 = 442,
  DyLimitBuy443 = 443,
  DyLimitBuy444 = 444,
  DyLimitBuy445 = 445,
  DyLimitBuy446 = 446,
  DyLimitBuy447 = 447,
  DyLimitBuy448 = 448,
  BigGift449 = 449,
  BigGift450 = 450,
  BigGift451 = 451,
  BigGift452 = 452,
  BigGift453 = 453,
  BigGift454 = 454,
  BigGift455 = 455,
  BigGift456 = 456,
  BigGift457 = 457,
  BigGift458 = 458,
  SelectShop459 = 459,
  SelectShop460 = 460,
  /** Rewards (同好有礼) that players get in a separate app. */
  TeShanVq = 461,
  /** Players' community (同好社区), which is in a separate app. */
  TeShanKw = 462,
  /** Offer (一元好礼): players pay one yuan, then claim rewards on several days. */
  OneYuan = 463,
  /** Offer for VIP players (一元尊礼): they pay one yuan, then claim rewards on several days. */
  OneYuanNoble = 464,
  /** Offer (一元转瞬): players pay one yuan, and get several rewards at once. */
  OneYuanDisappear = 465,
  /** Treasure packs (聚宝礼包), which players buy singly or all at once. */
  TreasureInfo = 467,
  /** Menu of special offers, opened with a button on the city screen. */
  SuperOneyuan = 468,
  /** Menu with several activities, opened with a button on the city screen. The name `WeekendFrenzy` is misleading. */
  WeekendFrenzy = 469,
  /** Treasure tasks (周天进宝): each task gives a reward once. */
  ZhouTian = 470,
  /** Lucky draw (鸿运大抽奖): players do tasks for tickets, and draw prizes with them. */
  LuckyDraw = 471,
  /** Support staff of the game's operator (专属客服). */
  ZsService = 472,
  DyLimitBuy473 = 473,
  SelectShop474 = 474,
  SelectShop475 = 475,
  LuckyTurn476 = 476,
  DyOneYuanBuy477 = 477,
  DyOneYuanBuy478 = 478,
  /** Fortune festival (四海招福): players do tasks and exchange items for rewards. */
  Shzf = 479,
  /** Sky gift (天赐福礼): players choose a prize, and draw until they win it. */
  SkyGift = 480,
  DressUp = 481,
}
