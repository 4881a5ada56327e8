/** Data tables of guilds: levels, emblems, settings, the skills of the guild workshop, and error messages. */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GameServerMsgRef as Template } from '../../src/core/config/GameServerMsgRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { Day } from '../../src/core/defs/Constants';
import { eAttributeType } from '../../src/core/defs/eAttributeType';
import { eChatFilterMsgShowType } from '../../src/core/defs/eChatFilterMsgShowType';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGameServerMsgRefId } from '../../src/core/defs/eGameServerMsgRefId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eGuildSkill } from '../../src/core/defs/eGuildSkill';
import { eItem } from '../../src/core/defs/eItem';
import { Country as Countries } from '../../src/core/defs/Labels';
import type { GuildBadgeRef as Badge } from '../../src/model/guild/config/GuildBadgeRefMgr';
import type { GuildConfigRef as Config } from '../../src/model/guild/config/GuildConfigRefMgr';
import type { GuildLevelRef as Level } from '../../src/model/guild/config/GuildLevelRefMgr';
import type { GuildSkillLevelLimitRef as Limit } from '../../src/model/guild/config/GuildSkillLevelLimitRefMgr';
import type { GuildSkillLevelRef as SkillLevel } from '../../src/model/guild/config/GuildSkillLevelRefMgr';
import type { GuildSkillRef as Skill } from '../../src/model/guild/config/GuildSkillRefMgr';
import { BuildingRef } from './building';
import { stands } from './support/functions';
import { link, say } from './support/sayings';
import { stack } from './support/stacks';
import { leadsTo } from './support/taskRow';

export const keys = {
  GuildSkillLevelRef: ['refId', 'level'],
  GuildSkillLevelLimitRef: ['guildLevel', 'refId'],
};

const { GUILD_CONTRIBUTION, DIAMONDS } = eItem;

export const FunctionOpenRef = [
  // Because of this `parentId`, the badge (red dot) of the guild also appears on the tab of the main street in the
  // city.
  stands(eFnId.guild, { name: '商会', icon: 'guild', parentId: eFnId.industry, getWayRefId: eGetWay.SHANG_HUI }),
];

export const { MainTaskRef, GuideNewRef } = leadsTo(
  eFnId.guild,
  '独行快，众行远，去加入一家商会',
  { type: 'guildTargetLevel', target: 1 },
  eGetWay.SHANG_HUI,
  CGuideUid.uid186,
);

// ---- guild levels, emblems and settings

/** Total experience that a guild needs for each level. One day of donations is about enough for the second level. */
const experience = [0, 800, 3_000, 8_000, 18_000, 36_000, 65_000, 110_000, 180_000, 300_000];

export const GuildLevelRef: Level[] = experience.map((guildExp, index) => ({
  refId: index + 1,
  guildExp,
  memberLimit: 10 + 2 * index,
  vicePresidentLimit: 1 + Math.floor(index / 3),
  eliteLimit: 2 + Math.floor(index / 2),
  dailyGuildPeopleLimit: 10 + 2 * index,
}));

/** Guild emblems. Two are available from the start, and each new guild level unlocks another one. */
export const GuildBadgeRef: Badge[] = [1, 1, 2, 3, 4, 5, 6, 7, 8].map((guildLevel, index) => ({
  refId: index + 1,
  resources: `badge${index + 1}`,
  guildLevel,
}));

export const GuildConfigRef: Config[] = [
  { refId: 1, dhLeaderTime: (7 * Day) / 1000, dhLeaderItem: stack(DIAMONDS, 100) },
];

export const ConstantRef: Constant[] = [
  { refId: 'CREATE_GUILD_VIP_LEVEL', value: '1' },
  { refId: 'CREATE_GUILD_COST', value: stack(DIAMONDS, 200) },
  { refId: 'GUILD_CHANGE_NAME_COST', value: stack(DIAMONDS, 100) },
  { refId: 'GUILD_NAME_MIN_LEN', value: '2' },
  { refId: 'GUILD_NAME_MAX_LEN', value: '8' },
  { refId: 'GUILD_DECLARATION_MIN_LEN', value: '1' },
  { refId: 'GUILD_DECLARATION_MAX_LEN', value: '40' },
  { refId: 'GUILD_BULLETIN_MIN_LEN', value: '1' },
  { refId: 'GUILD_BULLETIN_MAX_LEN', value: '40' },
  { refId: 'GUILD_DEFAULT_BADGE', value: '1' },
  { refId: 'GUILD_DEFAULT_DECLARATION', value: '四海同商，有缘入会。' },
  { refId: 'GUILD_EXIT_LOSS', value: '50' },
  { refId: 'GUILD_RECRUIT_MAX_COUNT', value: '3' },
  { refId: 'GUILD_RECRUIT_COST', value: stack(DIAMONDS, 20) },
  { refId: 'GUILD_SKILL_OPEN_TARGET_GUILD_LEVEL', value: '2' },
  { refId: 'GUILD_BOSS_OPEN_TARGET_GUILD_LEVEL', value: '2' },
];

