/**
 * Base class of the platform adapters for mini-games. The host app provides an SDK object. Calls to functions that this
 * object lacks do nothing.
 */
import { once, type SdkCallback, SdkPlatform } from './SdkPlatform';

type HostSdk = Record<string, ((...values: unknown[]) => any) | undefined>;

export abstract class MiniGamePlatform extends SdkPlatform {
  /** Name of the global variable that holds the host app's SDK object. */
  protected abstract readonly sdkName: string;

  protected call(operation: string, ...values: unknown[]) {
    return (globalThis as unknown as Record<string, HostSdk | undefined>)[this.sdkName]?.[operation]?.(...values);
  }

  override getSystemInfo(): Record<string, any> {
    return this.call('getSystemInfo') ?? {};
  }

  override loadFont(name: string, url: string, callback: SdkCallback): unknown {
    // The startup waits for this callback, so it must be called even if the host app can't load fonts.
    const sdk = (globalThis as unknown as Record<string, HostSdk | undefined>)[this.sdkName];
    return sdk?.loadFont ? this.call('loadFont', name, url, callback) : callback({ code: 0, family: '' });
  }

  override init2(fields: object, callback: SdkCallback) {
    this.init(fields, callback);
  }

  override login(_fields: object, callback: SdkCallback) {
    this.call('login', once(callback));
  }

  override watchAD(callback: SdkCallback) {
    this.call('watchAD', once(callback));
  }

  // ---- calls that do nothing in a host app, except that they call back

  override logout(_fields: object, callback?: SdkCallback) {
    callback?.({});
  }

  override switchUser(_fields: object, callback?: SdkCallback) {
    callback?.({});
  }

  override sendMessageToPlatform(_message: object, callback?: SdkCallback) {
    callback?.({});
  }
}
