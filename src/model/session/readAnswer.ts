/** Reads what channels answer: records, or their JSON. */

/** An answer as a value; a text that is no JSON stays a text. */
export function readAnswer(answer: unknown): any {
  if (typeof answer !== 'string') return answer;
  try {
    return JSON.parse(answer);
  } catch {
    return answer;
  }
}
