/** Hands battles over to their replay: a feature sets the kind and the rewards, then passes its reply and the report. */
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

/** A fighter in a line-up. */
export type TalentInfo = BattleTalentInfo;

export class FightProxy extends BaseProxy {
  static override readonly NAME = 'FightProxy';

  static get re() {
    return registered(this);
  }

  /** Of the battle that is replayed: it chooses the result screen. */
  fightType: FightType | undefined;
  fightReward: readonly CmdItemVO[] | undefined;
  /** A reception's own result: one entry for a plunder, more for a boss. */
  customReward: readonly [] | ScreenArgs['FeastWinBoss'] | ScreenArgs['FeastWinPlunder'] = [];
  fightReport: CmdBattleResult | undefined;
  /** From the request for a battle until its replay closes: promotions wait for that long. */
  isRequestFight = false;

  override clear() {
    this.fightType = undefined;
    this.fightReward = undefined;
    this.customReward = [];
    this.fightReport = undefined;
    this.isRequestFight = false;
  }

  /** Notes for the behaviour log that the replay follows from this reply. */
  bindFightView(reply: object) {
    const { operationId } = reply as { operationId?: string };
    if (operationId) BeMgr.it.bindView(LOADING, BeTransVO.createById(operationId));
  }

  postFightReport(report: CmdBattleResult | undefined) {
    if (!report) return;
    this.fightReport = report;
    ViewMgr.it.pushByName(LOADING);
  }

  /** Replays the battle of a reply, if there was one. */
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

  /** A configured group, its leader first. */
  getEnemyList(groupId: number) {
    return EnemyRefMgr.it.getGroup(groupId);
  }
}
