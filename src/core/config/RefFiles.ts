/**
 * Loads data tables that are stored in separate files. Each of them is loaded only when the player needs it. If the
 * client runs as a mini-game inside a host app, it saves copies of the files on the device.
 */
import { host } from '../../framework/host';
import { WxLocalFile } from '../../runtime/assets/WxLocalFile';
import { SysLog } from '../../runtime/log/loggers';
import { RefLoader } from './RefLoader';

export class RefFiles<Row> {
  /** Running and successful downloads, by table name. Failed downloads are removed. */
  private readonly files = new Map<string, Promise<void>>();

  constructor(private readonly take: (rows: readonly Row[]) => void) {}

  /** Loads a data table unless it is loaded already. If the download fails, the next call tries again. */
  load(table: string): Promise<void> {
    const loading = this.files.get(table) ?? this.fetch(table);
    this.files.set(table, loading);
    return loading;
  }

  private async fetch(table: string) {
    const name = RefLoader.it.getSingleRefName(table);
    if (host.isMiniGame) await WxLocalFile.cacheFile(name, name);
    await RefLoader.it.loadSingleRef(table);
    const rows = RefLoader.it.gain<Row>(table);
    if (rows) return this.take(rows);
    SysLog.warn(`读取ref没有数据：${table}`);
    this.files.delete(table);
  }
}
