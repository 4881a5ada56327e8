/** Replaces passwords, keys and login data in a text by asterisks, so that the text can be logged. */

/**
 * Names of secret fields. Most also match the end of a longer name, such as `pushToken`. But `sign` must not match
 * `design`.
 */
const name =
  '(?:[Pp]ass[Ww]ord|[Pp]asswd|[Pp]wd|[Tt]oken|[Ss]ecret|(?:\\b|[^a-z])sign|[a-z]Sign|(?:app|product)[Kk]ey|[Ss]ession[Ii]d|extInfo|loginData)';
const wholeName = new RegExp(`${name}$`);
/**
 * Characters between a field's name and its value, in JSON and in addresses. They can be escaped or percent-encoded.
 */
const separator = String.raw`(?:\\*["']|%22)?(?:\s*[:=]\s*|%3A|%3D)`;
const inQuotes = String.raw`(?<quote>\\*["']|%22)(?:\\\k<quote>|(?!\k<quote>).)*`;
/** Matches a value in braces, which is replaced as a whole. */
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
