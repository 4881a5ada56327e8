/** The game server that the player is on: where a lost connection is taken up again. */
import type { ServerVO } from './ServerVO';

export class ServersVO {
  static curServer: ServerVO | null = null;
}
