/** Types into a field for tests, letter by letter, as a keyboard does. */
import type { TextInput } from '../text/TextInput';

export function type(input: TextInput, text: string) {
  input.focus = true;
  for (const letter of text) input.typed(input.text + letter);
}
