/**
 * State and requests of the suit show (服饰展): players put suits on show to earn items, and borrow suits from friends.
 */
import { Minute } from '../../core/defs/Constants';
import { EnumRp } from '../../core/defs/EnumRp';
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdClothingSuitShowInfoRspMsg } from '../../gen/proto/suitShow_pb';
import { badgeControllers } from '../../redpoint/badgeControllers';
import type { RPBaseCtrl } from '../../redpoint/RPBaseCtrl';
import { RpRefMgr } from '../../redpoint/RpRefMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { CommonMyRankVO } from '../common/CommonMyRankVO';
import { CommonRankVO } from '../common/CommonRankVO';
import { showGainTips } from '../item/showGains';
import { ClothingSuitShowBO, type SuitShowNews } from './ClothingSuitShowBO';

/**
 * Adds the two badge methods used here to the base controller type. The cast in `badges` is not
 * checked at run time, so this type must be kept in step with the controller by hand.
 */
type Badges = RPBaseCtrl & { checkAllRedPoint(): void; checkBorrowRedPoint(on: boolean): void };
/**
 * Looks the controller up on each call instead of keeping it, so one that is registered later is
 * still found. While there is none, the `?.` at the call sites skips the badge update.
 */
const badges = () => badgeControllers.get('fashionShowCtrl') as Badges | undefined;

/**
 * Replies and pushes that change the player's own show go through `take`, which merges them into
 * the BO before it notifies, so listeners can read the new state. Badges are checked after that,
 * because they too should see the merged data. The leaderboard and visits keep their results apart
 * from this path.
 */
export class ClothingSuitShowProxy extends BaseProxy {
  static override readonly NAME = 'ClothingSuitShowProxy';

  static get re() {
    return registered(this);
  }

  private clothingSuitShowBO = new ClothingSuitShowBO();
  private ranks: CommonRankVO[] = [];
  myRankVO = new CommonMyRankVO();

