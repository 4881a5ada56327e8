/**
 * Placeholder icons for skills of talents (staff members), pets and gods, drawn by code. Each icon shows a thing that
 * fits the skill's name.
 */
import { is, type Pictures } from '../looks';

const emblems = (things: Record<string, string>) =>
  Object.fromEntries(Object.entries(things).map(([icon, thing]) => [icon, is('emblem', 96, 96, thing)]));

export const pictures: Pictures = {
  'ui/skill': emblems({
    // Skills with which talents (staff members) raise the income of the shop where they work: 笑脸迎客, 货比三家, 熟客回头, 薄利多销
    skill_11: 'fortuneCat',
    skill_12: 'scales',
    skill_13: 'tea',
    skill_14: 'coin',
    // Skills that let talents (staff members) earn more in the kind of shop they are good at: 得心应手, 镇店之宝, 门庭若市, 独家秘方
    skill_21: 'abacus',
    skill_22: 'pot',
    skill_23: 'shop',
    skill_24: 'medicine',
    // Skills with a strong hit in a battle: 舌灿莲花, 一掷千金, 以退为进, 当头棒喝
    skill_31: 'lotus',
    skill_32: 'pouch',
    skill_33: 'shield',
    skill_34: 'gong',
    // Skills that raise the attack and health of the talent (staff member) who has them: 勤能补拙, 铁打筋骨, 处变不惊, 闻鸡起舞
    skill_41: 'book',
    skill_42: 'hammer',
    skill_43: 'incense',
    skill_44: 'power',
    // Skills that raise the attack and health of the whole team: 众志成城, 运筹帷幄, 同舟共济, 振臂一呼
    skill_51: 'gate',
    skill_52: 'map',
    skill_53: 'boat',
    skill_54: 'horn',
    // Skills that increase the income of all the player's talents (staff members): 财源广进, 商道通天, 万商来朝, 点石成金
    skill_61: 'coinTree',
    skill_62: 'camel',
    skill_63: 'crown',
    skill_64: 'ingot',
    // Aureoles: bonuses that increase the income, attack or health of talents (staff members).
    aureole_1: 'fortune',
    aureole_2: 'lion',
    aureole_3: 'peach',
    // Skills of the temple's gods: 开门见喜, 聚沙成塔, 日进斗金, 一本万利, 福泽绵长
    temple1: 'redPacket',
    temple2: 'pagoda',
    temple3: 'pot',
    temple4: 'coinTree',
    temple5: 'fortune',
  }),
  'icon/petSkill': emblems({
    // Skills of pets: 镇店, 看门, 沉稳, 扎手, 吆喝, 坐镇, 清唳, 招财, 灵犀, 祥瑞
    petSkill_3: 'shield',
    petSkill_4: 'gate',
    petSkill_5: 'jade',
    petSkill_6: 'hairpin',
    petSkill_7: 'horn',
    petSkill_8: 'chair',
    petSkill_9: 'bell',
    petSkill_10: 'fortuneCat',
    petSkill_11: 'heart',
    petSkill_12: 'lantern',
  }),
};
