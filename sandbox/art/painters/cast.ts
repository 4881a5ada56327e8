/**
 * Describes how all characters look. Talents (staff members) and simulated players have fixed looks. All others get a
 * random look that depends on their name, so that it never changes.
 */
import { dyes } from '../brush/palette';
import { type Chance, chanceOf } from '../brush/random';
import type { Arm } from './arms';
import type { Look, Wear } from './bearing';
import type { Cloth } from './figure';
import { grey, type Person, personOf, playerFace, tanned } from './head';
import type { Holding } from './holdings';

/** Fixed look of a character. Values that are missing here are random. */
interface Part extends Partial<Person> {
  wears: Wear;
  /** Colours of the outfit's three cloths, as positions in the list `dyes` of the palette. */
  dyes: readonly [number, number, number];
  pattern?: number;
  arms: readonly [Arm, Arm];
  holds?: Holding;
}

const [RED, JADE, INDIGO, PLUM, PEACH, AMBER, SAND, MOSS, SKY, WHITE] = dyes.keys();
/** Positions in the list of women's hairstyles. */
const [KNOT, EARS, WINGS, ASIDE, CLOUD, LOOPS, BRAID, TAIL] = [0, 1, 2, 3, 4, 5, 6, 7];
/** Positions in the list of men's hats and hairstyles. */
const [CROWN, RIBBON, , CAP, , SCARF, FUR, PIN, BAND] = [0, 1, 2, 3, 4, 5, 6, 7, 8];
const old = { age: 1, hair: grey };

