/** The gift for new players: which one it is, until when it can be bought, and whether she has it. */
import { RefLoader } from '../../core/config/RefLoader';
import { Second } from '../../core/defs/Constants';
import { single } from '../../framework/single';
import type { CmdNewHandGiftVO } from '../../gen/proto/newHandGift_pb';
import { GlobalData } from '../player/GlobalData';

export interface NewHandGiftRef {
  refId: number;
  reward: string;
  /** The VIP experience that opens its sale. */
  needVipExp: number;
  /** How long it is sold, in seconds. */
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

  /** The first that is still to be had, or else the last one. */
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

  /** She has the VIP experience that it asks for. */
  get isEarned() {
    return GlobalData.player.vipExp >= (this.getNewHandGiftRef()?.needVipExp ?? Number.POSITIVE_INFINITY);
  }

  get endTime() {
    const row = this.getNewHandGiftRef();
    return row ? this.getStartTime(row.refId) + row.time * Second : 0;
  }
}
