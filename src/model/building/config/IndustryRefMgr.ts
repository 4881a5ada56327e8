/** What stands in the shops, what visits them, and what friends send there. */
import { RefLoader } from '../../../core/config/RefLoader';
import type { IndustryEvent } from '../../../core/defs/IndustryEvent';
import { single } from '../../../framework/single';

export interface FurnitureRef {
  refId: number;
  slotId: number;
  /** 1 to 3: the tabs of the decorating panel. */
  type: number;
  name: string;
  desc: string;
  icon: string;
  /** The pictures in the room, joined by ",". */
  resUrl: string;
  /** Other pictures for the same parts. */
  resUrl1: string;
  order: number;
  /** What it adds to the shop's decoration: coins a minute. */
  attr: string;
  playerLevel: number;
  cost: string;
  /** The piece that must be owned before, 0 for none. */
  preRefId: number;
}

export interface FurnitureSlotRef {
  refId: number;
  buildingRefId: number;
  /** The tabs' order; the third is the counter. */
  sort: number;
  /** 1 is open from the start. */
  area: number;
  furnitureName: string;
  /** What shows that nothing stands there. */
  icon: string;
  /** The middle of its floor in the room: "x,y". */
  place: string;
  /** Its second field is the building's level that opens the slot. */
  condition: string;
}

/** Small things that go with a piece of furniture. */
export interface DecorateRef {
  refId: number;
  slotId: number;
  /** The pieces that they go with, joined by ","; empty for any. */
  condition: string;
  resUrl: string;
  quantity: number;
  /** Where they stand: "x,y", joined by ";". */
  places: string;
}

/** Who comes into a shop, or works there. */
export interface CustomerEventRef {
  refId: number;
  eventType: IndustryEvent;
  buildingRefId: number;
  area: number;
  /** The slot whose furniture brings them. */
  furniture: number;
  /** The fewest and the most, joined by "_". */
  count: string;
  /** 1: each of them looks different. */
  repeat: number;
  /** Characters, joined by ",". */
  npcId: string;
  /** Where they come from: "x,y". */
  point: string;
  /** What staff plays. */
  action: string;
  /** Lines, joined by "#". */
  dialogue: string;
}

export interface ShopperRef {
  refId: number;
  /** What the shopkeeper says to who pays, joined by "#". */
  dialogue2: string;
}

export interface IndustryFlowerRef {
  refId: number;
  itemRefId: number;
  /** Two numbers joined by "_": the second is what one basket adds, in hundredths of a percent. */
  addEffect: string;
  /** In seconds. */
  duration: number;
  /** What baskets beyond the day's free ones cost, in steps. */
  prices: string;
  /** How many a day are free. */
  sendLimit: number;
}

export interface IndustryFlowerConfigRef {
  /** The building. */
  refId: number;
  /** The most baskets at once. */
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

  /** Of one kind where it is named. */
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

  /** By the slots that they go with. */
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

  /** Like a slot's: its second field is the building's level that opens the area. */
  getAreaCondition(buildingRefId: number, area: number) {
    return this.getSlotRefs(buildingRefId).find((row) => row.area === area)?.condition ?? '1_1';
  }

  /** One of those who pass by. */
  getRandomEventRef() {
    const rows = this.passers.values();
    return rows[Math.floor(Math.random() * rows.length)];
  }

  getShopperRef(refId: number) {
    return this.shoppers.get(refId);
  }

  /** Whether the shop's next level opens another place in it. */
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
