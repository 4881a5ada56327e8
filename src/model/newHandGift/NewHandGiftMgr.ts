/**
 * State of the newcomer pack (新手大礼), which new players can buy for a short time: its items, when its time is over, and
 * whether the player has bought it.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { Second } from '../../core/defs/Constants';
import { single } from '../../framework/single';
import type { CmdNewHandGiftVO } from '../../gen/proto/newHandGift_pb';
import { GlobalData } from '../player/GlobalData';

export interface NewHandGiftRef {
  refId: number;
  reward: string;
  /** VIP experience that the player needs to buy the pack. */
  needVipExp: number;
  /** How long the pack can be bought, in seconds. */
  time: number;
  productId: number;
}

export class NewHandGiftMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<NewHandGiftRef>('NewHandGiftRef');
  private readonly records = new Map<number, CmdNewHandGiftVO>();

  updateInfo(records: readonly CmdNewHandGiftVO[]) {
    for (const record of records) this.records.set(record.refId, record);
  }

  clear() {
    this.records.clear();
  }

  /** The first pack that the player hasn't bought yet, or the last one if they have bought all. */
  private get current() {
    const records = [...this.records.values()];
    return records.find(({ isBuy }) => !isBuy) ?? records.at(-1);
  }

  getNewHandGiftRef() {
    return (this.current && this.rows.get(this.current.refId)) ?? null;
  }

  getStartTime(refId: number) {
    return Number(this.records.get(refId)?.startTime ?? 0);
  }

  isBuy() {
    return !!this.current?.isBuy;
  }

  /** True if the player has enough VIP experience to buy the pack. */
  get isEarned() {
    return GlobalData.player.vipExp >= (this.getNewHandGiftRef()?.needVipExp ?? Number.POSITIVE_INFINITY);
  }

  get endTime() {
    const row = this.getNewHandGiftRef();
    return row ? this.getStartTime(row.refId) + row.time * Second : 0;
  }
}
