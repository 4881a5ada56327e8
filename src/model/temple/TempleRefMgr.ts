/** The tables of the temple: its gods, their grades, levels and skills, the parts of their statues, and what is sold. */
import type { OpenCondition } from '../../core/config/FunctionOpenRefMgr';
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import type { EffectRow } from '../talent/FightAttributionVO';
import type { GodSkill } from './godGifts';

export interface TempleRef {
  refId: number;
  name: string;
  /** Once it holds the god comes for nothing. */
  openCondition: OpenCondition | null;
  /** As an item string; empty where only the condition opens. */
  unlockCost: string;
  /** The two items that the god's page counts. */
  consumeResources: number[];
}

export interface TempleStageRef {
  godRefId: number;
  stage: number;
  /** Of the grade; the god's own name follows it. */
  name: string;
  /** The plate's picture. */
  title: string;
  /** Without "#". */
  colour: string;
  /** The highest level in this grade. */
  levelMax: number;
  /** What leads to the next grade, as an item string. */
  stageUpCost: string;
  stageEffect: EffectRow[];
  /** For each level that the god has. */
  levelEffect: EffectRow[];
  /** The statue, in pictures that lie on each other. */
  shenti: string;
  pibo: string;
  tou: string;
  toushi: string;
  youshouchi: string;
  zuoshouchi: string;
}

export interface TempleLevelRef {
  godRefId: number;
  level: number;
  effect: EffectRow[];
  /** What leads to the next level, as an item string. */
  stageLevelCost: string;
  /** The part of the temple that this level builds. */
  partsId: number;
}

export interface TemplePartRef {
  refId: number;
  pic: string;
  /** Before it is built. */
  lockPic: string;
}

export interface TempleSkillRef extends GodSkill {
  refId: number;
  godRefId: number;
  name: string;
  level: number;
  icon: string;
}

export interface TempleBuyRef {
  refId: number;
  functionId: number;
  godId: number;
  /** The player's. */
  level: number;
  /** Days since the server opened. */
  openDay: number;
  /** The offer that must be bought first. */
  preBuy: number;
  productId: number;
  reward: string;
  name: string;
  /** Of his skill. */
  icon: string;
  /** His statue, as a grade has it. */
  shenti: string;
  pibo: string;
  tou: string;
  toushi: string;
  youshouchi: string;
  zuoshouchi: string;
  /** How high he can rise, and the stamina that he lends then. */
  desc1: number;
  desc2: number;
}

export class TempleRefMgr {
  static get it() {
    return single(this);
  }

  private readonly gods = RefLoader.it.gainDict<TempleRef>('TempleRef');
  private readonly parts = RefLoader.it.gainDict<TemplePartRef>('TemplePartRef');
  private readonly buys = RefLoader.it.gainDict<TempleBuyRef>('TempleBuyRef');
  private readonly stages = RefLoader.it.gainDict<TempleStageRef>('TempleStageRef', '${godRefId}_${stage}');
  private readonly levels = RefLoader.it.gainDict<TempleLevelRef>('TempleLevelRef', '${godRefId}_${level}');
  private readonly skills = RefLoader.it.gainDict<TempleSkillRef>('TempleSkillRef');

  getRefs() {
    return this.gods.values();
  }

  getRef(refId: number) {
    return this.gods.get(refId);
  }

  /** Past the last grade it stays the last. */
  getStageRef(refId: number, stage: number) {
    return this.stages.get(`${refId}_${Math.min(stage, this.getMaxStage(refId))}`);
  }

  /** Past the last level it stays the last. */
  getLevelRef(refId: number, level: number) {
    return this.levels.get(`${refId}_${Math.min(level, this.getMaxLv(refId))}`);
  }

  getPartRefs() {
    return [...this.parts.values()].sort((a, b) => a.refId - b.refId);
  }

  /** The first and the last level that build a part. */
  getprogNum(refId: number, partRefId: number): [first: number, last: number] {
    const levels = this.levelsOf(refId).filter(({ partsId }) => partsId === partRefId);
    return [levels[0]?.level ?? 0, levels.at(-1)?.level ?? 0];
  }

  getSkillRefs(refId: number) {
    return this.skills.values().filter(({ godRefId }) => godRefId === refId);
  }

  getMaxStage(refId: number) {
    const own = this.stages.values().filter(({ godRefId }) => godRefId === refId);
    return Math.max(0, ...own.map(({ stage }) => stage));
  }

  getMaxLv(refId: number) {
    return this.levelsOf(refId).at(-1)?.level ?? 0;
  }

  private levelsOf(refId: number) {
    return this.levels.values().filter(({ godRefId }) => godRefId === refId);
  }

  // ---- gods that are sold

  getBuyRefs() {
    return this.buys.values();
  }

  getBuyRef(refId: number) {
    return this.buys.get(refId);
  }

  getBuyRefByFnId(functionId: number) {
    return this.buys.values().find((row) => row.functionId === functionId);
  }
}
