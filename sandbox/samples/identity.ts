/** The player's card, her ranks, and what she wears beside her name. */
import { sleep } from '../../src/core/util/sleep';
import type { IdentityInfoView as Card } from '../../src/game/view/identity/IdentityInfoView';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { DesignationRefMgr } from '../../src/model/player/DesignationRefMgr';
import { CmdPlayerPersonalityType } from '../../src/runtime/net/protocol/enums';

const title = () => DesignationRefMgr.it.getAllRef()[0];

export const IdentityInfoView = () => undefined;
/** Each of its other pages. */
const onTab = (index: number) => async () => {
  ViewMgr.it.pushByName('IdentityInfoView');
  await sleep(1500);
  const screen = ViewMgr.it.getMediator('IdentityInfoView') as Card;
  screen.view.listTab.selectedIndex = index;
  await sleep(500);
};
export const IdentityInfoView$titles = onTab(1);
export const IdentityInfoView$portraits = onTab(2);
export const IdentityInfoView$frames = onTab(3);
export const IdentityInfoView$bubbles = onTab(4);
export const IdentityPreView = () => undefined;
export const IdentityGradingPromoteDialog = () => [1, 2];
export const IdentityPromoteDialog = () => [4, 5];
export const IdentityPromoteDialog$settled = async () => {
  ViewMgr.it.pushByName('IdentityPromoteDialog', [4, 5]);
  await sleep(3000);
};
export const IdentitySeeDialog = () => undefined;
export const IdentityDeclarationDialog = () => undefined;
export const IdentityInteractInfoDialog = () => undefined;
export const PlayerPersonalityActiveView = () => [CmdPlayerPersonalityType.designation, title()];
export const PlayerTitleDetailView = () => title();
export const PlayerPersonalityView = () => undefined;
export const ChangeNameView = () => undefined;
