/** Makes a text that players typed show as typed, wherever markup is read. */

const escapes: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
  '\\': '&#92;',
};

export function escapeMarkup(text: unknown): string {
  return String(text ?? '').replace(/[&<>"'\\]/g, (letter) => escapes[letter]);
}
