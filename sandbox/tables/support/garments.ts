/**
 * All garments of the sandbox, with their names, shapes, colours and styles. Their placeholder pictures are drawn from
 * this data.
 */

/** Names of the cuts of each garment type. A cut is a variant of the type, such as a pleated skirt. */
export const cuts: Readonly<Record<number, readonly string[]>> = {
  1: ['云髻', '双环髻', '飞仙髻', '堕马髻', '三叠髻', '垂鬟', '长辫', '高马尾'],
  2: ['胭脂妆', '斜红妆', '晓霞妆', '泪痣妆'],
  3: ['梅钿', '莲钿', '焰钿', '珠钿', '蝶钿'],
  4: ['交领衫', '窄袖襦', '半臂', '琵琶袖袄', '对襟短衫', '抹胸'],
  5: ['褶裙', '齐胸裙', '马面裙', '鱼尾裙', '叠瓣裙', '灯笼裤'],
  6: ['深衣', '流仙裙', '圆领袍', '胡旋裙', '礼服', '旗装'],
  7: ['褙子', '大袖衫', '斗篷', '比甲'],
  8: ['披帛', '云肩', '羽巾', '流苏帔'],
  9: ['簪花', '花环', '凤冠', '发带', '帷帽', '玉梳', '步摇'],
  10: ['耳坠', '耳环', '珠珰', '羽坠'],
  11: ['璎珞', '珠链', '长命锁', '毛领'],
  12: ['团扇', '纸伞', '花篮', '书卷', '提灯', '玉笛', '长剑'],
  13: ['绣鞋', '云头履', '短靴', '木屐'],
  14: ['罗袜', '绑腿', '花袜'],
  15: ['明月', '花树', '画屏', '竹影', '云阶', '花窗'],
  16: ['宫绦', '香囊', '玉禁步', '锦囊'],
  21: ['落花', '玉兔', '狸奴', '莲灯', '流萤', '仙鹤'],
};

export interface Garment {
  refId: number;
  name: string;
  type: number;
  /** Variant of the garment type: an index in `cuts`. */
  cut: number;
  /** Colour of the cloth: an index in `dyes` (`palette.ts`). */
  dye: number;
  /** Colour of the trimmings: an index in `dyes` (`palette.ts`). */
  trim: number;
  /** Number of the pattern on the cloth; 0 for none. */
  pattern: number;
  /** Quality from 1 to 6, where 6 is the best. */
  quality: number;
  /** Occasion or theme that the garment fits, such as a wedding (`ClothingLabelRef`). */
  label: number;
  /** Ids of the garment's styles (`ClothingStyleRef`), the strongest first. */
  styles: readonly number[];
  /** Id of the suit or group that contains the garment. */
  collection: number;
}

export interface Collection {
  id: number;
  name: string;
  quality: number;
  /** Tab of the suit list that shows this suit; 0 if the garments aren't a suit. */
  kind: number;
  garments: Garment[];
}

/** Garment types by the letter that stands for them in `Row`. */
const letters: Readonly<Record<string, number>> = {
  h: 1,
  m: 2,
  f: 3,
  t: 4,
  b: 5,
  d: 6,
  c: 7,
  p: 8,
  j: 9,
  e: 10,
  n: 11,
  w: 12,
  s: 13,
  k: 14,
  v: 15,
  g: 16,
  x: 21,
};

/**
 * Suit or group of garments in one line. `pieces` has a letter and a digit for each garment: "h2" is the type "h"
 * (hairstyles) with the cut 2.
 */
type Row = readonly [
  name: string,
  quality: number,
  kind: number,
  cloth: readonly [dye: number, trim: number, pattern: number],
  label: number,
  styles: readonly [number, number],
  pieces: string,
];

