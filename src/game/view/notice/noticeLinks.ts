/** Opens links in notices: pictures over the game, and web pages outside it. */
import { UrlReg } from '../../../core/defs/Constants';
import { host } from '../../../framework/host';
import { leaveFor, webAddress } from '../common/webLinks';
import { showPicture } from './showPicture';

/** File name of a line that editors put between two parts of a notice. A tap on it does nothing. */
const LINE = 'transitionline.jpg';

export function openNoticeLink(address: string) {
  if (address.includes(LINE)) return;
  if (address.includes('jpg')) return showPicture(address);
  if (!webAddress(address) || !UrlReg.test(address)) return;
  if (host.nativeRuntime) host.nativeRuntime.setExternalLink(address);
  else leaveFor(address);
}
