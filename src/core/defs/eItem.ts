// biome-ignore-all lint/suspicious/noDuplicateEnumValues: some items have two names. `eItem[id]` returns the later one.
/** Items that the code uses by name. Each value is an id in the data table `ItemRef`. */
export enum eItem {
  /** Coins (铜钱), which the player's shops earn. */
  DOLLAR = 100001,
  DIAMONDS = 100002,
  MAKE_MONEY_SPEED = 100003,
  RENOWN = 100004,
  /** Silver (银两), which players spend on talents (staff members). */
  GOLD = 100005,
  EXPERIENCE = 100006,
  INFOMATION = 100008,
  /** Points that players spend to set off fireworks over their shops. */
  MARKETING_POINT = 100009,
  DAILY_POINT = 100010,
  ACHIEVEMENT_POINT = 100011,
  SECOND_MAKE_MONEY = 100012,
  MANAGER_EXP = 100013,
  /** Item that the player spends to start developing a product. */
  INJECTION_NUM = 100014,
  /** Item that gives the player one more attempt at product development. */
  INJECTION_CARD = 100015,
  /** Ticket with which the player gets a new choice of products to develop. */
  PROJECT_CARD = 100016,
  /** Item that the player spends to meet a soulmate. */
  EDGE = 100021,
  /** Stamina, which players spend on the stages (levels) of soulmate chapters. */
  PHYSICAL = 100022,
  SILVER_COIN = 100023,
  /** Item for one attempt at bargaining (带货), where the player sells products to rich buyers. */
  BargainNum = 100025,
  /** Ticket for a battle in the arena. The name `HOUSE_CONTRACT` is misleading. */
  HOUSE_CONTRACT = 100026,
  /** Token that players win in the arena, and spend in its shop. */
  ARENA_CURR = 100027,
  VIP_EXP = 100028,
  /** Silver coin for drawing clothes from the wish tree. */
  WISH_TREE_COIN = 100037,
  /** Points that players get for helping their guild, and spend in the guild. */
  GUILD_CONTRIBUTION = 100050,
  /** Item for one attempt at the guild trial, a series of battles against bosses. */
  GUILD_TRIAL_CHALLENGE = 100051,
  /** Postcard, the price of a visit to a famous character (君山会). */
  POSTCARD = 100052,
  /** Ticket for the treasure hunt. */
  TREASURE = 100053,
  EASY_PASS_EXP = 100059,
  CLOTHING_POINTS = 100064,
  /** Stamina that players spend when they try to take a stall. */
  STALL_STRENGTH = 100065,
  /** Token that players get for selling goods on the silk road, and spend in its shop. */
  SILK_ROAD_COIN = 100066,
  /** Points from gifts of friends. Players recruit talents (staff members) with them. */
  FriendNum = 100067,
  TaskActivityNum = 100068,
  /** Charm, which grows with the flowers that the player gets. */
  Charming = 100070,
  FASHION_COMPETITION_LIKE_COUNT = 100072,
  /** Guild supplies (商会资金), a currency that all members of the guild share. */
  GUILD_GOLD = 100074,
  SOULMATE_HONEY_CLUB = 100075,
  GUILD_PUBLICITY_COUNT = 100078,
  /** Money with which players buy and sell goods on the silk road. */
  SILK_ROAD_COIN1 = 100079,
  /** Stamina that players spend on the silk road. The name `SILK_ROAD_COIN2` is misleading. */
  SILK_ROAD_COIN2 = 100080,
  JI_JI = 100089,
  PI_LAO = 100090,
  XIN_QING = 100091,
  BUILDING_STAR_TI_LI = 100092,
  /** Fame, which players earn in the star tower. */
  ZI_MING = 100093,
  ObservatoryTicket = 100095,
  StarCurrency = 100096,
  /** Coin for unlocking the gods of the temple. */
  TempleCoin = 100098,
  /** Points that players win in outfit duels, to get a better role in a theatre play. */
  AUDITION_HEAT = 100124,
  /** Item for one outfit duel, where two players compete with their clothes. */
  AUDITION_NUM = 100125,
  FurnitureLotteryItem1 = 100125,
  FurnitureLotteryItem2 = 100126,
  FurnitureLotteryItem3 = 100127,
  ZC_ONE = 110001,
  /** Soul jade (魂玉), which players buy with real money and use for payments in the game. */
  SOUL_JADE = 130001,
  item140001 = 140001,
  /** Spirit pearl (灵珠), a currency for buying items in the destiny feature. */
  GOD_JADE = 140001,
  /** Item for one prize draw in the sky gift activity. */
  SKY_DRAW_ITEM = 150001,
  /** Ticket for one prize draw in the lucky draw (鸿运大抽奖). */
  LUCK_DRAE_QUAN = 150003,
  PET_ITEM = 150004,
  item150004 = 150004,
  OLD_CITY_ITEM1 = 200001,
  /** Building plan that players need to extend a shop. */
  OLD_CITY_ITEM2 = 200002,
  /** Recommendation letter (荐书), with which players buy talents (staff members) in the item shop. */
  item200003 = 200003,
  /** Invitation (聘书), with which players buy talents (staff members) in the item shop. */
  item200004 = 200004,
  /** Golden invitation (泥金聘书), with which players buy talents (staff members) in the item shop. */
  item200005 = 200005,
  /** Material for upgrading vehicles. */
  ALUMINIUM = 200009,
  /** Item for refitting a vehicle, which gives the vehicle new bonuses. */
  RefitItem = 200010,
  /** Item that players exchange for coins: as many as their shops earn in one minute. */
  SILVER_SURFACE = 200011,
  /** Item that players exchange for coins: as many as their shops earn in one hour. */
  GOLD_SURFACE = 200012,
  /** Item that gives the player more attempts to meet a soulmate. */
  ENERGY_DAN = 200023,
  /** Card that players get when they pay diamonds to draw from the wish tree. They exchange cards for clothes. */
  WISH_CARD = 200044,
  WISH_CARD_DEBRIS = 200045,
  /** Wood for making furniture. */
  PLANK = 200050,
  /** Wood that players harvest on their farm. */
  FARM_TREE = 200050,
  Fertilizer = 200056,
  /** Drawing with which players learn to make another piece of furniture. */
  HOME_LEVEL_UP_COST = 200057,
  GUILD_TRIAL_CARD = 200058,
  /** Card that invites one more visitor to the council hall. */
  LeafEventCard = 200059,
  /** Thread for upgrading suits of clothes. */
  NEEDLEWORK = 200067,
  CLOTH_LEVEL_ITEM1 = 200067,
  /** Cloth for upgrading suits of clothes. */
  CLOTH = 200068,
  CLOTH_LEVEL_ITEM2 = 200068,
  /** Brush pot (笔筒), spent on the skills of talents (staff members). */
  BiTong = 200069,
  /** Account book (账簿), spent on the skills of talents (staff members). */
  ZhangPu = 200070,
  /** Book of trade secrets (秘籍), spent on the skills of talents (staff members). */
  Miji = 200071,
  /** Glass cup, with which players pay for clothes in the dream pavilion (织梦阁). */
  COLOURED_GLAZE = 200099,
  /** Hourglass, with which players buy soulmate cards. */
  MemoryHourglass = 200102,
  /** Key that unlocks the stories on soulmate cards. */
  THE_KEY_OF_MIND = 200106,
  /** Precious book (宝典), spent on the skills of talents (staff members). */
  BaoDian = 200107,
  /** Ticket that players can use instead of diamonds to draw clothes from the wish tree. */
  WISH_DIAMOND_COIN = 200112,
  /** Ticket for drawing a pet egg. */
  PET_TICKET = 200114,
  /** Food that raises the level of a pet. */
  PetExp = 200115,
  /** Pill that raises a pet's attributes. */
  PetInjectCost = 200116,
  /** Sachet (香囊) for one prize draw in the glazed pagoda. */
  XiangNang = 200117,
  /** Ticket for recruiting talents (staff members). */
  ZhaoMuQuan = 200118,
  /** Flower (芍药) that players send to friends. */
  AFLOWER = 200127,
  /** Precious flower (牡丹) that players send to friends. */
  ATULIP = 200128,
  /** Ticket for one more attempt at bargaining (带货), where the player sells products to rich buyers. */
  CUOSHANGMENGPIAO = 200151,
  /** Food for camels, which restores stamina for the silk road. */
  SILK_ROAD_COIN2_ICON = 200152,
  /** Seal for improving the inscriptions of vehicles. */
  EPIGRAPH = 200158,
  /** Ticket with which players buy clothes in the clothing sale. */
  DressSaleCost = 200163,
  /** Cloth for upgrading the most precious suits of clothes. */
  FLARESTAR = 200180,
  /** Voucher that contains a gift code. */
  CDK_ITEM = 200181,
  /** Jade for making furniture. */
  JADE = 200182,
  /** Honey that restores stamina for soulmate chapters. */
  SoulmateHoney = 200183,
  /** Token that players exchange for the talents (staff members) who are called masters. */
  BigFour1 = 202001,
  /** Invitation that players exchange for the talents (staff members) who are called beauties. */
  BigFour2 = 202002,
  SEVEN_HAPPY_ITEM = 203001,
  SEVEN_DAY_ACTIVITY_SCORE = 203002,
  CYCLICITY_ACTIVITY_ITEM = 203003,
  /** Item for turning over a card in the card flip activity. */
  FlopCost = 203004,
  /** Token from the battle pass, which players exchange for items. */
  EASY_PASS_EXCHANGE = 204001,
  /** Token that players earn by putting suits of clothes on show, and exchange for items. */
  FASHION_SHOW_ITEM = 205015,
  /** Coins that stalls earn, spent in a shop of their own. */
  STALL_ITEM = 205016,
  HORSE_MONEY = 205018,
  HORSE_SHOP_MONEY = 205019,
  CLOTHING_SCORE = 205026,
  BARGAIN_COST = 207001,
  QING_LUAN_COIN = 207001,
  /** Ring that players throw into the magpie tree (鹊桥许愿) to win clothes. */
  LimitLotteryRing = 207012,
  /** Pearl that players get for each ring that they throw into the magpie tree. They exchange pearls for clothes. */
  LimitLotteryPearl = 207013,
  /** Token from the clothing activity, which players exchange for pieces of a suit. */
  NORMAL_CLOTHING_COIN = 207014,
  /** Points that decide the player's rank in the clothing activity. */
  CLOTHING_FAME = 207015,
  /** Letter that gives tokens and ranking points when it is used in the clothing activity. */
  CLOTHING_LETTER = 207016,
  /** Box that gives many tokens and ranking points when it is used in the clothing activity. */
  CLOTHING_CASKET = 207017,
}
