/**
 * Checks a name from the web page's address before it becomes part of a path, so that it can't lead to another folder.
 * Returns `otherwise` if the name isn't safe.
 */
export function safeName(asked: unknown, otherwise: string): string {
  const name = String(asked ?? '');
  return /^[\w.-]+$/.test(name) && !name.includes('..') ? name : otherwise;
}
