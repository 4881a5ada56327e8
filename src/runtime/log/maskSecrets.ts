/** Takes passwords, tokens and signatures out of a text before it leaves the client. */

/** Endings of field names, such as `pushToken` and `serverSign`; "design" is none. */
const name = '(?:[Pp]ass[Ww]ord|[Pp]asswd|[Pp]wd|[Tt]oken|[Ss]ecret|(?<![a-z])sign|[a-z]Sign)';
/** Between name and value, in JSON, in JSON within another text, in an address, and percent-encoded. */
const separator = String.raw`(?:\\*["']|%22)?(?:\s*[:=]\s*|%3A|%3D)`;
const inQuotes = String.raw`(?<quote>\\*["']|%22)(?:(?!(?<!\\)\k<quote>).)*`;
const bare = String.raw`(?:(?!%26|%2C|%7D)[^&\s,;"'}\\])+`;
const secret = new RegExp(`(?<field>${name}${separator})(?:${inQuotes}|${bare})`, 'gs');

export function maskSecrets(text: string): string {
  return text.replace(secret, (...match) => {
    const { field, quote = '' } = match.at(-1) as Record<string, string | undefined>;
    return `${field}${quote}***`;
  });
}
