/** The tables of the city war. Those by days, levels or numbers of teams go on with their last row. */
export interface InvestConfigRef {
  refId: number;
  /** Talents in a team, and teams of a player. */
  teamLimit: number;
  teamCount: number;
  /** How often a talent can be sent, and after how many minutes one without attacks has one again. */
  atkCount: number;
  atkRecCD: number;
  /** The truce ends so many minutes after midnight. */
  end: number;
  /** Windows joined by "#", each from and to a minute of the day, joined by "_". */
  blessingTime: string;
  blessingAddEffect: number;
  baseBringCoin: number;
  /** A team carries what so many minutes cost, at least. */
  minHandup: number;
}

export interface InvestCityRef {
  refId: number;
  name: string;
  icon: string;
  /** The middle of its place on the map, and from there the corner of its pop-up: x and y joined by "#". */
  position: string;
  pos: string;
}

export interface InvestPointRef {
  refId: number;
  cityId: number;
  name: string;
  /** 1 plain, 2 good, 3 rich. */
  type: number;
  /** Coins a minute, and what comes for them as an item string; both before all that changes them. */
  cost: number;
  output: string;
}

/** All effects are in ten-thousandths. */
export interface InvestCoinRef {
  /** Since the youngest server opened. */
  days: number;
  coefficient: number;
  bringCoefficient: number;
}

export interface InvestTalentLevelRef {
  /** Of a whole team. */
  level: number;
  coefficient: number;
}

export interface InvestSameTeamRef {
  /** Teams in a city. */
  count: number;
  effect: number;
}

export interface InvestWeatherRef {
  refId: number;
  name: string;
  costEffect: number;
  addEffect: number;
  /** 0: nobody leaves early. */
  cancel: number;
}

export interface InvestAtkBuyCountRef {
  /** Of the day, from 1. */
  count: number;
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
  prosperity: number;
  /** What leads to the next level; empty at the top. */
  cost: string;
}

export interface InvestItemDonateRef {
  itemRefId: number;
  personalScore: number;
  /** Where it comes from. */
  cityId: number;
}

export interface InvestRankRef {
  refId: number;
  min: number;
  max: number;
  reward: string;
  /** 1: the first reward is a title. */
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
  /** How many she may have in a week. */
  count: number;
  reward: string;
  /** Empty for what is free or sold for money. */
  cost: string;
  /** 0 for what isn't sold for money. */
  productId: number;
}

type RowsOf = <Row>(table: string) => readonly Row[];

/** Client and server read them alike. */
export class InvestTables {
  private readonly config: InvestConfigRef;
  private readonly cities: readonly InvestCityRef[];
  private readonly points: readonly InvestPointRef[];
  private readonly pointById: ReadonlyMap<number, InvestPointRef>;
  private readonly coins: readonly InvestCoinRef[];
  private readonly talentLevels: readonly InvestTalentLevelRef[];
  private readonly crowds: readonly InvestSameTeamRef[];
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
    this.coins = rowsOf('InvestCoinRef');
    this.talentLevels = rowsOf('InvestTalentLevelRef');
    this.crowds = rowsOf('InvestSameTeamSubRef');
    this.mates = rowsOf('InvestSameTeamAddRef');
    this.weathers = rowsOf('InvestWeatherRef');
    this.atkBuys = rowsOf('InvestAtkBuyCountRef');
    this.buildings = rowsOf('InvestGuildPointRef');
    this.buildingLevels = rowsOf('InvestGuildPointLevelRef');
    this.donations = rowsOf('InvestItemDonateRef');
    this.ranks = rowsOf('InvestRankRef');
    this.guildRanks = rowsOf('InvestGuildRankRef');
    this.shop = rowsOf('InvestShopRef');
  }

  /** Returns when the cities are blessed each day, in minutes from midnight. */
  getBlessings() {
    const windows = this.config.blessingTime.split('#');
    return windows.map((window) => window.split('_').map(Number) as [from: number, to: number]);
  }

  getConfig() {
    return this.config;
  }

  // ---- cities and what can be held there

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

  // ---- what changes costs and output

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

  /** None after the day's last one. */
  getAtkBuyCountRef(n: number) {
    return this.atkBuys.find(({ count }) => count === n) ?? null;
  }

  // ---- the guild's buildings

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

  // ---- rewards and goods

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

/** The row of a number, or the last one below it. */
function upTo<Row>(rows: readonly Row[], from: (row: Row) => number, value: number): Row | null {
  return rows.findLast((row) => from(row) <= value) ?? rows[0] ?? null;
}
