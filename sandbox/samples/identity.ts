/**
 * Sample data with which `npm run shot` draws the screens of the player profile, titles, and merchant ranks (the steps
 * of the player's career).
 */
import { create } from '@bufbuild/protobuf';
import { sleep } from '../../src/core/util/sleep';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import type { IdentityInfoView as Card } from '../../src/game/view/identity/IdentityInfoView';
import { CmdPrankHistorySchema, CmdPrankQueryRspMsgSchema } from '../../src/gen/proto/friend_pb';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { IdentityProxy } from '../../src/model/identity/IdentityProxy';
import { DesignationRefMgr } from '../../src/model/player/DesignationRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdPlayerPersonalityType } from '../../src/runtime/net/protocol/enums';

/**
 * Reads the title table each time it is called, so importing this module does not need the table
 * to be loaded. It takes the first row, which means the table must have at least one.
 */
const title = () => DesignationRefMgr.it.getAllRef()[0];

export const IdentityInfoView = () => undefined;
/** Opens the player profile, and selects the tab with this index. */
const onTab = (index: number) => async () => {
  // The sample opens the screen itself, because a tab can be selected only once the screen exists.
  ViewMgr.it.pushByName('IdentityInfoView');
  // The result of `getMediator` below is used without a check, so this wait must be long enough
  // for the screen to open.
  await sleep(1500);
  const screen = ViewMgr.it.getMediator('IdentityInfoView') as Card;
  // Tabs count from 0, so `onTab(1)` selects the second one. The first tab is left to the plain
  // `IdentityInfoView` sample.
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
  // Uses the same arguments as the plain sample, but finishes only three seconds after the screen
  // is pushed, so the dialog is seen at a later moment.
  ViewMgr.it.pushByName('IdentityPromoteDialog', [4, 5]);
  await sleep(3000);
};
export const IdentitySeeDialog = () => undefined;
export const IdentityDeclarationDialog = () => undefined;
export const IdentityInteractInfoDialog = () => undefined;
/** Shows a list of pranks by three other players, two of whom belong to a guild. */
export const IdentityInteractInfoDialog$full = async () => {
  ViewMgr.it.pushByName('IdentityInteractInfoDialog');
  await sleep(500);
  // The nickname has nine characters and loses three per entry, so the rows show names of 9, 6 and
  // 3 characters. Each entry is also 3,600,000 older than the one before it.
  const history = ['临江第一大商会', '听雨', ''].map((guildName, index) =>
    create(CmdPrankHistorySchema, {
      baseInfo: { playerId: 101 + index, nickname: '名字最长的掌柜娘子'.slice(0, 9 - 3 * index) },
      guildName,
      refId: 1 + index,
      time: BigInt(TimerUtils.serverTime - index * 3_600_000),
    }),
  );
  // Delivers the list as if the server had replied. The dialog is pushed first, so that it is
  // already there when the notification goes out.
  IdentityProxy.re.sendNotification(CmdCode.PrankQuery, create(CmdPrankQueryRspMsgSchema, { history }));
  await sleep(500);
};
export const PlayerPersonalityActiveView = () => [CmdPlayerPersonalityType.designation, title()];
export const PlayerTitleDetailView = () => title();
export const PlayerPersonalityView = () => undefined;
export const ChangeNameView = () => undefined;
