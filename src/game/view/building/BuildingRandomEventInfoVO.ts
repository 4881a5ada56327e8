/** Visitor who waits in front of a shop for some minutes. The player taps the marker above the visitor for a reward. */
import { EActorState } from '../../../core/defs/EActorState';
import { EActorType } from '../../../core/defs/EActorType';
import type { Node } from '../../../engine';
import type { CmdBuildingRandomEvent } from '../../../gen/proto/building_pb';
import type { CmdItemVO } from '../../../gen/proto/item_pb';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { BuildingRandomEventRefMgr } from '../../../model/building/config/BuildingRandomEventRefMgr';
import type { StreetEvent } from '../../../model/building/RandomEvents';
import { showGains } from '../../../model/item/showGains';
import { BuildingRandomEventMarker } from './item/BuildingRandomEventMarker';
import type { Actor } from './room/Actor';
import { ActorFactory } from './room/ActorFactory';

/** Scale of the visitor. */
const SIZE = 0.55;
/**
 * Position of a visitor who waits in front of a shop, measured from the shop's node, such as `buildingEvent3`. The
 * marker that the player taps is just above the visitor's head.
 */
const FEET = [0, 140] as const;

export class BuildingRandomEventInfoVO implements StreetEvent {
  buildingRefId = 0;
  eventRefId = 0;
  /** Server time in milliseconds when the visitor leaves, -1 for never. */
  expiredTime = -1;
  private marker: BuildingRandomEventMarker | null = null;
  private figure: Actor | null = null;

  setBuildingRandomEventInfoVO({ buildingRefId, eventRefId, expiredTime }: CmdBuildingRandomEvent) {
    this.buildingRefId = buildingRefId;
    this.eventRefId = eventRefId;
    this.expiredTime = Number(expiredTime);
    return this;
  }

  get ref() {
    return BuildingRandomEventRefMgr.it.getBuildingRandomEventRefById(this.eventRefId);
  }

  // ---- marker and character on the street

  getPos(): readonly [x: number, y: number] {
    return FEET;
  }

  addBuildingRandomEvent(layer: Node, x: number, y: number) {
    this.marker?.destroy();
    this.marker = new BuildingRandomEventMarker(() => this.meet());
    this.marker.name = `eventMarker${this.buildingRefId}`;
    layer.addChild(this.marker.pos(x, y));
  }

  addPeopleAni(spot: Node, x: number, y: number) {
    this.figure?.destroy();
    const stand = (figure: Actor) => figure.changeState(EActorState.Idle);
    this.figure = ActorFactory.createActor({
      type: EActorType.Industry,
      mediatorName: 'MainHallView',
      loadedCallback: stand,
      data: null,
    });
    this.figure.actorScale = SIZE;
    spot.addChild(this.figure.pos(x, y));
  }

  show(visible: boolean) {
    for (const node of [this.marker, this.figure]) if (node) node.visible = visible;
  }

  removeBuildingRandomEvent() {
    this.marker?.destroy();
    this.figure?.destroy();
    this.marker = this.figure = null;
  }

  // ---- tapping the visitor for a reward

  private meet() {
    // If the request fails, the visitor stays, and the player can tap again.
    BuildingProxy.re.sendBuildingRandomEventComplete(this.buildingRefId, this.eventRefId);
  }

  open(success: boolean, _chooseRefId: number, reward: CmdItemVO[]) {
    const { text1 = '', text2 = '' } = this.ref ?? {};
    const outcome = success ? text1 : text2;
    if (outcome) UIHelper.showTips(outcome);
    if (reward.length) showGains(reward);
  }
}
