/** Who may stand in the council hall: one with two ways to be helped, one who asks for a talent, one who brings thanks. */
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

export class SendEvent extends LeafEvent {
  openEvent() {
    ViewMgr.it.pushByName('SendTalentDialog', [this]);
  }
}

export class ThankEvent extends LeafEvent {
  /** Nothing is asked of her. */
  openEvent() {
    BuildingProxy.re.sendBuildingRandomEventComplete(0, this.eventRef.id);
  }

  override openReward(reward: Reward = []) {
    ViewMgr.it.pushByName('ThankDialog', [this, ItemUtils.server2itemList(reward)]);
  }
}
