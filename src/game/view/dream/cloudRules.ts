/** ID of the help text for the cloud pavilion (云想阁), a clothes shop, in the data table `SystemDescRef`. */
export const CLOUD_RULES = 169;
