/**
 * State and requests of the payment puzzle (良辰拼图): each day with a large enough payment uncovers a piece of a picture.
 */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type { CmdPayPuzzleTaskChangeBC } from '../../gen/proto/payPuzzle_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType, TaskState } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { CommonProxy } from '../common/CommonProxy';
import { showGains } from '../item/showGains';
import { PayPuzzleState } from './PayPuzzleState';

const { PayPuzzle } = CmdEnumActivityType;

/** IDs of the uncovered pieces, for each picture. */
type Pieces = readonly (readonly number[])[];
const NONE: Pieces = [[], [], []];

export class PayPuzzleProxy extends ActivityStateProxy<PayPuzzleState> {
  static override readonly NAME = 'PayPuzzleProxy';
  protected override readonly types = [PayPuzzle];

  static get re() {
    return registered(this);
  }

  /** Uncovered pieces of the pictures while they are being saved, otherwise null. */
  private pieces: Pieces | null = null;

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.PayPuzzleTaskChangeBc, this, this.onTasks);
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_ADD_UPDATE, this, (activity: DynamicActivityVO) => {
      if (activity.activityType === PayPuzzle) this.sendNotification(NotifyName.PayPuzzleAdd);
    });
  }

  override clear() {
    super.clear();
    this.pieces = null;
  }

  protected override make(activityId: string) {
    return new PayPuzzleState(activityId);
  }

  protected override request(activityId: string) {
    return this.sendPayPuzzleInfo(activityId);
  }

  protected override onRemoved({ activityType }: DynamicActivityVO) {
    if (activityType === PayPuzzle) this.sendNotification(NotifyName.PayPuzzleRemove);
  }

  // ---- current puzzle and its progress

  /** The current payment puzzle, or null if there is none. */
  private get own() {
    return this.find('isAction');
  }

  /** The current payment puzzle, or null until the server has sent the player's progress. */
  get info() {
    return this.own?.endTime ? this.own : null;
  }

  getTabRefs() {
    return this.own?.getTabRefs() ?? [];
  }

  getTaskRefs(tabId: number) {
    return this.own?.getTaskRefs(tabId) ?? [];
  }

  getPayPuzzleConfigRef() {
    return this.own?.getConfigRef();
  }

  getTabInfo(tabId: number, taskId: number) {
    return this.own?.getTabInfo(tabId, taskId);
  }

  getIsReward(tabId: number) {
    return !!this.own?.getIsReward(tabId);
  }

  /** Returns true if the task is done, even if its reward has been claimed. */
  isAchieved(tabId: number, taskId: number) {
    return (this.getTabInfo(tabId, taskId)?.state ?? 0) >= TaskState.Achieved;
  }

  // ---- uncovered pieces, saved on the server as text

  private get piecesKey() {
    return `PayPuzzle${this.info?.activityId}`;
  }

  getPieces(tabId: number): readonly number[] {
    return (this.pieces ?? CommonProxy.re.getJson<Pieces>(this.piecesKey, NONE))[tabId - 1] ?? [];
  }

  /**
   * Uncovers a piece of a picture, and saves this on the server. The player can uncover other pieces before the server
   * answers.
   */
  async uncover(tabId: number, taskId: number) {
    const pieces = NONE.map((_, index) => [...this.getPieces(index + 1), ...(index + 1 === tabId ? [taskId] : [])]);
    this.pieces = pieces;
    try {
      await CommonProxy.re.sendPlayerAppendInfoSave(this.piecesKey, JSON.stringify(pieces), true);
    } finally {
      if (this.pieces === pieces) this.pieces = null;
    }
    this.sendNotification(NotifyName.PayPuzzleRP);
  }

  // ---- requests

  /** Requests the player's puzzle tasks and claimed rewards. */
  async sendPayPuzzleInfo(activityId = this.own?.activityId) {
    const reply = await SocketClient.it.send(CmdCode.PayPuzzleInfo, { activityId });
    this.activityMap.get(reply.activityId)?.setData(reply);
    this.sendNotification(CmdCode.PayPuzzleInfo);
  }

  async sendPayPuzzleTaskReward(tabId: number, taskId: number) {
    const activityId = this.own?.activityId;
    const { task, reward } = await SocketClient.it.send(CmdCode.PayPuzzleTaskReward, { activityId, tabId, taskId });
    this.own?.takeTasks([task]);
    this.show(CmdCode.PayPuzzleTaskReward, reward);
  }

  async sendPayPuzzleBigReward(tabId: number) {
    const activityId = this.own?.activityId;
    const { rewardTabIds, reward } = await SocketClient.it.send(CmdCode.PayPuzzleBigReward, { activityId, tabId });
    this.own?.takeBigRewards(rewardTabIds);
    this.show(CmdCode.PayPuzzleBigReward, reward);
  }

  private show(news: PlainNews, reward: readonly CmdItemVO[]) {
    showGains(reward);
    this.sendNotification(news);
  }

  private onTasks({ activityId, tasks }: CmdPayPuzzleTaskChangeBC) {
    this.activityMap.get(activityId)?.takeTasks(tasks);
    this.sendNotification(CmdCode.PayPuzzleTaskChangeBc);
  }
}
