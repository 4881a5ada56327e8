/** List of pictures that all screens can use, such as frames and buttons, with sizes and settings for layouts. */

export interface Picture {
  /** Name of the painter that draws the picture (`painters.ts`). */
  kind: string;
  /** Size in layout pixels. If the picture has several states, this is the size of one of them. */
  width: number;
  height: number;
  /** Value for `sizeGrid` in layouts: widths of the borders that don't stretch, as top, right, bottom, left. */
  grid?: string;
  /**
   * Value for `stateNum` in layouts: how many states the picture contains, with the normal one above the selected one.
   */
  states?: number;
  /** Variant of the picture. Each painter has its own variants. */
  look?: string;
}

type Size = readonly [width: number, height: number];

const is = (kind: string, [width, height]: Size, more: Omit<Picture, 'kind' | 'width' | 'height'> = {}): Picture => ({
  kind,
  width,
  height,
  ...more,
});

const numbered = (count: number, path: (n: number) => string, picture: (n: number) => Picture) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [path(index + 1), picture(index + 1)]));

/** Pictures that stretch in both directions. */
const frames: Record<string, Picture> = {
  // Frame of dialogs: a lacquer border with gold corners, and rice paper inside. Content must not cover the border.
  'ui/common/frame.png': is('frame', [160, 160], { grid: '40,40,40,40' }),
  // Frame of small dialogs and pop-ups.
  'ui/common/frame_small.png': is('frame', [96, 96], { grid: '28,28,28,28', look: 'small' }),
  // Light area that groups things on a paper background, such as the inside of `frame.png`.
  'ui/common/panel.png': is('panel', [80, 80], { grid: '24,24,24,24' }),
  // Half transparent area that groups things on a dark background.
  'ui/common/panel_dark.png': is('panel', [80, 80], { grid: '24,24,24,24', look: 'dark' }),
  // Area of red lacquer with a gold line, for things that should stand out.
  'ui/common/panel_red.png': is('panel', [80, 80], { grid: '24,24,24,24', look: 'red' }),
  // Sheet of rice paper with a thin edge, for mail and for full screens.
  'ui/common/paper.png': is('paper', [160, 160], { grid: '40,40,40,40' }),
  // Background of a list entry.
  'ui/common/row.png': is('row', [120, 80], { grid: '24,24,24,24' }),
  // Background of the selected list entry, and of the entry that shows the player.
  'ui/common/row_on.png': is('row', [120, 80], { grid: '24,24,24,24', look: 'on' }),
  'ui/common/tip_bg.png': is('tip', [240, 64], { grid: '16,80,16,80' }),
  'ui/common/bubble.png': is('bubble', [96, 80], { grid: '24,28,36,40' }),
  'ui/common/input.png': is('input', [120, 56], { grid: '16,20,16,20' }),
  // Half transparent black, which darkens the screen behind dialogs.
  'ui/common/mask.png': is('fill', [16, 16], { grid: '4,4,4,4', look: 'mask' }),
  'ui/common/white.png': is('fill', [16, 16], { grid: '4,4,4,4', look: 'white' }),
  // Fades out the last lines of a long text or list on paper.
  'ui/common/fade.png': is('fade', [16, 56], { grid: '0,4,0,4' }),
  // Fades out the last entries of a list on a dark background.
  'ui/common/fade_dark.png': is('fade', [16, 56], { grid: '0,4,0,4', look: 'dark' }),
  // Light frame around the selected thing.
  'ui/common/selected.png': is('selected', [120, 120], { grid: '28,28,28,28' }),
};

const bars: Record<string, Picture> = {
  // Title of a dialog: a lacquer plaque over the upper edge of the frame.
  'ui/common/title.png': is('title', [420, 76], { grid: '0,110,0,110' }),
  // Title within a screen, with an ornament on each side of the text.
  'ui/common/title_small.png': is('title', [360, 44], { grid: '0,100,0,100', look: 'small' }),
  // Bars at the top and at the bottom of full screens.
  'ui/common/bar_top.png': is('bar', [750, 100], { grid: '0,120,0,120', look: 'top' }),
  'ui/common/bar_bottom.png': is('bar', [750, 120], { grid: '0,120,0,120', look: 'bottom' }),
  'ui/common/divider.png': is('divider', [400, 12], { grid: '0,120,0,120' }),
  // Background of an amount of money. The currency's icon goes on its left end.
  'ui/common/currency_bg.png': is('currencyBar', [160, 40], { grid: '0,24,0,40' }),
  // Background of short texts that lie on a picture.
  'ui/common/caption.png': is('currencyBar', [60, 34], { grid: '0,16,0,16', look: 'plain' }),
  'ui/common/name_bg.png': is('nameBar', [180, 36], { grid: '0,50,0,50' }),
  // Controls with two pictures: layouts name the first one, and the control finds the one with `$bar` by itself.
  'ui/common/progress.png': is('progress', [240, 26], { grid: '0,16,0,16' }),
  'ui/common/progress$bar.png': is('progress', [234, 20], { grid: '0,12,0,12', look: 'bar' }),
  'ui/common/slider.png': is('slider', [260, 16], { grid: '0,12,0,12' }),
  'ui/common/slider$bar.png': is('slider', [44, 44], { look: 'bar' }),
};

