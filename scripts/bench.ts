/** `npm run bench`: runs the measurements in `bench/`, and fails if a result is worse than its goal. */
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';

/** One result of a measurement. It has either a `ratio` or a `value`. */
interface Figure {
  name: string;
  /** How many times longer the code takes than the simplest possible code for the same work. */
  ratio?: number;
  /** Result in `unit`, if there is nothing to compare it with. */
  value?: number;
  unit?: string;
  /** Highest value that is allowed. Without a goal, the result is only printed. */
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
 * Runs each measurement in a process of its own, so that one can't slow down another. Repeats those that missed their
 * goal, because the machine may only have been busy. Returns how many have missed their goal twice.
 */
function measureAll() {
  const missed = names.filter(isMissed);
  if (missed.length > 0) console.log('\nMeasuring again what missed its goal:');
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
