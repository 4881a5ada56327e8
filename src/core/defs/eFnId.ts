// biome-ignore-all lint/suspicious/noDuplicateEnumValues: one feature has two names. `eFnId[id]` returns the later one.
/**
 * Ids of the game's features. The data table `FunctionOpenRef` says when players unlock each feature. Screens and
 * badges (red dots on buttons) use these ids, too.
 */
export enum eFnId {
  /** No feature. */
  not = 0,
  bag = 1,
  /** The player's wardrobe. */
  LEAF_CLOTHES = 4,
  Dress_Suit = 6,
  FIRST_CHARGE_TAB = 7,
  /** The player's shops. */
  industry = 101,
  /** The player's profile. */
  player = 102,
  /** Shop celebration (庆典活动): players set off fireworks over their shops to earn coins. */
  marketing = 103,
  /** Daily tasks and achievements. */
  achieve = 104,
  /** Hiring ten workers with one tap. The name `chatTween` is misleading. */
  chatTween = 105,
  /** Extending a shop. */
  buildingKj = 106,
  industryDayReward = 107,
  /** Merchant rank (身份), a step of the player's career. */
  industryLevel = 108,
  /** Button that skips the fireworks over the player's shops. */
  activitySkip = 109,
  friend = 110,
  email = 111,
  /** Change log: a list of what has changed the player's income and power. */
  change = 112,
  rankActivityBanner = 113,
  /** Preview of the features that the player will unlock next. */
  foreshow = 114,
  /** Support staff for VIP players (贵宾客服). */
  vipCustomer = 116,
  /** Pet eggs (万宠相送), which players get at certain levels. */
  SendWanChong = 121,
  Onlinerewards = 122,
  /** Welcome gifts (进城贺礼) for new players. */
  EenterGame = 123,
  /** Gift (刮刮有礼) that players can claim after their first payment. */
  StartScratchRechargeGift = 124,
  /** Big packs (锦绣大礼): many items that are sold together for real money. */
  BigGift = 125,
  /** Long-term goals (总目标), for which players get rewards. */
  MakeTotalTarge = 126,
  /** Tab of the destiny feature (天命) where players buy lasting bonuses. */
  DestinyPrivige = 132,
  /** Tab of the destiny feature (天命) with an item shop. */
  DestinyShow = 133,
  /** Tab of the destiny feature (天命) where players buy whole suits of clothes. */
  DestinyStore = 134,
  /** Tab of the destiny feature (天命) with packs that are sold in a fixed order. */
  DestinyCome = 135,
  HouseEliteAccountbookSub = 136,
  HouseEliteClothing = 137,
  HouseEliteHaoli = 138,
  /** Lucky wheel (幸运转盘), which players spin to win a prize. */
  LuckyTurn = 139,
  /** Egg machine (幸运扭蛋机), from which players draw prizes. */
  EggMachine = 140,
  /** Titles (名动江湖) for players whose payments add up to a certain sum. */
  CustomRumor = 141,
  /** Destiny (天命), where players buy lasting bonuses, suits of clothes and packs. */
  Destiny = 142,
  /** Club for paying players (贵客雅集), where they claim rewards for their payments. */
  HouseElite = 143,
  /** Packs that are only offered for a short time (机缘礼包), for example after a lost battle. */
  LimitGift1 = 144,
  LimitGift2 = 145,
  BigGift1 = 146,
  BigGift2 = 147,
  BigGift3 = 148,
  BigGift149 = 149,
  BigGift150 = 150,
  BigGift151 = 151,
  BigGift152 = 152,
  BigGift153 = 153,
  BigGift154 = 154,
  BigGift155 = 155,
  BigGift156 = 156,
  BigGift157 = 157,
  BigGift158 = 158,
  LuckyTurn159 = 159,
  /** The player's home, shown on a tab of the game's main screen. */
  leaf = 201,
  soulmate = 202,
  /** Using all attempts to meet soulmates with one tap (一键缘定). */
  soulmateYjyytd = 203,
  dressShop = 204,
  wishTree = 209,
  /** Chance meetings with soulmates. */
  chooseByGod = 214,
  soulmateCard = 215,
  /** Street with the player's shops, shown on a tab of the game's main screen. */
  mainShop = 216,
  AutoClothes = 217,
  dressShare = 218,
  /** Dividend fund (商股分红): players buy it, then claim a reward every day. */
  InvestFund = 251,
  /** Blessing packs (福泽特惠): items that are sold together for real money. */
  DisBlessings = 252,
  /** Expert packs (行家甄选): items that are sold together for real money. */
  ExpertPurchase = 253,
  /** Mansion wheel (豪宅转盘), which players spin to win a prize. */
  HouseTurntable = 254,
  talent = 301,
  talentFormation = 302,
  talentTraining = 303,
  bagFormationDecompose = 304,
  talentTen = 305,
  talentHundred = 306,
  talentBook = 307,
  talentRecruit = 308,
  talentRecruitWish = 309,
  talentAureole = 310,
  /** Story. */
  main = 401,
  mainlineAutoForward = 402,
  mainlineSkipEventShow = 403,
  mainlineSpeed2 = 407,
  mainlineSpeed3 = 408,
  mainlineAutoFight = 409,
  mainlineClothes = 410,
  /** Product development (研制坊): players develop products and sell them. */
  investor = 501,
  autoInvestor = 503,
  quickInvestor = 504,
  vehicle = 601,
  vehicleEpigraph = 602,
  chat = 701,
  privateChat = 702,
  kfChat = 703,
  diamondsRecharge = 801,
  SoulJadeRecharge = 802,
  talentShop = 1001,
  Bargain = 1101,
  BargainQuick = 1102,
  bargainSkip = 1103,
  bargainAuto = 1104,
  arena = 1201,
  rank = 1302,
  shop = 1304,
  welfare = 1305,
  vip = 1306,
  growFund = 1308,
  monthCard = 1309,
  limitActivity = 1310,
  sevenDayActivity = 1313,
  sevenDaySign = 1314,
  /** Packs whose price the player gets back after some days (零元购). */
  zeroBuy = 1315,
  limitTimeConsume1 = 1316,
  limitTimeConsume2 = 1317,
  limitTimeConsume3 = 1318,
  limitTimeConsume4 = 1319,
  /** Talent exchange (名人雅士), where players give special items and get talents (staff members). */
  bigFour = 1320,
  bigFour1 = 1321,
  bigFour2 = 1322,
  /** Battle pass (通行证): players do tasks to raise its level, and each level gives rewards. */
  easyPass = 1324,
  /** Packs that are only offered for a short time (机缘礼包), for example after a lost battle. */
  limitGift = 1325,
  /** Dream pavilion (织梦阁), a shop where players buy suits of clothes piece by piece. */
  colouredGlaze = 1329,
  /** Prize draw (充值扭蛋): players win extra diamonds, which they get with their next payment. */
  rechargeEgg = 1331,
  /** List of ways to earn more coins. */
  makeMoney = 1333,
  weekendReward = 1334,
  LimitedPur = 1335,
  kfLimitRank1 = 1336,
  kfLimitRank2 = 1337,
  /** Tasks such as chatting and making friends, for which players get rewards (互动目标). */
  interactTarget = 1338,
  /** Wardrobe goals (衣饰目标): tasks for which players get suits of clothes. */
  clothesTarget = 1339,
  /** Packs that players can buy when they reach a VIP level (尊享礼包). */
  VipChargeGift = 1340,
  kfLimitQingBao = 1341,
  kfLimitShihui = 1342,
  kfLimitHeSuan = 1343,
  Questionnaire = 1401,
  offLine = 1501,
  activityPump = 1502,
  leafEvent = 1601,
  leafEventAuto = 1602,
  guild = 1702,
  /** Factories (百味坊), where talents (staff members) make items. */
  supper = 1703,
  /** Famous characters (君山会), whom players visit for rewards. */
  globalTalent = 1704,
  /** Gifts that players can claim at certain hours of the day (名士速递). */
  giftExpress = 1705,
  /** Guild prefix (商会同名): players add their guild's prefix to their names to get rewards. */
  guildMass = 1706,
  FashionCompetition = 1707,
  guildBargain = 1708,
  guildFeast = 1709,
  guildTrial = 1801,
  guildTechnology = 1802,
  skipBattle = 1901,
  /** Soulmate chapters (蜜会): story scenes and outfit contests with a soulmate. */
  mihui = 2001,
  farm = 2101,
  /** Suit show (服饰展): players put whole suits of clothes on show to earn items. */
  fashionShow = 2301,
  stall = 2401,
  /** Cross-server market (南唐商圈), where players of several servers fight for stalls. */
  kfStall = 2402,
  CLOTHING_ACTIVITY1 = 2601,
  CLOTHING_ACTIVITY2 = 2602,
  CLOTHING_ACTIVITY_MOON_CLOUD = 2603,
  COMMON_CLOTHING_ACTIVITY = 2604,
  DOUBLE_SEVENTH_FESTIVAL = 2605,
  /** Travelling merchant (远方商队), who sells different packs of items every day. */
  limitCaravan = 2606,
  /** Mystery boxes (奇趣盲盒), which contain random rewards. */
  Pucky = 2607,
  /** Lantern fair (走马灯会): players do tasks, and exchange lanterns for rewards. */
  CyclicityActivity = 2608,
  /** Glazed pagoda (琉璃宝塔): players win all prizes of a floor to reach the next one. */
  GlazedPagoda = 2609,
  /** Card flip (妙手翻牌): players turn cards over to get rewards. */
  Flop = 2610,
  /** Custom packs (随心礼匣): players choose the items in a pack before they buy it. */
  SelectShop = 2612,
  /** Welcome feast (接风宴), for which guild members find ingredients and lay tables. */
  Feast = 2615,
  /** Clothing activity (节气华裳): players do tasks for tokens, and exchange them for a suit of clothes. */
  NormalClothing = 2616,
  /** Clothing sale (霓裳特卖), where players buy single pieces of fine suits. */
  DressSale = 2617,
  /** Offer of a god for the temple, sold for real money. */
  GodBuy1 = 2618,
  GodBuy2 = 2619,
  GodBuy3 = 2620,
  FurnitureLottery = 2621,
  SelectShop1 = 2651,
  SelectShop2 = 2652,
  SelectShop2653 = 2653,
  SelectShop2654 = 2654,
  /** Council hall (议事堂), where players help visitors and get rewards. */
  LeafEvent = 2701,
  manor = 2801,
  /** Contest (跨服冲榜) in which players and guilds of several servers compete for ranks. */
  kfChallengeRank = 2901,
  GlobalFastLevel = 3001,
  SilkRoad = 3101,
  /** Spokesman (代言人), the title of the wealthiest player. */
  spokesman = 3102,
  pet = 3201,
  petLottery = 3202,
  /** Zodiac (生肖守护): twelve signs that strengthen talents (staff members) when players upgrade them. */
  Zodiac = 3402,
  /** Timed activity (累充豪礼): players get rewards when their payments reach certain totals. */
  DyCumulativeCharge = 3403,
  Redpacket = 3501,
  EquipPlayer = 3602,
  EquipCompositing = 3603,
  EquipBook = 3604,
  EquipMonster = 3605,
  EquipGem = 3606,
  Challenge = 3607,
  /** Benefit packs (限时福利): some are free, the others can be bought. */
  LimitBene = 3608,
  /** Magpie tree (鹊桥许愿): players throw rings into it to win clothes. */
  LimitLottery = 3609,
  /** Rewards for spending diamonds (千金散尽). */
  DiamondConsume = 3611,
  /** Token contest (进取榜): players use tokens to score points. */
  ForwardRank = 3612,
  DirectBuy = 3613,
  DirectBuy1 = 3614,
  /** Ranking contests (有奖冲榜), in which players compete for ranks. */
  dyRankActivity = 3615,
  /** Small daily packs (一元特惠), which players buy singly or all at once. */
  dyOneYuanBuy = 3617,
  DyDailyRecharge = 3618,
  DySignInRecharge = 3619,
  DyAccRecharge = 3620,
  dyFirstCharge = 3621,
  /** Treasure hunt (寻宝): players draw rewards from a ring of slots. */
  DynamicTreasure = 3622,
  /** Rewards for today's payments, and for the number of days with payments (充值有礼). */
  dyRechargeActivity = 3623,
  /** Limited packs (限购礼包), which each player can buy only a few times. */
  dyLimitBuyGift = 3624,
  guildPublicity = 3626,
  /** Daily payment goal (今日豪礼): players who pay the day's sum get a reward. */
  StochasticRecharge = 3628,
  /** Lifetime card (终身特权), which players buy once for lasting benefits. */
  LifelongPrivilege = 3629,
  guildPublicityOneKey = 3630,
  /** Star tower (造星楼): players compete with their clothes for a role in a theatre play. */
  BuildingStar = 3631,
  /** Observatory (观星): players do tasks and pass outfit contests to win a suit of clothes. */
  Observatory1 = 3632,
  /** Treasure pot (聚宝盆), which fills with diamonds when players spend diamonds or real money. */
  Cornucopia = 3633,
  NativeFriendShare = 3634,
  ObservatoryGift = 3636,
  /** Fortune teller (祈福运势): once a day, players draw a bonus for one kind of action, such as hiring workers. */
  blessLottery = 3640,
  /** Guild war (商会争锋), which is called `Invest` in the code. */
  Invest = 3641,
  /** Temple (五路财神): its gods strengthen talents (staff members) and shops. */
  Temple = 3642,
  /** Climbing tower (凌云塔): players beat guards and take treasures. */
  Climbing = 3643,
  /** Payment puzzle (良辰拼图): players make a payment each day to complete pictures. */
  PayPuzzle = 3644,
  /** Daily rewards that the player missed in the last three days, and can still claim (奖励找回). */
  rewardRecovery = 3645,
  guildName = 3646,
  limitTimeConsume5 = 3648,
  DesignWorkshop = 3651,
  Observatory2 = 3652,
  Observatory3 = 3653,
  Observatory4 = 3654,
  Observatory5 = 3655,
  Observatory6 = 3656,
  Observatory7 = 3657,
  Observatory8 = 3658,
  Observatory9 = 3659,
  Observatory10 = 3660,
  Observatory11 = 3661,
  Observatory12 = 3662,
  /** Word collection (集字纳福): players collect the words of a phrase, and exchange the complete phrase for rewards. */
  CollectWord = 3663,
  monthSignIn = 3664,
  DyOneYuanBuy70 = 3670,
  DyOneYuanBuy71 = 3671,
  DyOneYuanBuy72 = 3672,
  DyOneYuanBuy73 = 3673,
  DyOneYuanBuy74 = 3674,
  dyLimitBuyGift3680 = 3680,
  dyLimitBuyGift3681 = 3681,
  dyLimitBuyGift3682 = 3682,
  dyLimitBuyGift3683 = 3683,
  dyLimitBuyGift3684 = 3684,
  dyLimitBuyGift3685 = 3685,
  dyLimitBuyGift3686 = 3686,
  dyLimitBuyGift3687 = 3687,
  dyLimitBuyGift3688 = 3688,
  dyLimitBuyGift3689 = 3689,
  dyLimitBuyGift3690 = 3690,
  NewHandGift = 3700,
  /** Clothing rerun (旧梦重裳): players open earlier clothing activities again. */
  EncoreActivity = 3701,
  CurrentClothing1 = 3702,
  CurrentClothing2 = 3703,
  CurrentClothing3 = 3704,
  CurrentClothing4 = 3705,
  CurrentClothing5 = 3706,
  CurrentClothing6 = 3707,
  CurrentClothing7 = 3708,
  CurrentClothing8 = 3709,
  CurrentClothing9 = 3710,
  /** Offer (一元好礼): players pay one yuan, then claim rewards on several days. */
  OneYuan = 3801,
  /** Offer for VIP players (一元尊礼): they pay one yuan, then claim rewards on several days. */
  OneYuanNoble = 3802,
  /** Offer (一元转瞬): players pay one yuan, and get several rewards at once. */
  OneYuanDisappear = 3803,
  /** Treasure packs (聚宝礼包), which players buy singly or all at once. */
  TreasureInfo = 3805,
  /** Menu of special offers, opened with a button on the city screen. */
  SuperOneyuan = 3820,
  /** Menu with several activities, opened with a button on the city screen. The name `WeekendFrenzy` is misleading. */
  WeekendFrenzy = 3821,
  /** Treasure tasks (周天进宝): each task gives a reward once. */
  ZhouTian = 3900,
  /** Lucky draw (鸿运大抽奖): players do tasks for tickets, and draw prizes with them. */
  LuckyDraw = 3901,
  /** Support staff of the game's operator (专属客服). */
  ZsService = 3902,
  /** Fortune festival (四海招福): players do tasks and exchange items for rewards. */
  Shzf = 4001,
  /** Sky gift (天赐福礼): players choose a prize, and draw until they win it. */
  SkyGift = 4002,
  newFurniture = 9997,
  limitTimeConsume = 9997,
  line = 11001,
  bindingGift = 11002,
  exchangeCode = 11003,
  WeiXinPush = 12001,
  WeiBoPush = 12002,
  WxSubscribe = 12005,
  WxAddDesktop = 12006,
  WxAddApplets = 12007,
  WxBindPhone = 12008,
  itemRewardDialog = 13001,
  WxDayShare = 20001,
  WxFriendShare = 20002,
  /** Rewards for watching advertisements (财神赐福). */
  ADGodBless = 21001,
  GlobalTalentDouble = 21003,
  FarmAuto = 21005,
  GlobalTalentAuto = 21006,
  SilkRoadAuto = 21007,
  /** Privilege cards (特权令): players buy a card once for daily rewards and lasting bonuses. */
  Privilege = 22001,
  /** Rewards (同好有礼) that players get in a separate app. */
  TeShanVq = 23001,
  /** Players' community (同好社区), which is in a separate app. */
  TeShanKw = 23002,
}
