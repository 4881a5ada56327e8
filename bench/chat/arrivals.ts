/** Opens the chat on a channel with many messages, and measures how long it takes to show one more message. */
import { create } from '@bufbuild/protobuf';
import '../../src/engine/testing/headless';
import { eCHAT_TAB } from '../../src/core/defs/eCHAT_TAB';
import { clock, stage } from '../../src/engine';
import { CmdChatBCSchema } from '../../src/gen/proto/chat_pb';
import { ChatProxy } from '../../src/model/chat/ChatProxy';
import { ChatChannel, ChatType } from '../../src/runtime/net/protocol/enums';
import { game } from '../../src/testing/game';

const MEASURED = 12;
const FRAME = 20;

/**
 * Adds several messages to a channel with `lines` messages. Returns the milliseconds for the message that was shown
 * fastest.
 */
export async function arrival(lines: number) {
  await game({ open: 'ChatDialogView', args: [eCHAT_TAB.WORLD] });
  const chats = ChatProxy.re as unknown as { onChat(message: object): void };
  const arrive = (index: number) => {
    const chat = {
      channel: ChatChannel.World,
      type: ChatType.NormalMsg,
      msg: `第${index}句：今日的糕点刚出炉，街坊们快来尝尝，来晚了可就没有了`,
      sendTime: BigInt(clock.now()),
      sender: { playerId: 101 + (index % 8), playerName: '街坊', level: 8 },
    };
    chats.onChat(create(CmdChatBCSchema, { chat }));
    clock.move(FRAME);
    stage.step();
  };
  while (ChatProxy.re.getChannelChats(ChatChannel.World).length < lines) arrive(0);
  const times = Array.from({ length: MEASURED }, (_, index) => {
    const start = performance.now();
    arrive(index);
    return performance.now() - start;
  });
  return Math.min(...times);
}
