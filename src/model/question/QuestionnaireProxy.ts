/** The questionnaire that runs: asked for when the server lists one, answered once, rewarded once. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdQuestionAnswer } from '../../gen/proto/question_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import type { Init } from '../../runtime/net/protocol/protocol';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { ItemUtils } from '../item/ItemUtils';
import { QuestionActivity } from './QuestionActivity';

export type Answer = Init<CmdQuestionAnswer>;

const { Question } = CmdEnumActivityType;

export class QuestionnaireProxy extends BaseProxy {
  static override readonly NAME = 'QuestionnaireProxy';

  static get re() {
    return registered(this);
  }

  question: QuestionActivity | null = null;

  override onRegister() {
    const { ACTIVITY_ALL_REFRESH, ACTIVITY_ADD_UPDATE, ACTIVITY_REMOVE } = DynamicActivityNames;
    const ask = () => this.requestQuestionInfo().catch(() => {});
    EventCenter.ED.on(ACTIVITY_ALL_REFRESH, this, () => {
      if (DynamicActivityProxy.re.getActivityVO(Question)) ask();
    });
    EventCenter.ED.on(ACTIVITY_ADD_UPDATE, this, ({ activityType }: DynamicActivityVO) => {
      if (activityType === Question) ask();
    });
    EventCenter.ED.on(ACTIVITY_REMOVE, this, ({ activityType }: DynamicActivityVO) => {
      if (activityType !== Question) return;
      this.question = null;
      EventCenter.eventAll(NotifyName.QUESTION_RED_POINT_REFRESH);
    });
  }

  override clear() {
    this.question = null;
  }

  /** She has something to answer or to fetch. */
  checkQuestionOpen() {
    return !!this.question && !this.question.reward;
  }

  // ---- requests

  async requestQuestionInfo() {
    const { activityId, reward, commit } = await SocketClient.it.send(CmdCode.QuestionInfo, {});
    if (this.question) Object.assign(this.question, { activityId, reward, commit });
    else this.question = new QuestionActivity(activityId, reward, commit);
    this.sendNotification(CmdCode.QuestionInfo);
    EventCenter.eventAll(NotifyName.QUESTION_RED_POINT_REFRESH);
  }

  async requestQuestionCommit(activityId: string, answer: Answer[]) {
    await SocketClient.it.send(CmdCode.QuestionCommit, { activityId, answer });
    if (!this.question) return;
    this.question.commit = true;
    this.sendNotification(CmdCode.QuestionCommit);
  }

  async requestQuestionExit(activityId: string, answer: Answer[]) {
    await SocketClient.it.send(CmdCode.QuestionExit, { activityId, answer });
    if (this.question) this.sendNotification(CmdCode.QuestionExit);
  }

  async requestQuestionReward(activityId: string) {
    const { reward } = await SocketClient.it.send(CmdCode.QuestionTakeReward, { activityId });
    if (!this.question) return;
    this.question.reward = true;
    UIHelper.showRewardView(ItemUtils.server2itemList(reward));
    this.sendNotification(CmdCode.QuestionTakeReward);
    EventCenter.eventAll(NotifyName.QUESTION_RED_POINT_REFRESH);
  }
}
