/**
 * Stores the names, descriptions and icons of items that look different in each clothing activity (节气华裳). In these
 * activities, players do tasks to get a suit.
 */
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';

interface Named {
  itemRefId: number;
  name: string;
  desc: string;
  icon: string;
}

export class DynamicActivityItemProxy extends BaseProxy {
  static override readonly NAME = 'DynamicActivityItemProxy';

  static get re() {
    return registered(this);
  }

  private readonly items = new Map<string, readonly Named[]>();

  override clear() {
    this.items.clear();
  }

  setItems(activityId: string, items: readonly Named[]) {
    if (items.length) this.items.set(activityId, items);
    else this.removeItems(activityId);
  }

  removeItems(activityId: string) {
    this.items.delete(activityId);
  }

  getDyItemVOById(refId: number): Named | undefined {
    if (!this.items.size) return undefined;
    return [...this.items.values()].flat().find(({ itemRefId }) => itemRefId === refId);
  }
}
