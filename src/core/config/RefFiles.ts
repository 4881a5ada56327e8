/** Loads data tables with files of their own, once the player needs them. Mini-games keep copies of these files. */
import { host } from '../../framework/host';
import { WxLocalFile } from '../../runtime/assets/WxLocalFile';
import { SysLog } from '../../runtime/log/loggers';
import { RefLoader } from './RefLoader';

export class RefFiles<Row> {
  /** Downloads by table name: those that are running and those that have succeeded. */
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
