/**
 * State and requests of the egg machine (幸运扭蛋机). All players draw prizes from the same stock, and some prizes are a
 * share of a jackpot.
 */
import { ItemColorOnDark } from '../../core/defs/Colors';
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { Lang } from '../../core/text/Lang';
import { HtmlUtil } from '../../core/util/HtmlUtil';
import { MathUtil } from '../../core/util/MathUtil';
import { StringUtil } from '../../core/util/StringUtil';
import { escapeMarkup } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type {
  CmdEggMachineChangeBC,
  CmdEggMachineInfo,
  CmdEggMachineRewardRecord,
} from '../../gen/proto/eggMachine_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { type CmdBuyType, CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { ItemUtils } from '../item/ItemUtils';

export interface EggMachineConfigRef {
  oneTimeCost: string;
  tenTimesCost: string;
  /** ID of the item that the jackpot consists of. */
  pondType: number;
  /** How much each draw adds to the jackpot. */
  addPondNum: number;
}

export interface EggMachineRewardRef {
  refId: number;
  reward: string;
  /** How many of this prize a full machine contains. */
  count: number;
  /** 1 if the screen of the egg machine shows this prize, otherwise 0. */
  showReward: number;
  /** 2 if the prize is a share of the jackpot. */
  rewardType: number;
  /** Share of the jackpot that the player wins, from 0 to 1. */
  rewardRate: number;
  /** Grade of the prize. 1 is the best. */
  showType: number;
  /** Chance to draw a prize of this grade, from 0 to 1. */
  showRate: number;
}

declare global {
  interface ActivityTables {
    eggMachineConfigRef: EggMachineConfigRef;
    eggMachineRewardRef: EggMachineRewardRef;
  }
}

export const JACKPOT = 2;

export class EggMachineProxy extends BaseProxy {
  static override readonly NAME = 'EggMachineProxy';

  static get re() {
    return registered(this);
  }

  private info: CmdEggMachineInfo | null = null;

  override onRegister() {
    const { ED } = EventCenter;
    ED.on(DynamicActivityNames.ACTIVITY_ALL_REFRESH, this, this.ask);
    ED.on(DynamicActivityNames.ACTIVITY_ADD_UPDATE, this, ({ activityType }: DynamicActivityVO) => {
      if (activityType === CmdEnumActivityType.EggMachine) this.ask();
    });
    SocketClient.it.on(CmdCode.EggMachineChangeBc, this, ({ info }: CmdEggMachineChangeBC) => {
      this.take(info, CmdCode.EggMachineChangeBc);
    });
  }

  override clear() {
    this.info = null;
  }

  private get activity() {
    return DynamicActivityProxy.re.getActivityVOs(CmdEnumActivityType.EggMachine)[0];
  }

  private ask() {
    if (this.activity) this.sendEggMachineInfo(this.activity.activityId);
  }

  private take(info: CmdEggMachineInfo | undefined, code: PlainNews) {
    this.info = info ?? null;
    this.sendNotification(code);
  }

  getEggMachineInfo() {
    return this.info;
  }

  /** Returns how many prizes are left for all players. */
  getEggSurplusNum() {
    return (this.info?.rewards ?? []).reduce((sum, { leftTimes }) => sum + leftTimes, 0);
  }

  /** Returns markup that lists which players have won which prizes. */
  getPrizeRecords() {
    const records = this.info?.records ?? [];
    return records
      .map((record) => StringUtil.format(Lang.m289, escapeMarkup(record.playerName), this.prizeOf(record)))
      .join('');
  }

  private prizeOf({ reward, rewardType, refId }: CmdEggMachineRewardRecord) {
    const [item] = ItemUtils.server2itemList(reward);
    if (!item) return '';
    const row = this.activity?.rows('eggMachineRewardRef').find((one) => one.refId === refId);
    if (rewardType !== JACKPOT || !row) return HtmlUtil.color(item.itemName, ItemColorOnDark[item.order]);
    return StringUtil.format(Lang.m290, MathUtil.toFixed(100 * row.rewardRate, 2), item.count + item.itemName);
  }

  async sendEggMachineInfo(activityId: string) {
    const { info } = await SocketClient.it.send(CmdCode.EggMachineInfo, { activityId });
    this.take(info, CmdCode.EggMachineInfo);
  }

  async sendEggMachineBuy(activityId: string, type: CmdBuyType) {
    const { info, reward } = await SocketClient.it.send(CmdCode.EggMachineBuy, { activityId, type });
    this.take(info, CmdCode.EggMachineBuy);
    return reward;
  }
}
