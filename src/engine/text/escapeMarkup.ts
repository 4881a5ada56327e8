/** Escapes text that players have typed, so that labels with markup show it unchanged. */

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
