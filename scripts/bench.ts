/** `npm run bench`: measures side by side, each file in a process of its own; ends with 1 where a goal is missed. */
import { spawnSync } from 'node:child_process';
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

const ENDING = '.bench.ts';
const only = process.argv[2] ?? '';
const names = readdirSync('bench')
  .filter((file) => file.endsWith(ENDING) && file.includes(only))
  .map((file) => file.slice(0, -ENDING.length));
const [alone] = names.length === 1 ? names : names.filter((name) => name === only);

process.exit((alone ? await measure(alone) : measureAll()) ? 1 : 0);

/**
 * What one has loaded and left behind would slow the next. A busy minute of the machine looks like slow code: what
 * misses is measured again.
 */
function measureAll() {
  const missed = names.filter(isMissed);
  if (missed.length > 0) console.log('\nmeasured again:');
  return missed.filter(isMissed).length;
}

function isMissed(name: string) {
  return spawnSync(process.execPath, [...process.execArgv, process.argv[1], name], { stdio: 'inherit' }).status !== 0;
}

async function measure(file: string) {
  const { figures } = (await import(`../bench/${file}${ENDING}`)) as { figures: () => Promise<Figure[]> };
  let missed = 0;
  for (const { name, ratio, value = ratio ?? 0, unit = ratio === undefined ? '' : ' ×', goal } of await figures()) {
    const isMissed = goal !== undefined && value > goal;
    if (isMissed) missed++;
    const wanted = goal === undefined ? '' : `goal ${goal}${unit}${isMissed ? '  MISSED' : ''}`;
    console.log(`${name.padEnd(72)} ${`${Math.round(value * 100) / 100}${unit}`.padStart(12)}   ${wanted}`);
  }
  return missed;
}
