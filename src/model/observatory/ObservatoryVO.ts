/** What the player has in one observatory. */
import type { CmdObservatoryShopInfo, CmdObservatoryStageInfo, CmdObsInfo } from '../../gen/proto/observatory_pb';
import type { CmdTaskVO } from '../../gen/proto/task_pb';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { ObservatoryRefMgr } from './ObservatoryRefMgr';

export class ObservatoryVO {
  activityId = '';
  /** Today's sign-in is still to be had. */
  sign = false;
  signDays = 0;
  easyPassActive = false;
  /** Levels whose reward she has. */
  easyPassRewardLevels: number[] = [];
  /** Free challenges that are left today. */
  stageCount = 0;
  astrologyCount = 0;
  /** Readings that she may still buy today. */
  astrologyBuyCount = 0;
  /** What the last reading does to the stages' stars, in ten-thousandths. */
  addition = 0;
  /** She has held her feast. */
  feastOpen = false;
  feastGiftCount = 0;
  private readonly tasks = new Map<number, CmdTaskVO>();
  private readonly shops = new Map<number, CmdObservatoryShopInfo>();
  private readonly stages = new Map<number, CmdObservatoryStageInfo>();

  constructor(readonly refMgr: ObservatoryRefMgr) {}

  setData({ $typeName, tasks, shops, stages, ...info }: CmdObsInfo) {
    Object.assign(this, info);
    for (const kept of [this.tasks, this.shops, this.stages]) kept.clear();
    for (const task of tasks) this.setTask(task);
    for (const shop of shops) this.setShopInfo(shop);
    for (const stage of stages) this.setStageInfo(stage);
  }

  getFnId() {
    return this.refMgr.getConfigRef()?.fnId ?? 0;
  }

  /** It is played now. */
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

  /** A stage opens with the one before it: the second once she has seen the first scene, all others once a star was won. */
  isStageOpen(refId: number) {
    const before = this.refMgr.getStageRef(this.refMgr.getStageRef(refId)?.preStageRefId ?? 0);
    if (!before) return true;
    const info = this.getStageInfo(before.refId);
    return before.preStageRefId ? !!info && info.starCount > 0 : !!info?.passed;
  }
}
