/** Request to the game server that has no reply yet. */
import { ObjPoolVO } from '../../framework/ObjPool';

export class NetRequestRecord extends ObjPoolVO {
  cmdCode: string | null = null;
  /** Encoded request with its envelope. After a reconnection, the same bytes are sent again. */
  data: Uint8Array | null = null;
  resolve: ((reply: any) => void) | null = null;
  reject: ((reason: unknown) => void) | null = null;
  hideLoading = false;
  /** True if a tap has led to this request, so that the player waits for the reply. */
  isAwaited = false;
  /** True if the player sees no error message when the server refuses this request. */
  isQuiet = false;
  /** How many times the client has checked whether this request has a reply. */
  checks = 0;

  override onRecycle() {
    this.cmdCode = null;
    this.data = null;
    this.resolve = null;
    this.reject = null;
    this.hideLoading = this.isAwaited = this.isQuiet = false;
    this.checks = 0;
  }

  override toString() {
    return String(this.cmdCode);
  }
}
