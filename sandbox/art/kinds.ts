/**
 * Decides what the placeholder picture for a path shows, and how large it is.
 * A few paths have an entry of their own. For all others, the folder and the file name decide.
 */
import { catalogue, type Picture } from './catalogue';
import { thingOfFeature } from './featureIcons';
import { featureRules, named } from './features';
import { is, lastNumber, type Rule } from './looks';
import { clothingOf, itemName, titleName } from './names';
import { personIn } from './own';

/** The chat bubble that every player has. It looks different for others' messages and for the player's own. */
const bubbleLooks: Record<string, string> = { qpk_1: 'other', qpk_1_1: 'own' };

/** Rules for pictures that aren't listed by their path. The first rule that matches is used. */
const rules: readonly Rule[] = [
  ...featureRules,

  // Icons of items. Some items are portraits or chat bubbles.
  [/^ui\/item\/16\d{5}\.png$/, (_, path) => is('head', 120, 120, personIn(path))],
  [/^ui\/item\/18\d{5}\.png$/, () => is('chatBubble', 112, 94, 'festive')],
  [
    /^ui\/item\//,
    (name) => (clothingOf(name) ? is('garment', 96, 96, name) : is('item', 96, 96, itemName(name) ?? name)),
  ],

  // Characters, and the portraits, frames, chat bubbles and titles of players.
  [/^ui\/personnel\/head\//, () => is('head', 120, 120)],
  [/^ui\/personnel\/setPaintingLarge\//, () => is('person', 420, 1050)],
  [/^ui\/personnel\/setPaintingSmall\//, () => is('person', 280, 700)],
  [/^ui\/personnel\/setPainting\//, () => is('bust', 360, 500)],
  [/^ui\/personnel\/avatarFrame\//, (name) => is('avatarFrame', 130, 130, name)],
  [
    /^ui\/personnel\/chatBubble\//,
    (name) => ({ ...is('chatBubble', 96, 80, bubbleLooks[name] ?? 'festive'), grid: '36,28,24,28' }),
  ],
  [
    /^ui\/personnel\/title\//,
    (name) => is('tag', 170, 44, `${['red', 'gold', 'purple', 'blue'][name.length % 4]}:${titleName(name) ?? ''}`),
  ],

  // Icons for qualities, stars and VIP levels.
  [
    /^icon\/quality\//,
    (name) =>
      is(
        'word',
        60,
        60,
        ['grey:凡', 'green:良', 'blue:优', 'purple:珍', 'orange:绝', 'red:神'][Number(lastNumber(name)) - 1],
      ),
  ],
  [/^ui\/common\/com_icon_stars_\d/, (name) => is('tierStar', 36, 36, name.endsWith('_1') ? 'off' : lastNumber(name))],
  [/^ui\/common\/newStar_/, (name) => is('worth', 40, 40, lastNumber(name))],
  [/^ui\/common\/fontui_chat_img_vip/, (name) => is('tag', 64, 28, `gold:V${/\d+$/.exec(name)?.[0] ?? ''}`)],

  // Icons for features and skills, and the chat's emoticons.
  [/^ui\/mainItem\//, (name) => is('feature', 96, 96, thingOfFeature(name))],
  [/^ui\/system\/icon\//, (name) => is('feature', 88, 88, thingOfFeature(name))],
  [
    /^(ui\/skill|icon\/petSkill|ui\/zodiac|icon\/guild|ui\/investment\/icon|ui\/interaction)\//,
    (name) => is('emblem', 96, 96, name),
  ],
  [/^ui\/chat\/chatFace\//, () => is('chatFace', 72, 72)],

  // Frames of animations.
  [/^ani\/funnel\//, () => is('sign', 32, 32, 'clock')],
  [/^(effect|ani)\/.+\/\d+\.png$/, () => is('animationFrame', 160, 160)],

  // Parts of controls.
  [/slider\w*\$bar/i, () => is('slider', 44, 44, 'bar')],
  [/\$bar/, () => ({ ...is('progress', 234, 20, 'bar'), grid: '0,12,0,12' })],
  [/progress|jdt/i, () => ({ ...is('progress', 240, 26), grid: '0,16,0,16' })],

  // All other pictures, by words in their names.
  [/\.jpg$/, () => is('scene', 750, 1624)],
  [/duihua/, () => ({ ...is('bubble', 96, 80), grid: '24,28,36,40' })],
  [/guang/, () => is('glow', 240, 240)],
  [/btn|button|anjia/i, () => ({ ...is('button', 132, 52, 'red'), grid: '18,28,18,28' })],
  [/star|xing/i, () => is('star', 36, 36, 'on')],
  [/lock|suo/i, () => is('sign', 48, 48, 'lock')],
  [/arrow|jiantou/i, () => is('arrow', 40, 48, 'right')],
  [/icon/i, (name) => is('emblem', 72, 72, name)],
  [/fontui|txt|title/i, () => ({ ...is('title', 360, 70), grid: '0,110,0,110' })],
  [/^single\//, () => is('banner', 640, 260)],
  [/window|bg|scale9|kuang/i, () => ({ ...is('panel', 80, 80), grid: '24,24,24,24' })],
];

export function pictureOf(path: string): Picture {
  const known = catalogue[path] ?? named[path];
  if (known) return known;
  const name = path.replace(/^.*\//, '').replace(/\.\w+$/, '');
  for (const [fits, picture] of rules) if (fits.test(path)) return picture(name, path);
  return { ...is('panel', 80, 80), grid: '24,24,24,24' };
}
