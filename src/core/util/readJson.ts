/** Parses JSON that may be invalid. Returns the fallback if the text is empty or can't be parsed. */
export function readJson<T>(text: string | null | undefined, fallback: T): T {
  try {
    return text ? (JSON.parse(text) ?? fallback) : fallback;
  } catch {
    return fallback;
  }
}
