/** Fills text patterns such as "yyyy-MM-dd hh:mm" with the fields of a date or of a duration. */
type Field = 'y' | 'M' | 'd' | 'h' | 'm' | 's' | 'q' | 'S';

/** By their letters in a pattern: M the month, m the minute, q the quarter, S the milliseconds. */
export type TimeFields = Partial<Record<Field, number | string>>;

/**
 * The first run of each letter is replaced, later ones stay: one letter gives the plain value, more give at least two
 * digits, of the year as many as there are letters, of the milliseconds the last two.
 */
export function fillPattern(pattern: string, fields: TimeFields): string {
  const filled = new Set<string>();
  return pattern.replace(/[yY]+|M+|d+|h+|m+|s+|q+|S+/g, (run) => {
    const letter = (run[0] === 'Y' ? 'y' : run[0]) as Field;
    const value = fields[letter];
    if (value === undefined || filled.has(letter)) return run;
    filled.add(letter);
    if (letter === 'y') return String(value).slice(-run.length);
    if (run.length === 1) return String(value);
    const padded = String(value).padStart(2, '0');
    return letter === 'S' ? padded.slice(-2) : padded;
  });
}

/** The fields of a date whose UTC fields read like the wall clock that is meant. */
export function dateFields(wall: Date) {
  const month = wall.getUTCMonth() + 1;
  return {
    y: String(wall.getUTCFullYear()),
    M: month,
    d: wall.getUTCDate(),
    h: wall.getUTCHours(),
    m: wall.getUTCMinutes(),
    s: wall.getUTCSeconds(),
    q: Math.ceil(month / 3),
    S: wall.getUTCMilliseconds(),
  };
}
