/** Types and short functions with which the files in `features/` describe their placeholder pictures. */
import type { Picture } from './catalogue';

/** Pictures by folder and file name. The names of PNG files are written without ".png". */
export type Pictures = Record<string, Record<string, Picture>>;

/**
 * Rule for all pictures whose path matches, except those listed in `Pictures`. `name` is the file name without its
 * ending.
 */
export type Rule = readonly [path: RegExp, picture: (name: string, path: string) => Picture];

/** Column of a data table that contains file names. In `path`, "*" stands for the name. */
export type Column = readonly [table: string, field: string, path: string];

/**
 * Paths that the client composes at runtime. "*" stands for the variable part, and the list contains all its values.
 */
export type Composed = Readonly<Record<string, readonly (string | number)[]>>;

export const is = (
  kind: string,
  width: number,
  height: number,
  look?: string,
  more: Partial<Picture> = {},
): Picture => ({ kind, width, height, look, ...more });

export const button = (look: string) => is('button', 200, 72, look, { grid: '24,40,24,40' });
export const smallButton = (look: string) => is('button', 132, 52, look, { grid: '18,28,18,28' });
export const choice = (look: string, width = 150, height = 60) =>
  is('choice', width, height, look, { grid: '20,24,20,24' });
export const tag = (look: string, width = 96, height = 34) => is('tag', width, height, look, { grid: '10,14,12,14' });
export const word = (look: string, width: number, height = 56) => is('word', width, height, look);
export const row = (look = '') => is('row', 620, 110, look, { grid: '24,24,24,24' });
export const item = (name: string, size = 80) => is('item', size, size, name);
export const sign = (look: string, size = 48) => is('sign', size, size, look);
export const star = (look: string, size = 36) => is('star', size, size, look);

export const numbered = (stem: string, count: number, picture: (n: string) => Picture) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`${stem}${index + 1}`, picture(String(index + 1))]));

const gradeColors = { SS: 'red', S: 'orange', A: 'purple', B: 'blue', C: 'green' };
export const grades = (stem: string, nameOf: (grade: string) => string) =>
  Object.fromEntries(
    Object.entries(gradeColors).map(([grade, color]) => [stem + nameOf(grade), word(`${color}:${grade}`, 80, 80)]),
  );

/** Returns the last digit in a name, or "1" if there is none. */
export const lastNumber = (name: string) => /(\d)\D*$/.exec(name)?.[1] ?? '1';
