/** Fills the room of another player's shop with the data that the server sends. */
import { EActorState } from '../../../../core/defs/EActorState';
import { EActorType } from '../../../../core/defs/EActorType';
import type {
  CmdBuildingBaseInfo,
  CmdBuildingCatInfo,
  CmdFlowerAddVO,
  CmdFurnitureSlotVO,
} from '../../../../gen/proto/building_pb';
import { IndustryProxy } from '../../../../model/building/IndustryProxy';
import type { ActorVO } from './Actor';
import { ActorFactory } from './ActorFactory';
import { IndustrySceneScript } from './IndustrySceneScript';

export class IndustryVisitSceneScript extends IndustrySceneScript {
  static override readonly NAME = 'IndustryVisitSceneScript';

  info: { baseInfo?: CmdBuildingBaseInfo } | null = null;
  slotInfo: readonly CmdFurnitureSlotVO[] = [];
  cats: readonly CmdBuildingCatInfo[] = [];
  private effects: CmdFlowerAddVO[] = [];

  get effectInfo() {
    return this.effects;
  }

  set effectInfo(value: CmdFlowerAddVO[]) {
    this.effects = value;
    this.showFlowers();
  }

  protected override get level() {
    return this.info?.baseInfo?.level ?? 0;
  }

  protected override furnitureIn(slotId: number) {
    return this.slotInfo.find(({ furnitureSlotId }) => furnitureSlotId === slotId)?.furnitureRefId ?? 0;
  }

  protected override get flowerCount() {
    return IndustryProxy.re.getFlowerInfoVO().getIndustryEffects(this.building, this.effects).length;
  }

  protected override get isCatBought() {
    return this.cats.some(({ buildingRefId, catLevel }) => buildingRefId === this.building && catLevel > 0);
  }

  protected override get isOwn() {
    return false;
  }

  /** Hides the lucky cat's bells, because only the shop's owner can collect them. */
  protected override get bells() {
    return [];
  }

  /**
   * Puts one of the townspeople behind the counter in place of the shop's owner, because the server doesn't send the
   * owner's clothes.
   */
  protected override createLead() {
    const vo: ActorVO = { type: EActorType.Industry, mediatorName: 'IndustryViewOthers', data: null };
    vo.loadedCallback = (loaded) => loaded.changeState(EActorState.Idle);
    const keeper = ActorFactory.createActor(vo, this.building);
    keeper.actorScale = 0.7;
    return keeper;
  }
}
