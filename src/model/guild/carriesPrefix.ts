/** A name counts when something of its own is left beside the guild's prefix. */
export const carriesPrefix = (name: string, prefix: string) =>
  !!prefix && name.includes(prefix) && !!name.replace(prefix, '');
