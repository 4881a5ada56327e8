/**
 * Placeholder pictures for the observatory (players collect stars to win clothes), drawn by code. Each theme has its
 * own folder, such as `observatory3`.
 */
import { skies } from '../../tables/support/skies';
import type { Picture } from '../catalogue';
import { type Composed, is, type Rule } from '../looks';

type ByTheme = Readonly<Record<string, (theme: string) => Picture>>;

const entry = (name: string) => (theme: string) => is('observatoryEntry', 108, 108, `${theme} ${name}`);
const panel = (theme: string) => is('observatoryPanel', 90, 90, theme, { grid: '28,28,28,28' });
const title = (words: string) => (theme: string) => is('observatoryTitle', 360, 84, `${theme} ${words}`);

/** Pictures in folders such as `ui/observatory3`, by file name. Each function gets the theme's number, such as 3. */
const small: ByTheme = {
  'gxl_img_02.png': (theme) => is('observatoryStage', 124, 124, `${theme} story`),
  'gxl_img_02_1.png': (theme) => is('observatoryStage', 124, 124, `${theme} story locked`),
  'gxl_img_03.png': (theme) => is('observatoryStage', 124, 124, `${theme} look`),
  'gxl_img_03_1.png': (theme) => is('observatoryStage', 124, 124, `${theme} look locked`),
  'welfare.png': entry('welfare'),
  'rank.png': entry('rank'),
  'building.png': entry('building'),
  'astrology.png': entry('astrology'),
  'gift.png': entry('gift'),
  'time.png': panel,
  'tip.png': panel,
  'column.png': panel,
  'panel.png': panel,
  'row.png': (theme) => is('observatoryRow', 90, 90, theme, { grid: '20,24,20,24' }),
  'progress.png': (theme) => is('observatoryBeam', 10, 40, theme, { grid: '5,0,5,0' }),
  'close.png': (theme) => is('observatoryClose', 64, 64, theme),
  'chart.png': (theme) => is('observatoryChart', 626, 152, theme),
  'shop_title.png': title('星芒坊'),
  'gift_title.png': title('观星礼'),
};
/**
 * Pictures in folders such as `single/observatory3`, by file name. Each function gets the theme's number, such as 3.
 */
const large: ByTheme = {
  'gxl_bg_01.jpg': (theme) => is('observatorySky', 750, 1624, theme),
  'gxl_bg_01_1.png': (theme) => is('observatoryRing', 600, 600, theme),
  'gxl_bg_02.jpg': (theme) => is('observatoryFeast', 750, 1624, theme),
  'gxl_01.png': (theme) => title(skies.find(({ type }) => String(type) === theme)?.title ?? '')(theme),
  'gxl_12.png': (theme) => is('observatoryChart', 230, 272, theme),
};

const themes = skies.map(({ type }) => type);
const pathsIn = (folder: string, pictures: ByTheme) =>
  Object.fromEntries(Object.keys(pictures).map((file) => [`${folder}/observatory*/${file}`, themes]));

/**
 * Paths of the pictures for each theme of the observatory. Layouts name the folder `observatory`, and the client adds
 * the number of the theme, as in `observatory3`.
 */
export const composed: Composed = { ...pathsIn('ui', small), ...pathsIn('single', large) };

export const rules: readonly Rule[] = [
  [/^ui\/observatoryAstrology\/gxl_bufficom_01/, () => is('item', 120, 120, 'comet')],
  [/^ui\/observatoryAstrology\/gxl_bufficom_02/, () => is('item', 120, 120, 'moon')],
  [/^ui\/observatoryAstrology\/gxl_bufftitle_01/, () => is('word', 240, 80, 'blue:星芒黯淡')],
  [/^ui\/observatoryAstrology\/gxl_bufftitle_02/, () => is('word', 240, 80, 'gold:星芒大盛')],
  [/^ui\/observatoryAstrology\//, (name) => is('starView', 216, 340, name)],
  [
    /^(ui|single)\/observatory\d*\//,
    (_, path) => {
      const [, folder, theme = '1', file] = /^(\w+)\/observatory(\d*)\/(.+)$/.exec(path) ?? [];
      return ((folder === 'ui' ? small : large)[file] ?? panel)(theme || '1');
    },
  ],
];
