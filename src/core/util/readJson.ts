/** Reads a text that others wrote; one that is empty or no JSON gives the fallback. */
export function readJson<T>(text: string | null | undefined, fallback: T): T {
  try {
    return text ? (JSON.parse(text) ?? fallback) : fallback;
  } catch {
    return fallback;
  }
}
