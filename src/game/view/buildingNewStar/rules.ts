/** The star tower's rules, as a row of `SystemDescRef`. */
export const RULES = 167;
