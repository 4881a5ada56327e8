/** What is painted for the observatory. Each of its eight themes has a folder: `observatory3` holds the third's pictures. */
import type { Picture } from '../catalogue';
import { is, type Rule } from '../looks';

/** By name, for a theme's number. */
const pictures: Readonly<Record<string, (theme: string) => Picture>> = {
  gxl_bg_01: (theme) => is('observatorySky', 750, 1624, theme),
  gxl_img_02: (theme) => is('observatoryStage', 124, 124, `${theme} story`),
  gxl_img_02_1: (theme) => is('observatoryStage', 124, 124, `${theme} story locked`),
  gxl_img_03: (theme) => is('observatoryStage', 124, 124, `${theme} look`),
  gxl_img_03_1: (theme) => is('observatoryStage', 124, 124, `${theme} look locked`),
  sign: (theme) => is('observatorySign', 120, 120, theme),
};

/** All else are panels in the theme's colours. */
export const rules: readonly Rule[] = [
  [/^ui\/observatoryAstrology\/gxl_bufficom_01/, () => is('item', 120, 120, 'comet')],
  [/^ui\/observatoryAstrology\/gxl_bufficom_02/, () => is('item', 120, 120, 'moon')],
  [/^ui\/observatoryAstrology\/gxl_bufftitle_01/, () => is('word', 240, 80, 'blue:星芒黯淡')],
  [/^ui\/observatoryAstrology\/gxl_bufftitle_02/, () => is('word', 240, 80, 'gold:星芒大盛')],
  [
    /^(ui|single)\/observatory\d*\//,
    (name, path) => {
      const theme = /observatory(\d+)/.exec(path)?.[1] ?? '1';
      return pictures[name]?.(theme) ?? is('observatoryPanel', 90, 90, theme, { grid: '28,28,28,28' });
    },
  ],
];
