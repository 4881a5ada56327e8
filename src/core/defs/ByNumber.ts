/** A table that is asked by a number from a configuration row or a server record; an unknown one gives nothing. */
export type ByNumber = Readonly<Record<number, string>>;
