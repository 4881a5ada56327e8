/**
 * State and requests of bargaining (带货): the player's grade in each stage, and the current attempt.
 * In a stage, players pay for sales tricks to sell products, and then beat a rich buyer.
 */
import { create } from '@bufbuild/protobuf';
import { BargainStar } from '../../core/defs/BargainStar';
import { eItem } from '../../core/defs/eItem';
import { FightType } from '../../core/defs/FightType';
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import type { CmdBargainFastFinishRspMsg } from '../../gen/proto/bargain_pb';
import {
  type CmdBargainFinishRspMsg,
  type CmdBargainInfoRspMsg,
  type CmdBargainOneKeyPassRspMsg,
  type CmdBargainStage,
  type CmdBargainStageInfo,
  type CmdBargainStageListRspMsg,
  CmdBargainStageSchema,
  type CmdBargainStageUnlockBC,
} from '../../gen/proto/bargain_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { FightProxy } from '../fight/FightProxy';
import { ItemUtils } from '../item/ItemUtils';
import { GlobalData } from '../player/GlobalData';
import { TalentProxy } from '../talent/TalentProxy';
import { BargainRefMgr, type BargainStageRef } from './BargainRefMgr';

declare global {
  interface NewsBodies {
    [CmdCode.BargainFastFinish]: CmdBargainFastFinishRspMsg;
    [CmdCode.BargainOneKeyPass]: CmdBargainOneKeyPassRspMsg;
  }
}

export class BargainProxy extends BaseProxy {
  static override readonly NAME = 'BargainProxy';
  /** Pictures of the grades C to SS. The index is the number of stars: 1 for C, 5 for SS. */
  static readonly rankSkin: readonly string[] = [
    '',
    'ui/bargain/szxt_pj_C.png',
    'ui/bargain/szxt_pj_B.png',
    'ui/bargain/szxt_pj_A.png',
    'ui/bargain/szxt_pj_S.png',
    'ui/bargain/szxt_pj_SS.png',
  ];

  static get re() {
    return registered(this);
  }

  /**
   * Stage that the player last saw on the screen for choosing a stage. If undefined, that screen shows the latest
   * stage.
   */
  idx: number | undefined;
  private _info: CmdBargainStageInfo | null = null;
  private _finishCmd: CmdBargainFinishRspMsg | null = null;
  private stage = 0;
  /** Unlocked stages, in order. */
  private levels: CmdBargainStage[] = [];

