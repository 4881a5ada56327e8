/**
 * Pictures, colours and star charts for the eight themes of the observatory (观星), where players collect stars to win a
 * suit of clothes.
 */
import type { Button, Image, Label } from '../../engine';
import { chartOf } from './starCharts';

/** Colours by theme: either one colour, or a text colour and the colour of its outline. */
type Palette = Readonly<Record<number, readonly string[]>>;

const OUTLINE = 4;

/** Creates a palette. For example, "23 #a34a6c" sets the colour of the themes 2 and 3. */
const palette = (...entries: readonly string[]): Palette =>
  Object.fromEntries(
    entries.flatMap((entry) => {
      const [themes, ...colors] = entry.split(' ');
      return [...themes].map((theme) => [Number(theme), colors]);
    }),
  );

const welfare = palette('1 #8f3a5c', '2346 #4a2c1c', '58 #173a52');
const ranks = palette('1 #7a2f58', '2468 #1f3a4a', '3 #7a2c18', '5 #1a2f78');
const astrology = palette('1 #8a3560', '2 #0d4552', '3 #84381a', '4 #33527f', '5 #1b3576', '6 #8a5018', '8 #1a4f33');
const time = palette(
  '1 #fff0f4',
  '2 #e6fff6 #0a3640',
  '3 #fff0d2 #6b2a14',
  '4 #ffffff #2c4870',
  '5 #eef5ff #142a66',
  '6 #fff6d8 #6f3d14',
  '7 #f6ecff #2c1a62',
  '8 #f2ffe0 #163f29',
);
const hints = palette('1 #7d3153', '23456 #2e2a3c', '7 #33206b', '8 #17442c');
const sweeps = palette('1 #9c3f64', '246 #2b5468', '358 #6a3a1e', '7 #4a3092');
const stageNames = palette('1 #8d3a60', '246 #24405c', '3 #77301a', '5 #182f72', '7 #35216f', '8 #1a4a30');
const counts = palette(
  '1 #7c2f52',
  '2 #0b3d49',
  '3 #722e17',
  '4 #2d4a74',
  '5 #162c6b',
  '6 #7a4516',
  '7 #2f1d66',
  '8 #18452d',
);
const drops = palette('1 #fff3f6', '2468 #ffffff #23455a', '35 #fff3d6 #4a2a3c', '7 #f3e8ff #35216f');
const levels = palette('1 #fff0f4 #8a3a5e', '2468 #ffffff #1f3f52', '35 #fff3d6 #4c2a34', '7 #f3e8ff #3a2478');
const questions = palette('135 #fff3d6', '2468 #ffffff #24485c', '7 #f3e8ff #35216f');
const mainButtons = palette('17 #ffffff #6d2f68', '234568 #fff3d6 #5a2a12');
const sideButtons = palette('17 #6d2f68 #ffffff', '2468 #23485c #ffffff', '35 #6b3022 #fff3d6');

export class ObservatoryUtils {
  /** Replaces a picture by the theme's version, which has the same file name in the theme's folder. */
  static setViewSkin(theme: number, image: Image) {
    const parts = image.skin.split('/');
    parts[1] = `observatory${theme}`;
    image.skin = parts.join('/');
  }

  /** Returns the locations of the seven stages on the theme's star chart, as "x#y". */
  static getLevelCoordinate(theme: number) {
    return chartOf(theme);
  }

  // ---- text colours, by the place where the text is shown

  /** Colours the label of the button for sign-in and task rewards. */
  static setLabelColor1(theme: number, label: Label) {
    outline(label, welfare[theme]);
  }

  /** Colours the labels of the buttons for the ranking contest and for feasts. */
  static setLabelColor2(theme: number, label: Label) {
    outline(label, ranks[theme]);
  }

  /** Colours the label of the button for star readings (fortune-telling). */
  static setLabelColor3(theme: number, label: Label) {
    outline(label, astrology[theme]);
  }

  /** Colours the text that shows how much time is left in the activity. */
  static setLabelColor4(theme: number, label: Label) {
    paint(label, time[theme]);
  }

  /** Colours the price of the observatory's pack. */
  static setLabelColor5(theme: number, label: Label) {
    outline(label, hints[theme]);
  }

  /** Colours the title above the rewards of a quick clear, which repeats a passed stage without playing it. */
  static setLabelColor6(theme: number, label: Label) {
    const [fill] = sweeps[theme] ?? [];
    if (fill) label.color = fill;
  }

  /** Colours the name of a stage. */
  static setLabelColor7(theme: number, label: Label) {
    outline(label, stageNames[theme] ?? stageNames[2]);
  }

  /** Colours the number of free attempts that the player has left. */
  static setLabelColor8(theme: number, label: Label) {
    outline(label, counts[theme] ?? counts[6]);
  }

  /** Colours the text that shows the player's bonus from the latest star reading (fortune-telling). */
  static setLabelColor9(theme: number, label: Label) {
    paint(label, drops[theme]);
  }

  /** Colours the number of stars that the player has to collect for a reward. */
  static setLabelColor10(theme: number, label: Label) {
    color(label, levels[theme]);
  }

  /** Colours the question of a guest who wants their fortune told. */
  static setLabelColor11(theme: number, label: Label) {
    paint(label, questions[theme]);
  }

  /** Colours the most important button of a screen. */
  static setLabelColor12(theme: number, button: Button) {
    colorButton(button, mainButtons[theme]);
  }

  /** Colours the button that opens the preview of the suit. */
  static setLabelColor13(theme: number, button: Button) {
    colorButton(button, sideButtons[theme]);
  }
}

function outline(label: Label, [stroke]: readonly string[] = []) {
  if (stroke) label.strokeColor = stroke;
}

function color(label: Label, [fill, stroke]: readonly string[] = []) {
  if (fill) label.color = fill;
  if (stroke) label.strokeColor = stroke;
}

/** Sets the colours of a label. If there is only one colour, it is for the text, and the label loses its outline. */
function paint(label: Label, colors: readonly string[] = []) {
  label.stroke = colors.length === 1 ? 0 : OUTLINE;
  color(label, colors);
}

function colorButton(button: Button, [fill, stroke]: readonly string[] = []) {
  if (!fill) return;
  button.labelColors = fill;
  button.labelStrokeColor = stroke;
}