  override onRegister() {
    const socket = SocketClient.it;
    // Merges first and checks the badges second.
    socket.on(CmdCode.ClothingSuitShowGlobalInfoChangeBc, this, (push: SuitShowNews) => {
      this.take(push, CmdCode.ClothingSuitShowGlobalInfoChangeBc);
      badges()?.checkAllRedPoint();
    });
    socket.on(CmdCode.ClothingSuitShowHelpChangeBc, this, (push: SuitShowNews) =>
      this.take(push, CmdCode.ClothingSuitShowHelpChangeBc),
    );
    // This push brings no data that is used here: it turns the borrowing badge on and tells
    // listeners, but the BO stays as it was until a help reply or push is merged.
    socket.on(CmdCode.ClothingSuitShowReceiveBc, this, () => {
      badges()?.checkBorrowRedPoint(true);
      this.sendNotification(CmdCode.ClothingSuitShowReceiveBc);
    });
    EventCenter.ED.on(NotifyName.FUC_OPEN_NEW, this, (...opened: unknown[]) => {
      // `flat()` lets the event pass ids one by one or in an array: `(3, 4)` and `([3, 4])` both
      // become `[3, 4]`.
      if (opened.flat().includes(eFnId.fashionShow)) this.sendClothingSuitShowInfoReqMsg();
    });
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.ClothingSuitShowInfo,
      // Uses the same handler as `sendClothingSuitShowInfoReqMsg`, so the first load also checks
      // the badges and sets the reward timer.
      fn: (reply: CmdClothingSuitShowInfoRspMsg) => this.postInfo(reply),
    };
  }

  /**
   * Puts new objects in place of the old ones, so a BO or rank list fetched before this call no
   * longer reflects the proxy's state. Fetch them again through the getters.
   */
  override clear() {
    this.clothingSuitShowBO = new ClothingSuitShowBO();
    this.ranks = [];
    this.myRankVO = new CommonMyRankVO();
  }

  getClothingSuitShowBO() {
    return this.clothingSuitShowBO;
  }

  getRanks() {
    return this.ranks;
  }

  private take(news: SuitShowNews, name: PlainNews) {
    this.clothingSuitShowBO.take(news);
    this.sendNotification(name, news);
  }

  // ---- the player's suit show

  async sendClothingSuitShowInfoReqMsg() {
    this.postInfo(await SocketClient.it.send(CmdCode.ClothingSuitShowInfo, {}));
  }

  /**
   * The merge must come first, since `rewardTick` computes its deadline from the BO.
   */
  private postInfo(reply: CmdClothingSuitShowInfoRspMsg) {
    this.take(reply, CmdCode.ClothingSuitShowInfo);
    badges()?.checkAllRedPoint();
    this.rewardTick();
  }

  /** Puts a suit on show. `targetId` is the friend who has lent the suit, 0 if it is the player's own. */
  async sendClothingSuitShowPutOnReqMsg(type: number, seatId: number, suitRefId: number, targetId = 0) {
    // An own suit (`targetId` 0) is sent without the field, not with a zero in it.
    const request = { type, seatId, suitRefId };
    const reply = await SocketClient.it.send(
      CmdCode.ClothingSuitShowPutOn,
      targetId ? { ...request, targetId } : request,
    );
    this.take(reply, CmdCode.ClothingSuitShowPutOn);
    badges()?.checkAllRedPoint();
  }

  async sendCmdClothingSuitShowPutOffReqMsg(type: number, seatId: number) {
    this.take(
      await SocketClient.it.send(CmdCode.ClothingSuitShowPutOff, { type, seatId }),
      CmdCode.ClothingSuitShowPutOff,
    );
    badges()?.checkAllRedPoint();
  }

  async sendCmdClothingSuitShowOneKeyPutOnReqMsg(type: number) {
    this.take(
      await SocketClient.it.send(CmdCode.ClothingSuitShowOneKeyPutOn, { type }),
      CmdCode.ClothingSuitShowOneKeyPutOn,
    );
    badges()?.checkAllRedPoint();
  }

  async sendCmdClothingSuitShowGainRewardReqMsg() {
    const { reward, profit } = await SocketClient.it.send(CmdCode.ClothingSuitShowGainReward, {});
    // The items come from the reply, so they don't depend on the BO, which is changed only
    // afterwards. The timer is set last because its deadline counts from the BO's calculated time,
    // which those changes may move.
    showGainTips(reward);
    this.clothingSuitShowBO.take({ profit });
    this.clothingSuitShowBO.clerReward();
    this.sendNotification(CmdCode.ClothingSuitShowGainReward);
    badges()?.checkAllRedPoint();
    this.rewardTick();
  }

  /** Sends a notification at the time when the badge for unclaimed items should appear. */
  private rewardTick() {
    const minutes = RpRefMgr.it.getRefCount(EnumRp.FashionShow);
    // With a count of 30, the deadline lies 30 minutes after the calculated time.
    const deadline = this.clothingSuitShowBO.getCalculatedTime() + minutes * Minute;
    const name = NotifyName.FashionShowRewardTime;
    // Only a deadline still ahead goes to the timer. One that equals the server time or has passed
    // is announced at once, so a player who comes back late still gets the notification.
    if (deadline > TimerUtils.serverTime) ExpireTimerProxy.re.add(deadline, { name });
    else this.sendNotification(name);
  }

  // ---- borrowing and lending suits

  async sendCmdClothingSuitShowHelpInfoReqMsg() {
    this.take(await SocketClient.it.send(CmdCode.ClothingSuitShowHelpInfo, {}), CmdCode.ClothingSuitShowHelpInfo);
  }

  async sendCmdClothingSuitShowAskForHelpReqMsg(targetId: number, suitRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.ClothingSuitShowAskForHelp, { targetId, suitRefId });
    // Published under the name of the help info command, so listeners that show the help data
    // handle this reply without a case of their own.
    this.take(reply, CmdCode.ClothingSuitShowHelpInfo);
  }

  async sendCmdClothingSuitShowHelpOperateReqMsg(agree: boolean, askId: number, suitRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.ClothingSuitShowHelpOperate, { agree, askId, suitRefId });
    this.take(reply, CmdCode.ClothingSuitShowHelpOperate);
    // Runs for both answers, agreed or refused, but not if the request fails, because the `await`
    // then throws first.
    badges()?.checkBorrowRedPoint(false);
  }

  // ---- leaderboard, and visits to other shows

  async sendCmdClothingSuitShowRankInfoReqMsg(lastPeriod: boolean) {
    const { rankInfos, myRank } = await SocketClient.it.send(CmdCode.ClothingSuitShowRankInfo, { lastPeriod });
    // Keeps the server's order and passes each entry's index, counted from 0. Both periods share
    // these fields, so a new reply replaces the list whichever period it is for.
    this.ranks = rankInfos.map((entry, index) => new CommonRankVO(entry, 0, index));
    // A new object keeps nothing from the previous reply. If the player has no rank, an empty
    // object is passed in.
    this.myRankVO = new CommonMyRankVO().setCommonMyRankVO(myRank ?? {});
    this.sendNotification(CmdCode.ClothingSuitShowRankInfo);
  }

  async sendCmdClothingSuitShowVisitReqMsg(targetId: number) {
    // Stored in its own field instead of going through `take`, which would merge another player's
    // show into the player's own.
    this.clothingSuitShowBO.visited = await SocketClient.it.send(CmdCode.ClothingSuitShowVisit, { targetId });
    this.sendNotification(CmdCode.ClothingSuitShowVisit);
  }
}
