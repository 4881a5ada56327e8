/** Finds classes that may be loaded before the class that they extend. This happens if files import each other. */
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const subclass = /^(?:export )?(?:abstract )?class \w+(?:<.*>)? extends (\w+)/gm;

export function lateBases(files: readonly string[], importsIn: (source: string) => string[]): string[] {
  const known = new Set(files);
  const imports = new Map<string, string[]>();
  const bases = new Map<string, string[]>();
  for (const file of files) {
    const source = readFileSync(file, 'utf8');
    const pathOf = (from: string) => {
      const path = join(dirname(file), from);
      return [`${path}.ts`, `${path}/index.ts`].filter((place) => known.has(place));
    };
    const homeOf = (name: string) =>
      new RegExp(`^import [^;]*\\b${name}\\b[^;]* from '(\\..*)';`, 'm').exec(source)?.[1] ?? 'its own';
    imports.set(file, importsIn(source).flatMap(pathOf));
    bases.set(
      file,
      [...source.matchAll(subclass)].flatMap(([, name]) => pathOf(homeOf(name))),
    );
  }

  const problems = new Map<string, string>();
  // Simulates loading all files, each time with another file as the first one.
  for (const first of files) {
    const begun = new Set<string>();
    const done = new Set<string>();
    const load = (file: string) => {
      if (begun.has(file)) return;
      begun.add(file);
      imports.get(file)?.forEach(load);
      for (const base of bases.get(file) ?? []) if (!done.has(base)) problems.set(`${file} extends ${base}`, first);
      done.add(file);
    };
    load(first);
  }
  return [...problems].map(([what, first]) => `${what}, which is loaded too late if ${first} is loaded first`);
}
