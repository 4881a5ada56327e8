/**
 * Loads the data tables of the game, and hands each table over to the class that uses it. After that, the loader no
 * longer has the table's rows.
 */
import { loader } from '../../engine';
import { Dictionary, type Key } from '../../framework/Dictionary';
import { EventCenter } from '../../framework/EventCenter';
import { MGUtils } from '../../framework/MGUtils';
import { single } from '../../framework/single';
import { Utils } from '../../framework/Utils';
import { WxLocalFile } from '../../runtime/assets/WxLocalFile';
import { LoginLog } from '../../runtime/log/loggers';
import { RefCount } from '../defs/Constants';
import { Global } from '../defs/Global';
import { NotifyName } from '../defs/NotifyName';
import { type PackedRows, unpackRows } from './unpackRows';

type Ordering<Row> = (a: Row, b: Row) => number;
type Field<Row> = keyof Row & string;

const FOLDER = 'ref/';
const BY_ID = '${ refId }';

export class RefLoader {
  static get it() {
    return single(this);
  }

  /** Rows of the loaded tables, by table name. `gain` removes a table from here. */
  private readonly _refDict = new Dictionary<any[]>();
  private readonly _loadedDict = new Set<string>();

  // ---- rows of loaded tables

  /** Returns a table's rows, and keeps them for other callers. */
  get<Row = any>(table: string): Row[] | undefined {
    return this._refDict.get(table) ?? undefined;
  }

  /** Returns a table's rows, and removes them from this class: the next caller gets undefined. */
  gain<Row = any>(table: string): Row[] | undefined {
    const rows = this.get<Row>(table);
    this._refDict.remove(table);
    return rows;
  }

  gainSingle<Row = any>(table: string): Row {
    return (this.gain<Row>(table) as Row[])[0];
  }

  /** Returns an array with each row at the index `row[field] - base`. */
  gainArr<Row = any>(table: string, field = 'refId' as Field<Row>, base = 1): Row[] {
    const list: Row[] = [];
    this.each<Row>(table, (row) => {
      list[Number(row[field]) - base] = row;
    });
    return list;
  }

  each<Row = any>(table: string, visit: (row: Row, index: number, count: number) => unknown, ordering?: Ordering<Row>) {
    const rows = this.gain<Row>(table);
    if (!rows) {
      console.log(`cfg no exit${table}`);
      return;
    }
    if (ordering) rows.sort(ordering);
    for (const [index, row] of rows.entries()) visit(row, index, rows.length);
  }

  /**
   * Returns a dictionary of rows. A template such as "${refId}_${level}" builds their keys. If several rows have the
   * same key, the last row is kept.
   */
  gainDict<Row = any>(table: string, template = BY_ID, ordering?: Ordering<Row>): Dictionary<Row> {
    const rows = new Dictionary<Row>();
    const keyOf = keyReader<Row>(template);
    this.each<Row>(table, (row) => rows.set(keyOf(row), row), ordering);
    return rows;
  }

  /** Returns a list of rows for each key, in the order of the data table or sorted by a field. */
  gainDictArr<Row = any>(
    table: string,
    template = BY_ID,
    sortField?: Field<Row>,
    ordering: Ordering<Row> | undefined = sortField && ((a, b) => Number(a[sortField]) - Number(b[sortField])),
  ): Dictionary<Row[]> {
    const lists = new Dictionary<Row[]>();
    const keyOf = keyReader<Row>(template);
    this.each<Row>(table, (row) => lists.set2Arr(keyOf(row), row), ordering);
    return lists;
  }

  // ---- converting rows to dictionaries

  formatRefD1<Row = any>(rows: readonly Row[] | null | undefined, field: Field<Row>): Dictionary<Row>;
  formatRefD1<Row = any>(rows: readonly Row[] | null | undefined, field: Field<Row>, asLists: true): Dictionary<Row[]>;
  formatRefD1(rows: readonly any[] | null | undefined, field: string, asLists = false): Dictionary<any> {
    return index(rows, (row) => row[field], asLists);
  }

  formatRefD2<Row = any>(rows: readonly Row[] | null | undefined, fields: Field<Row>[]): Dictionary<Row>;
  formatRefD2<Row = any>(
    rows: readonly Row[] | null | undefined,
    fields: Field<Row>[],
    asLists: true,
  ): Dictionary<Row[]>;
  formatRefD2(rows: readonly any[] | null | undefined, fields: string[], asLists = false): Dictionary<any> {
    return index(rows, (row) => this.value2Key(row, fields), asLists);
  }

  value2Key<Row = any>(row: Row, fields: readonly Field<Row>[]): string {
    return fields.map((field) => row[field]).join('_');
  }

  /** Returns the field names in a template: "${refId}_${level}" gives "refId" and "level". */
  keyStr2keyArr(template: string): string[] {
    return template.split('_').map((piece) => piece.replace('${', '').replace('}', '').trim());
  }

