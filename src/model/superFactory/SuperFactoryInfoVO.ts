/** One of the player's factories, with its run. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdSuperFactoryInfo } from '../../gen/proto/superFactory_pb';
import { SuperFactoryState } from '../../runtime/net/protocol/enums';
import { SuperFactoryRefMgr } from './SuperFactoryRefMgr';

export class SuperFactoryInfoVO {
  refId = 0;
  state = SuperFactoryState.free;
  /** In server milliseconds; 0 or less without a run. */
  startTime = 0;
  lastTime = 0;
  /** By which its yield is looked up. */
  level = 0;
  productId = 0;
  plunderedCount = 0;
  talentRefId: readonly number[] = [];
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
