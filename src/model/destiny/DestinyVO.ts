/** Lasting bonuses, suits and packs that the player has bought in the destiny feature (天命). */
import { BaseVO } from '../../framework/BaseVO';
import type { CmdDestinyBuyInfo } from '../../gen/proto/destiny_pb';
import { DestinyBuyInfoVO } from './DestinyBuyInfoVO';

export class DestinyVO extends BaseVO {
  /** IDs of the lasting bonuses that the player has bought. */
  declare activePrivileges: number[];
  /** IDs of the lasting bonuses whose reward the player has claimed today. */
  declare dailyPrivileges: number[];
  /** Suits that the player has bought, by ID. */
  storesDict = new Map<number, DestinyBuyInfoVO>();
  /** Packs that the player has bought, by ID. */
  comesDict = new Map<number, DestinyBuyInfoVO>();

  set stores(stores: readonly CmdDestinyBuyInfo[]) {
    this.setStores(stores);
  }

  set comes(comes: readonly CmdDestinyBuyInfo[]) {
    this.setComes(comes);
  }

  setStores(stores: readonly CmdDestinyBuyInfo[]) {
    for (const info of stores) this.storesDict.set(info.refId, DestinyBuyInfoVO.create(info));
  }

  setComes(comes: readonly CmdDestinyBuyInfo[]) {
    for (const info of comes) this.comesDict.set(info.refId, DestinyBuyInfoVO.create(info));
  }
}
