/** Finds the pictures of those who speak in dialogues: talents (staff members) and soulmates. */
import { TalentRef } from '../../talent';
import { companions } from '../companions';

interface Part {
  /** Name of the portrait, if the speaker is a talent. */
  portrait?: string;
  /** Id of the soulmate, if the speaker is one. */
  companion?: string;
}

const parts: Record<string, Part> = {
  ...Object.fromEntries(companions.map(({ id, name }) => [name, { companion: String(id) }])),
  // Name that dialogues use for this soulmate before he introduces himself.
  青衫客: { companion: '2' },
};

export function castOf(name: string): Part {
  const talent = TalentRef.find((row) => row.name === name);
  const part = talent ? { portrait: talent.imgTalentBg } : parts[name];
  if (!part) throw new Error(`nobody in the story is called ${name}`);
  return part;
}

/** Returns the name of the picture with this person's head, which is shown on the card of a story stage. */
export function faceOf(name: string) {
  const { portrait, companion } = castOf(name);
  return portrait ?? `soulmate${companion}`;
}

export function talentCalled(name: string) {
  const talent = TalentRef.find((row) => row.name === name);
  if (!talent) throw new Error(`no talent is called ${name}`);
  return talent;
}
