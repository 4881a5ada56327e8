/** `npm run bench`: measures side by side in one run; ends with 1 where a goal is missed. */
import { readdirSync } from 'node:fs';

interface Figure {
  name: string;
  /** Against the bare thing measured beside it. */
  ratio?: number;
  /** Or a value of its own. */
  value?: number;
  unit?: string;
  /** The most it may be; without one the figure is only shown. */
  goal?: number;
}

const only = process.argv[2];
let missed = 0;
for (const file of readdirSync('bench').filter(
  (name) => name.endsWith('.bench.ts') && (!only || name.includes(only)),
)) {
  const { figures } = (await import(`../bench/${file}`)) as { figures: () => Promise<Figure[]> };
  for (const { name, ratio, value = ratio ?? 0, unit = ratio === undefined ? '' : ' ×', goal } of await figures()) {
    const isMissed = goal !== undefined && value > goal;
    if (isMissed) missed++;
    const wanted = goal === undefined ? '' : `goal ${goal}${unit}${isMissed ? '  MISSED' : ''}`;
    console.log(`${name.padEnd(64)} ${`${Math.round(value * 100) / 100}${unit}`.padStart(12)}   ${wanted}`);
  }
}
process.exit(missed ? 1 : 0);
