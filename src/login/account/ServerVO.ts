/** Game server in the server list. Its name can be shown in several forms, with or without the server's id. */
import { Lang } from '../../core/text/Lang';
import type { EServerCommend } from './EServerCommend';
import type { EServerState } from './EServerState';
import type { EServerStatus } from './EServerStatus';

/** Entry of the server list, as the operator's web server sends it. */
export interface ServerEntry {
  id: number;
  /** Server into which this one was merged. */
  pid?: number;
  name: string;
  address: string;
  port: number;
  state: EServerState;
  commend?: EServerCommend;
  /** Message for players who try to enter while the server is closed. */
  warning?: string;
  showVerCode?: unknown;
  entryVerCode?: unknown;
  /** Servers with a higher priority come first in the list. */
  priority: number;
  newStatus?: EServerStatus;
  openTime?: number;
  area?: string;
  testAccount?: boolean;
  isWhiteList?: boolean;
  gmServerId?: number;
  gmName?: string;
  gmServerStyle?: number | string;
  gmAreaStyle?: number | string;
}

export class ServerVO {
  readonly id: number;
  readonly name: string;
  readonly address: string;
  readonly port: number;
  readonly state: EServerState;
  readonly commend: EServerCommend;
  readonly warning: string;
  readonly showVerCode: unknown;
  readonly entryVerCode: unknown;
  readonly priority: number;
  readonly newStatus: EServerStatus;
  /** When the server opens or has opened, in milliseconds since 1970. */
  readonly openTime: number;
  /** Name of the server's group in the server list. */
  readonly area: string;
  /** True if the account may enter while the server is being tested. */
  readonly testAccount: boolean;
  readonly isWhiteList: boolean;
  readonly gmServerId: number;
  /** Name that the operator wants to show instead of `name`; usually empty. */
  readonly gmName: string;
  /** Animated frame around the server's name: a row of the `SponsorshipRef` data table, or 0. */
  readonly gmServerStyle: number;
  /** Animated frame around the name of the server's area: a row of the `SponsorshipRef` data table, or 0. */
  readonly gmAreaStyle: number;
  /** True if the player has a character on this server. */
  mainServer = false;

  constructor(readonly data: ServerEntry) {
    this.id = Number(data.id);
    this.name = data.name ?? '';
    this.address = data.address;
    this.port = data.port;
    this.state = data.state;
    this.commend = data.commend ?? 0;
    this.warning = data.warning ?? '';
    this.showVerCode = data.showVerCode;
    this.entryVerCode = data.entryVerCode;
    this.priority = data.priority ?? 0;
    this.newStatus = data.newStatus ?? 0;
    this.openTime = data.openTime ?? 0;
    this.area = data.area || Lang.p67;
    this.testAccount = !!data.testAccount;
    this.isWhiteList = !!data.isWhiteList;
    this.gmServerId = data.gmServerId ?? 0;
    this.gmName = data.gmName ?? '';
    this.gmServerStyle = Number(data.gmServerStyle) || 0;
    this.gmAreaStyle = Number(data.gmAreaStyle) || 0;
  }

  get showServerId() {
    return `[S${this.id}]`;
  }

  get showServerName() {
    return this.name ? `[${this.name}]` : this.showServerId;
  }

  get showServerName2() {
    return this.name || `S${this.id}`;
  }

  get showIdName() {
    return this.showServerId + this.name;
  }

  /** Returns the name without the server number at its beginning, such as "S7". */
  getNameReplace() {
    return this.name.replace(`S${this.id}`, '');
  }

  getId() {
    return this.id;
  }

  /** Returns the id of the server into which this one was merged, or 0. */
  getPid() {
    return Number(this.data.pid) || 0;
  }

  getName() {
    return this.name;
  }
}
