/** One of the teams that the player sends to market stalls (摆摊): where it is, until when, and what it has earned. */
import { eItem } from '../../core/defs/eItem';
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdStallBattleInfo } from '../../gen/proto/stall_pb';
import { ItemUtils } from '../item/ItemUtils';
import { ItemVO } from '../item/ItemVO';

export class StallBattleInfoVO {
  constructor(
    readonly teamRefId: number,
    readonly talentRefId: readonly number[],
    /** How many times the player has paid silver (`eItem.GOLD`) to keep the team at its stall for longer. */
    readonly goldDelayCount: number,
    /** How many times the player has paid diamonds to keep the team at its stall for longer. */
    readonly diamondDelayCount: number,
    /** Server time at which the team leaves the stall, in milliseconds. */
    readonly endTime: number,
    /** Server time at which `reward` was calculated, in milliseconds. Later income isn't part of it. */
    readonly showTime: number,
    readonly reward: ItemVO,
    /** ID of the team's stall; 0 if the team is free. */
    readonly stallRefId: number,
    /** Bonus on the income, in ten-thousandths. */
    readonly addition: number,
  ) {}

  static of(record: CmdStallBattleInfo) {
    const { teamRefId, talentRefId, goldDelayCount, diamondDelayCount, reward, stallRefId, addition } = record;
    const [earned] = reward ? ItemUtils.server2itemList([reward]) : [];
    return new StallBattleInfoVO(
      teamRefId,
      talentRefId,
      goldDelayCount,
      diamondDelayCount,
      longToNumber(record.endTime),
      longToNumber(record.showTime),
      earned ?? new ItemVO(eItem.STALL_ITEM, 0),
      stallRefId,
      addition,
    );
  }

  /** True if the team is at a stall. */
  get isOut() {
    return this.stallRefId > 0;
  }
}
