/** What the player has bought of her destiny. */
import { BaseVO } from '../../framework/BaseVO';
import type { CmdDestinyBuyInfo } from '../../gen/proto/destiny_pb';
import { DestinyBuyInfoVO } from './DestinyBuyInfoVO';

export class DestinyVO extends BaseVO {
  declare activePrivileges: number[];
  /** Whose reward she has claimed today. */
  declare dailyPrivileges: number[];
  storesDict = new Map<number, DestinyBuyInfoVO>();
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
