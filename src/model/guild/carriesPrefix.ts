/** Returns true if a player's name contains the guild's prefix and at least one more character. */
export const carriesPrefix = (name: string, prefix: string) =>
  !!prefix && name.includes(prefix) && !!name.replace(prefix, '');
