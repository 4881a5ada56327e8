/** The player's progress in one observatory activity (观星): tasks, outfit contests, purchases and feasts. */
import { copyMessage } from '../../framework/copyMessage';
import type { CmdObservatoryShopInfo, CmdObservatoryStageInfo, CmdObsInfo } from '../../gen/proto/observatory_pb';
import type { CmdTaskVO } from '../../gen/proto/task_pb';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { ObservatoryRefMgr } from './ObservatoryRefMgr';

export class ObservatoryVO {
  activityId = '';
  /** True if the player can still claim today's sign-in reward. */
  sign = false;
  signDays = 0;
  /** True if the player has bought access to the paid rewards for collecting stars. */
  easyPassActive = false;
  /** Levels whose reward the player has already claimed. Players reach these levels by collecting stars. */
  easyPassRewardLevels: number[] = [];
  /** How many free attempts at stages the player has left today. */
  stageCount = 0;
  /** How many star readings the player has left today. */
  astrologyCount = 0;
  /** How many star readings the player can still buy today. */
  astrologyBuyCount = 0;
  /**
   * Change in the number of stars that the player wins in stages, in ten-thousandths: -500 means 5 % fewer stars. Each
   * time the player tells a guest's fortune, this value is set anew.
   */
  addition = 0;
  /** True if the player has already held a feast. */
  feastOpen = false;
  /** How many gifts the player has taken at feasts. */
  feastGiftCount = 0;
  private readonly tasks = new Map<number, CmdTaskVO>();
  private readonly shops = new Map<number, CmdObservatoryShopInfo>();
  private readonly stages = new Map<number, CmdObservatoryStageInfo>();

  constructor(readonly refMgr: ObservatoryRefMgr) {}

  setData(message: CmdObsInfo) {
    const { $typeName, tasks, shops, stages, ...info } = copyMessage(message);
    Object.assign(this, info);
    for (const kept of [this.tasks, this.shops, this.stages]) kept.clear();
    for (const task of tasks) this.setTask(task);
    for (const shop of shops) this.setShopInfo(shop);
    for (const stage of stages) this.setStageInfo(stage);
  }

  getFnId() {
    return this.refMgr.getConfigRef()?.fnId ?? 0;
  }

  /** Returns true until the activity ends. After that, players can only claim their rewards. */
  isActivity() {
    return DynamicActivityProxy.re.activityIsOpenAndGoing(this.activityId);
  }

  getTasks() {
    return [...this.tasks.values()];
  }

  getTask(taskRefId: number) {
    return this.tasks.get(taskRefId);
  }

  setTask(info: CmdTaskVO) {
    this.tasks.set(info.taskRefId, info);
  }

  isReceive(level: number) {
    return this.easyPassRewardLevels.includes(level);
  }

  getShopInfo(refId: number): { refId: number; count: number } | undefined {
    return this.shops.get(refId);
  }

  setShopInfo(info: CmdObservatoryShopInfo) {
    this.shops.set(info.refId, info);
  }

  getStageInfo(refId: number) {
    return this.stages.get(refId);
  }

  setStageInfo(info: CmdObservatoryStageInfo) {
    this.stages.set(info.refId, info);
  }

  /**
   * Returns true if a stage is unlocked. The first stage is only a story scene, and watching it unlocks the second
   * stage. Each later stage is unlocked by a star in the stage before it.
   */
  isStageOpen(refId: number) {
    const before = this.refMgr.getStageRef(this.refMgr.getStageRef(refId)?.preStageRefId ?? 0);
    if (!before) return true;
    const info = this.getStageInfo(before.refId);
    return before.preStageRefId ? !!info && info.starCount > 0 : !!info?.passed;
  }
}
