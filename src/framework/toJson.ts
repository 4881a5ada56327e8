/** Converts a value to JSON. 64-bit integers become texts, because JSON doesn't support them. */
export function toJson(value: unknown): string {
  return JSON.stringify(value, (_, part) => (typeof part === 'bigint' ? String(part) : part));
}
