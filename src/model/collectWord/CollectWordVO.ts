/**
 * The player's progress in the word collection (集字纳福): players collect words, and exchange complete phrases for
 * rewards.
 */
import { longToNumber } from '../../core/util/longToNumber';
import type {
  CmdCollectWordAskTimeInfo,
  CmdCollectWordExchangeInfo,
  CmdCollectWordInfo,
} from '../../gen/proto/collectWord_pb';
import { CollectWordRefMgr } from './CollectWordRefMgr';

export class CollectWordVO {
  readonly refMgr: CollectWordRefMgr;
  private readonly exchanges = new Map<number, CmdCollectWordExchangeInfo>();
  private readonly askTimes = new Map<string, CmdCollectWordAskTimeInfo>();

  constructor(readonly activityId: string) {
    this.refMgr = new CollectWordRefMgr(activityId);
  }

  setData({ exchangeInfos, askTimeInfos }: CmdCollectWordInfo) {
    for (const info of exchangeInfos) this.setExchangeInfo(info);
    for (const info of askTimeInfos) this.setAskTimeInfo(info);
  }

  setExchangeInfo(info: CmdCollectWordExchangeInfo) {
    this.exchanges.set(info.refId, info);
  }

  getExchangeInfo(refId: number) {
    return this.exchanges.get(refId);
  }

  setAskTimeInfo(info: CmdCollectWordAskTimeInfo) {
    this.askTimes.set(`${info.targetId}_${info.itemId}`, info);
  }

  getAskTimeInfo(targetId: number, itemId: number) {
    return this.askTimes.get(`${targetId}_${itemId}`);
  }

  /**
   * Returns the server time from which the player can ask the other player (`targetId`) for the same word again. Words
   * are items that players collect.
   */
  nextAskTime(targetId: number, itemId: number) {
    const last = longToNumber(this.getAskTimeInfo(targetId, itemId)?.lastAskTime);
    return last + (this.refMgr.getConfigRef()?.askCDTime ?? 0) * 1000;
  }
}
