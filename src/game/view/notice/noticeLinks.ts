/** Where the links of notices lead: pictures open over the game, pages outside of it. */
import { UrlReg } from '../../../core/defs/Constants';
import { host } from '../../../framework/host';
import { leaveFor, webAddress } from '../common/webLinks';
import { showPicture } from './showPicture';

/** A line that editors draw between two parts. */
const LINE = 'transitionline.jpg';

export function openNoticeLink(address: string) {
  if (address.includes(LINE)) return;
  if (address.includes('jpg')) return showPicture(address);
  if (!webAddress(address) || !UrlReg.test(address)) return;
  if (host.nativeRuntime) host.nativeRuntime.setExternalLink(address);
  else leaveFor(address);
}
