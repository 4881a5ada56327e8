/** One of the player's factories (百味坊), with the production that is under way. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdSuperFactoryInfo } from '../../gen/proto/superFactory_pb';
import { SuperFactoryState } from '../../runtime/net/protocol/enums';
import { SuperFactoryRefMgr } from './SuperFactoryRefMgr';

export class SuperFactoryInfoVO {
  refId = 0;
  state = SuperFactoryState.free;
  /** Server time in milliseconds when the production began. 0 or less if the factory is idle. */
  startTime = 0;
  /** Server time in milliseconds when the production ends. */
  lastTime = 0;
  /** Player level that decides how many items the factory makes. */
  level = 0;
  productId = 0;
  /** How often other players have robbed this production. */
  plunderedCount = 0;
  /** Ids of the talents (staff members) who work in the factory. */
  talentRefId: readonly number[] = [];
  /** Names of the players who have robbed this production. */
  plunderName: readonly string[] = [];

  setSuperFactoryInfoVO(info: CmdSuperFactoryInfo) {
    const { refId, state, level, productId, plunderedCount, talentRefId, plunderName } = info;
    this.refId = refId;
    this.state = state;
    this.level = level;
    this.productId = productId;
    this.plunderedCount = plunderedCount;
    this.talentRefId = talentRefId;
    this.plunderName = plunderName;
    this.startTime = longToNumber(info.startTime);
    this.lastTime = longToNumber(info.lastTime);
    return this;
  }

  get ref() {
    return SuperFactoryRefMgr.it.getRef(this.refId);
  }

  get reward() {
    return SuperFactoryRefMgr.it.getReward(this.level, this.productId);
  }

  get isRunning() {
    return this.startTime > 0;
  }
}
