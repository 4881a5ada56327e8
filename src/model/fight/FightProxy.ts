/**
 * Shows replays of battles. The caller passes the server's report of the battle, the kind of battle and the rewards.
 */
import type { FightType } from '../../core/defs/FightType';
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import type { BattleTalentInfo, CmdBattleResult } from '../../gen/proto/battle_pb';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { BeMgr } from '../../runtime/be/BeMgr';
import { BeTransVO } from '../../runtime/be/BeTransVO';
import { EnemyRefMgr } from './config/EnemyRefMgr';

const LOADING = 'FightLoadingView';

/** Talent (staff member) or opponent who takes part in a battle. */
export type TalentInfo = BattleTalentInfo;

export class FightProxy extends BaseProxy {
  static override readonly NAME = 'FightProxy';

  static get re() {
    return registered(this);
  }

  /** Kind of the battle that is replayed. It decides which result screen opens. */
  fightType: FightType | undefined;
  fightReward: readonly CmdItemVO[] | undefined;
  /**
   * Arguments for the result screen after a battle at the welcome feast. Players fight there to steal score from each
   * other, or to bargain with a merchant.
   */
  customReward: readonly [] | ScreenArgs['FeastWinBoss'] | ScreenArgs['FeastWinPlunder'] = [];
  fightReport: CmdBattleResult | undefined;
  /** True from the request for a battle until its replay closes. Dialogs about a new level wait until then. */
  isRequestFight = false;

  override clear() {
    this.fightType = undefined;
    this.fightReward = undefined;
    this.customReward = [];
    this.fightReport = undefined;
    this.isRequestFight = false;
  }

  /**
   * Records which tap opens the loading screen of the battle replay, for statistics about the use of the game. The
   * server's `reply` contains the tap's ID.
   */
  bindFightView(reply: object) {
    const { operationId } = reply as { operationId?: string };
    if (operationId) BeMgr.it.bindView(LOADING, BeTransVO.createById(operationId));
  }

  postFightReport(report: CmdBattleResult | undefined) {
    if (!report) return;
    this.fightReport = report;
    ViewMgr.it.pushByName(LOADING);
  }

  /** Replays the battle in a server's reply, if the reply contains one. */
  hand(fightType: FightType, reply: { result?: CmdBattleResult }, reward?: readonly CmdItemVO[]) {
    this.fightType = fightType;
    this.fightReward = reward;
    this.bindFightView(reply);
    this.postFightReport(reply.result);
  }

  getTalentById(id: number): TalentInfo | undefined {
    const { selfLineup, enemyLineup } = this.fightReport ?? {};
    return [selfLineup, enemyLineup].flatMap((side) => side?.talent ?? []).find((fighter) => fighter.id === id);
  }

  /** Returns a group of opponents from the data table, the leader first. */
  getEnemyList(groupId: number) {
    return EnemyRefMgr.it.getGroup(groupId);
  }
}
