/** Banner of a ranking contest on the city screen. */
import { type FunctionOpenRef, FunctionOpenRefMgr } from '../../core/config/FunctionOpenRefMgr';
import type { eFnId } from '../../core/defs/eFnId';
import { TimerUtils } from '../../core/util/TimerUtils';

/** Label on the banner of a ranking contest. It tells whether players of other servers take part. */
export enum RollingLabel {
  none = 0,
  ownServer = 1,
  acrossServers = 2,
}

export class MainCityRollingVO {
  label = RollingLabel.none;
  imgSkin = '';
  rankActivityRefId = 0;
  private readonly ref: FunctionOpenRef | null;

  constructor(
    /** Activity id of the ranking contest that the banner advertises. */
    readonly uuid: string,
    fnId: eFnId,
    /** Argument for the link that a tap on the banner opens. */
    readonly data: string,
    readonly endTime = 0,
  ) {
    this.ref = FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId);
  }

  get getWayRefId() {
    return this.ref?.getWayRefId ?? 0;
  }

  get isEnd() {
    return this.endTime > 0 && this.endTime <= TimerUtils.serverTime;
  }
}