/** Buttons have only one state, because the engine darkens them while they are pressed. */
const buttons: Record<string, Picture> = {
  // Red is for the main button, gold for buttons that cost or give something, plain for the others.
  // Colours of the labels: #fff3d6 on red, #5a2a12 on gold, #5a3a22 on plain buttons.
  'ui/common/btn_red.png': is('button', [200, 72], { grid: '24,40,24,40', look: 'red' }),
  'ui/common/btn_gold.png': is('button', [200, 72], { grid: '24,40,24,40', look: 'gold' }),
  'ui/common/btn_plain.png': is('button', [200, 72], { grid: '24,40,24,40', look: 'plain' }),
  'ui/common/btn_green.png': is('button', [200, 72], { grid: '24,40,24,40', look: 'green' }),
  // Smaller buttons, for list entries.
  'ui/common/btn_small_red.png': is('button', [132, 52], { grid: '18,28,18,28', look: 'red' }),
  'ui/common/btn_small_gold.png': is('button', [132, 52], { grid: '18,28,18,28', look: 'gold' }),
  'ui/common/btn_small_plain.png': is('button', [132, 52], { grid: '18,28,18,28', look: 'plain' }),
  // Round buttons with a symbol.
  ...Object.fromEntries(
    ['close', 'back', 'help', 'plus', 'minus', 'settings', 'search', 'refresh', 'mail', 'chat', 'home', 'share'].map(
      (sign) => [`ui/common/${sign}.png`, is('round', [64, 64], { look: sign })],
    ),
  ),
  // Tabs, check boxes and switches. Their pictures contain the normal state, and the selected one below it.
  'ui/common/tab.png': is('tab', [150, 64], { grid: '20,24,20,24', states: 2 }),
  'ui/common/tab_side.png': is('tab', [64, 150], { grid: '24,20,24,20', states: 2 }),
  'ui/common/check.png': is('check', [44, 44], { states: 2 }),
  'ui/common/radio.png': is('check', [44, 44], { states: 2, look: 'round' }),
  'ui/common/switch.png': is('switch', [96, 44], { states: 2 }),
  'ui/common/select.png': is('select', [200, 52], { grid: '16,52,16,20' }),
};

const signs: Record<string, Picture> = {
  'ui/common/badge.png': is('badge', [32, 32], { look: 'dot' }),
  'ui/common/badge_new.png': is('badge', [52, 30], { look: '新' }),
  'ui/common/badge_up.png': is('badge', [32, 32], { look: 'up' }),
  'ui/common/com_img_redpoint.png': is('badge', [32, 32], { look: 'dot' }),
  'ui/common/fontui_com_img_new.png': is('badge', [52, 30], { look: '新' }),
  'ui/common/gg_214.png': is('badge', [32, 32], { look: 'up' }),
  'ui/common/gg_101.png': is('badge', [52, 30], { look: '完' }),
  'ui/common/badge_count.png': is('badge', [36, 36], { look: 'count', grid: '0,17,0,17' }),
  'ui/common/badge_level.png': is('badge', [64, 64], { look: 'level' }),
  'ui/common/star.png': is('star', [36, 36], { look: 'on' }),
  'ui/common/star_off.png': is('star', [36, 36], { look: 'off' }),
  'ui/common/lock.png': is('sign', [56, 56], { look: 'lock' }),
  'ui/common/tick.png': is('sign', [48, 48], { look: 'tick' }),
  'ui/common/cross.png': is('sign', [48, 48], { look: 'cross' }),
  'ui/common/heart.png': is('sign', [48, 48], { look: 'heart' }),
  'ui/common/fire.png': is('sign', [48, 48], { look: 'fire' }),
  'ui/common/clock.png': is('sign', [40, 40], { look: 'clock' }),
  'ui/common/flower.png': is('sign', [64, 64], { look: 'flower' }),
  'ui/common/arrow.png': is('arrow', [40, 48], { look: 'right' }),
  'ui/common/arrow_left.png': is('arrow', [40, 48], { look: 'left' }),
  'ui/common/arrow_up.png': is('arrow', [48, 40], { look: 'up' }),
  'ui/common/arrow_down.png': is('arrow', [48, 40], { look: 'down' }),
  'ui/common/finger.png': is('sign', [96, 96], { look: 'finger' }),
  'ui/common/light.png': is('glow', [240, 240]),
  'ui/common/rays.png': is('glow', [480, 480], { look: 'rays' }),
  'ui/common/ribbon.png': is('ribbon', [460, 110], { grid: '0,120,0,120' }),
  'ui/common/seal_done.png': is('seal', [120, 120], { look: '已完成' }),
  'ui/common/seal_got.png': is('seal', [120, 120], { look: '已领取' }),
  'ui/common/seal_owned.png': is('seal', [120, 120], { look: '已拥有' }),
  'ui/common/seal_given.png': is('seal', [120, 120], { look: '已赠送' }),
  'ui/common/seal_sold.png': is('seal', [120, 120], { look: '已售罄' }),
  'ui/common/empty.png': is('empty', [220, 180]),
  'ui/common/loading.png': is('spinner', [96, 96]),
};

