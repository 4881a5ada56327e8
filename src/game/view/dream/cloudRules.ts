/** The text of the Cloud Pavilion's rules, in the table of such texts. */
export const CLOUD_RULES = 169;
