/** Writes records of the server as JSON, which has no word for their 64-bit values: they become texts. */
export function toJson(value: unknown): string {
  return JSON.stringify(value, (_, part) => (typeof part === 'bigint' ? String(part) : part));
}
