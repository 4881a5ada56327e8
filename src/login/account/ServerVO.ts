/** A game server of the player's list, with the ways to write its name. */
import { Lang } from '../../core/text/Lang';
import type { EServerCommend } from './EServerCommend';
import type { EServerState } from './EServerState';
import type { EServerStatus } from './EServerStatus';

/** As the back office lists it. */
export interface ServerEntry {
  id: number;
  /** The server that a merged one has become part of. */
  pid?: number;
  name: string;
  address: string;
  port: number;
  state: EServerState;
  commend?: EServerCommend;
  /** Told to players who can't enter. */
  warning?: string;
  showVerCode?: unknown;
  entryVerCode?: unknown;
  /** Higher ones come first. */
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
  /** In milliseconds. */
  readonly openTime: number;
  /** The group it is listed in. */
  readonly area: string;
  /** This account may enter while the server is being tested. */
  readonly testAccount: boolean;
  readonly isWhiteList: boolean;
  readonly gmServerId: number;
  /** Shown instead of the name, where the operator dresses the server up. */
  readonly gmName: string;
  /** Rows of the sponsorship table: the frames of the server and of its area's tab; 0 for none. */
  readonly gmServerStyle: number;
  readonly gmAreaStyle: number;
  /** The player has a role there. */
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

  /** The name without the number that some begin with. */
  getNameReplace() {
    return this.name.replace(`S${this.id}`, '');
  }

  getId() {
    return this.id;
  }

  /** The server that this one was merged into, 0 for none. */
  getPid() {
    return Number(this.data.pid) || 0;
  }

  getName() {
    return this.name;
  }
}
