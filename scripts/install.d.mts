/** Types of `install.mjs`. That file isn't written in TypeScript, because it runs before TypeScript is installed. */
export function findBrowser(): string;
