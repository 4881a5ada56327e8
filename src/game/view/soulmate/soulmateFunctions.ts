/**
 * Buttons on a soulmate's screen, which open the chapters of the soulmate's story, the cards, the profile and the shop.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { Lang } from '../../../core/text/Lang';
import type { ScreenFor } from '../../../mg/view/common/screenArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RPSoulmatePath } from '../../../model/soulmate/RPSoulmatePath';
import { SoulmatePlayerFunctionVO } from './SoulmatePlayerFunctionVO';

const [CLUB, CARDS, SHOP, PROFILE] = [2, 3, 4, 5];

const badges: Record<number, (soulmateRefId: number) => string> = {
  [CLUB]: RPSoulmatePath.soulmateMainMHBasePath,
  [SHOP]: RPSoulmatePath.soulmateMHShopPath,
  [CARDS]: RPSoulmatePath.soulmateMeetBasePath,
  [PROFILE]: RPSoulmatePath.soulmateBiographyBasePath,
};

/**
 * Returns the buttons for a soulmate's screen, such as chapters and shop. `shown` returns the id of the soulmate who is
 * on the screen.
 */
export function soulmateFunctions(shown: () => number) {
  const open = (screen: ScreenFor<number>) => () => ViewMgr.it.pushByName(screen, shown());
  // Opens the soulmate chapters. If the player hasn't unlocked them yet, a message shows how to do so.
  const club = () => OpenMgr.checkTipsOpen(eFnId.mihui) && open('SoulmateHoneyClubDialog')();
  const shop = () => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWay.SoulmateShop);
  const buttons = [
    new SoulmatePlayerFunctionVO(CLUB, Lang.t55, 'ui/soulmate/soulmate_icon_meeting.png', club),
    new SoulmatePlayerFunctionVO(SHOP, Lang.t57, 'ui/system/icon/icon_system_mhsd.png', shop),
  ];
  if (OpenMgr.checkOpenId(eFnId.soulmateCard))
    buttons.push(
      new SoulmatePlayerFunctionVO(
        CARDS,
        Lang.t56,
        'ui/soulmate/soulmate_icon_cards.png',
        open('SoulmateMeetCardDialog'),
      ),
    );
  buttons.push(
    new SoulmatePlayerFunctionVO(
      PROFILE,
      Lang.t58,
      'ui/soulmate/soulmate_icon_archives.png',
      open('SoulmateDocumentDialog'),
    ),
  );
  return buttons;
}

export const badgeOf = ({ type }: SoulmatePlayerFunctionVO, soulmateRefId: number) => badges[type](soulmateRefId);
