/**
 * Data tables of the temple (五路财神): its gods with their grades, levels and skills, the parts of the building, and the
 * gods that are sold for real money.
 */
import type { OpenCondition } from '../../core/config/FunctionOpenRefMgr';
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import type { EffectRow } from '../talent/FightAttributionVO';
import type { GodSkill } from './godGifts';

export interface TempleRef {
  refId: number;
  name: string;
  /** If the player meets this condition, they can summon the god for free. */
  openCondition: OpenCondition | null;
  /** Price for summoning the god, as an item string such as "1_100002_50". Empty if the god isn't sold for items. */
  unlockCost: string;
  /** Ids of two items. The god's screen shows how many of them the player has. */
  consumeResources: number[];
}

export interface TempleStageRef {
  godRefId: number;
  stage: number;
  /** Name of the grade. It is shown before the god's name. */
  name: string;
  /** File name of the picture behind the god's name. */
  title: string;
  /** Hex colour of the god's name, without "#". */
  colour: string;
  /** Highest level that the god can reach at this grade. */
  levelMax: number;
  /** Price of the next grade, such as "1_100002_50" for 50 diamonds. */
  stageUpCost: string;
  /** Bonuses for all of the player's talents (staff members). */
  stageEffect: EffectRow[];
  /** Additional bonuses for all of the player's talents (staff members), multiplied by the god's level. */
  levelEffect: EffectRow[];
  /**
   * Pictures that lie on top of each other and form the statue: body, shawl, head, headdress, right hand and left hand.
   */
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
  /** Bonuses for all of the player's talents (staff members). */
  effect: EffectRow[];
  /** Price of the next level, such as "1_100002_50" for 50 diamonds. */
  stageLevelCost: string;
  /** Id of the part of the temple that is being built at this level. */
  partsId: number;
}

export interface TemplePartRef {
  refId: number;
  pic: string;
  /** Picture that is shown until this part of the temple is finished. */
  lockPic: string;
}

export interface TempleSkillRef extends GodSkill {
  refId: number;
  godRefId: number;
  name: string;
  level: number;
  icon: string;
}

/** God that is sold for real money. */
export interface TempleBuyRef {
  refId: number;
  functionId: number;
  godId: number;
  /** Level that the player needs to buy this god. */
  level: number;
  /** Day on which the sale begins. Day 1 is the day when the server opened. */
  openDay: number;
  /** Id of the offer that the player has to buy before this one, 0 for none. */
  preBuy: number;
  productId: number;
  reward: string;
  name: string;
  /** Icon of the god's skill. */
  icon: string;
  /** Pictures of the statue, as in `TempleStageRef`. */
  shenti: string;
  pibo: string;
  tou: string;
  toushi: string;
  youshouchi: string;
  zuoshouchi: string;
  /** Highest level that the god can reach. */
  desc1: number;
  /** Health that each talent (staff member) gets from the god at the highest level. */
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
  private readonly levels = RefLoader.it.gainDict<TempleLevelRef>(
    'TempleLevelRef',
    '${godRefId}_${level}',
    (a, b) => a.level - b.level,
  );
  private readonly skills = RefLoader.it.gainDict<TempleSkillRef>(
    'TempleSkillRef',
    undefined,
    (a, b) => a.godStage - b.godStage,
  );

  getRefs() {
    return this.gods.values();
  }

  getRef(refId: number) {
    return this.gods.get(refId);
  }

  /** Returns the data row of a god's grade. If `stage` is too high, returns the row of the highest grade. */
  getStageRef(refId: number, stage: number) {
    return this.stages.get(`${refId}_${Math.min(stage, this.getMaxStage(refId))}`);
  }

  /** Returns the data row of a god's level. If `level` is too high, returns the row of the highest level. */
  getLevelRef(refId: number, level: number) {
    return this.levels.get(`${refId}_${Math.min(level, this.getMaxLv(refId))}`);
  }

  getPartRefs() {
    return [...this.parts.values()].sort((a, b) => a.refId - b.refId);
  }

  /** Returns the first and the last level of the god at which this part of the temple is built. */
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

  // ---- gods that are sold for real money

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
