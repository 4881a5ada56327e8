/**
 * Placeholder pictures for guilds, drawn by code: buildings, emblems, donations, night tour, feast and promotion
 * (advertising).
 */
import {
  type Column,
  type Composed,
  grades,
  is,
  item,
  numbered,
  type Pictures,
  type Rule,
  sign,
  tag,
  word,
} from '../looks';

export const pictures: Pictures = {
  'ui/guild': {
    ...numbered('sh_1_', 3, (n) => is('medal', 64, 64, n)),
    // Medallions behind the portraits of the players with the ranks 1 to 3.
    ...numbered('sh_8_', 3, (n) => is('medallion', 120, 120, `${n}:`)),
    sh_tb_01: item('印章', 60),
    sh_tb_02: item('令牌', 60),
    sh_tb_03: item('冠', 60),
    sh_tb_04: sign('cross', 60),
    // Buildings on the guild's main screen. The text is on the sign above the door.
    house_build: is('building', 300, 310, '营造司'),
    house_skill: is('building', 300, 310, '百工坊'),
    house_trial: is('building', 300, 310, '试炼塔'),
    house_night: is('building', 300, 310, '夜市'),
    house_feast: is('building', 300, 310, '宴厅'),
    house_street: is('building', 300, 310, '长街'),
    house_bargain: is('building', 300, 310, '砍价'),
    house_war: is('building', 300, 310, '争锋'),
    // Merchant who sells packs. Guild members bargain with him, one after another, to lower the price of a pack.
    seller: is('bust', 300, 330),
    txt_shfb_01: tag('grey', 150, 40),
    txt_shfb_02: tag('red', 150, 40),
  },
  'ui/guildBuild': Object.fromEntries(
    [1, 2, 3, 4, 5].map((option) => [`commerce_title_0${option + 1}`, is('donation', 130, 110, String(option))]),
  ),
  'ui/guildNoctivagant': {
    commerce_wg: item('冠', 60),
    ...grades('commerce_', (grade) => grade.toLowerCase()),
    commerce_e: word('grey:E', 80, 80),
    commerce_f: word('grey:F', 80, 80),
  },
  // Guild feast: decorations, tables without and with food, and fireworks.
  'single/guildFeast': {
    hzy_01: is('item', 300, 300, 'lanterns'),
    hzy_02: is('item', 300, 300, 'stage'),
    hzy_03: is('item', 300, 300, 'drum'),
    hzy_05: is('feastTable', 300, 165, '0'),
    hzy_06: is('feastTable', 300, 165, '3'),
    rockets1: item('smallRocket', 104),
    rockets5: item('threeRockets', 104),
    rockets10: item('goldenRain', 104),
  },
  'ui/guildPublicity': {
    shxc_img_04: is('panel', 80, 80, 'red', { grid: '24,24,24,24' }),
    shxc_img_05: is('panel', 80, 80, '', { grid: '24,24,24,24' }),
    shxc_img_ind: is('criers', 300, 320, 'alone'),
    shxc_img_coop: is('criers', 300, 320, 'together'),
    ...numbered('shxc_img_pz_0', 5, (order) =>
      tag(['green:清静', 'blue:寻常', 'purple:热闹', 'orange:繁华', 'red:鼎沸'][Number(order) - 1], 90, 34),
    ),
  },
  'ui/guildName': numbered('assemble_img_textbottom_0', 5, () => tag('red', 240, 56)),
};

/**
 * What the icon of each guild skill shows. One skill improves donations. Each of the others improves one kind of shop,
 * or the talents (staff members) from one country.
 */
const skills: Record<string, string> = {
  skill1: '木锤',
  ...Object.fromEntries(
    ['香囊', 'spool', '茶', '云锦', '珍珠', '玉佩', '画', '印章'].map((name, n) => [`skill${11 + n}`, name]),
  ),
  ...Object.fromEntries(['灯笼', '马鞍', '瓷瓶', '香料'].map((name, n) => [`skill${31 + n}`, name])),
};

export const rules: readonly Rule[] = [
  [/^icon\/guild\/skill/, (name) => item(skills[/skill\d+/.exec(name)?.[0] ?? ''] ?? '令牌', 96)],
  [/^icon\/guild\//, (name) => is('guildBadge', 104, 104, /\d+/.exec(name)?.[0] ?? '1')],
  // Backgrounds for the streets in which players advertise their guild.
  [/^ui\/guildPublicity\//, () => is('scene', 630, 350)],
];

export const columns: readonly Column[] = [
  ['GuildBadgeRef', 'resources', 'icon/guild/*.png'],
  ['GuildSkillRef', 'icon', 'icon/guild/*.png'],
  ['GuildPublicityRef', 'img', 'ui/guildPublicity/*.png'],
];

export const composed: Composed = { 'single/guildFeast/rockets*.png': [1, 5, 10] };
