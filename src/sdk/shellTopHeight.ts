/** Height at the top of the screen that the phone's notch or status bar covers. Only used in the native shell. */
import { Global } from '../core/defs/Global';
import { PlatformType } from '../core/defs/PlatformType';
import { WindowMgr } from '../runtime/boot/WindowMgr';
import { IPhoneFringes, IPhoneLingDong } from './iPhones';

const ISLAND = '80';
const FRINGE = '70';
/** Height of the status bar, which the native shell on Android includes in `deviceTopHeight`. */
const STATUS_BAR = 25;

export function shellTopHeight(): string {
  const { deviceTopHeight } = WindowMgr.ins().urlParams;
  const { devicePixelRatio = 1, innerHeight = 0 } = globalThis;
  const isOneOf = (phones: typeof IPhoneFringes) =>
    phones.some((phone) => phone.equalHeight(devicePixelRatio, innerHeight));
  if (Global.platformName === PlatformType.IOS) {
    if (isOneOf(IPhoneLingDong)) return ISLAND;
    if (isOneOf(IPhoneFringes)) return FRINGE;
  }
  if (!deviceTopHeight) return '0';
  if (Global.platformName !== PlatformType.ANDROID) return deviceTopHeight;
  return String(Math.max(0, Number(deviceTopHeight) - STATUS_BAR) || 0);
}
