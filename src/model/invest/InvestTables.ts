/** Data tables of the guild war (商会争锋): players send teams to six cities to earn items and fight rivals. */
export interface InvestConfigRef {
  refId: number;
  /** Number of talents (staff members) that every team must have. */
  teamLimit: number;
  /** How many teams a player can form. */
  teamCount: number;
  /** How many attacks each talent (staff member) has per day. */
  atkCount: number;
  /** Minutes until a talent (staff member) who has no attacks left gets one attack back. */
  atkRecCD: number;
  /** End of the daily truce, in minutes from midnight. Then the fighting begins. */
  end: number;
  /**
   * Times of day when the cities produce more items, such as "720_780#1200_1260". Each pair is the first and last
   * minute, counted from midnight.
   */
  blessingTime: string;
  /** How much more the cities produce during the blessing, in ten-thousandths. */
  blessingAddEffect: number;
  /** Coins that a team can carry, before bonuses. */
  baseBringCoin: number;
  /** A team must bring enough coins to stay at its location for this many minutes. */
  minHandup: number;
}

export interface InvestCityRef {
  refId: number;
  name: string;
  icon: string;
  /** Middle of the city on the map, in pixels: "400#1210" means x = 400 and y = 1210. */
  position: string;
  /** Distance from the middle of the city to the upper left corner of its pop-up: x and y, joined by "#". */
  pos: string;
}

export interface InvestPointRef {
  refId: number;
  cityId: number;
  name: string;
  /** Type of the location, from 1 to 3. Locations of a higher type cost more and produce more. */
  type: number;
  /** Coins that a team pays per minute to stay at this location. Weather and other effects change this price. */
  cost: number;
  /**
   * Items that a team earns here per minute: "1_100002_50" means 50 pieces of item 100002. Weather and other effects
   * change the number.
   */
  output: string;
}

/**
 * Increase in the coins that teams carry and pay. It depends on how long ago the newest server in the guild war opened.
 *
 * All effects in this file are in ten-thousandths.
 */
export interface InvestCoinRef {
  /** The row applies if all game servers that take part in the guild war have been open for at least this many days. */
  days: number;
  /** Increase in the coins that a team pays for its location, in ten-thousandths. */
  coefficient: number;
  /** Increase in the coins that a team can carry, in ten-thousandths. */
  bringCoefficient: number;
}

export interface InvestTalentLevelRef {
  /** The row applies if the levels of all talents (staff members) in a team add up to at least this number. */
  level: number;
  /** Increase in the coins that the team can carry, in ten-thousandths. */
  coefficient: number;
}

/**
 * Effect of many teams in one city: each team pays more for its location, and earns more if many of the teams are from
 * its own guild.
 */
export interface InvestSameTeamRef {
  /**
   * The row applies if at least this many teams are in the city. For the price of a location, all teams count. For a
   * team's earnings, only teams of the same guild count.
   */
  count: number;
  effect: number;
}

export interface InvestWeatherRef {
  refId: number;
  name: string;
  costEffect: number;
  addEffect: number;
  /** 0 if this weather prevents teams from leaving their locations early. */
  cancel: number;
}

export interface InvestAtkBuyCountRef {
  /** 1 for the day's first purchase of attacks, 2 for the second, and so on. The price rises each time. */
  count: number;
  /** How many attacks each talent (staff member) gets with this purchase. */
  recCount: number;
  cost: string;
}

export interface InvestGuildPointRef {
  pointId: number;
  name: string;
  icon: string;
  minIcon: string;
}

export interface InvestGuildPointLevelRef {
  pointId: number;
  level: number;
  /** Points that the building adds to the guild's score. */
  prosperity: number;
  /**
   * Items that guild members must donate for the building's next level: "1_100002_50" means 50 pieces of item 100002.
   * Empty at the highest level.
   */
  cost: string;
}

export interface InvestItemDonateRef {
  itemRefId: number;
  /** Points that a player gets for donating one piece of this item. */
  personalScore: number;
  /** City that produces the item. */
  cityId: number;
}

export interface InvestRankRef {
  refId: number;
  min: number;
  max: number;
  reward: string;
  /** 1 if the first item in `reward` is a title for the player. */
  hasTitle: number;
}

export interface InvestGuildRankRef {
  refId: number;
  min: number;
  max: number;
  leaderReward: string;
  commonReward: string;
}

export interface InvestShopRef {
  refId: number;
  name: string;
  /** How many times a player can buy this pack in a week. */
  count: number;
  reward: string;
  /** Price as an item string: "1_100002_50" means 50 diamonds. Empty if the pack is free or costs real money. */
  cost: string;
  /** Id of the product that the player buys with real money. 0 if the pack doesn't cost real money. */
  productId: number;
}

type RowsOf = <Row>(table: string) => readonly Row[];

