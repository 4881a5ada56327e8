/** What TypeScript may use of the installer, which itself must run before there is any TypeScript. */
export function findBrowser(): string;
