/** Visitors of the council hall (议事堂), whom players help for rewards. */
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { ItemUtils } from '../item/ItemUtils';
import { BuildingProxy } from './BuildingProxy';
import type { BuildingRandomEventRef } from './config/BuildingRandomEventRefMgr';

type Reward = readonly CmdItemVO[];

export abstract class LeafEvent {
  private row!: BuildingRandomEventRef;

  init(row: BuildingRandomEventRef) {
    this.row = row;
  }

  get eventRef() {
    return this.row;
  }

  abstract openEvent(): void;

  openReward(reward: Reward, success: boolean, chooseRefId: number) {
    ViewMgr.it.pushByName('LeafEventResultDialog', [this, success, chooseRefId, reward]);
  }
}

/** Visitor who lets the player choose one of two answers. */
export class ChooseEvent extends LeafEvent {
  get options() {
    const { text1, text2, cost1, cost2 } = this.eventRef;
    return [
      { text: text1, cost: cost1 },
      { text: text2, cost: cost2 },
    ];
  }

  openEvent() {
    ViewMgr.it.pushByName('LeafEventSelectDialog', [this]);
  }
}

/** Visitor who asks for the help of a talent (staff member). */
export class SendEvent extends LeafEvent {
  openEvent() {
    ViewMgr.it.pushByName('SendTalentDialog', [this]);
  }
}

/** Visitor who thanks the player with a present. */
export class ThankEvent extends LeafEvent {
  /** Requests the visitor's present at once, because the player has nothing to decide. */
  openEvent() {
    BuildingProxy.re.sendBuildingRandomEventComplete(0, this.eventRef.id);
  }

  override openReward(reward: Reward = []) {
    ViewMgr.it.pushByName('ThankDialog', [this, ItemUtils.server2itemList(reward)]);
  }
}
