/** What the adapters of mini-game hosts share. Each host's build brings an SDK object; what that lacks does nothing. */
import { once, type SdkCallback, SdkPlatform } from './SdkPlatform';

type HostSdk = Record<string, ((...values: unknown[]) => any) | undefined>;

export abstract class MiniGamePlatform extends SdkPlatform {
  /** The page-wide name of the host's object. */
  protected abstract readonly sdkName: string;

  protected call(operation: string, ...values: unknown[]) {
    return (globalThis as unknown as Record<string, HostSdk | undefined>)[this.sdkName]?.[operation]?.(...values);
  }

  override getSystemInfo(): Record<string, any> {
    return this.call('getSystemInfo') ?? {};
  }

  override loadFont(name: string, url: string, callback: SdkCallback): unknown {
    // Without an answer the start would wait for one.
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

  // ---- nothing to wait for: the host has one user, and no shell around it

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
