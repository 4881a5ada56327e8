/** What stands in the shops, what visits them, and what friends send there. */
import { RefLoader } from '../../../core/config/RefLoader';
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
  order: number;
  /** What it adds to the shop's decoration, in hundredths of a percent of the income. */
  attr: string;
  playerLevel: number;
  cost: string;
  /** The piece that must be owned before, 0 for none. */
  preRefId: number;
}

export interface FurnitureSlotRef {
  refId: number;
  buildingRefId: number;
  name: string;
  icon: string;
  /** Its second field is the building's level that opens the slot. */
  condition: string;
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
    return this.slots.values().filter((row) => row.buildingRefId === buildingRefId);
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
