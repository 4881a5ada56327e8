/** A contest's banner in the city. */
import { type FunctionOpenRef, FunctionOpenRefMgr } from '../../core/config/FunctionOpenRefMgr';
import type { eFnId } from '../../core/defs/eFnId';
import { TimerUtils } from '../../core/util/TimerUtils';

/** Where the contest is held, as its tag says. */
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
    /** The activity's id. */
    readonly uuid: string,
    fnId: eFnId,
    /** What the jump is given. */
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