/** Squares behind items, by quality: 1 green, 2 blue, 3 purple, 4 orange, 5 red, 6 pink, 7 teal. */
const cells: Record<string, Picture> = {
  'ui/common/pj/wupin/djk_empty.png': is('cell', [112, 112], { look: '0' }),
  ...numbered(
    7,
    (n) => `ui/common/pj/wupin/djk_${n}.png`,
    (n) => is('cell', [112, 112], { look: String(n) }),
  ),
  ...numbered(
    6,
    (n) => `ui/common/q${n}.png`,
    (n) => is('cell', [112, 112], { look: String(n) }),
  ),
  // Cards for characters, with space for a portrait of 180 x 240 layout pixels.
  ...numbered(
    6,
    (n) => `ui/common/card_q${n}.png`,
    (n) => is('card', [200, 280], { look: String(n) }),
  ),
  // Labels in the corner of an item: a fragment (碎), an extra gift (赠), or a gift from a privilege card (特).
  'ui/common/fragment.png': is('tag', [34, 30], { look: 'blue:碎' }),
  'ui/common/give.png': is('tag', [34, 30], { look: 'red:赠' }),
  'ui/privilege/tq_img_04.png': is('tag', [34, 30], { look: 'purple:特' }),
  // Ribbons on packs, behind a short text such as a discount.
  ...numbered(
    3,
    (n) => `ui/common/dzbs_0${n}.png`,
    (n) => is('tag', [84, 34], { look: `${['red', 'purple', 'blue'][n - 1]}:` }),
  ),
  'ui/common/avatar_frame.png': is('avatarFrame', [120, 120], { look: 'frame1' }),
};

/** Small pictures of currencies, for prices and for the bar at the top. The large ones are `ui/item/<icon>.png`. */
const currencies: Record<string, Picture> = Object.fromEntries(
  ['coin', 'ingot', 'gem', 'jade', 'fame', 'energy', 'ticket', 'power'].map((look) => [
    `ui/common/icon_${look}.png`,
    is('currency', [44, 44], { look }),
  ]),
);

/**
 * Pictures with a row of digits and signs, from which a `FontClip` composes numbers. The `sheet` of the `FontClip` has to
 * be "0123456789+-x/%.万亿". Each character is 30 x 40 layout pixels.
 */
const numbers: Record<string, Picture> = Object.fromEntries(
  ['red', 'gold', 'green', 'blue'].map((color) => [
    `ui/common/digits_${color}.png`,
    is('digits', [540, 40], { look: `${color}|0123456789+-x/%.万亿` }),
  ]),
);

