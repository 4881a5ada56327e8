/** Game server on which the player is. After a lost connection, the client connects to it again. */
import type { ServerVO } from './ServerVO';

export class ServersVO {
  static curServer: ServerVO | null = null;
}
