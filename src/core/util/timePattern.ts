/** Fills patterns such as "yyyy-MM-dd hh:mm" with the fields of a date or of a duration. */
type Field = 'y' | 'M' | 'd' | 'h' | 'm' | 's' | 'q' | 'S';

/** Values for the letters of a pattern. M is the month, m the minute, q the quarter, and S the milliseconds. */
export type TimeFields = Partial<Record<Field, number | string>>;

/**
 * Replaces the letters of a pattern with their values: "h" gives "5", and "hh" gives "05". The year gets as many digits
 * as it has letters, and "SS" gives the last two digits of the milliseconds. If a letter appears in several places,
 * only the first place is replaced.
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

/** Returns the fields of a date. Reads them with UTC methods, so shift the date to the right time zone first. */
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