/** How each talent (staff member) looks, by id. */
const talents: Readonly<Record<string, Part>> = {
  // 柳婆婆, a flower seller.
  900001: {
    ...old,
    wears: 'apron',
    dyes: [PEACH, JADE, WHITE],
    arms: ['hip', 'chest'],
    holds: 'basket',
    style: KNOT,
    gaze: 'merry',
    mouth: 'grin',
    jaw: 'round',
  },
  // 周算盘, a bookkeeper.
  900002: {
    wears: 'vest',
    dyes: [INDIGO, RED, SAND],
    arms: ['behind', 'chest'],
    holds: 'abacus',
    style: CAP,
    age: 0.5,
    beard: 1,
    jaw: 'long',
    feature: 'glasses',
    mouth: 'line',
  },
  // 苏停云, an embroiderer.
  900003: {
    wears: 'petals',
    dyes: [SKY, WHITE, PEACH],
    pattern: 2,
    arms: ['down', 'chest'],
    holds: 'needle',
    style: ASIDE,
    gaze: 'gentle',
    jaw: 'heart',
    mouth: 'rosebud',
  },
  // 何不醉, a wine taster.
  900004: {
    wears: 'open',
    dyes: [WHITE, AMBER, PLUM],
    arms: ['hip', 'chest'],
    holds: 'wine',
    style: RIBBON,
    gaze: 'merry',
    jaw: 'round',
    mouth: 'grin',
    feature: 'rosy',
    beard: 1,
  },
  // 顾青棠, a tea merchant.
  900005: {
    wears: 'waistcoat',
    dyes: [WHITE, JADE, MOSS],
    arms: ['hip', 'chest'],
    holds: 'tea',
    style: LOOPS,
    gaze: 'keen',
    jaw: 'oval',
    mouth: 'smirk',
  },
  // 裴照川, a former boatman.
  900006: {
    wears: 'work',
    dyes: [INDIGO, AMBER, RED],
    arms: ['hip', 'out'],
    holds: 'bamboo',
    style: BAND,
    skin: tanned,
    jaw: 'square',
    gaze: 'keen',
    mouth: 'smirk',
    beard: 0,
    age: 0.4,
  },
  // 宋知微, an appraiser.
  900007: {
    wears: 'coat',
    dyes: [WHITE, SKY, PLUM],
    arms: ['down', 'chest'],
    holds: 'mirror',
    style: CLOUD,
    jaw: 'heart',
    gaze: 'calm',
    mouth: 'rosebud',
    feature: 'mole',
  },
  // 李重楼, an architect.
  900008: {
    wears: 'open',
    dyes: [SAND, INDIGO, RED],
    arms: ['behind', 'chest'],
    holds: 'scroll',
    style: CROWN,
    jaw: 'long',
    gaze: 'keen',
    mouth: 'smirk',
    beard: 2,
    age: 0.5,
  },
  // 石敢言, a shepherd.
  900011: {
    wears: 'cloak',
    dyes: [SAND, AMBER, WHITE],
    arms: ['down', 'out'],
    holds: 'crook',
    style: FUR,
    skin: tanned,
    jaw: 'square',
    gaze: 'round',
    mouth: 'line',
    beard: 0,
    brow: -0.8,
  },
  // 阿依娜, a rider.
  900012: {
    wears: 'riding',
    dyes: [RED, AMBER, SAND],
    arms: ['hip', 'up'],
    style: BRAID,
    skin: tanned,
    jaw: 'round',
    gaze: 'round',
    mouth: 'grin',
    feature: 'freckles',
    mark: 3,
  },
  // 独孤雁, an armed escort.
  900013: {
    wears: 'riding',
    dyes: [PLUM, RED, INDIGO],
    arms: ['hip', 'out'],
    holds: 'sword',
    style: TAIL,
    jaw: 'heart',
    gaze: 'keen',
    mouth: 'rosebud',
    mark: 3,
    smile: 0,
  },
  // 马三更, a night watchman.
  900014: {
    wears: 'work',
    dyes: [MOSS, SAND, INDIGO],
    arms: ['behind', 'chest'],
    holds: 'lantern',
    style: SCARF,
    age: 0.8,
    beard: 2,
    jaw: 'long',
    gaze: 'gentle',
    mouth: 'line',
  },
  // 慕容雪, a doctor.
  900015: {
    wears: 'furs',
    dyes: [SKY, WHITE, WHITE],
    arms: ['down', 'chest'],
    holds: 'blossom',
    style: BRAID,
    hat: 'fur',
    jaw: 'oval',
    gaze: 'gentle',
    mouth: 'rosebud',
  },
  // 拓跋烈, a warrior.
  900016: {
    wears: 'cloak',
    dyes: [RED, SAND, INDIGO],
    arms: ['hip', 'out'],
    holds: 'glaive',
    style: BAND,
    skin: tanned,
    jaw: 'square',
    gaze: 'keen',
    feature: 'scar',
    beard: 4,
    brow: -1,
  },
  // 贺兰朔, a fur trader who plays the lute.
  900017: {
    wears: 'vest',
    dyes: [PLUM, AMBER, SAND],
    arms: ['chest', 'chest'],
    holds: 'pipa',
    style: FUR,
    jaw: 'firm',
    gaze: 'gentle',
    mouth: 'smirk',
    beard: 0,
  },
  // 赫连月, the leader of a caravan.
  900018: {
    wears: 'furs',
    dyes: [INDIGO, RED, PLUM],
    pattern: 2,
    arms: ['down', 'out'],
    holds: 'sword',
    style: TAIL,
    jaw: 'heart',
    gaze: 'keen',
    mouth: 'smirk',
    mark: 2,
  },
  // 陶小满, a potter.
  900021: {
    wears: 'apron',
    dyes: [AMBER, SAND, WHITE],
    arms: ['down', 'chest'],
    holds: 'bowl',
    style: EARS,
    jaw: 'round',
    gaze: 'round',
    mouth: 'grin',
    feature: 'freckles',
    mark: 3,
  },
  // 鲁半斤, a carpenter.
  900022: {
    wears: 'work',
    dyes: [SAND, RED, MOSS],
    arms: ['hip', 'chest'],
    holds: 'hammer',
    style: SCARF,
    skin: tanned,
    age: 0.6,
    beard: 1,
    jaw: 'square',
    gaze: 'calm',
    mouth: 'line',
  },
  // 白鹭洲, a letter writer.
  900023: {
    wears: 'robe',
    dyes: [WHITE, SKY, JADE],
    arms: ['behind', 'chest'],
    holds: 'letter',
    style: RIBBON,
    jaw: 'long',
    gaze: 'gentle',
    mouth: 'line',
    beard: 0,
  },
  // 叶轻舟, a boatwoman.
  900024: {
    wears: 'apron',
    dyes: [SKY, INDIGO, WHITE],
    arms: ['hip', 'out'],
    holds: 'oar',
    style: BRAID,
    hat: 'straw',
    skin: tanned,
    jaw: 'oval',
    gaze: 'calm',
    mouth: 'smirk',
    mark: 3,
  },
  // 沈观棋, a Go player.
  900025: {
    wears: 'robe',
    dyes: [MOSS, WHITE, SAND],
    pattern: 3,
    arms: ['behind', 'chest'],
    holds: 'foldingFan',
    style: PIN,
    jaw: 'firm',
    gaze: 'calm',
    mouth: 'smirk',
    beard: 1,
  },
  // 秦霜降, the keeper of the ice cellars.
  900026: {
    wears: 'furs',
    dyes: [WHITE, INDIGO, SKY],
    arms: ['folded', 'folded'],
    style: WINGS,
    jaw: 'long',
    gaze: 'keen',
    mouth: 'rosebud',
    smile: 0,
  },
  // 谢无衣, a tailor.
  900027: {
    wears: 'vest',
    dyes: [INDIGO, SAND, MOSS],
    arms: ['down', 'chest'],
    holds: 'scissors',
    style: PIN,
    jaw: 'long',
    gaze: 'gentle',
    mouth: 'line',
    age: 0.5,
    beard: 0,
  },
  // 东方既白, an astronomer who sells breakfast.
  900028: {
    wears: 'open',
    dyes: [SKY, WHITE, INDIGO],
    pattern: 3,
    arms: ['folded', 'folded'],
    style: CROWN,
    jaw: 'oval',
    gaze: 'gentle',
    mouth: 'line',
    beard: 0,
  },
  // 罗千帆, a sailor.
  900031: {
    wears: 'vest',
    dyes: [WHITE, RED, AMBER],
    arms: ['hip', 'hip'],
    style: SCARF,
    skin: tanned,
    jaw: 'square',
    gaze: 'calm',
    mouth: 'grin',
    beard: 4,
  },
  // 蓝采薇, a tea picker.
  900032: {
    wears: 'apron',
    dyes: [INDIGO, MOSS, WHITE],
    arms: ['down', 'chest'],
    holds: 'tea',
    style: BRAID,
    hat: 'scarf',
    jaw: 'heart',
    gaze: 'round',
    mouth: 'grin',
  },
  // 吴铁口, a storyteller.
  900033: {
    wears: 'robe',
    dyes: [RED, SAND, INDIGO],
    arms: ['hip', 'up'],
    holds: 'foldingFan',
    style: CAP,
    jaw: 'round',
    gaze: 'merry',
    mouth: 'grin',
    beard: 1,
  },
  // 黎锦娘, a dyer.
  900034: {
    wears: 'petals',
    dyes: [JADE, SKY, INDIGO],
    arms: ['hip', 'chest'],
    holds: 'silk',
    style: ASIDE,
    jaw: 'oval',
    gaze: 'calm',
    mouth: 'smirk',
  },
  // 段飞白, a calligrapher.
  900035: {
    wears: 'open',
    dyes: [WHITE, RED, SKY],
    arms: ['behind', 'up'],
    holds: 'brush',
    style: RIBBON,
    jaw: 'firm',
    gaze: 'keen',
    mouth: 'smirk',
    beard: 0,
  },
  // 木玲珑, an inventor.
  900036: {
    wears: 'riding',
    dyes: [AMBER, JADE, SAND],
    arms: ['down', 'up'],
    holds: 'bird',
    style: EARS,
    jaw: 'round',
    gaze: 'round',
    mouth: 'grin',
    feature: 'glasses',
    mark: 3,
  },
  // 凤九歌, a singer.
  900037: {
    wears: 'veil',
    dyes: [RED, PLUM, AMBER],
    pattern: 2,
    arms: ['down', 'up'],
    holds: 'fan',
    style: WINGS,
    jaw: 'heart',
    gaze: 'keen',
    mouth: 'rosebud',
    feature: 'mole',
    mark: 0,
  },
  // 玄鹿先生, a wise old man.
  900066: {
    ...old,
    wears: 'open',
    dyes: [WHITE, MOSS, WHITE],
    pattern: 2,
    arms: ['down', 'out'],
    holds: 'crook',
    style: PIN,
    jaw: 'long',
    gaze: 'gentle',
    mouth: 'line',
    beard: 3,
  },
};

