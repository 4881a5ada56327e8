/**
 * Command that stores which clothes the player is wearing. They are part of the server's message about the player's
 * home.
 */
import { Command } from '../../framework/Command';
import type { Notification } from '../../framework/Notification';
import type { CmdPlayerMansionInfoRspMsg } from '../../gen/proto/player_pb';
import { DressProxy } from './DressProxy';

export class DressCmd extends Command {
  override execute(notification: Notification) {
    DressProxy.re.postPlayerMansionInfo(notification.getBody() as CmdPlayerMansionInfoRspMsg);
  }
}