// ---- skills of the guild workshop

const { Construction, Building, Country } = eGuildSkill;
const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;

export const GuildSkillRef: Skill[] = [
  { refId: 1, name: '添砖加瓦', icon: 'skill1', type: Construction, effectTarget: 0, desc: '捐献所得的贡献增加{0}' },
  ...BuildingRef.map(({ name, industryRefId }, index) => ({
    refId: 11 + index,
    name: `${name}同业`,
    icon: `skill${11 + index}`,
    type: Building,
    effectTarget: industryRefId,
    desc: `${name}招募伙计的花费减少{0}`,
  })),
  ...[1, 2, 3, 4].map((country, index) => ({
    refId: 31 + index,
    name: `${Countries[country]}同乡`,
    icon: `skill${31 + index}`,
    type: Country,
    effectTarget: country,
    desc: `${Countries[country]}门客的经营、武力与体力增加{0}`,
  })),
];

const HIGHEST = 10;
/** For each type of skill: the bonus that one level adds, in ten-thousandths. */
const effects = { [Construction]: 500, [Building]: 200, [Country]: 50 };

const effectOf = ({ type }: Skill, level: number) => {
  const share = effects[type] * level;
  if (type !== Country) return String(share);
  return JSON.stringify([operate, minAtk, maxAtk, minHp, maxHp].map((attribute) => [attribute, 0, share]));
};

export const GuildSkillLevelRef: SkillLevel[] = GuildSkillRef.flatMap((skill) =>
  Array.from({ length: HIGHEST + 1 }, (_, level) => ({
    refId: skill.refId,
    level,
    effectDesc: effectOf(skill, level),
    cost: level < HIGHEST ? stack(GUILD_CONTRIBUTION, 40 * (level + 1) * (skill.type === Country ? 2 : 1)) : '',
  })),
);

/** Returns the guild level at which members can begin to learn a skill. */
const opensAt = ({ type, refId }: Skill) =>
  type === Construction ? 2 : type === Building ? 2 + Math.floor((refId - 11) / 2) : 3 + (refId - 31);

/**
 * Highest skill levels that a guild allows. Locked skills need a row as well, because a missing row means that there is
 * no limit.
 */
export const GuildSkillLevelLimitRef: Limit[] = GuildLevelRef.flatMap(({ refId: guildLevel }) =>
  GuildSkillRef.map((skill) => ({
    guildLevel,
    refId: skill.refId,
    maxLevel: Math.max(0, Math.min(HIGHEST, 2 * (guildLevel - opensAt(skill) + 1))),
  })),
);

// ---- chat and error messages

export const GameServerMsgRef: Template[] = [
  {
    ...say(eGameServerMsgRefId.guildRecruit, `商会<font color="#b23a22">%s</font>广招同道！${link('[申请加入]')}`),
    showType: eChatFilterMsgShowType.None,
  },
  say(eGameServerMsgRefId.guildConstructTips, `请%s今日为商会添一把力，${link('[前往捐献]')}`),
  say(eGameServerMsgRefId.guildBossTips, `请%s去试炼塔助阵，${link('[前往试炼]')}`),
];

export const ResultCodeRef: Result[] = [
  { refId: 2901, tip: '您还没有加入商会' },
  { refId: 2902, tip: '权限不足' },
  { refId: 2903, tip: '商会不存在' },
  { refId: 2904, tip: '此人已不在商会中' },
  { refId: 2905, tip: '您已经加入商会了' },
  { refId: 2906, tip: '商会人数已满' },
  { refId: 2907, tip: '玩家退出商会24小时内不可加入新商会' },
  { refId: 2908, tip: '已经申请过了，请静候回音' },
  { refId: 2909, tip: '眼下没有无需审核的商会' },
  { refId: 2910, tip: '这个商会名已有人用了' },
  { refId: 2911, tip: '字数不合适，请改一改再试' },
  { refId: 2912, tip: 'VIP等级不足' },
  { refId: 2913, tip: '商会等级不足，徽章尚未解锁' },
  { refId: 2914, tip: '该职位已满' },
  { refId: 2915, tip: '会长还在，无法弹劾' },
  { refId: 2916, tip: '对方离开太久，无法接任' },
  { refId: 2917, tip: '这份申请已经处理过了' },
];