/** Looks of simulated players, by the name of their portrait. All are women, like the characters of real players. */
const neighbours: Readonly<Record<string, Part>> = {
  neighbour1: {
    wears: 'apron',
    dyes: [AMBER, RED, WHITE],
    arms: ['hip', 'chest'],
    holds: 'basket',
    style: LOOPS,
    jaw: 'round',
    gaze: 'round',
    mouth: 'grin',
    feature: 'rosy',
  },
  neighbour2: {
    wears: 'waistcoat',
    dyes: [MOSS, SAND, AMBER],
    arms: ['down', 'chest'],
    holds: 'tea',
    style: KNOT,
    jaw: 'round',
    gaze: 'gentle',
    mouth: 'rosebud',
    age: 0.5,
  },
  neighbour3: {
    wears: 'apron',
    dyes: [SAND, INDIGO, WHITE],
    arms: ['hip', 'chest'],
    holds: 'coin',
    style: BRAID,
    jaw: 'long',
    gaze: 'keen',
    mouth: 'smirk',
    feature: 'freckles',
    skin: tanned,
  },
  neighbour4: {
    wears: 'round',
    dyes: [PEACH, SKY, WHITE],
    arms: ['hip', 'down'],
    style: ASIDE,
    jaw: 'heart',
    gaze: 'merry',
    mouth: 'grin',
  },
  neighbour5: {
    wears: 'petals',
    dyes: [RED, AMBER, PEACH],
    arms: ['down', 'chest'],
    holds: 'blossom',
    style: EARS,
    jaw: 'round',
    gaze: 'round',
    mouth: 'grin',
  },
  neighbour6: {
    wears: 'coat',
    dyes: [INDIGO, WHITE, SAND],
    arms: ['folded', 'folded'],
    style: TAIL,
    jaw: 'oval',
    gaze: 'keen',
    mouth: 'smirk',
  },
  neighbour7: {
    wears: 'gown',
    dyes: [PLUM, AMBER, WHITE],
    arms: ['hip', 'chest'],
    holds: 'fan',
    style: WINGS,
    jaw: 'heart',
    gaze: 'calm',
    mouth: 'smirk',
    feature: 'mole',
  },
  neighbour8: {
    wears: 'skirt',
    dyes: [SKY, PEACH, WHITE],
    arms: ['down', 'chest'],
    holds: 'letter',
    style: CLOUD,
    jaw: 'oval',
    gaze: 'gentle',
    mouth: 'rosebud',
  },
  neighbour9: {
    wears: 'coat',
    dyes: [JADE, SAND, WHITE],
    arms: ['down', 'chest'],
    holds: 'book',
    style: KNOT,
    jaw: 'long',
    gaze: 'calm',
    mouth: 'rosebud',
    feature: 'glasses',
  },
  neighbour10: {
    ...old,
    wears: 'round',
    dyes: [INDIGO, MOSS, SAND],
    arms: ['down', 'out'],
    holds: 'crook',
    style: KNOT,
    jaw: 'oval',
    gaze: 'gentle',
    mouth: 'rosebud',
  },
  neighbour11: {
    wears: 'gown',
    dyes: [RED, INDIGO, AMBER],
    pattern: 2,
    arms: ['folded', 'folded'],
    style: CLOUD,
    jaw: 'oval',
    gaze: 'keen',
    mouth: 'rosebud',
    age: 0.5,
  },
  neighbour12: {
    wears: 'veil',
    dyes: [JADE, AMBER, PLUM],
    arms: ['down', 'down'],
    style: BRAID,
    jaw: 'heart',
    gaze: 'round',
    mouth: 'grin',
    skin: tanned,
  },
};

