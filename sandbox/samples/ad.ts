/** Sample data with which `npm run shot` draws the screens where players watch advertisements for rewards. */
import { host } from '../../src/framework/host';
import { ADGodBlessProxy } from '../../src/model/ad/ADGodBlessProxy';
import { SdkForTest } from '../../src/sdk/SdkForTest';
import { SdkPlatform } from '../../src/sdk/SdkPlatform';

/** Sets how many advertisements the player has watched today, and which rewards they have claimed. */
function watched(count: number, ...rewardCount: number[]) {
  const { re } = ADGodBlessProxy;
  re.sendAdInfo = async () => {};
  Object.assign(re, { count, rewardCount });
}

export const ADGodBlessMain = () => watched(0);
export const ADGodBlessMain$some = () => watched(3, 1);
export const SampleAdDialog = () => () => {};

export function CommonBuySelectAdDialog() {
  host.isMiniGame = true;
  SdkPlatform.instance = Object.assign(new SdkForTest(), { isOpenAD: () => true });
  return [200151, 100025];
}