  // ---- loading the data tables

  getPreRefName() {
    return FOLDER + Utils.getLangPreRefName(Global.langType);
  }

  getRefName(part = 0) {
    return FOLDER + Utils.getLangRefName(Global.langType, part);
  }

  getSingleRefName(table: string) {
    return FOLDER + Utils.getSingleLangRefName(Global.langType, table);
  }

  /** Loads the data tables that are needed before the login. Returns false if that fails. */
  async loadPreRef(): Promise<boolean> {
    const name = this.getPreRefName();
    if (this._loadedDict.has(name)) return true;
    await this.fetch([name]);
    return this.parseSingle(name);
  }

  /** Loads the main data tables. Doesn't throw if a file can't be read, but sets `Global.parseRefErr`. */
  async loadRef() {
    Global.parseRefErr = false;
    const names = Array.from({ length: RefCount }, (_, part) => this.getRefName(part));
    const wanted = names.filter((name) => !this._loadedDict.has(name));
    if (!wanted.length) return;
    await this.fetch(wanted);
    for (const name of wanted) {
      if (this.parseMain(name, 1)) continue;
      await this.fetch([name]);
      if (!this.parseMain(name, 2)) Global.parseRefErr = true;
    }
  }

  /** Loads a data table that has a file of its own. Logs a failure instead of throwing an error. */
  async loadSingleRef(table: string) {
    const name = this.getSingleRefName(table);
    if (this._loadedDict.has(name)) return;
    for (let attempt = 1; attempt <= 2; attempt++) {
      await this.fetch([name]);
      if (this.parseSingle(name)) return;
    }
    EventCenter.event('logException', `single ref loadFail ${table}, url=${loader.formatUrl(name)}`);
    LoginLog.debug(`单个ref解析失败，失败的ref为: ${name}`);
  }

  private fetch(names: string[]): Promise<unknown> {
    return MGUtils.load(names, 'text');
  }

  /**
   * Parses a file of main data tables, and sends events about the progress. Returns false if the file has to be loaded
   * again.
   */
  private parseMain(name: string, attempt: number): boolean {
    const text = take(name);
    if (!text) {
      EventCenter.event('logException', `ref loadFail ${attempt}, url=${loader.formatUrl(name)}`);
      return false;
    }
    EventCenter.event(NotifyName.LOAD_REF);
    try {
      this.unpack(name, text, true);
      return true;
    } catch (error) {
      forgetCopy(name);
      const { length } = text;
      EventCenter.event('logException', `ref parseFail ${attempt}, length = ${length}, exception = ${error}`);
      return false;
    }
  }

  /** Returns false if the file is missing or can't be parsed. */
  private parseSingle(name: string): boolean {
    const text = take(name);
    if (!text) return false;
    try {
      this.unpack(name, text);
      return true;
    } catch {
      forgetCopy(name);
      return false;
    }
  }

  private unpack(name: string, text: string, isMain = false) {
    const tables: Record<string, PackedRows> = JSON.parse(text);
    if (isMain) EventCenter.event(NotifyName.LOAD_REF_JSON);
    for (const table in tables) this._refDict.set(table, unpackRows(tables[table]));
    if (isMain) EventCenter.event(NotifyName.LOAD_REF_UNPACK);
    this._loadedDict.add(name);
  }
}

/**
 * Returns a loaded file's text, and removes it from the loader. Otherwise the loader would return the same text again,
 * even if it is damaged.
 */
function take(name: string): string | undefined {
  const text = loader.get<string>(name);
  loader.drop(name);
  return text;
}

/**
 * Deletes the device's copy of a data table file, which may be incomplete. Otherwise the next startup would read the
 * copy again.
 */
function forgetCopy(name: string) {
  WxLocalFile.forceDeleteLocal(name).catch((error) => LoginLog.error(`can't delete the copy of ${name}`, error));
}

/** Returns a function that builds a row's key from a template such as "${refId}_${level}". */
function keyReader<Row>(template: string): (row: Row) => Key {
  const [before, ...pieces] = template.split(/\$\{\s*(\w+)\s*\}/);
  if (!before && pieces.length === 2 && !pieces[1]) return (row) => row[pieces[0] as keyof Row] as Key;
  return (row) => {
    let key = before;
    // `pieces` contains a field name, the text that follows it in the template, the next field name, and so on.
    for (let at = 0; at < pieces.length; at += 2) key += row[pieces[at] as keyof Row] + pieces[at + 1];
    return key;
  };
}

function index(rows: readonly any[] | null | undefined, keyOf: (row: any) => Key, asLists: boolean) {
  const dictionary = new Dictionary<any>();
  for (const row of rows ?? []) {
    if (asLists) dictionary.set2Arr(keyOf(row), row);
    else dictionary.set(keyOf(row), row);
  }
  return dictionary;
}
