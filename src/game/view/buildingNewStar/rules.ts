/** ID of the star tower's help text in the data table `SystemDescRef`. */
export const RULES = 167;
