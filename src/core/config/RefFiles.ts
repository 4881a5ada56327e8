/** Tables with files of their own, loaded once the player comes to what they tell. A mini-game keeps copies of them. */
import { host } from '../../framework/host';
import { WxLocalFile } from '../../runtime/assets/WxLocalFile';
import { SysLog } from '../../runtime/log/loggers';
import { RefLoader } from './RefLoader';

export class RefFiles<Row> {
  /** Those that are loading or have come. */
  private readonly files = new Map<string, Promise<void>>();

  constructor(private readonly take: (rows: readonly Row[]) => void) {}

  /** What couldn't be had is asked for again the next time. */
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
