/**
 * State and requests of suits (sets of clothes), which players upgrade. Each suit has experience, a level, and a stage
 * (阶) that limits the level.
 */
import { create } from '@bufbuild/protobuf';
import { ItemRefMgr } from '../../core/config/ItemRefMgr';
import { Lang } from '../../core/text/Lang';
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import {
  type CmdSuitLevelInfo,
  type CmdSuitLevelInfoRspMsg,
  CmdSuitLevelInfoSchema,
} from '../../gen/proto/suitLevel_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { withIncomeFrame } from '../building/incomeFrame';
import type { ShopBonus } from '../building/shopIncome';
import { rateOf } from './attributes';
import { DressSuitUtil } from './DressSuitUtil';

export interface SuitExpItem {
  itemId: number;
  count: number;
}

export class SuitProxy extends BaseProxy {
  static override readonly NAME = 'SuitProxy';

  static get re() {
    return registered(this);
  }

  /**
   * Holds at most one entry per suit, found by `refId`. A suit without an entry was never
   * upgraded.
   */
  private levelInfo: CmdSuitLevelInfo[] = [];

  override getInitReqFns() {
    return { cmdCode: CmdCode.SuitLevelInfo, fn: (reply: CmdSuitLevelInfoRspMsg) => this.onLevels(reply) };
  }

  override clear() {
    this.levelInfo = [];
  }

  /** Returns how far the player has upgraded a suit. All values are 0 if it was never upgraded. */
  getInfo(refId: number): CmdSuitLevelInfo {
    // The substitute isn't added to the list, so changes made to it are lost.
    return this.levelInfo.find((info) => info.refId === refId) ?? create(CmdSuitLevelInfoSchema, { refId });
  }

  shopBonuses(buildingRefId: number): ShopBonus[] {
    const rate = rateOf(DressSuitUtil.getSkillProp(), buildingRefId);
    // A rate of 0 gives an empty list, so callers get no entry without effect.
    return rate ? [{ title: '套装技能', rate }] : [];
  }

  async sendSuitLevelUp(refId: number, items: readonly SuitExpItem[]) {
    // If the request fails, the error goes to the caller, and neither the state nor the screens
    // change.
    const { levelInfo } = await SocketClient.it.send(CmdCode.SuitLevelUp, { refId, items: [...items] });
    withIncomeFrame(() => this.take(levelInfo));
    // Counts the experience from the materials sent, not from the reply. Three pieces worth 10
    // each show 30. Materials without a value count as 0, and a sum of 0 shows no tip.
    const exp = items.reduce((sum, { itemId, count }) => sum + expOf(itemId) * count, 0);
    if (exp > 0) UIHelper.showTips(Lang.w217 + exp);
    // Sent after `take`, so that listeners calling `getInfo` already read the new level.
    this.sendNotification(CmdCode.SuitLevelUp);
  }

  async sendSuitStageUp(refId: number) {
    const { levelInfo } = await SocketClient.it.send(CmdCode.SuitStageUp, { refId });
    withIncomeFrame(() => this.take(levelInfo));
    UIHelper.showTips(Lang.p334);
    this.sendNotification(CmdCode.SuitStageUp);
  }

  private onLevels({ levelInfo }: CmdSuitLevelInfoRspMsg) {
    // Replaces the whole list, so entries that the reply doesn't contain disappear.
    this.levelInfo = [...levelInfo];
    this.sendNotification(CmdCode.SuitLevelInfo);
  }

  /**
   * Merges one suit's new state into the list. A reply without it changes nothing.
   */
  private take(info?: CmdSuitLevelInfo) {
    if (!info) return;
    const known = this.levelInfo.find(({ refId }) => refId === info.refId);
    // Changes the existing entry in place, so code that got it from `getInfo` earlier sees the new
    // values as well.
    if (known) Object.assign(known, { level: info.level, stage: info.stage, curExp: info.curExp });
    else this.levelInfo.push(info);
  }
}

/** Returns how much experience a suit gets from one piece of a material. */
export const expOf = (itemId: number) => Number(ItemRefMgr.it.getItemRef(itemId)?.effectValue) || 0;