const covers: Record<string, Picture> = {
  // Backgrounds of full screens. Only the middle 1334 layout pixels of their height are visible on every device.
  'single/bg/loading.jpg': is('scene', [750, 1624], { look: 'cover' }),
  'ui/login/loading.jpg': is('scene', [750, 1624], { look: 'cover' }),
  // Background of the login screen in a higher resolution, and another one for wide screens.
  'ui/login/cover.jpg': is('scene', [1125, 2436], { look: 'cover' }),
  'ui/login/cover_wide.jpg': is('scene', [2400, 1624], { look: 'cover' }),
  'ui/login/logo.png': is('logo', [1040, 520]),
  // The shopping street with the player's shops, in three pieces from left to right.
  ...numbered(
    3,
    (n) => `ui/bg/maincity_bg_0${n}.jpg`,
    (n) => is('scene', [750, 1624], { look: `street${n}` }),
  ),
  // The main street, in four pieces from left to right. Players tap its buildings to open features of the game.
  ...numbered(
    4,
    (n) => `ui/bg/mainshop_bg_0${n}.jpg`,
    (n) => is('scene', [750, 1624], { look: `avenue${n}` }),
  ),
  // The street of the guild's night tour, in three pieces from left to right.
  ...numbered(
    3,
    (n) => `ui/bg/lantern_street_0${n}.jpg`,
    (n) => is('scene', [750, 1624], { look: `lanterns${n}` }),
  ),
  // Background for the home tab of the main city, in two pieces from left to right.
  ...numbered(
    2,
    (n) => `ui/bg/mainhome_0${n}.jpg`,
    (n) => is('scene', [750, 1624], { look: `estate${n}` }),
  ),
  // Buildings on the home tab that open features.
  ...Object.fromEntries(
    ['dress', 'soulmate', 'workshop', 'honey', 'farm', 'manor', 'suits'].map((name) => [
      `ui/home/${name}.png`,
      is('pavilion', [300, 240], { look: name }),
    ]),
  ),
  // The town map of the story in two halves, and the buildings on it.
  ...numbered(
    2,
    (n) => `ui/bg/mainline_town_${n}.jpg`,
    (n) => is('town', [1500, 1920], { look: String(n) }),
  ),
  ...numbered(
    30,
    (n) => `ui/mapHouse/map_house_${n}.png`,
    () => is('building', [300, 310]),
  ),
  // The lucky cat (招财猫) on the counter of a shop.
  'single/industry/zcm_08.png': is('luckyCat', [300, 410], { look: 'awake' }),
  'single/industry/zcm_10.png': is('luckyCat', [300, 410], { look: 'asleep' }),
  'ui/bg/city.jpg': is('scene', [750, 1624], { look: 'city' }),
  'ui/bg/fireworks.jpg': is('scene', [750, 1624], { look: 'night' }),
  'ui/bg/courtyard.jpg': is('scene', [750, 1624], { look: 'courtyard' }),
  // Building site, for the dialogs in which players buy and extend shops.
  'ui/bg/site.jpg': is('scene', [560, 360], { look: 'site' }),
  'ui/bg/riverside.jpg': is('scene', [750, 1624], { look: 'river' }),
  // Backgrounds for shops, battles, story scenes and other screens.
  'single/bg/industryBg.jpg': is('shopRoom', [3555, 1800]),
  'ui/bg/yefu.jpg': is('scene', [750, 1624], { look: 'room' }),
  'ui/bg/garden.jpg': is('scene', [750, 1624], { look: 'garden' }),
  'ui/bg/harbour.jpg': is('scene', [750, 1624], { look: 'harbour' }),
  'ui/bg/fight.jpg': is('scene', [750, 1624], { look: 'lacquer' }),
  'ui/bg/plot_shop.jpg': is('scene', [750, 1624], { look: 'room' }),
  'ui/bg/plot_street.jpg': is('scene', [750, 1624], { look: 'city' }),
  'ui/bg/plot_night.jpg': is('scene', [750, 1624], { look: 'night' }),
  'ui/bg/plot_snow.jpg': is('scene', [750, 1624], { look: 'snow' }),
  'ui/bg/page.jpg': is('scene', [750, 1624], { look: 'paper' }),
  'ui/bg/page_dark.jpg': is('scene', [750, 1624], { look: 'lacquer' }),
};

/** Login and server list: labels for the state of a server, buttons for groups of servers, and more. */
const servers: Record<string, Picture> = {
  'ui/preLoad/dl_zt_01.png': is('tag', [64, 32], { look: 'red:火爆' }),
  'ui/preLoad/dl_zt_02.png': is('tag', [64, 32], { look: 'blue:待开' }),
  'ui/preLoad/dl_zt_03.png': is('tag', [64, 32], { look: 'green:流畅' }),
  'ui/preLoad/dl_zt_04.png': is('tag', [64, 32], { look: 'grey:维护' }),
  'ui/server/dl_xq_an1.png': is('choice', [170, 76], { look: 'on', grid: '20,24,20,24' }),
  'ui/server/dl_xq_an2.png': is('choice', [170, 76], { look: 'off', grid: '20,24,20,24' }),
  'ui/server/bq_jian.png': is('tag', [36, 34], { look: 'red:荐' }),
  'ui/server/bq_xin.png': is('tag', [36, 34], { look: 'green:新' }),
  // Darkens the lower part of the login background, so that texts on it are readable.
  'ui/login/shade.png': is('fade', [16, 310], { grid: '0,4,0,4', look: 'dusk' }),
  'ui/login/plate.png': is('currencyBar', [440, 76], { grid: '0,44,0,44' }),
  'ui/login/start.png': is('button', [360, 112], { look: 'gold', grid: '36,60,36,60' }),
  'ui/login/notice.png': is('feature', [88, 88], { look: '画卷' }),
  'ui/login/age.png': is('tag', [76, 60], { look: 'green:12+' }),
};

export const catalogue: Record<string, Picture> = {
  ...frames,
  ...bars,
  ...buttons,
  ...signs,
  ...cells,
  ...currencies,
  ...numbers,
  ...covers,
  ...servers,
};
