/**
 * State of the clothing rerun (旧梦重裳), an activity that repeats earlier clothing activities. Knows which activities are
 * being repeated, and whether their buttons show a badge.
 */
import { ClothingSuitRefMgr } from '../../core/config/ClothingSuitRefMgr';
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { eFnId } from '../../core/defs/eFnId';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { RPMgr } from '../../framework/RPMgr';
import { registered } from '../../framework/registered';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { NormalClothingActivityVO } from '../normalClothing/NormalClothingActivityVO';
import { ClothingReturnBO } from './ClothingReturnBO';

interface DressPaths {
  getSuitPath(): string;
  getUpgradePath(): string;
}

const pathsOfClothing = [
  'getTaskRpPath',
  'getUseRpPath',
  'getGiftRpPath',
  'getLoginWatchExchangeRpPath',
  'getRankRewardRpPath',
] as const;

export class ClothingReturnProxy extends BaseProxy {
  static override readonly NAME = 'ClothingReturnProxy';

  static get re() {
    return registered(this);
  }

  private readonly bo = new ClothingReturnBO();

  override onRegister() {
    const { ACTIVITY_ALL_REFRESH, ACTIVITY_ADD_UPDATE, ACTIVITY_REMOVE } = DynamicActivityNames;
    for (const news of [ACTIVITY_ALL_REFRESH, ACTIVITY_ADD_UPDATE]) EventCenter.ED.on(news, this, this.follow);
    EventCenter.ED.on(ACTIVITY_REMOVE, this, ({ activityId }: DynamicActivityVO) => {
      if (activityId === this.bo.activityId) this.follow();
    });
  }

  override clear() {
    this.bo.setDynamicActivityVO(null);
  }

  private follow() {
    this.bo.setDynamicActivityVO(DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.EncoreActivity));
  }

  getClothingReturnBO() {
    return this.bo;
  }

  /**
   * Returns true if the feature's button is on the city screen, and false if it is on the screen for repeated
   * activities.
   */
  isOpen(fnId: number) {
    return !this.bo.getFnIdReturnRef(fnId) || !OpenMgr.checkOpenId(eFnId.EncoreActivity);
  }

  // ---- badges

  geReturnConstellationRed() {
    return this.bo.getObservatoryVos().some((activity) => RPMgr.isShow(this.getObservatoryPath(activity)));
  }

  getClothingReturnSolartermsRed() {
    return this.bo
      .getNormalClothingVos()
      .some((activity) => this.hasSuitNews(this.getSuitRefId(activity)) || this.hasClothingNews(activity));
  }

  getCollectWordMainRed() {
    const activity = this.bo.getCollectWordVo();
    return !!activity && RPMgr.isShow(RPPathMgr.p2(RPPathMgr.prePath(eFnId.CollectWord), activity.activityId));
  }

  getObservatoryPath({ activityId }: DynamicActivityVO) {
    return RPPathMgr.p2(RPPathMgr.prePath(this.bo.getObservatory(activityId)?.getFnId() ?? 0), activityId);
  }

  /** Returns the ID of the suit that players can win in a clothing activity, or 0 if there is none. */
  getSuitRefId({ activityId }: DynamicActivityVO) {
    return this.bo.getNormalClothing(activityId)?.suitRefId ?? 0;
  }

  /** Returns true if a suit has a badge, because the player can claim a reward for it or upgrade it. */
  hasSuitNews(suitRefId: number) {
    const dress = badgeControllers.get('dressCtrl') as unknown as DressPaths | undefined;
    const suit = suitRefId ? ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId) : null;
    if (!dress || !suit) return false;
    const { suitTypeRefId, refId } = suit;
    const rewards = RPPathMgr.p2(dress.getSuitPath(), 'Reward');
    const rises = ['lv', 'stage'].map((way) => RPPathMgr.p4(dress.getUpgradePath(), suitTypeRefId, refId, way));
    return [RPPathMgr.p3(rewards, suitTypeRefId, refId), ...rises].some((path) => RPMgr.isShow(path));
  }

  /** Returns true if anything in a clothing activity has a badge, for example its tasks or rank rewards. */
  hasClothingNews({ activityId }: DynamicActivityVO) {
    return pathsOfClothing.some((operation) => RPMgr.isShow(NormalClothingActivityVO[operation](activityId)));
  }
}