/** Poses for characters without a fixed look. `holds`: things for the hand on the right side of the picture. */
const bearings: readonly (readonly [arms: readonly [Arm, Arm], holds: readonly Holding[]])[] = [
  [['down', 'down'], []],
  [['folded', 'folded'], []],
  [['hip', 'down'], []],
  [
    ['down', 'chest'],
    ['fan', 'book', 'blossom', 'letter', 'tea', 'coin'],
  ],
  [
    ['hip', 'chest'],
    ['foldingFan', 'silk', 'scroll', 'wine'],
  ],
  [
    ['behind', 'chest'],
    ['foldingFan', 'scroll', 'book', 'brush'],
  ],
  [
    ['down', 'out'],
    ['bamboo', 'crook'],
  ],
];

const hers: readonly Wear[] = ['gown', 'skirt', 'coat', 'veil', 'petals', 'waistcoat', 'apron', 'round'];
const his: readonly Wear[] = ['robe', 'robe', 'open', 'vest', 'work', 'cloak'];

const cloth = (dye: number, trim: number, pattern: number, cut: number): Cloth => ({
  dye: dyes[dye],
  trim: dyes[trim],
  pattern,
  cut,
});

/**
 * Returns the look of a character, which is always the same for the same name.
 * `man` and `age` are used only if the character has no fixed sex or age.
 */
