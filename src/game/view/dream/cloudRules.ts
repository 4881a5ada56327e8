/** ID of the cloud pavilion's rules in the data table of rules texts (`SystemDescRef`). */
export const CLOUD_RULES = 169;
