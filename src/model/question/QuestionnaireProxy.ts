/** State and requests of the questionnaire (有奖问卷). Players can submit it once, and claim one reward. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdQuestionAnswer } from '../../gen/proto/question_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import type { Init } from '../../runtime/net/protocol/protocol';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { showGains } from '../item/showGains';
import { QuestionActivity } from './QuestionActivity';

export type Answer = Init<CmdQuestionAnswer>;

export class QuestionnaireProxy extends ActivityStateProxy<QuestionActivity> {
  static override readonly NAME = 'QuestionnaireProxy';
  protected override readonly types = [CmdEnumActivityType.Question];

  static get re() {
    return registered(this);
  }

  protected override make(activityId: string) {
    return new QuestionActivity(activityId);
  }

  /**
   * The info request carries no activity id, so the reply has to say which questionnaire it
   * describes.
   */
  protected override request() {
    return this.requestQuestionInfo();
  }

  /**
   * Other kinds of activities pass through here too, so the badge event is sent only for the
   * questionnaire's own type.
   */
  protected override onRemoved({ activityType }: DynamicActivityVO) {
    if (this.types.includes(activityType)) EventCenter.eventAll(NotifyName.QUESTION_RED_POINT_REFRESH);
  }

  /** The current questionnaire, or null if there is none. */
  get question() {
    // A state counts only once `requestQuestionInfo` has set `isTold`. Until then its `reward` is
    // false merely by default, and `checkQuestionOpen` would take it for a reward that is still
    // unclaimed.
    return this.find('noClose', ({ isTold }) => isTold);
  }

  /** Returns true if the player can still answer the questionnaire or claim its reward. */
  checkQuestionOpen() {
    // `commit` is left out on purpose of this check: after submitting, the player still has to
    // come back for the reward.
    return !!this.question && !this.question.reward;
  }

  // ---- requests

  async requestQuestionInfo() {
    const { activityId, reward, commit } = await SocketClient.it.send(CmdCode.QuestionInfo, {});
    // All three fields are set before the notifications below, so listeners that read `question`
    // already find it with the server's values.
    Object.assign(this.stateOf(activityId), { isTold: true, reward, commit });
    this.sendNotification(CmdCode.QuestionInfo);
    EventCenter.eventAll(NotifyName.QUESTION_RED_POINT_REFRESH);
  }

  async requestQuestionCommit(activityId: string, answer: Answer[]) {
    await SocketClient.it.send(CmdCode.QuestionCommit, { activityId, answer });
    // Looked up after the await, because the questionnaire may have ended while the request was
    // under way. Then there is no state left to mark.
    const { question } = this;
    if (!question) return;
    question.commit = true;
    this.sendNotification(CmdCode.QuestionCommit);
  }

  /**
   * Sends the answers given so far without touching `commit`, so leaving doesn't count as
   * submitting on the client.
   */
  async requestQuestionExit(activityId: string, answer: Answer[]) {
    await SocketClient.it.send(CmdCode.QuestionExit, { activityId, answer });
    if (this.question) this.sendNotification(CmdCode.QuestionExit);
  }

  async requestQuestionReward(activityId: string) {
    const { reward } = await SocketClient.it.send(CmdCode.QuestionTakeReward, { activityId });
    const { question } = this;
    if (!question) return;
    // Must come before the badge event, whose listeners would otherwise still get true from
    // `checkQuestionOpen`.
    question.reward = true;
    showGains(reward);
    this.sendNotification(CmdCode.QuestionTakeReward);
    EventCenter.eventAll(NotifyName.QUESTION_RED_POINT_REFRESH);
  }
}