/** Plain clothes for every occasion. New players have all of them. */
const everyday: readonly Row[] = [
  ['柳芽', 1, 0, [7, 6, 4], 2, [3, 1], 'h5 t1 b0 s0 j3 w2 e0'],
  ['墨香', 1, 0, [8, 2, 0], 3, [7, 1], 'h0 t0 b2 s1 j5 w3 g2'],
  ['市声', 1, 0, [5, 0, 3], 8, [5, 8], 'h1 t4 b5 s2 j0 g3 k1'],
  ['初宴', 2, 0, [0, 6, 1], 1, [2, 4], 'h4 d0 s1 j6 n0 e2 m0'],
  ['行路', 1, 0, [2, 5, 0], 5, [6, 12], 'h7 t1 b5 s2 j3 w6 k1'],
  ['围炉', 2, 0, [3, 9, 2], 12, [10, 4], 'h3 t3 b2 s2 c2 n3 k0'],
  ['踏歌', 2, 0, [4, 8, 1], 4, [8, 9], 'h2 t5 b1 s0 p0 e3 f0'],
  ['听雨', 2, 0, [1, 9, 2], 11, [11, 7], 'h3 d1 s3 j5 w1 g0 f3'],
];

const suits: readonly Row[] = [
  ['桃夭', 3, 1, [4, 0, 1], 2, [5, 3], 'h1 t4 b4 s0 j1 w2 x0'],
  ['听荷', 3, 1, [1, 4, 4], 11, [7, 9], 'h3 t0 b1 s1 j0 w0 f1'],
  ['枫信', 3, 1, [5, 0, 4], 2, [8, 10], 'h6 t1 b2 s2 c0 j3 n1'],
  ['雪霁', 3, 1, [9, 2, 3], 12, [10, 1], 'h5 t3 b2 s2 c2 n3 j6'],
  ['茶烟', 3, 2, [7, 5, 0], 3, [1, 7], 'h0 t0 b0 s3 c3 j5 g2'],
  ['画堂', 3, 2, [6, 2, 2], 11, [11, 4], 'h4 d0 s1 j6 w3 e0 v2'],
  ['采薇', 3, 2, [7, 4, 1], 8, [3, 5], 'h5 t2 b0 s0 j3 w2 k2'],
  ['折柳', 3, 3, [8, 7, 4], 5, [6, 1], 'h7 d2 s2 j3 w5 g0 k1'],
  ['胡姬', 3, 4, [0, 5, 3], 9, [8, 9], 'h6 t5 b5 s2 j3 p3 e1 m1'],
  ['红豆', 3, 5, [0, 9, 3], 7, [5, 10], 'h1 t4 b0 s0 j0 n2 g1'],
  ['浣月', 4, 1, [8, 9, 2], 6, [9, 7], 'h2 d1 s1 j6 p0 e0 v0'],
  ['丹桂', 4, 1, [6, 5, 1], 10, [2, 7], 'h4 t3 b2 s1 c0 j1 w4'],
  ['棠梨', 4, 1, [9, 4, 1], 2, [1, 5], 'h3 t4 b1 s0 j0 p1 f0 x0'],
  ['青简', 4, 2, [1, 6, 0], 3, [11, 1], 'h0 d0 s1 j5 w3 g2 v3'],
  ['琴心', 4, 2, [3, 8, 2], 4, [7, 11], 'h3 d1 s0 j6 w5 e2 n1'],
  ['惊鸿', 4, 4, [4, 3, 4], 4, [9, 3], 'h2 t5 b3 s0 p0 j2 m2 e3'],
  ['孤舟', 4, 3, [2, 9, 0], 5, [6, 11], 'h7 d2 s3 c2 j4 w1 g0'],
  ['惊蛰', 4, 3, [7, 0, 3], 5, [12, 6], 'h6 t1 b5 s2 c3 j3 w6 k1'],
  ['金错', 4, 5, [5, 2, 3], 1, [2, 8], 'h4 d5 s1 j6 n0 w0 e1'],
  ['火树', 4, 5, [0, 6, 2], 10, [8, 12], 'h1 t2 b4 s0 j1 w4 x3 m1'],
  ['霓裳', 5, 4, [3, 4, 2], 4, [8, 2], 'h2 d3 s1 j2 p2 n0 m2 f2'],
  ['凌波', 5, 4, [8, 1, 2], 6, [9, 1], 'h2 d1 s0 j6 p0 w5 f1 v4'],
  ['鹤归', 5, 4, [9, 0, 0], 6, [1, 11], 'h0 t0 b3 s1 c1 j5 x5 v4'],
  ['楼兰', 5, 3, [6, 0, 3], 9, [12, 8], 'h6 d3 s2 j4 p3 e1 n2 m3'],
  ['将星', 5, 3, [0, 2, 0], 5, [6, 4], 'h7 d5 s2 c2 j2 w6 g2'],
  ['瑶台', 5, 1, [1, 9, 1], 6, [7, 9], 'h2 t0 b4 s1 c1 j1 v5 x4'],
  ['梅妃', 5, 5, [4, 9, 1], 12, [10, 7], 'h4 t3 b2 s0 c2 n3 f0 j0 v1'],
  ['凤仪', 6, 5, [0, 5, 2], 7, [2, 4], 'h4 d4 s1 j2 p1 n0 e2 f2 v2'],
  ['星汉', 6, 4, [2, 8, 3], 6, [12, 9], 'h2 d1 s0 j2 p2 e3 f3 v0 x4'],
  ['山海', 6, 3, [1, 5, 2], 10, [12, 11], 'h6 d4 s1 c1 j2 w4 x5 v3'],
];

