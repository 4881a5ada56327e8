/**
 * Data tables of the zodiac (生肖守护): twelve signs, each with a skill tree (board) for every country. Players upgrade its
 * nodes (points) to strengthen that country's talents (staff members).
 */
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eAttributeType } from '../../src/core/defs/eAttributeType';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type {
  ZodiacCountryRef as Board,
  ZodiacPointEffectRef as Effect,
  ZodiacPointRef as Point,
  ZodiacRef as Sign,
} from '../../src/model/zodiac/ZodiacMgr';
import { stands } from './support/functions';
import { STAR_CORE, ZODIAC_JADE } from './support/growth';
import { givenBy, item } from './support/itemRows';
import { stack } from './support/stacks';

export const keys = { ZodiacPointRef: ['refId', 'pointRefId'], ZodiacPointEffectRef: ['refId', 'level'] };

/** Points on the zodiac boards can be upgraded with jade up to this level. Higher levels cost star cores. */
const JADE_LEVELS = 3;
const LAST_LEVEL = 5;
const { minAtk, maxAtk, minHp, maxHp, crit, def } = eAttributeType;

const signs = [
  ['子鼠', '守仓'],
  ['丑牛', '负重'],
  ['寅虎', '镇宅'],
  ['卯兔', '迎春'],
  ['辰龙', '行雨'],
  ['巳蛇', '藏珠'],
  ['午马', '踏云'],
  ['未羊', '献瑞'],
  ['申猴', '摘星'],
  ['酉鸡', '司晨'],
  ['戌犬', '守夜'],
  ['亥猪', '聚福'],
];

/**
 * Points on the board of a zodiac sign, in the order in which players unlock them. Upgrades of a point increase the
 * attributes in `gives`.
 */
const points = [
  {
    name: '启',
    pos: [110, 330],
    gives: [
      [minHp, 20],
      [maxHp, 25],
    ],
  },
  {
    name: '承',
    pos: [210, 190],
    gives: [
      [minAtk, 4],
      [maxAtk, 5],
    ],
  },
  { name: '转', pos: [330, 300], gives: [[crit, 4]] },
  {
    name: '合',
    pos: [430, 150],
    gives: [
      [minHp, 30],
      [maxHp, 35],
    ],
  },
  { name: '通', pos: [540, 270], gives: [[def, 4]] },
  {
    name: '圆',
    pos: [610, 120],
    gives: [
      [minAtk, 6],
      [maxAtk, 8],
    ],
  },
] satisfies { name: string; pos: [number, number]; gives: [number, number][] }[];

export const ZodiacRef: Sign[] = signs.map(([beast, deed], index) => ({
  refId: index + 1,
  name: `${beast}·${deed}`,
  type: 2,
  icon: `sign_${index + 1}`,
  unlock: index ? 2 : 0,
}));

export const ZodiacCountryRef: Board[] = ZodiacRef.flatMap(({ refId, icon }) =>
  [1, 2, 3, 4].map((country) => ({ refId: 10 * refId + country, zodiacId: refId, country, icon: `${icon}_board` })),
);

/**
 * Returns the id under which `ZodiacPointEffectRef` lists the levels of a point (node of a skill tree). All four skill
 * trees of a zodiac sign use the same levels.
 */
const effectId = (zodiacId: number, point: number) => 10 * zodiacId + point;

export const ZodiacPointRef: Point[] = ZodiacCountryRef.flatMap(({ refId, zodiacId }) =>
  points.map(({ name, pos }, index) => ({
    refId,
    pointRefId: index + 1,
    name,
    type: 1 + (index % 2),
    pos: pos as [number, number],
    prePointLevel: index ? `${index}_1` : '0_0',
    nextPointRefId: index + 1 < points.length ? [index + 2] : [],
    effectId: effectId(zodiacId, index + 1),
  })),
);

export const ZodiacPointEffectRef: Effect[] = ZodiacRef.flatMap(({ refId: zodiacId }) =>
  points.flatMap(({ gives }, index) =>
    Array.from({ length: LAST_LEVEL + 1 }, (_, level) => ({
      refId: effectId(zodiacId, index + 1),
      level,
      effect: level ? gives.map(([type, value]): [number, number, number] => [type, value * level * zodiacId, 0]) : [],
      cost: level < LAST_LEVEL ? stack(level < JADE_LEVELS ? ZODIAC_JADE : STAR_CORE, zodiacId * (level + 1)) : '',
    })),
  ),
);

export const ItemRef = [
  item(ZODIAC_JADE, '生肖玉', '十二生肖各刻一面的古玉，嵌入星盘，一国门客皆受其佑。', 5, {
    obtainMethod: givenBy(eGetWay.Daily_Task, eGetWay.Arena_Shop),
  }),
  item(STAR_CORE, '星核', '坠星里未冷的那一点光，可让星位臻于圆满。', 6, { obtainMethod: givenBy(eGetWay.Climbing) }),
];

export const FunctionOpenRef = [stands(eFnId.Zodiac, { name: '生肖守护' })];

export const ResultCodeRef: Result[] = [
  { refId: 7170, tip: '此处尚未解锁' },
  { refId: 7171, tip: '已升至最高级' },
];
