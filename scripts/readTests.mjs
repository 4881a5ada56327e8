/** Reads the tests' bundle in each process of a run. What the first of them has compiled is kept for all that follow. */
import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { Script } from 'node:vm';

let script;
let compiled;

/** All tests of the bundle in `folder`, by their files. */
export function readTests(folder) {
  compiled = `${folder}/compiled`;
  script = new Script(readFileSync(`${folder}/tests.script`, 'utf16le'), {
    filename: `${folder}/tests.js`,
    cachedData: existsSync(compiled) ? readFileSync(compiled) : undefined,
  });
  return script.runInThisContext()((library) => import(library));
}

export function keepCompiled() {
  if (existsSync(compiled)) return;
  const draft = `${compiled}.${process.pid}`;
  writeFileSync(draft, script.createCachedData());
  renameSync(draft, compiled);
}
