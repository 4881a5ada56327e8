/*
 * Checks how data tables get from packed JSON files to the RefMgr classes, without a server.
 * `serve` fills `answers`, a replacement for `loader.fetchFile` hands those texts out, and
 * `RefLoader` or a manager turns them into rows. Log texts and loading events collect in `told`,
 * so a test can compare their exact order. The replaced function and the listeners are shared
 * state, so they are set up before each test and undone after it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { tables } from '../../../sandbox/tables';
import { packTables } from '../../../sandbox/tables/pack';
import { loader } from '../../engine';
import { EventCenter } from '../../framework/EventCenter';
import { forgetSingles } from '../../framework/single';
import { Global } from '../defs/Global';
import { NotifyName } from '../defs/NotifyName';
import { ConstantRefMgr } from './ConstantRefMgr';
import { ItemRefMgr } from './ItemRefMgr';
import { PreDescRefMgr } from './PreDescRefMgr';
import { RefLoader } from './RefLoader';
import { ShieldWordRefMgr } from './ShieldWordRefMgr';

const fetchFile = loader.fetchFile;
/**
 * Key for all listeners of these tests, so that one `offAllCaller` call removes them.
 */
const owner = {};
let answers: Record<string, string[]>;
let told: string[];

/**
 * Sets what the server returns for a file: one text for each request, then the last text again and again. Without a
 * text, requests for the file fail.
 */
function serve(name: string, ...texts: string[]) {
  answers[name] = texts;
}

beforeEach(() => {
  // Managers take their rows while they are constructed, so an instance left from an earlier test
  // would still hold that test's rows.
  forgetSingles();
  for (const path of loader.list()) loader.drop(path);
  answers = {};
  told = [];
  loader.fetchFile = async (url) => {
    const texts = answers[url] ?? [];
    // The last text is never removed: after `serve(name, '', good)` the first request gets the
    // empty text and all later ones get `good`. An empty text counts as an answer; a missing one
    // raises the error below.
    const text = texts.length > 1 ? texts.shift() : texts[0];
    if (text === undefined) throw new Error('404');
    return text;
  };
  EventCenter.ED.on('logException', owner, (text: string) => told.push(text));
  for (const name of [NotifyName.LOAD_REF, NotifyName.LOAD_REF_JSON, NotifyName.LOAD_REF_UNPACK]) {
    EventCenter.ED.on(name, owner, () => told.push(name));
  }
});

afterEach(() => {
  loader.fetchFile = fetchFile;
  EventCenter.ED.offAllCaller(owner);
  vi.restoreAllMocks();
});