/** Dream suits (织梦阁, 云想阁). Players buy them piece by piece, and a complete suit opens the next one. */
const dreams: readonly Row[] = [
  ['华筵', 3, 5, [0, 5, 1], 1, [2, 4], 'h4 d4 s1 j6 n0 e0 w0'],
  ['蝶梦', 4, 4, [4, 8, 4], 6, [9, 3], 'h2 d1 s0 j1 p0 f4 x0'],
  ['琉璃', 5, 1, [1, 9, 2], 4, [7, 9], 'h1 t0 b1 s0 j6 p2 e2 v0'],
  ['长夜', 6, 3, [2, 6, 3], 5, [11, 6], 'h7 d2 s2 j2 c2 w6 g2 v4'],
  ['云裳', 4, 4, [9, 1, 2], 4, [1, 9], 'h3 d3 s0 j5 p2 e3 x5'],
  ['朝霞', 5, 1, [4, 5, 1], 2, [8, 5], 'h6 t4 b3 s0 j1 p1 n1 v1'],
  ['青鸾', 6, 2, [7, 6, 4], 6, [12, 7], 'h2 t0 b4 s1 j2 c1 e3 v4'],
];

/** Suits that players win at the wish tree (许愿树). */
const wishes: readonly Row[] = [
  ['花信', 3, 1, [4, 7, 1], 2, [5, 3], 'h5 t1 b4 s0 j1 w2 x0'],
  ['铃音', 3, 4, [6, 3, 3], 4, [8, 9], 'h1 t4 b1 s1 j3 e1 m1'],
  ['月笺', 4, 2, [8, 2, 2], 3, [11, 1], 'h3 d1 s0 j5 w3 e2 v0'],
  ['逐萤', 4, 4, [7, 3, 4], 10, [12, 3], 'h2 t2 b3 s1 j4 w4 x4'],
  ['如愿', 5, 5, [0, 6, 4], 7, [2, 5], 'h4 d3 s1 j2 p1 n0 e0 v1'],
  ['天灯', 5, 4, [5, 9, 1], 6, [10, 8], 'h6 t0 b4 s0 j6 p2 w4 x3'],
];

/** Seasonal suits that players win in the clothing activity (节气华裳). */
const seasons: readonly Row[] = [
  ['谷雨', 5, 5, [7, 4, 1], 2, [3, 9], 'h2 t3 b4 s0 c1 j1 p1 n3 f0'],
  ['白露', 4, 2, [8, 9, 2], 3, [7, 11], 'h3 d1 s0 j5 w1 e2 v0'],
  ['冬至', 4, 1, [0, 9, 3], 12, [10, 1], 'h5 t3 b2 s2 c2 n3 j6'],
];

/** Suit that players win at the magpie tree (鹊桥许愿). */
const magpies: readonly Row[] = [['鹊桥', 6, 5, [3, 6, 3], 6, [12, 9], 'h4 d4 s1 c1 j2 p2 n0 e3 f2 v0']];

/** Suit that players get piece by piece in the club for paying players (贵客雅集). */
const elites: readonly Row[] = [['锦衣', 5, 5, [6, 2, 2], 1, [2, 4], 'h4 d4 s1 c1 j2 n0 e2']];

