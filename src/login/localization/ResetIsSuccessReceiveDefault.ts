/**
 * Marks the login as unverified before each check. Otherwise, an earlier success could hide that the check has failed.
 */
import { BaseManager } from '../../framework/BaseManager';

export class ResetIsSuccessReceiveDefault extends BaseManager {
  static handle(_isSuccess: boolean) {
    return false;
  }
}
