/** Every check of a login starts without a success: a failure must not hide behind an earlier login. */
import { BaseManager } from '../../framework/BaseManager';

export class ResetIsSuccessReceiveDefault extends BaseManager {
  static handle(_isSuccess: boolean) {
    return false;
  }
}
