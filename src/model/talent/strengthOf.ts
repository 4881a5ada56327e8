/** Calculates the power and attributes of the player's talents (staff members). */
import type { FightAttributionVO } from './FightAttributionVO';
import { type SharedSources, sharedSources, sourcesOf } from './sourcesOf';
import type { TalentInfoVO } from './TalentInfoVO';
import { TalentProxy } from './TalentProxy';
import { talentRules } from './talentRules';
import { totalOf } from './talentSources';

interface Strength {
  power: number;
  values: FightAttributionVO;
}

/** Results cached while `calculateTogether` runs. Null at all other times, because the power of talents can change. */
let kept: { shared?: SharedSources; talents: Map<TalentInfoVO, Strength> } | null = null;

/**
 * Runs `calculate`, and caches the power of talents meanwhile. `calculate` must not change anything that affects power.
 */
export function calculateTogether<T>(calculate: () => T): T {
  if (kept) return calculate();
  kept = { talents: new Map() };
  try {
    return calculate();
  } finally {
    kept = null;
  }
}

export function commonSources(): SharedSources {
  if (kept?.shared) return kept.shared;
  const shared = sharedSources(TalentProxy.re.talentInfoVOs);
  if (kept) kept.shared = shared;
  return shared;
}

export function strengthOf(talent: TalentInfoVO): Strength {
  const known = kept?.talents.get(talent);
  if (known) return known;
  const values = totalOf(sourcesOf(talent, commonSources()));
  const strength = { power: talentRules().power(talent, values), values };
  kept?.talents.set(talent, strength);
  return strength;
}
