/**
 * Furniture for the manor (家园), the house that players furnish: suits of matching pieces, and parts of the house. The
 * data tables and the placeholder pictures use these lists.
 */
import { ManorFurnitureType as Type } from '../../../src/model/manor/ManorEnum';
import type { PieceShape } from '../../../src/model/manor/pieceBox';

export interface Form extends PieceShape {
  /** Kind of furniture: an id in `FurnitureTypeRef`. */
  type: number;
  /** Factor for the prosperity that a piece of this form adds to the manor, and for the cost of making the piece. */
  worth: number;
}

const form = (type: number, gridWidth: number, gridHeight: number, tall: number, worth: number, isOnWall = false) => ({
  type,
  gridWidth,
  gridHeight,
  tall,
  isOnWall,
  worth,
});

/**
 * Forms of furniture. Every furniture set has one piece of each of the first twelve forms, and their order decides the
 * ids of the pieces. The other forms are parts of the house.
 */
export const forms = {
  plant: form(41, 2, 2, 190, 1),
  lamp: form(42, 1, 1, 130, 0.8),
  bed: form(51, 3, 4, 170, 2),
  table: form(52, 2, 3, 110, 1.2),
  chair: form(53, 1, 1, 84, 0.7),
  cabinet: form(54, 1, 3, 170, 1.4),
  screen: form(55, 1, 3, 150, 1.2),
  curio: form(56, 2, 2, 150, 1.8),
  rug: form(57, 4, 4, 0, 1),
  hang: form(61, 2, 2, 0, 0.9, true),
  floor: form(Type.Floor, 12, 12, 0, 1.5),
  wall: form(Type.Wall, 4, 4, 24, 1.5, true),

  stairs: form(Type.Stairs, 2, 2, 10, 1),
  view: form(Type.Background, 12, 12, 330, 2),
  gate: form(Type.CityGate, 7, 4, 330, 3),
  around: form(Type.CityWall, 5, 1, 170, 3),
  board: form(Type.BulletinBoard, 3, 1, 130, 2),
} satisfies Record<string, Form>;

export type FormName = keyof typeof forms;
/** The twelve forms of furniture that every furniture set contains. */
export const inSuits = Object.keys(forms).slice(0, 12) as FormName[];

export interface Suit {
  key: string;
  id: number;
  name: string;
  /** Quality of the pieces in this furniture set. */
  order: number;
  /** Names of the pieces in this furniture set, in the order of `inSuits`: plant, lamp, bed and so on. */
  pieces: readonly string[];
}

const names = (text: string) => text.split(' ');

export const suits: readonly Suit[] = [
  ['zhu', '竹里馆', 1, '青竹丛 竹笼灯 湘竹床 竹编案 小竹椅 竹书架 竹影屏 松下茶席 蒲草席 斗笠挂 青竹地 竹篱壁'],
  ['tang', '海棠春', 2, '海棠树 花瓣灯 海棠架子床 描花桌 绣墩 百宝柜 落花屏 花间秋千 芳菲毯 团扇挂 粉砖地 粉棠壁'],
  ['mo', '墨香斋', 3, '盆松 书灯 罗汉床 画案 圈椅 万卷架 山水屏 古琴台 棋纹毯 中堂字 墨砖地 素绢壁'],
  ['lian', '莲叶渡', 3, '碗莲缸 荷灯 荷风榻 莲台案 荷叶凳 水纹柜 莲池屏 金鱼缸 涟漪毯 鱼戏图 碧波地 水榭壁'],
  ['xi', '喜临门', 4, '石榴树 喜字灯 喜帐床 八仙桌 太师椅 描金柜 龙凤屏 大红鼓 双喜毯 喜字挂 红毡地 朱漆壁'],
  ['yue', '广寒宫', 4, '桂花树 圆月灯 云月床 银星案 月牙凳 星辰柜 望舒屏 浑天仪 云海毯 团月镜 星河地 夜蓝壁'],
  ['jin', '云锦阁', 5, '牡丹台 八角宫灯 凤栖床 金漆案 锦垫椅 金丝柜 孔雀屏 织锦机 云锦毯 如意挂 金砖地 锦缎壁'],
].map(([key, name, order, pieces], index) => ({
  key: String(key),
  id: index + 1,
  name: String(name),
  order: Number(order),
  pieces: names(String(pieces)),
}));

/** Parts of the house, such as gates and stairs, which belong to no furniture set. */
export const house: readonly (readonly [form: FormName, look: string, name: string, order: number])[] = [
  ['stairs', 'stone', '青石阶', 1],
  ['stairs', 'jade', '白玉阶', 3],
  ['view', 'cherry', '樱云满墙', 2],
  ['view', 'bamboo', '修竹绕舍', 2],
  ['view', 'lanterns', '灯火人家', 4],
  ['gate', 'wood', '青瓦门楼', 1],
  ['gate', 'red', '朱漆门楼', 4],
  ['around', 'white', '粉白围墙', 1],
  ['around', 'red', '宫红围墙', 4],
  ['board', 'wood', '木告示牌', 1],
  ['board', 'stone', '石刻告示', 3],
];

const [FIRST, HOUSE] = [420_000, 420_900];

export const pieceId = (suit: number, form: FormName) => FIRST + 100 * suit + inSuits.indexOf(form) + 1;
export const houseId = (look: string, form: FormName) =>
  HOUSE + house.findIndex((piece) => piece[0] === form && piece[1] === look) + 1;
