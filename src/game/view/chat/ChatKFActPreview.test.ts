/** Tests the one-line chat preview on the screens of cross-server activities. */
import { expect, it } from 'vitest';
import { Second } from '../../../core/defs/Constants';
import { Lang } from '../../../core/text/Lang';
import type { List, TextInput } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ChatProxy } from '../../../model/chat/ChatProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ChatChannel, ChatType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import { ChatKFActPreview } from './ChatKFActPreview';

const { kuaFu, Guild } = ChatChannel;

// Follows one conversation from end to end. The steps build on each other: the message from the
// friend makes the unread count, the tap on the line opens the panel and clears it, and the later
// answers go to the tab that is then open.
it('shows the last message and the number of unread ones, and opens a panel to write an answer', async () => {
  const { player, server } = await game({ open: 'ChangeDialog' });
  const friend = await server.join('friend');
  const say = (msg: string) => friend.ask(CmdCode.SendChat, { channel: kuaFu, type: ChatType.NormalMsg, msg });
  await say('有人来交易吗');
  const chat = ViewMgr.it.getTop()?.getViewComponent()?.addComponent(ChatKFActPreview) as ChatKFActPreview;
  chat.channels = [kuaFu, Guild];
  chat.flush();
  // `flush` draws the line at once and again after one `Second`. The extra 100 carries the test
  // past that second drawing.
  await player.wait(Second + 100);
  expect([player.text('lbLine').includes('有人来交易吗'), player.text('lbCount')]).toEqual([true, '1']);
  await player.tap('lbLine');
  expect(ChatProxy.re.getChannelNotReadCount(kuaFu)).toBe(0);
  await player.choose('listTab', 1);
  // This player has no guild, so the second tab is refused with a tip. The first channel stays
  // open, which is why the answer below is expected in `kuaFu`.
  expect(player.tip()).toBe(Lang.m124);
  player.find<TextInput>('inputMsg').text = '我来';
  await player.tap('btnSend');
  const lines = ChatProxy.re.getChannelChats(kuaFu).map(({ msg }) => msg);
  expect([lines.at(-1), player.find<List>('listTab').array]).toEqual(['我来', [kuaFu, Guild]]);
  player.find<TextInput>('inputMsg').text = '还有吗';
  await player.tap('btnSend');
  // The second message comes within the pause that follows the first one. It is refused, and its
  // text has to stay in the field.
  expect([player.tip(), player.text('inputMsg')]).toEqual([Lang.p292, '还有吗']);
  await player.tap('btnHide');
  expect(player.sees('btnSend')).toBe(false);
});
