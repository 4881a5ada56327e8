/**
 * State and requests of payment rewards (充值有礼), which players claim for today's payments or for paying on several days.
 */
import { NotifyName } from '../../core/defs/NotifyName';
import { CommonSortUtil } from '../../core/util/CommonSortUtil';
import { registered } from '../../framework/registered';
import type {
  CmdDailyRechargeBC,
  CmdDailyRechargeInfoRspMsg,
  CmdDailyRechargeVO,
} from '../../gen/proto/dailyRecharge_pb';
import type {
  CmdSignInRechargeBC,
  CmdSignInRechargeInfoRspMsg,
  CmdSignRechargeVO,
} from '../../gen/proto/signInRecharge_pb';
import { SysLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { showGains } from '../item/showGains';
import { DyRechargeActivityVO } from './DyRechargeActivityVO';

/**
 * Holds the progress records of payment activities by activity id. Records come from the start
 * replies, from requests for one activity and from server pushes, and they all pass through
 * `storeDaily` or `storeSignIn`. These put the record into the activity's state and then send
 * `DyRechargeRP` with its id. The command's own notification follows only after storing, so
 * listeners find the new data.
 */
const { DailyRecharge, AccRecharge, SignInRecharge } = CmdEnumActivityType;

export class DyRechargeActivityProxy extends ActivityStateProxy<DyRechargeActivityVO> {
  static override readonly NAME = 'DyRechargeActivityProxy';
  protected override readonly types = [DailyRecharge, AccRecharge, SignInRecharge];

  static get re() {
    return registered(this);
  }

  protected override get comesAtStart() {
    return true;
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.DailyRechargeBc, this, this.onDaily);
    SocketClient.it.on(CmdCode.SignInRechargeBc, this, this.onSignIn);
  }

  override getInitReqFns() {
    return [
      {
        cmdCode: CmdCode.DailyRechargeInfo,
        fn: ({ rechargeInfo }: CmdDailyRechargeInfoRspMsg) => this.storeDaily(rechargeInfo),
      },
      { cmdCode: CmdCode.SignInRechargeInfo, fn: ({ info }: CmdSignInRechargeInfoRspMsg) => this.storeSignIn(info) },
    ];
  }

  protected override make(activityId: string) {
    const state = new DyRechargeActivityVO(activityId);
    const { activityType } = state;
    // `AccRecharge` belongs to `types` but is logged here like an unexpected type. An undefined
    // type isn't logged. The state is returned in each case.
    const isKnown = activityType === DailyRecharge || activityType === SignInRecharge;
    if (activityType !== undefined && !isKnown) SysLog.error(`充值活动配置解析错误！activityId=${activityId}`);
    return state;
  }

  protected override request(activityId: string) {
    // The type decides which command is sent. For an unknown id or another type, nothing is
    // requested and the result is undefined.
    const type = DynamicActivityProxy.re.getActivityVOById(activityId)?.activityType;
    if (type === DailyRecharge) return this.sendDailyRechargeInfo(activityId);
    if (type === SignInRecharge) return this.sendSignInRechargeInfo(activityId);
  }

  protected override onRemoved({ activityId, activityType }: DynamicActivityVO) {
    // Removed activities of types outside `types` cause no notification.
    if (this.types.includes(activityType)) this.sendNotification(NotifyName.DyRechargeRP, activityId);
  }

  // ---- finding an activity with payment rewards

  getDyRechargeActivityVO(activityId: string) {
    return this.activityMap.get(activityId) ?? null;
  }

  getActivitySorted() {
    // The spread builds a new array, so filtering and sorting leave the map unchanged.
    return CommonSortUtil.sortThreeKey([...this.activityMap.values()].filter(({ isGoing }) => isGoing));
  }

  findFirstOpenActivity() {
    return this.find('isUse');
  }

  // ---- rewards for today's payments

  async sendDailyRechargeInfo(activityId: string) {
    this.storeDaily((await SocketClient.it.send(CmdCode.DailyRechargeInfo, { activityId })).rechargeInfo);
    this.sendNotification(CmdCode.DailyRechargeInfo);
  }

  async sendDailyRechargeReward(activityId: string, refId: number) {
    const { reward } = await SocketClient.it.send(CmdCode.DailyRechargeReward, { activityId, refId });
    // Looked up after the reply, because a push may have replaced the record while the claim was
    // under way. If the activity has no record, only the gains and the command's notification
    // remain.
    const info = this.activityMap.get(activityId)?.rechargeInfo;
    if (info) {
      // Only `reward` is taken from the reply, so the claim is noted here: with `rewardIds` [1,
      // 2], claiming 3 gives [1, 2, 3].
      info.rewardIds.push(refId);
      this.sendNotification(NotifyName.DyRechargeRP, activityId);
    }
    this.sendNotification(CmdCode.DailyRechargeReward);
    showGains(reward);
  }

  private onDaily({ rechargeInfos }: CmdDailyRechargeBC) {
    // An empty push sends no notification at all.
    if (!rechargeInfos.length) return;
    this.storeDaily(rechargeInfos);
    this.sendNotification(CmdCode.DailyRechargeBc);
  }

  private storeDaily(records: readonly CmdDailyRechargeVO[]) {
    for (const record of records) {
      // Replaces the earlier record as a whole, so claims noted in it last only if the new record
      // contains them.
      this.stateOf(record.activityId).rechargeInfo = record;
      this.sendNotification(NotifyName.DyRechargeRP, record.activityId);
    }
  }

  // ---- rewards for days with payments

  async sendSignInRechargeInfo(activityId: string) {
    this.storeSignIn((await SocketClient.it.send(CmdCode.SignInRechargeInfo, { activityId })).info);
    this.sendNotification(CmdCode.SignInRechargeInfo);
  }

  async sendSignInRechargeReward(activityId: string, refId: number) {
    const request = { activityId, refId, type: SignInRecharge };
    const { info, reward } = await SocketClient.it.send(CmdCode.SignInCountReward, request);
    // Unlike the daily claim, this reply brings records, so nothing has to be added to the stored
    // one by hand.
    this.storeSignIn(info);
    this.sendNotification(CmdCode.SignInCountReward);
    showGains(reward);
  }

  private onSignIn({ info }: CmdSignInRechargeBC) {
    if (!info) return;
    // A push carries at most one record, which is wrapped in an array for `storeSignIn`.
    this.storeSignIn([info]);
    this.sendNotification(CmdCode.SignInRechargeBc);
  }

  private storeSignIn(records: readonly CmdSignRechargeVO[]) {
    for (const record of records) {
      // Must precede the notification, or listeners would still read the old record.
      this.stateOf(record.activityId).signRechargeVO = record;
      this.sendNotification(NotifyName.DyRechargeRP, record.activityId);
    }
  }
}
