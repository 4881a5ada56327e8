/** Where the links of notices lead: pictures open over the game, pages outside of it. */
import { UrlReg } from '../../../core/defs/Constants';
import { host } from '../../../framework/host';
import { showPicture } from './showPicture';

/** A line that editors draw between two parts. */
const LINE = 'transitionline.jpg';
/** Other schemes would run in the game's own page. */
const webAddress = /^https?:\/\//i;

export function openNoticeLink(address: string) {
  if (address.includes(LINE)) return;
  if (address.includes('jpg')) return showPicture(address);
  if (!webAddress.test(address) || !UrlReg.test(address)) return;
  if (host.nativeRuntime) host.nativeRuntime.setExternalLink(address);
  else globalThis.location.href = address;
}
