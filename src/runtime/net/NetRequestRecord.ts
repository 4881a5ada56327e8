/** A request that waits for its answer. */
import { ObjPoolVO } from '../../framework/ObjPool';

export class NetRequestRecord extends ObjPoolVO {
  cmdCode: string | null = null;
  /** The whole encoded envelope: after a reconnection the same bytes are written again. */
  data: Uint8Array | null = null;
  resolve: ((reply: any) => void) | null = null;
  reject: ((reason: unknown) => void) | null = null;
  hideLoading = false;

  override onRecycle() {
    this.cmdCode = null;
    this.data = null;
    this.resolve = null;
    this.reject = null;
    this.hideLoading = false;
  }

  override toString() {
    return String(this.cmdCode);
  }
}
