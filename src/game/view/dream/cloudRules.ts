/** Help text for the cloud pavilion (云想阁), a clothes shop: its ID in the data table `SystemDescRef`. */
export const CLOUD_RULES = 169;
