/** Somebody's house has opened: the wardrobe hears what its owner wears. */
import { Command } from '../../framework/Command';
import type { Notification } from '../../framework/Notification';
import type { CmdPlayerMansionInfoRspMsg } from '../../gen/proto/player_pb';
import { DressProxy } from './DressProxy';

export class DressCmd extends Command {
  override execute(notification: Notification) {
    DressProxy.re.postPlayerMansionInfo(notification.getBody() as CmdPlayerMansionInfoRspMsg);
  }
}
