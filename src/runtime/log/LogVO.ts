/** Record for the operator's log server. It is sent as JSON, with its fields in the order in which they were set. */
export class LogVO {
  [field: string]: unknown;

  constructor(
    /** Type of the record, such as `exception`. */
    readonly log_type: string,
  ) {}
}
