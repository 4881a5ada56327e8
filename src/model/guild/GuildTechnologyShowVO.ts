/**
 * Skill that members learn in the guild workshop (百工坊): the level that the player has reached, and the highest one that
 * the guild allows.
 */
import { eGuildSkill } from '../../core/defs/eGuildSkill';
import { Lang } from '../../core/text/Lang';
import { HtmlTextUtil } from '../../core/util/HtmlTextUtil';
import { StringUtil } from '../../core/util/StringUtil';
import { ItemUtils } from '../item/ItemUtils';
import type { EffectRow } from '../talent/FightAttributionVO';
import { GuildLevelRefMgr } from './config/GuildLevelRefMgr';
import { GuildSkillLevelLimitRefMgr } from './config/GuildSkillLevelLimitRefMgr';
import { GuildSkillLevelRefMgr } from './config/GuildSkillLevelRefMgr';
import { GuildSkillRefMgr } from './config/GuildSkillRefMgr';

export class GuildTechnologyShowVO {
  private refId = 0;
  private level = 0;
  private guildLevel = 0;

  static create(refId: number, level: number, guildLevel: number) {
    const skill = new GuildTechnologyShowVO();
    skill.setRefIdAndLevelAndGuildLevel(refId, level, guildLevel);
    return skill;
  }

  setRefIdAndLevelAndGuildLevel(refId: number, level: number, guildLevel: number) {
    this.refId = refId;
    this.level = level;
    this.guildLevel = guildLevel;
  }

  private get ref() {
    return GuildSkillRefMgr.it.getGuildSkillRefById(this.refId);
  }

  getRefId() {
    return this.refId;
  }

  getTitle() {
    return this.ref?.name ?? '';
  }

  getSkin() {
    return `icon/guild/${this.ref?.icon}.png`;
  }

  getLevel() {
    return this.level;
  }

  getCurrentGuildMaxSkillLevel() {
    return this.limitAt(this.guildLevel);
  }

  private limitAt(guildLevel: number) {
    return GuildSkillLevelLimitRefMgr.it.getGuildSkillLevelLimitRefById(guildLevel, this.refId)?.maxLevel ?? 0;
  }

  /** Returns the skill's description with its current effect, and the effect of the next level. */
  getContent() {
    const [now, next] = [this.shareAt(this.level), this.shareAt(this.level + 1)];
    const growth = this.isMaxLevel() ? '' : HtmlTextUtil.color(` → ${next}`, '#00a11a');
    return StringUtil.format(this.ref?.desc ?? '', now) + growth;
  }

  private shareAt(level: number) {
    const effect = GuildSkillLevelRefMgr.it.getGuildSkillLevelRefById(this.refId, level)?.effectDesc;
    if (!effect) return '0%';
    const isCountry = this.ref?.type === eGuildSkill.Country;
    const share = isCountry ? ((JSON.parse(effect) as EffectRow[])[0]?.[2] ?? 0) : Number.parseInt(effect, 10);
    return `${share / 100}%`;
  }

  /** Returns true if the guild's level is too low to learn this skill. */
  isLock() {
    return !this.getCurrentGuildMaxSkillLevel();
  }

  getUnlockTip() {
    const levels = GuildLevelRefMgr.it.getAllRefs().map(({ refId }) => refId);
    const from = levels.find((level) => this.limitAt(level) > 0);
    return from ? StringUtil.format(Lang.p477, from) : '';
  }

  /** Returns true if the skill has reached its highest level, or the highest level that the guild allows. */
  isMaxLevel() {
    const isLast = !GuildSkillLevelRefMgr.it.getGuildSkillLevelRefById(this.refId, this.level + 1);
    return isLast || (!this.isLock() && this.level >= this.getCurrentGuildMaxSkillLevel());
  }

  /** Returns the price of the next level. */
  getItem() {
    return ItemUtils.design2itemList(
      GuildSkillLevelRefMgr.it.getGuildSkillLevelRefById(this.refId, this.level)?.cost,
    )[0];
  }

  canRaise() {
    const price = this.getItem();
    const isOpen = !this.isLock() && !this.isMaxLevel();
    return isOpen && !!price && ItemUtils.getResItemNum(price.itemRefId) >= price.count;
  }
}