/** Suits that players win at the observatory (观星), one for each of its themes. */
const stars: readonly Row[] = [
  ['灼华', 5, 1, [4, 9, 1], 2, [5, 3], 'h4 d1 s0 j1 p0 n0 f0 x0'],
  ['芙蕖', 5, 1, [1, 4, 4], 11, [7, 9], 'h2 t0 b4 s1 j0 p2 e2 v0'],
  ['霜叶', 5, 3, [5, 0, 4], 5, [8, 10], 'h6 t4 b1 s2 j4 c1 n1 v1'],
  ['玉尘', 5, 1, [9, 8, 3], 12, [10, 1], 'h5 d0 s2 j6 c2 n3 e1 f2'],
  ['沧月', 5, 4, [2, 8, 2], 6, [9, 7], 'h3 d1 s0 j5 p2 e3 w5 v0'],
  ['鸣沙', 5, 3, [6, 5, 3], 9, [12, 8], 'h6 t5 b5 s2 j3 p3 e1 m1'],
  ['星渡', 5, 4, [3, 8, 3], 6, [12, 9], 'h2 d3 s1 j2 p1 e3 f4 v4'],
  ['幽篁', 5, 2, [7, 1, 2], 3, [11, 1], 'h0 t0 b3 s3 j5 c3 w5 x4'],
];

/** Groups of single garments, which belong to no suit. */
const singles: readonly Row[] = [
  ['素日', 1, 0, [9, 6, 0], 8, [1, 7], 'h0 p0 c0 x2'],
  ['春衫', 2, 0, [4, 7, 1], 2, [3, 9], 'h5 c3 v1 x1 m0'],
  ['夜市', 3, 0, [5, 3, 3], 10, [8, 12], 'h1 w4 v5 x3 m3'],
  ['远游', 3, 0, [2, 6, 4], 9, [6, 12], 'h6 c2 w1 v4 x5'],
  ['闲庭', 4, 0, [7, 8, 2], 11, [11, 1], 'h3 c1 w0 v3 x4 f4'],
  ['良辰', 4, 0, [0, 4, 1], 7, [2, 5], 'h4 p1 w2 v0 x0 f4'],
];

// Id of the first suit or group in each of the lists above. The others in a list have the ids that follow.
const EVERYDAY = 1;
const SINGLES = 12;
/** Id of the suit in the club for paying players. The client's screen for the club expects this id. */
const ELITES = 61;
const SUITS = 101;
const WISHES = 201;
const SEASONS = 301;
const MAGPIES = 321;
const STARS = 221;
/**
 * Index of the first dream suit that the cloud pavilion (云想阁) sells. The dream pavilion (织梦阁) sells the suits before
 * it.
 */
const OF_CLOUDS = 4;

function collect(first: number) {
  return ([name, quality, kind, [dye, trim, pattern], label, styles, pieces]: Row, index: number): Collection => {
    const id = first + index;
    const garments = pieces.split(' ').map((piece) => {
      const type = letters[piece[0]];
      const cut = Number(piece[1]);
      const refId = 500_000 + type * 1000 + id;
      return {
        refId,
        name: name + cuts[type][cut],
        type,
        cut,
        dye,
        trim,
        pattern,
        quality,
        label,
        styles,
        collection: id,
      };
    });
    return { id, name, quality, kind, garments };
  };
}

export const everydayClothes = everyday.map(collect(EVERYDAY));
const dreamSuits = dreams.map(collect(SUITS + suits.length));
export const suitsOfDreams = dreamSuits.slice(0, OF_CLOUDS);
export const suitsOfClouds = dreamSuits.slice(OF_CLOUDS);
export const suitsOfWishes = wishes.map(collect(WISHES));
export const suitsOfSeasons = seasons.map(collect(SEASONS));
export const [magpieSuit] = magpies.map(collect(MAGPIES));
export const [eliteSuit] = elites.map(collect(ELITES));
export const suitsOfStars = stars.map(collect(STARS));
export const suitsOfClothes = [
  ...suits.map(collect(SUITS)),
  ...dreamSuits,
  ...suitsOfWishes,
  ...suitsOfSeasons,
  magpieSuit,
  eliteSuit,
  ...suitsOfStars,
];
export const singleClothes = singles.map(collect(SINGLES));

export const garments: readonly Garment[] = [...everydayClothes, ...singleClothes, ...suitsOfClothes].flatMap(
  (collection) => collection.garments,
);

/** Ids of the garments that new players have. */
export const newcomersClothes: readonly number[] = [...everydayClothes, singleClothes[0]].flatMap((collection) =>
  collection.garments.map(({ refId }) => refId),
);
