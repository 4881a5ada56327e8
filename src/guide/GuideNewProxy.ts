/** State and requests of the new-player guide: which steps are done, and which groups of steps run or wait. */
import type { GuideNewRef } from '../core/config/GuideNewRef';
import { EGuideSkip } from '../core/defs/EGuideSkip';
import { Global } from '../core/defs/Global';
import { BaseProxy } from '../framework/BaseProxy';
import { EventCenter } from '../framework/EventCenter';
import { registered } from '../framework/registered';
import type { CmdGuideInfoRspMsg, CmdGuideVO } from '../gen/proto/guide_pb';
import { GameConfig } from '../runtime/boot/GameConfig';
import { SysLog } from '../runtime/log/loggers';
import { CmdCode } from '../runtime/net/CmdCode';
import { SocketClient } from '../runtime/net/SocketClient';
import type { GuideGroupVO } from './GuideGroupVO';
import { GuideMgr } from './GuideMgr';
import { GuideNewAuxiliaryRefMgr } from './GuideNewAuxiliaryRefMgr';
import { GuideNewRefMgr } from './GuideNewRefMgr';
import { GuideServerVO } from './GuideServerVO';

/** Group of steps with which new players begin. */
const FIRST_GROUP = 1;
const CAN_PASS = [EGuideSkip.MaskAndSkip, EGuideSkip.NoMaskAndSkip];

export class GuideNewProxy extends BaseProxy {
  static override readonly NAME = 'GuideNewProxy';

  static get re() {
    return registered(this);
  }

  /** Group of steps that the server names as the current one; 0 if there is none, -1 if all groups are done. */
  curGroupId = 0;
  private readonly finished = new Map<number, GuideServerVO[]>();
  /** Groups that have started. The last one runs first. */
  private activated: GuideGroupVO[] = [];
  /** Groups that start after those in `activated`. The first one starts first. */
  private waiting: GuideGroupVO[] = [];

  override getInitReqFns() {
    return { cmdCode: CmdCode.GuideInfos, fn: (reply: CmdGuideInfoRspMsg) => this.onInfos(reply) };
  }

  override clear() {
    this.dispose();
    this.clearFinish();
  }

  dispose() {
    this.curGroupId = 0;
    this.activated = [];
    this.waiting = [];
    GuideMgr.it.isRunAuxiliary = false;
    // Switches the guide on again for the next player. It is switched off when a player has finished it.
    Global.enableGuide = GameConfig.enableGuide;
  }

  // ---- requests, without a loading mask, because it would cover the control that the guide points at

  async sendGuideInfo() {
    this.onInfos(await SocketClient.it.send(CmdCode.GuideInfos, null, true));
  }

  private onInfos({ curGroupId, guides }: CmdGuideInfoRspMsg) {
    this.curGroupId = curGroupId || guides.length ? curGroupId : FIRST_GROUP;
    this.setGuides(guides);
  }

  async sendGuideStart(groupId: number) {
    const { curGroupId } = await SocketClient.it.send(CmdCode.GuideStart, { groupId }, true);
    this.curGroupId = curGroupId;
  }

  async sendGuideEnd(groupId: number) {
    const { nextGroupId } = await SocketClient.it.send(CmdCode.GuideEnd, { groupId }, true);
    this.curGroupId = nextGroupId;
  }

  /**
   * Reports a step to the server. Callers do this after each tap if the step's `must` is 1, otherwise when the step
   * ends. Updates the local record before the promise resolves.
   */
  async sendGuideRecord({ refId, group, order, skipType, must }: GuideNewRef) {
    const canPass = CAN_PASS.includes(skipType);
    const step = { guideId: refId, groupId: group, order, canPass, key: must === 1 };
    const { success, vo, groupId } = await SocketClient.it.send(CmdCode.GuideRecord, step, true);
    if (success !== 0 || !vo) return;
    this.record(groupId, vo.refId, vo.count);
    EventCenter.eventAll(CmdCode.GuideRecord);
  }

  // ---- steps that the server has recorded

  private setGuides(guides: readonly CmdGuideVO[]) {
    this.clearFinish();
    for (const { groupId, steps } of guides) {
      if (!GuideNewRefMgr.it.getGroupStart(groupId)) continue;
      const records = steps.map(({ refId, count }) => new GuideServerVO(refId, groupId, count));
      this.finished.set(
        groupId,
        records.filter((record) => record.row && record.isComplete),
      );
    }
    EventCenter.eventAll(CmdCode.GuideInfos);
  }

  private record(groupId: number, guideId: number, count: number) {
    const known = this.getGuideServerVO(groupId, guideId);
    if (known) {
      known.count = count;
      return;
    }
    const list = this.finished.get(groupId) ?? [];
    list.push(new GuideServerVO(guideId, groupId, count));
    this.finished.set(groupId, list);
  }

  getGuideServerVOs(groupId: number): GuideServerVO[] {
    return [...(this.finished.get(groupId) ?? [])].sort((a, b) => a.order - b.order);
  }

  getGuideServerVO(groupId: number, guideId: number): GuideServerVO | undefined {
    return this.finished.get(groupId)?.find((record) => record.guideId === guideId);
  }

  guidGuideIdServerVO(guideId: number): GuideServerVO | undefined {
    const row = GuideNewRefMgr.it.getRef(guideId);
    if (row) return this.getGuideServerVO(row.group, guideId);
    SysLog.error(`the guide has no step ${guideId}`);
  }

  /** Returns the last finished step of a group. A step that needs more taps isn't finished. */
  findFinish(groupId: number): GuideServerVO | undefined {
    const records = this.getGuideServerVOs(groupId);
    return records.at(-1)?.isComplete ? records.at(-1) : records.at(-2);
  }

  getServerLastMust(groupId: number): number {
    return this.getGuideServerVOs(groupId).at(-1)?.guideId ?? -1;
  }

  isAllFinish() {
    return GuideNewRefMgr.it
      .getGuideMustNewRefs()
      .every(({ group, refId }) => this.getGuideServerVO(group, refId)?.isComplete);
  }

  deleteFinish(groupId: number) {
    this.finished.delete(groupId);
  }

  clearFinish() {
    this.finished.clear();
  }

  // ---- running and waiting groups of steps

  /** Removes a group from the running ones, and reports one of its steps as done. */
  async pushFinishAndSave(groupId: number, refId: number) {
    this.removeActivite(groupId);
    const row = GuideNewAuxiliaryRefMgr.it.getRef(refId) ?? GuideNewRefMgr.it.getRef(refId);
    if (row) await this.sendGuideRecord(row);
  }

  pushActivite(groupId: number) {
    return pushOnce(this.activated, groupId);
  }

  pushTimeActivite(groupId: number) {
    return pushOnce(this.waiting, groupId);
  }

  getTopGroup(): GuideGroupVO | undefined {
    return this.activated.at(-1);
  }

  getTimeActivite(): GuideGroupVO | undefined {
    return this.waiting.shift();
  }

  getActiviteTimeGroups(): readonly GuideGroupVO[] {
    return this.waiting;
  }

  removeActivite(groupId: number) {
    this.activated = this.activated.filter((group) => group.groupId !== groupId);
  }
}

/**
 * Adds a group of steps to a queue. Returns false if the queue already contains the group, or if there is no such
 * group: after the last group, the server sends the id -1.
 */
function pushOnce(queue: GuideGroupVO[], groupId: number) {
  const group = GuideNewRefMgr.it.getGroup(groupId);
  if (!group || queue.includes(group)) return false;
  queue.push(group);
  return true;
}
