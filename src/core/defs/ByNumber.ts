/** Maps numbers from data tables or from the server to texts. An unknown number gives undefined. */
export type ByNumber = Readonly<Record<number, string>>;
