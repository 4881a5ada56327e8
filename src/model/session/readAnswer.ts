/** Reads answers of the platform's SDK, which are objects or JSON texts. */

/** Returns the parsed answer. Texts that aren't JSON are returned unchanged. */
export function readAnswer(answer: unknown): any {
  if (typeof answer !== 'string') return answer;
  try {
    return JSON.parse(answer);
  } catch {
    return answer;
  }
}