describe('data table files', () => {
  it('give their rows unchanged to the RefMgr classes, and are loaded only once', async () => {
    for (const [name, text] of packTables()) serve(name, text);
    await RefLoader.it.loadPreRef();
    await RefLoader.it.loadRef();
    await ShieldWordRefMgr.it.loadShieldWord();
    expect(ItemRefMgr.it.getItemRefsAll()).toEqual(tables.ItemRef);
    // `toBe` demands the same row object, so a number and its text form must lead to one entry.
    expect(ItemRefMgr.it.getItemRef(100001)).toBe(ItemRefMgr.it.getItemRef('100001'));
    expect(ItemRefMgr.it.getItemRefs(27)?.map(({ name }) => name)).toEqual(['芍药', '牡丹']);
    expect(ConstantRefMgr.it.getConstantRefById('no such key')).toBeNull();
    expect(PreDescRefMgr.it.getDescRefById(1003)?.name).toBe('用户协议');
    expect(ShieldWordRefMgr.it.getShieldWordRefList()[0]).toEqual({ k: 1, v: '假货' });
    expect(loader.list()).toEqual([]);

    // The listeners look up the variable at each event, so they write to this new array.
    told = [];
    await RefLoader.it.loadRef();
    expect(told).toEqual([]);
  });

  it('have a suffix for the language in their names, such as "ref0_KR.json"', () => {
    Global.langType = 'KR';
    const names = [RefLoader.it.getPreRefName(), RefLoader.it.getSingleRefName('ShieldWordRef')];
    // Set back before the expectations, so that a failing one can't leave the language changed for
    // later tests.
    Global.langType = 'CN';
    const files = [...packTables('KR').keys()];
    expect(files).toEqual(expect.arrayContaining(['ref/ref0_KR.json', ...names]));
    expect(files.filter((name) => !name.endsWith('_KR.json'))).toEqual([]);
  });

  // Packed form of a table: the number of columns, the field names, then the values row by row.
  // This one unpacks to `[{ refId: 7 }]`.
  const good = '{"A":[1,"refId",7]}';
  const { LOAD_REF, LOAD_REF_JSON, LOAD_REF_UNPACK } = NotifyName;
  const parsed = [LOAD_REF, LOAD_REF_JSON, LOAD_REF_UNPACK];
  // The broken text `{"A":` has 5 characters. The pattern stops at "Syntax" because the rest of
  // the error message depends on the JavaScript engine.
  const broken = (attempt: number) =>
    expect.stringMatching(`^ref parseFail ${attempt}, length = 5, exception = Syntax`);
  // One `loadRef` call makes at most two attempts. An empty answer fails before `LOAD_REF` is
  // sent, a broken one after it.
  it.each([
    ['an empty answer, then a good one', ['', good], ['ref loadFail 1, url=ref/ref0.json', ...parsed], false],
    ['a broken answer, then a good one', ['{"A":', good], [LOAD_REF, broken(1), ...parsed], false],
    ['broken answers only', ['{"A":'], [LOAD_REF, broken(1), LOAD_REF, broken(2)], true],
    ['no answer', [''], ['ref loadFail 1, url=ref/ref0.json', 'ref loadFail 2, url=ref/ref0.json'], true],
  ])('%s', async (_, texts, events, failed) => {
    serve('ref/ref0.json', ...texts);
    await RefLoader.it.loadRef();
    expect([told, Global.parseRefErr, !!RefLoader.it.get('A')]).toEqual([events, failed, !failed]);

    // A later call succeeds when the server sends a good file.
    serve('ref/ref0.json', good);
    await RefLoader.it.loadRef();
    expect([Global.parseRefErr, RefLoader.it.get('A')]).toEqual([false, [{ refId: 7 }]]);
  });

  it('with only one data table report a failed download, and are loaded again at the next call', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    serve('ref/ShieldWordRef.json', 'no JSON');
    await ShieldWordRefMgr.it.loadShieldWord();
    await RefLoader.it.loadSingleRef('StepRef_1');
    expect(told).toEqual([
      'single ref loadFail ShieldWordRef, url=ref/ShieldWordRef.json',
      'single ref loadFail StepRef_1, url=ref/StepRef_1.json',
    ]);
    expect(ShieldWordRefMgr.it.getShieldWordRefList()).toEqual([]);

    // A single call has to get past the empty answer, so `loadSingleRef` also asks a second time
    // by itself.
    serve('ref/StepRef_1.json', '', good.replace('A', 'StepRef_1'));
    await RefLoader.it.loadSingleRef('StepRef_1');
    expect(RefLoader.it.gain('StepRef_1')).toEqual([{ refId: 7 }]);
    for (const [name, text] of packTables()) serve(name, text);
    await ShieldWordRefMgr.it.loadShieldWord();
    expect(ShieldWordRefMgr.it.getShieldWordRefList()).toHaveLength(6);
  });
});

describe('a data table', () => {
  // The first and third rows share both `refId` and `level`, so they collide under either key.
  const rows = [
    { refId: 2, level: 1, name: 'b' },
    { refId: 1, level: 2, name: 'a' },
    { refId: 2, level: 1, name: 'c' },
  ];

  beforeEach(async () => {
    // `Object.values` must yield the fields in the order of the header, here 3 names followed by 9
    // values.
    serve('ref/ref0.json', JSON.stringify({ T: [3, 'refId', 'level', 'name', ...rows.flatMap(Object.values)] }));
    await RefLoader.it.loadRef();
  });

  // Row "c" replaces "b" under id 2 but keeps its earlier place, so it comes before "a". `gainArr`
  // instead puts id 1 first.
  it.each([
    ['by id, the last row winning', () => RefLoader.it.gainDict('T').values(), [rows[2], rows[1]]],
    ['by several fields', () => RefLoader.it.gainDict('T', '${refId}_${level}').keys(), ['2_1', '1_2']],
    ['in lists', () => RefLoader.it.gainDictArr('T', '${refId}').get(2), [rows[0], rows[2]]],
    ['by place', () => RefLoader.it.gainArr('T'), [rows[1], rows[2]]],
    ['alone', () => RefLoader.it.gainSingle('T'), rows[0]],
  ])('gives its rows only to the first caller: %s', (_, take, taken) => {
    const log = vi.spyOn(console, 'log').mockReturnValue();
    expect(take()).toEqual(taken);
    // The first call took the rows out of the loader, so the second gets an empty dictionary and
    // logs the table's name.
    expect(RefLoader.it.gainDict('T').count).toBe(0);
    expect(log).toHaveBeenCalledWith('cfg no exitT');
  });

  it('is indexed by one or several fields if the caller already has its rows', () => {
    expect(RefLoader.it.formatRefD1(rows, 'refId').get(2)).toBe(rows[2]);
    expect(RefLoader.it.formatRefD2(rows, ['refId', 'level'], true).get('2_1')).toEqual([rows[0], rows[2]]);
    expect(RefLoader.it.formatRefD1(null, 'refId').count).toBe(0);
  });
});
