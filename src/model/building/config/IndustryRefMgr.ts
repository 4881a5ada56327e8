/** Data tables of the rooms in the player's shops: furniture, customers, workers and flower baskets. */
import { RefLoader } from '../../../core/config/RefLoader';
import type { IndustryEvent } from '../../../core/defs/IndustryEvent';
import { single } from '../../../framework/single';

export interface FurnitureRef {
  refId: number;
  slotId: number;
  /** Tab of the furniture panel that contains this furniture, from 1 to 3. */
  type: number;
  name: string;
  desc: string;
  icon: string;
  /** Names of the furniture's pictures, joined by ",". */
  resUrl: string;
  /**
   * Names of other pictures of the furniture, joined by ",". The event `SwitchFurnitureSkin` switches between them and
   * `resUrl`.
   */
  resUrl1: string;
  /** Quality, which sets the colour of the name. */
  order: number;
  /** Coins per minute that the furniture adds to the shop's income. */
  attr: string;
  playerLevel: number;
  cost: string;
  /** Id of the furniture that the player must own before buying this furniture, 0 for none. */
  preRefId: number;
}

export interface FurnitureSlotRef {
  refId: number;
  buildingRefId: number;
  /** Number of the slot within the shop, from 1. The third slot is for the counter (desk) where customers pay. */
  sort: number;
  /** Area of the shop that contains the slot, from 1. Area 1 is always unlocked. */
  area: number;
  furnitureName: string;
  /** Picture of the sign in an empty slot. */
  icon: string;
  /** Position in the room, as "x,y". It is the middle of the furniture's base. */
  place: string;
  /** Shop level that unlocks the slot: "1_3" means level 3. The first number isn't used. */
  condition: string;
}

/** Small decorations that appear beside certain pieces of furniture. */
export interface DecorateRef {
  refId: number;
  slotId: number;
  /** Ids of the furniture beside which the decorations appear, joined by ",". Empty for any furniture. */
  condition: string;
  resUrl: string;
  /** Number of decorations. */
  quantity: number;
  /** Positions in the room, as "x,y" joined by ";". */
  places: string;
}

/** Group of customers or workers who come because of a piece of furniture. */
export interface CustomerEventRef {
  refId: number;
  eventType: IndustryEvent;
  buildingRefId: number;
  area: number;
  /** Slot of the furniture that attracts these customers or workers. */
  furniture: number;
  /** Smallest and largest number of people, joined by "_". */
  count: string;
  /** 1 if all customers in this group look different, despite the name `repeat`. */
  repeat: number;
  /** Ids of characters that can appear, joined by ",". */
  npcId: string;
  /** Position where the customers of this group enter and leave, as "x,y". */
  point: string;
  /** Animation that workers play. */
  action: string;
  /** Sentences that the customers or workers say, joined by "#". */
  dialogue: string;
}

/** Customers who pay at the counter. */
export interface ShopperRef {
  refId: number;
  /** Sentences that the shop's owner says to paying customers, joined by "#". */
  dialogue2: string;
}

/** Flower basket that players send to other players' shops. It raises the shop's income for some time. */
export interface IndustryFlowerRef {
  refId: number;
  itemRefId: number;
  /** Bonus for the shop's income: "1_100" adds 100 ten-thousandths. The first number isn't used. */
  addEffect: string;
  /** Seconds until the basket withers. */
  duration: number;
  /**
   * Prices of the baskets that a player buys on one day: "1_100002_20,1_100002_40" means 20 diamonds for the first
   * basket and 40 for the second.
   */
  prices: string;
  /** Maximum number of flower baskets that a player can send per day, including the free ones. */
  sendLimit: number;
}

export interface IndustryFlowerConfigRef {
  /** Id of the shop. */
  refId: number;
  /** Maximum number of flower baskets that the shop can hold at the same time. */
  recLimit: number;
}

export class IndustryRefMgr {
  static get it() {
    return single(this);
  }

  private readonly furniture = RefLoader.it.gainDict<FurnitureRef>('IndustryFurnitureRef');
  private readonly slots = RefLoader.it.gainDict<FurnitureSlotRef>('IndustryFurnitureSlotRef');
  private readonly decorations = RefLoader.it.gainDict<DecorateRef>('IndustryDecorateRef');
  private readonly events = RefLoader.it.gainDict<CustomerEventRef>('IndustryCustomerEventRef');
  private readonly passers = RefLoader.it.gainDict<{ refId: number }>('IndustryRandomEventRef');
  private readonly shoppers = RefLoader.it.gainDict<ShopperRef>('IndustryShopperRef');
  private readonly flowers = RefLoader.it.gainDict<IndustryFlowerRef>('IndustryFlowerRef');
  private readonly flowerConfigs = RefLoader.it.gainDict<IndustryFlowerConfigRef>('IndustryFlowerConfigRef');

  getFurnitureRef(id: number) {
    return this.furniture.get(id);
  }

  /** Returns the furniture for a slot. `type` limits it to one tab of the furniture panel. */
  getFurnitureRefs(slotId: number, type = 0) {
    return this.furniture.values().filter((row) => row.slotId === slotId && (!type || row.type === type));
  }

  getSlotRef(slotId: number) {
    return this.slots.get(slotId);
  }

  getSlotRefs(buildingRefId: number) {
    return this.slots
      .values()
      .filter((row) => row.buildingRefId === buildingRefId)
      .sort((a, b) => a.sort - b.sort);
  }

  /** Returns the shop's decorations, grouped by the slots to which they belong. */
  getDecorateRefs(buildingRefId: number): DecorateRef[][] {
    return this.getSlotRefs(buildingRefId)
      .map(({ refId }) => this.decorations.values().filter(({ slotId }) => slotId === refId))
      .filter(({ length }) => length);
  }

  getCustomerEventRefs(buildingRefId: number) {
    return this.events.values().filter((row) => row.buildingRefId === buildingRefId);
  }

  getCustomerEventRef(refId: number) {
    return this.events.get(refId);
  }

  /** Returns the condition for unlocking an area of the shop, in the same format as a slot's `condition`. */
  getAreaCondition(buildingRefId: number, area: number) {
    return this.getSlotRefs(buildingRefId).find((row) => row.area === area)?.condition ?? '1_1';
  }

  /** Returns a random person who walks past the shop. */
  getRandomEventRef() {
    const rows = this.passers.values();
    return rows[Math.floor(Math.random() * rows.length)];
  }

  getShopperRef(refId: number) {
    return this.shoppers.get(refId);
  }

  /** Returns true if the shop's next level unlocks another slot for furniture. */
  getNextLevelUnlockArea(buildingRefId: number, level: number) {
    return this.getSlotRefs(buildingRefId).some(({ condition }) => Number(condition.split('_')[1]) === level + 1);
  }

  getFlowerRef(id: number) {
    return this.flowers.get(id);
  }

  getFlowerRefs() {
    return this.flowers.values();
  }

  getFlowerConfigRef(buildingRefId: number) {
    return this.flowerConfigs.get(buildingRefId);
  }
}
