/** Who speaks in the story: the talents of the town, and those who have only their parts in it. */
import { TalentRef } from '../../talent';
import { companions } from '../companions';

interface Part {
  /** Whose portrait it is. */
  portrait?: string;
  /** A companion, with a figure of his own. */
  companion?: string;
}

const parts: Record<string, Part> = {
  ...Object.fromEntries(companions.map(({ id, name }) => [name, { companion: String(id) }])),
  青衫客: { companion: '2' },
};

export function castOf(name: string): Part {
  const talent = TalentRef.find((row) => row.name === name);
  const part = talent ? { portrait: talent.imgTalentBg } : parts[name];
  if (!part) throw new Error(`nobody in the story is called ${name}`);
  return part;
}

/** The head on a level's card. */
export function faceOf(name: string) {
  const { portrait, companion } = castOf(name);
  return portrait ?? `soulmate${companion}`;
}

export function talentCalled(name: string) {
  const talent = TalentRef.find((row) => row.name === name);
  if (!talent) throw new Error(`no talent is called ${name}`);
  return talent;
}
