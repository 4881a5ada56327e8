/**
 * Reads the bundle of all test files. Each test process does this, and the first one saves the compiled code for the
 * others.
 */
import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { Script } from 'node:vm';

let script;
let compiled;

/** Returns a function for each test file of the bundle in `folder`. */
export function readTests(folder) {
  compiled = `${folder}/compiled`;
  script = new Script(readFileSync(`${folder}/tests.script`, 'utf16le'), {
    filename: `${folder}/tests.js`,
    cachedData: existsSync(compiled) ? readFileSync(compiled) : undefined,
  });
  return script.runInThisContext()((library) => import(library));
}

/** Saves the compiled code, unless another process has already done so. */
export function keepCompiled() {
  if (existsSync(compiled)) return;
  const draft = `${compiled}.${process.pid}`;
  writeFileSync(draft, script.createCachedData());
  renameSync(draft, compiled);
}
