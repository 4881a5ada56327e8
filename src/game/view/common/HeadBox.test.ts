/** Tests the portrait of a player with frame, VIP level and name. */
import { expect, it } from 'vitest';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import { HeadBox } from './HeadBox';

// Runs one box through `showName` and `setData` in turn, so it also checks that a call clears what
// the previous one left, such as the name.
it('shows the frame, the name and the VIP level, unless the player hides the level', async () => {
  const { player } = await game();
  const worn = [{ type: CmdPlayerPersonalityType.avatarFrame, refId: 1700002 }];
  const box = new HeadBox();
  // The first entry is false while the VIP box is hidden, otherwise its text, so a text left in a
  // hidden box does not count.
  const look = () => [box.boxVip.visible && box.labVip.text, box.labName.text, box.head.imgFrame.skin.split('/').pop()];
  box.showName([], '沈娘子');
  const named = look();
  box.setData(worn, 3);
  const open = look();
  await CommonProxy.re.setVipCustomerHeadPlayerId(player.id);
  box.setData(worn, 3);
  box.head.setVip(3);
  expect([named, open, look(), box.head.imgVip.skin]).toEqual([
    [false, '沈娘子', 'avatar_frame.png'],
    ['VIP.3', '', 'frame2.png'],
    [false, '', 'frame2.png'],
    '',
  ]);
});
