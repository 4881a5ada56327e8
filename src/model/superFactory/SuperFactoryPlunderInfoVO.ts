/** Rival whose factory (百味坊) the player can rob. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type { CmdSuperFactoryPlayer, CmdSuperFactoryPlunderInfo } from '../../gen/proto/superFactory_pb';
import type { CmdTalentInfoVO } from '../../gen/proto/talent_pb';
import { SuperFactoryRefMgr } from './SuperFactoryRefMgr';

export class SuperFactoryPlunderInfoVO {
  playerInfo: CmdSuperFactoryPlayer | undefined;
  name = '';
  talents: readonly CmdTalentInfoVO[] = [];
  power = 0;
  endTime = 0;
  plunderedCount = 0;
  reward: readonly CmdItemVO[] = [];
  private rewardRefId = 0;

  setSuperFactoryPlunderInfo(info: CmdSuperFactoryPlunderInfo) {
    const { playerInfo, name, talents, plunderedCount, reward, rewardRefId } = info;
    this.playerInfo = playerInfo;
    this.name = name;
    this.talents = talents;
    this.plunderedCount = plunderedCount;
    this.reward = reward;
    this.rewardRefId = rewardRefId;
    this.power = longToNumber(info.power);
    this.endTime = longToNumber(info.endTime);
    return this;
  }

  get playerId() {
    return this.playerInfo?.playerId ?? 0;
  }

  /** Data row of the reward for robbing this rival. The row's `refId` is also the difficulty: 1 is the easiest. */
  get superFactoryPlunderRewardRef() {
    return SuperFactoryRefMgr.it.getPlunderReward(this.rewardRefId);
  }
}