  override onRegister() {
    SocketClient.it.on(CmdCode.BargainStageUnlockBc, this, this.onBC3606);
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.BargainInfo, fn: (reply: CmdBargainInfoRspMsg) => this.onInfo(reply) },
      { cmdCode: CmdCode.BargainStageList, fn: (reply: CmdBargainStageListRspMsg) => this.onStages(reply) },
    ];
  }

  override clear() {
    this.levels = [];
    this.stage = 0;
    this._info = null;
    this._finishCmd = null;
    this.idx = undefined;
  }

  // ---- stages and the current attempt

  /** The player's progress in the unfinished stage. Null until the player starts or continues a stage. */
  get info() {
    return this._info;
  }

  get finishCmd() {
    return this._finishCmd;
  }

  /** Returns the stage that the player has started and not finished, or 0 if there is none. */
  getCurStage() {
    return this.stage;
  }

  getLevelList(): readonly CmdBargainStage[] {
    return this.levels;
  }

  getLevel(refId: number): CmdBargainStage | null | undefined {
    return refId < 1 ? null : this.levels[refId - 1];
  }

  getLevelStar(refId: number) {
    return this.getLevel(refId)?.star ?? 0;
  }

  getLevelTotalCount() {
    return BargainRefMgr.it.getStages().length;
  }

  /** Returns true if the player's level is high enough to get the stage's rewards again without playing it. */
  isLevelOpen(refId: number) {
    const row = BargainRefMgr.it.getStage(refId);
    return !!row && GlobalData.player.level >= row.targetLevel;
  }

  /** Returns the latest stage if its grade is below A, and the player has an attempt left and enough power. */
  canStartLastBargainVo(): CmdBargainStage | null {
    const last = this.levels.at(-1);
    if (!last || last.star >= BargainStar.A || !ItemUtils.getResItemNum(eItem.BargainNum)) return null;
    const row = BargainRefMgr.it.getStage(last.stageRefId);
    return row && row.recommendPower <= TalentProxy.re.serverTotalPower ? last : null;
  }

  findLast5starStage() {
    return this.levels.findLast(({ star }) => star >= BargainStar.SS)?.stageRefId ?? 0;
  }

  getStarSkin(star: number) {
    return BargainProxy.rankSkin[star] ?? '';
  }

  /** Returns how many more sales tricks the player can use in the current attempt. */
  getTricksLeft(row: BargainStageRef | null | undefined) {
    const { count = 0, addCount = 0 } = this._info ?? {};
    return (row?.count ?? 0) + addCount - count;
  }

  // ---- requests

  /** Gets the rewards of a passed stage without playing it (quick clear). */
  async send3602(stageRefId: number, count: number) {
    const reply = await SocketClient.it.send(CmdCode.BargainFastFinish, { stageRefId, count });
    this.sendNotification(CmdCode.BargainFastFinish, reply);
    return reply;
  }

  /** Starts a stage, or continues the stage that the player hasn't finished. */
  async send3603(stageRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.BargainIntoStage, { stageRefId });
    this.stage = stageRefId;
    this._info = reply.stageInfo ?? null;
    this.sendNotification(CmdCode.BargainIntoStage, reply);
    return reply;
  }

  /** Uses a sales trick. */
  async send3604(trickRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.BargainSelectTrick, { trickRefId });
    this._info = reply.stageInfo ?? null;
    this.sendNotification(CmdCode.BargainSelectTrick);
    return reply;
  }

  /** Finishes a stage. If `attackBoss` is true, the player fights the stage's boss. */
  async send3605(attackBoss: boolean) {
    FightProxy.re.isRequestFight = attackBoss;
    const reply = await SocketClient.it.send(CmdCode.BargainFinish, { attackBoss }).catch((error) => {
      FightProxy.re.isRequestFight = false;
      throw error;
    });
    // The stage is finished, unless the player has lost against the boss. Then they can fight again.
    if (!reply.result || reply.result.isVictory) {
      this.stage = 0;
      this._info = null;
    }
    if (reply.result) FightProxy.re.hand(FightType.bargainBoss, reply, reply.bossReward);
    this.raise(reply);
    this._finishCmd = reply;
    this.sendNotification(CmdCode.BargainFinish, reply);
    return reply;
  }

  /** Plays a whole stage automatically. */
  async send3609(stageRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.BargainOneKeyPass, { stageRefId });
    this.raise(reply);
    this.sendNotification(CmdCode.BargainOneKeyPass, reply);
    return reply;
  }

  /** Updates the grade of a stage, but only if the new one is better. */
  private raise({ stageRefId, star }: CmdBargainFinishRspMsg | CmdBargainOneKeyPassRspMsg) {
    const level = this.getLevel(Number(stageRefId));
    if (level && star > level.star) level.star = star;
  }

  // ---- messages from the server

  private onInfo({ currStageRefId }: CmdBargainInfoRspMsg) {
    this.stage = currStageRefId;
    this.sendNotification(CmdCode.BargainInfo);
  }

  private onStages({ stage }: CmdBargainStageListRspMsg) {
    this.levels = [...stage].sort((a, b) => a.stageRefId - b.stageRefId);
    this.idx ??= this.levels.length;
    this.sendNotification(CmdCode.BargainStageList);
  }

  onBC3606(news: CmdBargainStageUnlockBC) {
    for (const stageRefId of news.stageRefId) this.levels.push(create(CmdBargainStageSchema, { stageRefId, star: -1 }));
    this.sendNotification(CmdCode.BargainStageUnlockBc, news);
  }
}
