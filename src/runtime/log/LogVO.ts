/** One record for the log collector; its fields are written as JSON in the order in which they were set. */
export class LogVO {
  [field: string]: unknown;

  constructor(
    /** What kind of record it is, for whoever reads the collector. */
    readonly log_type: string,
  ) {}
}
