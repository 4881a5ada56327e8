/** Help text for the star tower, where players win roles in theatre plays: its ID in the data table `SystemDescRef`. */
export const RULES = 167;
