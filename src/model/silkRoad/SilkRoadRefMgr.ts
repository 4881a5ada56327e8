/** Data tables of the silk road (丝绸之路): cities, trade goods, travel costs, events on the road, and weekly rewards. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { ItemUtils } from '../item/ItemUtils';

export interface SilkRoadCityRef {
  cityId: number;
  name: string;
  /** Trade goods that are made in this city, joined by "#". */
  itemRefId: string;
}

export interface SilkRoadItemRef {
  itemRefId: number;
  /** 1 for trade goods. Items of other types take no space in the caravan and can't be sold. */
  type: number;
  /** How many units the player can buy until the city gets new ones. */
  repertory: number;
  /** Lowest and highest base price, joined by "#". */
  basePrice: string;
}

export interface SilkRoadMoveRef {
  from: number;
  to: number;
  moveCost: string;
}

export interface SilkRoadConfigRef {
  refId: number;
  /** Hours at which base prices change, joined by "#". */
  basePriceRefreshTime: string;
  /** How many units of trade goods the caravan can carry. */
  capacity: number;
}

/** Type of events on the road, with the options that the player can choose from. */
export interface SilkRoadTypeRef {
  refId: number;
  name: string;
  selectDesc1: string;
  selectDesc2: string;
  selectDesc3: string;
  selectIcon1: string;
  selectIcon2: string;
  selectIcon3: string;
}

/** Event on the journey of the player's caravan. In some events, the player sends a talent (staff member) to help. */
export interface SilkRoadWeightRef {
  refId: number;
  /** Id of the event's type in `SilkRoadTypeRef`. */
  type: number;
  desc: string;
  /** Only talents (staff members) from this country can be sent to the event. 0 if the country doesn't matter. */
  country: number;
  gender: number;
  /** Attribute (`eAttributeType`) that a talent (staff member) needs here. High values make a success more likely. */
  configType: number;
  /** Text that the player reads if the event ends with a success. */
  result1: string;
  /** Text that the player reads if the event ends with a failure. */
  result2: string;
  /** Chance of this event, compared with the others. */
  weight: number;
}

/** Rewards for an event. They depend on the player's level. */
export interface SilkRoadRewardRef {
  refId: number;
  eventRefId: number;
  /** Lowest and highest level, joined by "_". */
  playerLevel: string;
  reward: string;
  reward1: string;
  reward2: string;
  cost: string;
  originalCost: string;
}

export interface SilkRoadRankRewardRef {
  refId: number;
  /** First and last rank, joined by "_". */
  rank: string;
  desc: string;
  reward: string;
}

export class SilkRoadRefMgr {
  static get it() {
    return single(this);
  }

  private readonly cities = RefLoader.it.gainDict<SilkRoadCityRef>('SilkRoadCityRef', '${cityId}');
  private readonly items = RefLoader.it.gainDict<SilkRoadItemRef>('SilkRoadItemRef', '${itemRefId}');
  private readonly moves = RefLoader.it.gainDict<SilkRoadMoveRef>('SilkRoadMoveRef', '${from}_${to}');
  private readonly config = RefLoader.it.gainDict<SilkRoadConfigRef>('SilkRoadConfigRef');
  private readonly types = RefLoader.it.gainDict<SilkRoadTypeRef>('SilkRoadTypeRef');
  private readonly weights = RefLoader.it.gainDict<SilkRoadWeightRef>('SilkRoadWeightRef');
  private readonly rewards = RefLoader.it.gainDict<SilkRoadRewardRef>('SilkRoadRewardRef');
  private readonly rankRewards = RefLoader.it.gainDict<SilkRoadRankRewardRef>('SilkRoadRankRewardRef');

  /** Returns the cities in the order in which they lie along the road. */
  getCityRefs() {
    return this.cities.values();
  }

  getCityRef(cityId: number) {
    return this.cities.get(cityId);
  }

  getItemRef(itemRefId: number) {
    return this.items.get(itemRefId);
  }

  /** Returns the data row for a journey between two cities, or undefined if both are the same city. */
  getMoveRef(from: number, to: number) {
    return this.moves.get(`${from}_${to}`);
  }

  /** Returns the cost of a journey between two cities, usually in stamina. */
  getMoveCost(from: number, to: number) {
    return ItemUtils.design2itemList(this.getMoveRef(from, to)?.moveCost)[0];
  }

  /** Returns the stamina cost of the cheapest journey between cities. With less stamina, the caravan can't travel. */
  getMinMoveCost() {
    const counts = this.moves.values().map(({ from, to }) => this.getMoveCost(from, to)?.count ?? 0);
    return Math.min(...counts);
  }

  getConfigRef() {
    return this.config.values()[0];
  }

  getTypeRef(refId: number) {
    return this.types.get(refId);
  }

  getWeightRef(refId: number) {
    return this.weights.get(refId);
  }

  getRewardRefs() {
    return this.rewards.values();
  }

  getRankRewardRefs() {
    return this.rankRewards.values();
  }
}
