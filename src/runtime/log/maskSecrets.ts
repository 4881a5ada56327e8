/** Takes passwords, keys and whatever proves a login out of a text before it leaves the client. */

/** Endings of field names, such as `pushToken` and `serverSign`; "design" is none. */
const name =
  '(?:[Pp]ass[Ww]ord|[Pp]asswd|[Pp]wd|[Tt]oken|[Ss]ecret|(?:\\b|[^a-z])sign|[a-z]Sign|(?:app|product)[Kk]ey|[Ss]ession[Ii]d|extInfo|loginData)';
const wholeName = new RegExp(`${name}$`);
/** Between name and value, in JSON, in JSON within another text, in an address, and percent-encoded. */
const separator = String.raw`(?:\\*["']|%22)?(?:\s*[:=]\s*|%3A|%3D)`;
const inQuotes = String.raw`(?<quote>\\*["']|%22)(?:\\\k<quote>|(?!\k<quote>).)*`;
/** One that holds further fields goes as a whole. */
const record = String.raw`\{[^{}]*\}`;
const bare = String.raw`(?:(?!%26|%2C|%7D)[^&\s,;"'}\\])+`;
const secret = new RegExp(`(?<field>${name}${separator})(?:${inQuotes}|${record}|${bare})`, 'gs');

export function isSecret(field: string) {
  return wholeName.test(field);
}

export function maskSecrets(text: string): string {
  return text.replace(secret, (...match) => {
    const { field, quote = '' } = match.at(-1) as Record<string, string | undefined>;
    return `${field}${quote}***`;
  });
}
