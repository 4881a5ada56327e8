/** Looks up names in the data tables, for pictures whose file name is only a number. */
import { preTables, singleTables, tables } from '../tables';
import { type Garment, garments } from '../tables/support/garments';

type Row = Record<string, unknown>;

const all = { ...preTables, ...tables, ...singleTables } as Record<string, readonly Row[] | undefined>;
const indexes = new Map<string, Map<string, Row>>();

function find(table: string, field: string, value: string): Row | undefined {
  const key = `${table}.${field}`;
  let index = indexes.get(key);
  if (!index) {
    index = new Map((all[table] ?? []).map((row) => [String(row[field]), row]));
    indexes.set(key, index);
  }
  return index.get(value);
}

const nameIn = (table: string, field: string, value: string) => find(table, field, value)?.name as string | undefined;

export function itemName(icon: string) {
  return nameIn('ItemRef', 'icon', icon) ?? nameIn('ItemRef', 'refId', icon);
}

/** Returns the feature that has this icon. */
export function functionOf(icon: string) {
  const row = find('FunctionOpenRef', 'icon', icon) ?? find('FunctionOpenRef', 'icon2', icon);
  return row as { refId: number; name: string } | undefined;
}

/** Texts on the signs of buildings on the main street, by the name of the picture. */
export const houses: Record<string, string> = {
  jsh: '百胜',
  bt: '百炼',
  aa: '四海',
  kz: '迎宾',
  bb: '千里',
  lc: '君山',
  sczl: '通宝',
  rcsc: '聚贤',
  xys: '如愿',
  jst: '锦绣',
  zhp: '万福',
  smt: '问天',
  wlcs: '财神',
  jjc: '雅集',
};

/** Returns the text on a building's sign. */
export function buildingName(picture: string) {
  return nameIn('BuildingRef', 'imgBuilding', picture) ?? houses[picture.replace('maincity_building_', '')];
}

/** Returns the name of a shop. The name of its picture ends in the shop's id. */
export function shopName(picture: string) {
  return nameIn('BuildingRef', 'refId', String(Number(/\d+$/.exec(picture)?.[0])));
}

/** Returns the name of the player title that has this icon. */
export function titleName(icon: string) {
  const title = find('DesignationRef', 'icon', icon);
  return title && nameIn('ItemRef', 'refId', String(title.designationRefId));
}

/** Returns the name of the portrait that players get with this item. */
export const portraitOf = (itemId: string) => find('AvatarRef', 'avatarRefId', itemId)?.icon as string | undefined;

const clothes = new Map(garments.map((garment) => [String(garment.refId), garment]));
/** Returns the data of a garment, such as its cut (variant of its type) and colour. */
export const clothingOf = (id: string): Garment | undefined => clothes.get(id);

/**
 * Returns true if a talent (staff member) or a soulmate is a man. Returns undefined if no data table contains the
 * character.
 */
export function isMan(icon: string): boolean | undefined {
  const row = find('TalentRef', 'imgTalentBg', icon) ?? find('SoulmateRef', 'icon', icon);
  return row && 'sex' in row ? Number(row.sex) === 1 : undefined;
}

/** Returns all values in a column of a data table. */
export function column(table: string, field: string): string[] {
  return (all[table] ?? []).map((row) => String(row[field] ?? '')).filter(Boolean);
}
