/** One of the player's stall teams: where it stands, until when, and what it has earned. */
import { eItem } from '../../core/defs/eItem';
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdStallBattleInfo } from '../../gen/proto/stall_pb';
import { ItemUtils } from '../item/ItemUtils';
import { ItemVO } from '../item/ItemVO';

export class StallBattleInfoVO {
  constructor(
    readonly teamRefId: number,
    readonly talentRefId: readonly number[],
    readonly goldDelayCount: number,
    readonly diamondDelayCount: number,
    /** In server milliseconds. */
    readonly endTime: number,
    /** Up to here its income is counted, and `reward` is what it came to. */
    readonly showTime: number,
    readonly reward: ItemVO,
    /** 0 while it is idle. */
    readonly stallRefId: number,
    /** In ten-thousandths. */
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

  /** It stands at a stall. */
  get isOut() {
    return this.stallRefId > 0;
  }
}
