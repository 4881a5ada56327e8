/** Badges (red dots) of the farm: one while a tree is ripe, and one while the player can plant a seedling. */
import { eFnId } from '../../../../core/defs/eFnId';
import { EventCenter } from '../../../../framework/EventCenter';
import { ExpireTimerProxy } from '../../../../framework/ExpireTimerProxy';
import { FarmProxy, RIPE } from '../../../../model/farm/FarmProxy';
import { FarmSeedRefMgr } from '../../../../model/farm/FarmSeedRefMgr';
import { FarmUnlockRefMgr } from '../../../../model/farm/FarmUnlockRefMgr';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { GlobalData } from '../../../../model/player/GlobalData';
import type { Follows } from '../../../../redpoint/follows';
import { RPBaseFn } from '../../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../../redpoint/RPPathMgr';

class FarmFn extends RPBaseFn<FarmCtrl> {
  protected override onCheck() {
    const { re } = FarmProxy;
    const { canOnceReward, hasEmptyLand } = FarmUnlockRefMgr.it;
    this.toggle(canOnceReward && OpenMgr.checkOpenId(eFnId.FarmAuto), re.getRewardRPPath());
    this.toggle(canOnceReward, RPPathMgr.p2(re.getRPPath(), RPPathMgr.None));
    this.toggle(hasEmptyLand && FarmSeedRefMgr.it.hasSeed, re.getPlantRPPath());
    this.owner.awaitNext();
    return true;
  }
}

class FarmCtrl extends RPFnCtrl {
  override readonly follows: Follows<FarmCtrl> = {
    throttle: ['FarmUnlockIndex', 'FarmHarvest', 'FarmPlantTree', 'FarmUseFood'],
  };
  protected readonly fn = new FarmFn(this, eFnId.farm);

  /** Loads the plots when the player unlocks the farm, because the login data didn't contain them. */
  protected override async onOpen() {
    await FarmProxy.re.cmdFarmInfoReqMsg(GlobalData.player.playerId);
    this.init();
  }

  override init() {
    EventCenter.ED.off(RIPE, this, this.throttle);
    EventCenter.ED.on(RIPE, this, this.throttle);
    this.throttle();
  }

  /** Schedules the next badge check, so that badges also appear if a tree ripens while the farm's screen is closed. */
  awaitNext() {
    const growing = Object.values(FarmProxy.re.farmLands).filter(({ isGrowing }) => isGrowing);
    const next = Math.min(...growing.map(({ harvestTime }) => harvestTime));
    if (growing.length) ExpireTimerProxy.re.add(next, { name: RIPE });
  }
}

export const farmCtrl = new FarmCtrl();
