/** Types text into a text field in tests, letter by letter. */
import type { TextInput } from '../text/TextInput';

export function type(input: TextInput, text: string) {
  input.focus = true;
  for (const letter of text) input.typed(input.text + letter);
}
