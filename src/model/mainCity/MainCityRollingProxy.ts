/** Banners of current ranking contests. The city screen shows them one after another. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { KeyedMap } from '../../framework/Dictionary';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import { PathUtil } from '../../runtime/assets/PathUtil';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { KFChallengeRankProxy } from '../kfRankActivity/KFChallengeRankProxy';
import { DyRankActivityProxy } from '../rankActivity/DyRankActivityProxy';
import { MainCityRollingVO, RollingLabel } from './MainCityRollingVO';

const { RankActivity, kfRankActivity, kfGuildRankActivity } = CmdEnumActivityType;

/**
 * Settings of the banner for each type of ranking contest. `table` is the data table with the picture, and `fnId` is
 * the feature that a tap opens.
 */
const tables = {
  [RankActivity]: { table: 'rankActivityRef', fnId: eFnId.dyRankActivity, label: RollingLabel.ownServer },
  [kfRankActivity]: { table: 'kfRankActivityRef', fnId: eFnId.kfChallengeRank, label: RollingLabel.acrossServers },
  [kfGuildRankActivity]: {
    table: 'kfGuildRankActivityRef',
    fnId: eFnId.kfChallengeRank,
    label: RollingLabel.acrossServers,
  },
} as const;

type Kind = keyof typeof tables;

export class MainCityRollingProxy extends BaseProxy {
  static override readonly NAME = 'MainCityRollingProxy';

  static get re() {
    return registered(this);
  }

  private readonly banners = new KeyedMap<MainCityRollingVO>();

  override onRegister() {
    const { ED } = EventCenter;
    ED.on(DynamicActivityNames.ACTIVITY_ALL_REFRESH, this, this.refreshAll);
    ED.on(DynamicActivityNames.ACTIVITY_ADD_UPDATE, this, (activity: DynamicActivityVO) => {
      this.activityVo2rollingVO(activity);
    });
    ED.on(DynamicActivityNames.ACTIVITY_REMOVE, this, ({ activityId }: DynamicActivityVO) =>
      this.removeRolling(activityId),
    );
    ED.on(NotifyName.MAIN_CITY_ROLLING_CHECK, this, this.onEnd);
  }

  override clear() {
    this.banners.clear();
  }

  /** Returns the banners on the city screen, sorted by the end of their contests. */
  get rollingList(): MainCityRollingVO[] {
    return this.banners
      .values()
      .filter(({ rankActivityRefId }) => !KFChallengeRankProxy.KFLuckDrawRefIds.includes(rankActivityRefId))
      .sort((a, b) => a.endTime - b.endTime);
  }

  addRolling(banner: MainCityRollingVO, notify = true) {
    this.banners.set(banner.uuid, banner);
    if (notify) this.tell();
    ExpireTimerProxy.re.add(banner.endTime, { name: NotifyName.MAIN_CITY_ROLLING_CHECK, body: banner.uuid });
  }

  removeRolling(uuid: string) {
    this.banners.remove(uuid);
    this.tell();
  }

  clearRolling() {
    this.banners.clear();
    this.tell();
  }

  /** Adds or updates the banner of a ranking contest. Returns false if the activity has no banner. */
  activityVo2rollingVO(activity: DynamicActivityVO, notify = true): boolean {
    const { activityId, activityType, closeTime } = activity;
    const kind = tables[activityType as Kind];
    if (!kind) return false;
    if (activityType === RankActivity && !DyRankActivityProxy.re.getDyRankActivityVO(activityId)?.isShow) return false;
    const [row] = activity.rows(kind.table);
    const banner = new MainCityRollingVO(activityId, kind.fnId, activityId, closeTime);
    banner.label = kind.label;
    if (row?.resources) banner.imgSkin = PathUtil.getMainCityChallengeRankBgUrl(row.resources);
    if (activityType === kfRankActivity) banner.rankActivityRefId = activity.rows('kfRankActivityRef')[0]?.type ?? 0;
    this.addRolling(banner, notify);
    return true;
  }

  private refreshAll() {
    const running = [RankActivity, kfRankActivity, kfGuildRankActivity].flatMap((type) =>
      DynamicActivityProxy.re.getActivityVOs(type),
    );
    const added = running.filter((activity) => this.activityVo2rollingVO(activity, false));
    if (added.length) this.tell();
  }

  /** Removes a banner when its contest should be over, unless the contest has been extended. */
  private onEnd(uuid: string) {
    if (this.banners.get(uuid)?.isEnd) this.removeRolling(uuid);
  }

  private tell() {
    this.sendNotification(NotifyName.MAIN_CITY_ROLLING);
  }
}
