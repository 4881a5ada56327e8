/** Reads answers of the platform's SDK, which are objects or JSON texts. */

/** Parses an answer of the platform's SDK. Returns it unchanged if it isn't a JSON text. */
export function readAnswer(answer: unknown): any {
  if (typeof answer !== 'string') return answer;
  try {
    return JSON.parse(answer);
  } catch {
    return answer;
  }
}
