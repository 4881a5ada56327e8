/** A record of something that went wrong. */
import { LogVO } from './LogVO';
import { templateFields } from './logFields';

export class ExceptionLogVO extends LogVO {
  constructor() {
    super('exception');
  }

  /** Fills in who had the trouble, and where. */
  initLog(): this {
    return Object.assign(this, templateFields());
  }
}
