/**
 * State and requests of the payment multiplier (充值扭蛋): players draw a ball that multiplies the diamonds of their next
 * payment.
 */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { RechargeEggState } from '../../core/defs/RechargeEggState';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type {
  CmdDyRechargeEggInfo,
  CmdDyRechargeEggLog,
  CmdDyRechargeEggLotteryBC,
  CmdDyRechargeEggRechargeBC,
} from '../../gen/proto/rechargeEgg_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { showGains } from '../item/showGains';

declare global {
  interface NewsBodies {
    [CmdCode.DyRechargeEggLotteryBc]: CmdDyRechargeEggLog | undefined;
  }
}

/** Ball that players can draw as a prize. It multiplies the diamonds of their next payment. */
export interface RechargeEggRef {
  refId: number;
  /** Factor for the diamonds of the next payment, in ten-thousandths: 15000 multiplies them by 1.5. */
  rate: number;
}

/** Price for replacing the balls that the player can draw. The first row is for the first time each day. */
export interface RechargeEggCostRef {
  refId: number;
  /** Price for new balls in the lottery: "1_100002_50" means 50 diamonds. Empty if the new balls are free. */
  cost: string;
}

declare global {
  interface ActivityTables {
    rechargeEggRef: RechargeEggRef;
    rechargeEggCostRef: RechargeEggCostRef;
  }
}

const { rechargeEgg } = CmdEnumActivityType;

export class DyRechargeEggProxy extends BaseProxy {
  static override readonly NAME = 'DyRechargeEggProxy';
  static readonly rechargeEggCostRef = 'rechargeEggCostRef';

  static get re() {
    return registered(this);
  }

  private own: CmdDyRechargeEggInfo | null = null;
  lotteryLog: CmdDyRechargeEggLog[] = [];

  get state(): RechargeEggState {
    return this.own?.state ?? RechargeEggState.notLottery;
  }

  /** Balls from which the player draws, as ids of `RechargeEggRef`. An empty position is 0. */
  get curBallIds(): readonly number[] {
    return this.own?.curBallIds ?? [];
  }

  /** Ball that the player has drawn, or 0 for none. */
  get curBallId() {
    return this.own?.curBallId ?? 0;
  }

  /** How many times today the player has exchanged all balls of the lottery for new ones. */
  get changeCount() {
    return this.own?.changeCount ?? 0;
  }

  /** How many balls the player has drawn during the activity. */
  get lotteryCount() {
    return this.own?.lotteryCount ?? 0;
  }

  /** Diamonds that the player got for their payment, without the bonus from the ball that they drew in the lottery. */
  get rewardNum() {
    return this.own?.rewardNum ?? 0;
  }

  override onRegister() {
    SocketClient.it.on(CmdCode.DyRechargeEggLotteryBc, this, ({ log }: CmdDyRechargeEggLotteryBC) =>
      this.sendNotification(CmdCode.DyRechargeEggLotteryBc, log),
    );
    SocketClient.it.on(CmdCode.DyRechargeEggRechargeBc, this, ({ info }: CmdDyRechargeEggRechargeBC) =>
      this.take(CmdCode.DyRechargeEggRechargeBc, info),
    );
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_REMOVE, this, ({ activityType }: DynamicActivityVO) => {
      if (activityType === rechargeEgg) this.clear();
    });
  }

  /**
   * Sets `changeCount` to 0 at midnight. Doesn't request the new count, because the server would then also start to
   * report the balls that other players draw.
   */
  override async dealOClock() {
    if (!this.own) return;
    this.own.changeCount = 0;
    this.sendNotification(CmdCode.DyRechargeEggInfo);
  }

  override clear() {
    this.own = null;
    this.lotteryLog = [];
  }

  private get activity() {
    return DynamicActivityProxy.re.getActivityVO(rechargeEgg);
  }

  getRef<Table extends keyof ActivityTables>(table: Table): readonly ActivityTables[Table][] {
    return this.activity?.rows(table) ?? [];
  }

  get refDict(): ReadonlyMap<number, RechargeEggRef> {
    return new Map(this.getRef('rechargeEggRef').map((row) => [row.refId, row]));
  }

  // ---- requests

  /**
   * Requests the state of the activity. From then on, the server also reports the prizes that other players draw, until
   * `requestRechargeEggExit` is called.
   */
  async requestRechargeEggInfo(activityId: string) {
    const { info, lotteryLog } = await SocketClient.it.send(CmdCode.DyRechargeEggInfo, { activityId });
    this.lotteryLog = lotteryLog;
    this.take(CmdCode.DyRechargeEggInfo, info);
  }

  async requestRechargeEggLottery() {
    const { info } = await SocketClient.it.send(CmdCode.DyRechargeEggLottery, this.which);
    this.take(CmdCode.DyRechargeEggLottery, info);
  }

  async requestRechargeEggChange() {
    const { info } = await SocketClient.it.send(CmdCode.DyRechargeEggChange, this.which);
    this.take(CmdCode.DyRechargeEggChange, info);
  }

  async requestRechargeEggTake() {
    const { info, reward } = await SocketClient.it.send(CmdCode.DyRechargeEggTake, this.which);
    showGains(reward);
    this.take(CmdCode.DyRechargeEggTake, info);
  }

  async requestRechargeEggExit() {
    await SocketClient.it.send(CmdCode.DyRechargeEggExit, this.which);
    this.sendNotification(CmdCode.DyRechargeEggExit);
  }

  private get which() {
    return { activityId: this.activity?.activityId ?? '' };
  }

  private take(news: PlainNews, info: CmdDyRechargeEggInfo | undefined) {
    if (info) this.own = info;
    this.sendNotification(news);
  }
}
