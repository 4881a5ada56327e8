/** Opens links in notices: pictures over the game, and web pages outside it. */
import { UrlReg } from '../../../core/defs/Constants';
import { host } from '../../../framework/host';
import { leaveFor, webAddress } from '../common/webLinks';
import { showPicture } from './showPicture';

/** File name of the picture that separates two parts of a notice. A tap on this picture does nothing. */
const LINE = 'transitionline.jpg';

export function openNoticeLink(address: string) {
  if (address.includes(LINE)) return;
  if (address.includes('jpg')) return showPicture(address);
  if (!webAddress(address) || !UrlReg.test(address)) return;
  if (host.nativeRuntime) host.nativeRuntime.setExternalLink(address);
  else leaveFor(address);
}
