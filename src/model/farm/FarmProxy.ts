/** State and requests of the farm (农场), where players plant trees and harvest wood. */
import { Second } from '../../core/defs/Constants';
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import type {
  CmdFarmHarvestRspMsg,
  CmdFarmInfoRspMsg,
  CmdFarmLandVO,
  CmdFarmPlantTreeRspMsg,
} from '../../gen/proto/farm_pb';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { FarmLandVO } from './FarmLandVO';
import { type FarmUnlockRef, FarmUnlockRefMgr } from './FarmUnlockRefMgr';
import { mayUnlock, nextPlot } from './plotRules';

/**
 * Keeps the player's own plots and the plot selection, and turns farm replies into notifications.
 * Requests that change a plot wait for the reply, store the plot it contains and only then notify,
 * so listeners already find the new state in `farmLands`. Information about another player's farm
 * is never stored and travels only in its notification.
 */
declare global {
  interface NewsBodies {
    [RIPE]: undefined;
    [CmdCode.FarmHarvest]: CmdFarmHarvestRspMsg;
    [CmdCode.FarmPlantTree]: CmdFarmPlantTreeRspMsg;
    [CmdCode.FarmUseFood]: FarmLandVO;
  }
}

/** Notification that a tree has become ripe. */
export const RIPE = 'FarmRipe';

type Lands = Record<number, FarmLandVO>;

export class FarmProxy extends BaseProxy {
  static override readonly NAME = 'FarmProxy';

  static get re() {
    return registered(this);
  }

  /** Unlocked farm plots, by plot number. */
  private _farmLands: Lands = {};
  private _select = 0;
  /** Number of the farm plot that was selected before the current one. */
  lastSelect = 0;

  override getInitReqFns() {
    // Shares `postInfo` with later requests, so the player's own ID must be known by then, or the
    // plots would not be recognised as the player's own.
    return { cmdCode: CmdCode.FarmInfo, fn: (reply: CmdFarmInfoRspMsg) => this.postInfo(reply) };
  }

  override clear() {
    this._farmLands = {};
    this._select = 0;
    this.lastSelect = 0;
  }

  get farmLands(): Readonly<Lands> {
    // Hands out the live object, not a copy: later replies show up in it, until `clear` puts a new
    // object in its place.
    return this._farmLands;
  }

  /** Number of the farm plot that is selected, or 0 if none is selected. */
  get select() {
    return this._select;
  }

  set select(index: number) {
    // Must run before the new value is stored. Selecting 3 and then 5 leaves `lastSelect` at 3,
    // and selecting 5 again makes both 5.
    this.lastSelect = this._select;
    this._select = index;
  }

  // ---- locked plots

  canUnlock(row: FarmUnlockRef | null | undefined) {
    return mayUnlock(row, GlobalData.player);
  }

  nextUnlock() {
    // The callback tells `nextPlot` which plots are already unlocked, as only those have a key in
    // `_farmLands`.
    return nextPlot(FarmUnlockRefMgr.it.getRefs(), GlobalData.player, (index) => index in this._farmLands);
  }

  // ---- requests

  async cmdFarmInfoReqMsg(playerId: number) {
    this.postInfo(await SocketClient.it.send(CmdCode.FarmInfo, { playerId }));
  }

  private postInfo(reply: CmdFarmInfoRspMsg) {
    // The reply's player ID decides, not the request, because this method also serves the initial
    // request.
    const isOwn = reply.playerId === GlobalData.player.playerId;
    if (isOwn) {
      // Merges plot by plot, so a plot that is absent from the reply keeps its previous state.
      for (const land of reply.farmland) this.keep(land);
      this.sendNotification(CmdCode.FarmInfo, reply);
    } else {
      const lands = reply.farmland.map((land): [number, FarmLandVO] => [land.index, landOf(land)]);
      this.sendNotification(NotifyName.OTHER_FARM_INFO, Object.fromEntries(lands));
    }
  }

  async cmdFarmPlantTreeReqMsg(index: number, seedRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.FarmPlantTree, { index, seedRefId });
    this.keep(reply.farmland);
    this.sendNotification(CmdCode.FarmPlantTree, reply);
  }

  /** Harvests one plot, or all plots with ripe trees if `quick` is true. */
  async cmdFarmHarvestReqMsg(quick: boolean, index: number) {
    // A quick harvest ignores the given plot: `quick` with index 3 sends 0, while a single harvest
    // sends 3.
    const reply = await SocketClient.it.send(CmdCode.FarmHarvest, { quick, index: quick ? 0 : index });
    for (const land of reply.farmland) this.keep(land);
    showGains(reply.reward);
    this.sendNotification(CmdCode.FarmHarvest, reply);
  }

  async cmdFarmUseFoodReqMsg(index: number, foodRefId: number) {
    const { farmland } = await SocketClient.it.send(CmdCode.FarmUseFood, { index, foodRefId });
    if (!farmland) return;
    const { seedRefId, harvestTime } = farmland;
    // Builds the plot here instead of calling `keep`, because the stored harvest time is one
    // `Second` earlier than the server's. The subtraction needs `BigInt`, as the reply's time is a
    // bigint. Without a plot in the reply, nothing is stored or announced.
    const land = new FarmLandVO(farmland.index, seedRefId, harvestTime - BigInt(Second));
    this._farmLands[land.index] = land;
    this.sendNotification(CmdCode.FarmUseFood, land);
  }

  async cmdFarmUnlockIndexReqMsg(index: number) {
    const reply = await SocketClient.it.send(CmdCode.FarmUnlockIndex, { index });
    this.keep(reply.farmland);
    this.sendNotification(CmdCode.FarmUnlockIndex, reply);
  }

  private keep(land: CmdFarmLandVO | undefined) {
    // Replaces the whole object, since the fields of `FarmLandVO` are read-only. Code that holds
    // on to an earlier object keeps seeing the old tree and time.
    if (land) this._farmLands[land.index] = landOf(land);
  }

  // ---- badge paths, such as "RP_10.RP_20" (see `RPPathMgr`)

  getRPPath() {
    return RPPathMgr.p2(RPPathMgr.fnId(eFnId.leaf), RPPathMgr.fnId(eFnId.farm));
  }

  getShopRPPath() {
    // Appends a child to the farm's own path, so "RP_10.RP_20" becomes "RP_10.RP_20.FarmShop". The
    // two methods below work alike.
    return `${this.getRPPath()}.FarmShop`;
  }

  getPlantRPPath() {
    return `${this.getRPPath()}.imgPlant`;
  }

  getRewardRPPath() {
    return `${this.getRPPath()}.imgOnceReward`;
  }
}

const landOf = ({ index, seedRefId, harvestTime }: CmdFarmLandVO) => new FarmLandVO(index, seedRefId, harvestTime);