/** Finds rows in the data tables. Used by both client and server. */
export class InvestTables {
  private readonly config: InvestConfigRef;
  private readonly cities: readonly InvestCityRef[];
  private readonly points: readonly InvestPointRef[];
  private readonly pointById: ReadonlyMap<number, InvestPointRef>;
  private readonly coins: readonly InvestCoinRef[];
  private readonly talentLevels: readonly InvestTalentLevelRef[];
  /** How much more each team pays for its location, depending on how many teams are in the city. */
  private readonly crowds: readonly InvestSameTeamRef[];
  /** How much more each team earns, depending on how many teams of its guild are in the city. */
  private readonly mates: readonly InvestSameTeamRef[];
  private readonly weathers: readonly InvestWeatherRef[];
  private readonly atkBuys: readonly InvestAtkBuyCountRef[];
  private readonly buildings: readonly InvestGuildPointRef[];
  private readonly buildingLevels: readonly InvestGuildPointLevelRef[];
  private readonly donations: readonly InvestItemDonateRef[];
  private readonly ranks: readonly InvestRankRef[];
  private readonly guildRanks: readonly InvestGuildRankRef[];
  private readonly shop: readonly InvestShopRef[];

  constructor(rowsOf: RowsOf) {
    [this.config] = rowsOf<InvestConfigRef>('InvestConfigRef');
    this.cities = rowsOf('InvestCityRef');
    this.points = rowsOf('InvestPointRef');
    this.pointById = new Map(this.points.map((row) => [row.refId, row]));
    this.coins = sorted(rowsOf<InvestCoinRef>('InvestCoinRef'), 'days');
    this.talentLevels = sorted(rowsOf<InvestTalentLevelRef>('InvestTalentLevelRef'), 'level');
    this.crowds = sorted(rowsOf<InvestSameTeamRef>('InvestSameTeamSubRef'), 'count');
    this.mates = sorted(rowsOf<InvestSameTeamRef>('InvestSameTeamAddRef'), 'count');
    this.weathers = rowsOf('InvestWeatherRef');
    this.atkBuys = rowsOf('InvestAtkBuyCountRef');
    this.buildings = rowsOf('InvestGuildPointRef');
    this.buildingLevels = rowsOf('InvestGuildPointLevelRef');
    this.donations = rowsOf('InvestItemDonateRef');
    this.ranks = rowsOf('InvestRankRef');
    this.guildRanks = rowsOf('InvestGuildRankRef');
    this.shop = rowsOf('InvestShopRef');
  }

  /** Returns the times of the daily blessing, in minutes from midnight. Cities produce more during the blessing. */
  getBlessings() {
    const windows = this.config.blessingTime.split('#');
    return windows.map((window) => window.split('_').map(Number) as [from: number, to: number]);
  }

  getConfig() {
    return this.config;
  }

  // ---- cities, locations and weather

  getCityRefs() {
    return this.cities;
  }

  getCityRef(cityId: number) {
    return this.cities.find(({ refId }) => refId === cityId) ?? null;
  }

  getPointRefs() {
    return this.points;
  }

  getPointRef(pointRefId: number) {
    return this.pointById.get(pointRefId) ?? null;
  }

  getPointRefByCityId(cityId: number) {
    return this.points.filter((row) => row.cityId === cityId);
  }

  getPointRefByType(cityId: number, type: number) {
    return this.getPointRefByCityId(cityId).filter((row) => row.type === type);
  }

  getWeatherRef(weatherId: number) {
    return this.weathers.find(({ refId }) => refId === weatherId) ?? null;
  }

  getWeatherRefs() {
    return this.weathers;
  }

  // ---- effects on coins and production, attack prices

  getCoinRef(days: number) {
    return upTo(this.coins, ({ days: from }) => from, days);
  }

  getTalentLevelRefs(totalLevel: number) {
    return upTo(this.talentLevels, ({ level }) => level, totalLevel);
  }

  getSameTeamSubRef(count: number) {
    return upTo(this.crowds, ({ count: from }) => from, count);
  }

  getSameTeamAddRef(count: number) {
    return upTo(this.mates, ({ count: from }) => from, count);
  }

  /** Returns the price of the n-th purchase of attacks in a day, or null if n exceeds the daily limit. */
  getAtkBuyCountRef(n: number) {
    return this.atkBuys.find(({ count }) => count === n) ?? null;
  }

  // ---- guild buildings

  getGuildPointRefs() {
    return this.buildings;
  }

  getGuildPointRef(pointId: number) {
    return this.buildings.find((row) => row.pointId === pointId) ?? null;
  }

  getGuildPointLevelRef(pointId: number, level: number) {
    return this.buildingLevels.find((row) => row.pointId === pointId && row.level === level) ?? null;
  }

  getGuildPointMaxLevel(pointId: number) {
    const levels = this.buildingLevels.filter((row) => row.pointId === pointId).map(({ level }) => level);
    return Math.max(0, ...levels);
  }

  getItemDonateRef(itemRefId: number) {
    return this.donations.find((row) => row.itemRefId === itemRefId) ?? null;
  }

  // ---- rewards and packs

  getRankRefs() {
    return this.ranks;
  }

  getGuildRankRefs() {
    return this.guildRanks;
  }

  getShopRefs() {
    return this.shop;
  }
}

/** Returns a sorted copy. The given rows belong to the client or the server, which may need them in their own order. */
function sorted<Row>(rows: readonly Row[], field: keyof Row): readonly Row[] {
  return [...rows].sort((a, b) => Number(a[field]) - Number(b[field]));
}

/**
 * Returns the last row whose lower limit doesn't exceed the value. If the value is too small for all rows, returns the
 * first.
 */
function upTo<Row>(rows: readonly Row[], from: (row: Row) => number, value: number): Row | null {
  return rows.findLast((row) => from(row) <= value) ?? rows[0] ?? null;
}