export function lookOf(name: string, man?: boolean, age?: number): Look {
  const chance = chanceOf(`person ${name}`);
  if (/^me\d*$/.test(name)) return playerIn(name, chance);
  const neighbour = neighbours[name];
  const part = neighbour ?? talents[name];
  const person = personOf(chance, neighbour ? false : man, part ? (part.age ?? 0.2) : age);
  if (!part) return strangerOf(chance, person);
  const { wears, dyes: numbers, pattern = 1 + chance.below(4), arms, holds, ...own } = part;
  return {
    person: { ...person, ornament: dyes[numbers[1]], ...own },
    wears,
    cloths: clothsOf(numbers, pattern),
    arms,
    holds,
  };
}

function clothsOf([main, second, third]: readonly [number, number, number], pattern: number): Look['cloths'] {
  return [cloth(main, second, pattern, 1), cloth(second, third, 1, 1), cloth(third, main, 0, 1)];
}

function strangerOf(chance: Chance, person: Person): Look {
  const wears = chance.pick(person.man ? his : hers);
  const [arms, things] = chance.pick(bearings);
  const [main, second, third] = [0, 1, 2].map(() => chance.below(dyes.length));
  const numbers = [main, second === main ? (second + 3) % dyes.length : second, third] as const;
  return {
    person,
    wears,
    cloths: clothsOf(numbers, chance.below(5)),
    arms: wears === 'veil' ? ['down', 'down'] : arms,
    holds: wears === 'veil' || !things.length ? undefined : chance.pick(things),
  };
}

/**
 * Returns the look for one of the player's portraits, such as "me2". They all show the same face, with different hair
 * and clothes.
 */
function playerIn(name: string, chance: Chance): Look {
  const number = Number(name.slice(2) || 1) - 1;
  const person = {
    ...playerFace(chanceOf('me')),
    style: number % 5,
    mark: number % 4,
    ornament: personOf(chance).ornament,
  };
  return { ...strangerOf(chance, person), person };
}
