/** Placeholder pictures for the story, drawn by code: chapters, stages and their map. */
import { type Column, is, item, type Pictures, row, tag, word } from '../looks';

/**
 * The position of each character in the string is its file number, padded to two digits: 零 is
 * `00`, 九 is `09`, 十 is `10`, 第 is `11`, 章 is `12` and 百 is `13`. Inserting or moving a character
 * would therefore put the wrong text on the files after it. The sale pictures count from 1
 * instead, so `city` is `sale_1.jpg` and `river` is `sale_4.jpg`.
 */
export const pictures: Pictures = {
  'ui/plot': {
    ...Object.fromEntries(
      [...'零一二三四五六七八九十第章百'].map((letter, index) => [
        `fontui_plot_img_chapter_${String(index).padStart(2, '0')}`,
        word(`gold:${letter}`, 84, 84),
      ]),
    ),
    fontui_plot_icon_type_01: tag('pink:换装', 72, 32),
    fontui_plot_icon_type_02: tag('red:首领', 72, 32),
    plot_img_role_i: tag('pink', 240, 56),
    plot_img_role_he: tag('blue', 240, 56),
    exclamation: is('panel', 80, 80, '', { grid: '24,24,24,24' }),
    scale9_plot_window_00: row(),
    scale9_plot_window_00_1: is('veil', 80, 80, '', { grid: '24,24,24,24' }),
    scale9_plot_window_01: is('selected', 120, 120, '', { grid: '28,28,28,28' }),
    plot_img_01: tag('grey'),
    plot_img_02: tag('red'),
    plot_img_04: is('avatarFrame', 160, 160, 'frame1'),
    plot_img_05: is('avatarFrame', 160, 160, 'frame2'),
    fontui_plot_blank: tag('red', 110, 40),
    taken: is('seal', 100, 100, '已领'),
    passed: is('seal', 100, 100, '已过'),
    'clothes/jq_sjtz_02': row(),
    'clothes/jq_sjtz_03': row('on'),
  },
  'ui/mainline/map': {
    ktsl_11: is('thread', 80, 10, 'on'),
    ktsl_12: is('thread', 80, 10, 'off'),
    jqpt_jd_03: is('dot', 30, 30, 'on'),
    marker: is('arrow', 32, 44, 'up'),
    ...Object.fromEntries(
      ['city', 'garden', 'night', 'river'].map((look, index) => [`sale_${index + 1}.jpg`, is('scene', 560, 320, look)]),
    ),
  },
  'ui/plot/icon': { ledger: item('账册', 260), letter: item('信', 260), lantern: item('灯', 260) },
};

/**
 * A `levelIcon` holds only the part before `_head.png`. The bare `*` for `npcURL` adds neither
 * folder nor extension, so that column has to hold the whole path itself.
 */
export const columns: readonly Column[] = [
  ['StageRef', 'levelIcon', 'ui/personnel/head/*_head.png'],
  ['StepProcessRef', 'npcURL', '*'],
  ['DialogueMainRef_1', 'bg', 'ui/bg/*.jpg'],
];
