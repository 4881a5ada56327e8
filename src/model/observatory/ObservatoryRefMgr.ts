/** Data tables of one observatory (观星), an activity where players collect stars to win a suit of clothes. */
import type { EObservatoryShopType } from '../../core/defs/EObservatoryShopType';
import { GameUtil } from '../../core/util/GameUtil';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { DialogueRefMgr } from '../plot/config/DialogueRefMgr';
import type { ObservatoryEasyPassRef, ObservatoryStageRef } from './observatoryTables';

export class ObservatoryRefMgr {
  /** The activity, or its last data if the server doesn't list it any more. Null until the server lists it. */
  private activity: DynamicActivityVO | null = null;

  constructor(private readonly activityId: string) {}

  private rows<Table extends keyof ActivityTables>(table: Table): readonly ActivityTables[Table][] {
    this.activity = DynamicActivityProxy.re.getActivityVOById(this.activityId) ?? this.activity;
    return this.activity?.rows(table) ?? [];
  }

  getConfigRef() {
    return this.rows('observatoryConfigRef')[0] ?? null;
  }

  getEasyPassRefs(): readonly ObservatoryEasyPassRef[] {
    return [...this.rows('observatoryEasyPassRef')].sort((a, b) => a.level - b.level);
  }

  getShopRefsByType(wanted: EObservatoryShopType) {
    return this.rows('observatoryShopRef').filter(({ type }) => type === wanted);
  }

  /** Returns the stages in the order in which players pass them. */
  getStageRefs(): readonly ObservatoryStageRef[] {
    return chained(this.rows('observatoryStageRef'));
  }

  getStageRef(stageRefId: number) {
    return this.getStageRefs().find(({ refId }) => refId === stageRefId) ?? null;
  }

  getSignRefs() {
    return this.rows('observatorySignRef');
  }

  getTaskRefs() {
    return this.rows('observatoryTaskRef');
  }

  getRandomAstrologyGuestRef() {
    const guests = this.rows('observatoryAstrologyRef');
    return guests.length ? GameUtil.getRandomOne(guests) : null;
  }

  /**
   * Puts this activity's dialogues into `DialogueRefMgr`, where they replace the dialogues of other observatory
   * activities.
   */
  setDialogueAndStage() {
    DialogueRefMgr.it.setObservatoryDialogue(this.rows('observatoryDialogueRef'));
  }
}

/** Sorts the stages: begins with the one that has no stage before it, and follows `nextStageRefId`. */
function chained(rows: readonly ObservatoryStageRef[]) {
  const chain: ObservatoryStageRef[] = [];
  let next = rows.find(({ preStageRefId }) => !preStageRefId);
  while (next && !chain.includes(next)) {
    chain.push(next);
    const { nextStageRefId } = next;
    next = rows.find(({ refId }) => refId === nextStageRefId);
  }
  return chain;
}
