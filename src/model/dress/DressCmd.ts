/** Command that updates the player's clothes when the server sends the data of their home. */
import { Command } from '../../framework/Command';
import type { Notification } from '../../framework/Notification';
import type { CmdPlayerMansionInfoRspMsg } from '../../gen/proto/player_pb';
import { DressProxy } from './DressProxy';

export class DressCmd extends Command {
  override execute(notification: Notification) {
    DressProxy.re.postPlayerMansionInfo(notification.getBody() as CmdPlayerMansionInfoRspMsg);
  }
}
