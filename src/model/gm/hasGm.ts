/** Checks whether the test console (GM) is available: in test versions, and on platforms that allow it. */
import { eWebsiteType } from '../../core/defs/eWebsiteType';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { settings } from '../../runtime/boot/settings';

export function hasGm() {
  const { websiteType, channelPackage } = GameConfig;
  const { isGm } = GameConfig.gameConfig().channelJsonConfigs ?? {};
  const testers: Partial<Record<eWebsiteType, string>> = {
    [eWebsiteType.external_test]: settings.gmPackages.test,
    [eWebsiteType.external_test_kr]: settings.gmPackages.korea,
  };
  return (
    websiteType === eWebsiteType.internal ||
    String(isGm ?? '') === '1' ||
    (!!testers[websiteType] && testers[websiteType] === channelPackage)
  );
}
