/** Log record of an error. */
import { LogVO } from './LogVO';
import { templateFields } from './logFields';

export class ExceptionLogVO extends LogVO {
  constructor() {
    super('exception');
  }

  /** Adds data about the device, the server and the player. */
  initLog(): this {
    return Object.assign(this, templateFields());
  }
}
