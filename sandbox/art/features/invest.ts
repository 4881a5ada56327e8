/** Placeholder pictures for the guild war (guilds fight each other in six cities), drawn by code. */
import { InvestCityRef, InvestGuildPointRef } from '../../tables/invest';
import { type Composed, is, item, type Pictures, type Rule, tag, word } from '../looks';

/**
 * Makes a square icon, 88 pixels wide unless a size is given. A plus sign joins several things in
 * one icon.
 */
const feature = (things: string, size = 88) => is('feature', size, size, things);

export const pictures: Pictures = {
  'ui/invest': {
    'map.jpg': is('warMap', 1280, 1560),
    rank: feature('podium+flag'),
    prize: feature('trophy+gift'),
    gift: feature('gift+flag'),
    shop: feature('shop+flag'),
    report: feature('scroll+drum'),
    mine: feature('ledger+coin'),
    stronghold: feature('court+flag'),
    blessing: feature('incense+sun'),
    enemy: feature('mask+horn'),
    card: feature('portrait', 64),
    flag: item('令旗', 56),
    atk: item('战鼓', 32),
    versus: word('red:战', 84, 84),
    held: tag('red:守住了', 96, 40),
    lost: tag('grey:失守', 96, 40),
  },
  // Tags on buildings of the guild's main screen: "in progress", and "rewards can be claimed".
  'ui/privilege': { tq_img_11: tag('green:进行中', 92, 40), tq_img_12: tag('red:领奖中', 92, 40) },
  'single/invest': {
    kfshtz_05_1: word('gold:厉兵秣马', 420, 120),
    kfshtz_05_2: word('gold:晨钟未响', 420, 120),
    kfshtz_05_3: word('red:论功行赏', 420, 120),
  },
};

/**
 * Returns 0 when no city has this icon. The rule below reads 0 as "not a city", so a city must not
 * have the id 0.
 */
const cityOf = (icon: string) => InvestCityRef.find((city) => city.icon === icon)?.refId ?? 0;
/**
 * Text on the signs of the guild war's buildings, by picture name. Both rules below look names up
 * here, so a new building in `InvestGuildPointRef` needs an entry for its `icon` and for its
 * `minIcon`.
 */
const signs: Record<string, string> = { storehouse: '货栈', wharf: '码头', bank: '钱庄' };

/**
 * Cities and buildings share the folder `icon/invest`, so the city table is asked first. `wharf`,
 * if no city uses it as its icon, gives 0 and is drawn as a building with the sign 码头.
 */
export const rules: readonly Rule[] = [
  [
    /^icon\/invest\//,
    (name) => (cityOf(name) ? is('cityOnMap', 220, 190, String(cityOf(name))) : is('building', 220, 190, signs[name])),
  ],
  [/^ui\/investBuild\//, (name) => is('building', 240, 200, signs[name])],
];

/**
 * The small icons of buildings join the city icons in one folder, and their large pictures have
 * their own. The last entry names the three headings that `pictures` draws as `kfshtz_05_1` to
 * `kfshtz_05_3`, so both places must change together.
 */
export const composed: Composed = {
  'icon/invest/*.png': [...InvestCityRef.map(({ icon }) => icon), ...InvestGuildPointRef.map(({ minIcon }) => minIcon)],
  'ui/investBuild/*.png': InvestGuildPointRef.map(({ icon }) => icon),
  'single/invest/kfshtz_05_*.png': [1, 2, 3],
};
