/** Names from the page's address that become parts of paths: letters, digits, ".", "-" and "_" only, and no way out of the folder. */
export function safeName(asked: unknown, otherwise: string): string {
  const name = String(asked ?? '');
  return /^[\w.-]+$/.test(name) && !name.includes('..') ? name : otherwise;
}
