/**
 * Sources of the attributes of talents (staff members), such as levels or vehicles, and the formula that adds them up.
 * An attribute is the sum of its base values, raised by the sum of the ratios, plus the added values. The server uses
 * this formula, too.
 */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { Lang } from '../../core/text/Lang';
import { FightAttributionVO } from './FightAttributionVO';

const { operate, minAtk, maxAtk, minHp, maxHp, crit, def, damageAdd, damageDel } = eAttributeType;

/**
 * Attributes that screens show in one line, such as lowest and highest attack. The first attribute identifies the
 * group.
 */
export const attributeGroups: readonly (readonly eAttributeType[])[] = [
  [operate],
  [minAtk, maxAtk],
  [minHp, maxHp],
  [crit],
  [def],
  [damageAdd],
  [damageDel],
];

const all = attributeGroups.map(([type]) => type);
const main = [operate, minAtk, minHp];
const notOperate = all.slice(1);

export type Source =
  | 'table'
  | 'level'
  | 'star'
  | 'aureole'
  | 'potential'
  | 'training'
  | 'fetters'
  | 'skills'
  | 'book'
  | 'zodiac'
  | 'soulmates'
  | 'soulmateCards'
  | 'vehicle'
  | 'pet'
  | 'wardrobe'
  | 'titles'
  | 'manor'
  | 'temple'
  | 'guild'
  | 'extra';

/** Attributes that a talent gets from each source, such as level or vehicle. A missing source gives nothing. */
export type Sources = Partial<Record<Source, FightAttributionVO | null | undefined>>;

/**
 * A source of attributes (such as the talent's level), its label on the screen, and the attribute groups that the
 * source raises. Screens don't list sources without a label.
 */
type Entry = readonly [source: Source, label: string, groups: readonly eAttributeType[]];

const baseSources: readonly Entry[] = [
  ['table', Lang.w45, all],
  ['level', Lang.w30, all],
  ['star', Lang.w31, all],
];

const ratioSources: readonly Entry[] = [
  ['star', Lang.w31, all],
  ['aureole', Lang.w32, all],
  ['potential', Lang.w46, all],
  ['soulmates', Lang.w33, all],
  ['fetters', Lang.w43, all],
  ['skills', Lang.w44, all],
  ['pet', Lang.w36, all],
  ['temple', Lang.w192, all],
  ['zodiac', Lang.kk12, all],
  ['guild', Lang.p48, all],
  ['manor', '', main],
  ['extra', '', all],
];

const addedSources: readonly Entry[] = [
  ['training', Lang.w34, main],
  ['aureole', Lang.w32, main],
  ['potential', Lang.w46, all],
  ['pet', Lang.w36, all],
  ['vehicle', Lang.w35, all],
  ['soulmates', Lang.w33, main],
  ['wardrobe', Lang.w37, all],
  ['book', Lang.w38, main],
  ['titles', Lang.w42, main],
  ['manor', Lang.w47, main],
  ['soulmateCards', Lang.w48, main],
  ['temple', Lang.w192, notOperate],
  ['zodiac', Lang.kk12, all],
  ['guild', Lang.p48, all],
  ['extra', '', all],
];

/**
 * How much each source, such as level or vehicle, gives to an attribute. Attack and health have two values: minimum and
 * maximum.
 */
export type Shares = Record<string, [number, number?]>;
/**
 * A talent's attributes in three parts: base values, ratios that raise the base values, and values that are added after
 * that. The keys are attribute types. The entries for `minAtk` and `minHp` also contain the maximum.
 */
export type PropDict = [Map<number, Shares>, Map<number, Shares>, Map<number, Shares>];

export function breakdown(sources: Sources): PropDict {
  return [sharesOf(sources, baseSources), sharesOf(sources, ratioSources, true), sharesOf(sources, addedSources)];
}

function sharesOf(sources: Sources, entries: readonly Entry[], ratio = false) {
  const shares = new Map<number, Shares>();
  for (const types of attributeGroups) {
    const group: Shares = {};
    for (const [source, label, groups] of entries) {
      if (!label || !groups.includes(types[0])) continue;
      group[label] = types.map((type) => sources[source]?.getFightAttrValue(type, ratio) ?? 0) as [number, number?];
    }
    shares.set(types[0], group);
  }
  return shares;
}

/**
 * For each group of attributes, three lists of sources. Sources in `base` give the base values, those in `ratio` raise
 * the base values by a ratio, and those in `added` are added at the end.
 */
const formulas = attributeGroups.map((types) => {
  const raising = (entries: readonly Entry[]) =>
    entries.filter(([, , groups]) => groups.includes(types[0])).map(([source]) => source);
  return { types, base: raising(baseSources), ratio: raising(ratioSources), added: raising(addedSources) };
});

/** Returns the final value of each attribute. */
export function totalOf(sources: Sources): FightAttributionVO {
  const total = new FightAttributionVO();
  for (const { types, base, ratio, added } of formulas) {
    for (const type of types) {
      const value = sumOf(sources, base, type) * (1 + sumOf(sources, ratio, type, true));
      total.setValue(type, value + sumOf(sources, added, type));
    }
  }
  return total;
}

function sumOf(sources: Sources, names: readonly Source[], type: eAttributeType, ratio = false) {
  let sum = 0;
  for (const name of names) sum += sources[name]?.getFightAttrValue(type, ratio) ?? 0;
  return sum;
}

/** Rounds a number down, but turns 28.9999999 into 29. Such numbers come from rounding errors. */
export const wholePart = (value: number) => Math.floor(value + 1e-6);

/** Returns an attribute as players see it. The power isn't part of `values`, so it is passed separately. */
export const shownValue = (attrType: number, power: number, values: FightAttributionVO) =>
  attrType === eAttributeType.power ? power : wholePart(values.getFightAttrValue(attrType));
