/** The tables of the silk road: its cities and their goods, the ways between them, what waits on the road, and the week's prizes. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { ItemUtils } from '../item/ItemUtils';

export interface SilkRoadCityRef {
  cityId: number;
  name: string;
  /** The goods that are made here, joined by "#". */
  itemRefId: string;
}

export interface SilkRoadItemRef {
  itemRefId: number;
  /** 1 for trade goods; others are carried, but fill no room and are never sold. */
  type: number;
  /** How many a city has, until new ones come. */
  repertory: number;
  /** The lowest and the highest base price, joined by "#". */
  basePrice: string;
}

export interface SilkRoadMoveRef {
  from: number;
  to: number;
  moveCost: string;
}

export interface SilkRoadConfigRef {
  refId: number;
  /** The hours at which base prices change, joined by "#". */
  basePriceRefreshTime: string;
  /** So many units of goods the caravan holds. */
  capacity: number;
}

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

export interface SilkRoadWeightRef {
  refId: number;
  /** A row of the types. */
  type: number;
  desc: string;
  /** Who can be sent; 0 takes anybody. */
  country: number;
  gender: number;
  /** The attribute that decides on success. */
  configType: number;
  result1: string;
  result2: string;
  weight: number;
}

export interface SilkRoadRewardRef {
  refId: number;
  eventRefId: number;
  /** The lowest and the highest level, joined by "_". */
  playerLevel: string;
  reward: string;
  reward1: string;
  reward2: string;
  cost: string;
  originalCost: string;
}

export interface SilkRoadRankRewardRef {
  refId: number;
  /** The first and the last place, joined by "_". */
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

  /** One after another along the road. */
  getCityRefs() {
    return this.cities.values();
  }

  getCityRef(cityId: number) {
    return this.cities.get(cityId);
  }

  getItemRef(itemRefId: number) {
    return this.items.get(itemRefId);
  }

  /** Nothing leads from a city to itself. */
  getMoveRef(from: number, to: number) {
    return this.moves.get(`${from}_${to}`);
  }

  /** The first thing that a way costs, in the form of stacks. */
  getMoveCost(from: number, to: number) {
    return ItemUtils.design2itemList(this.getMoveRef(from, to)?.moveCost)[0];
  }

  /** With less stamina no way can be gone. */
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
