/*
 * Checks how the client settles on a language and what follows from it for texts, layout names and
 * file paths. The code under test writes to objects that all tests here share, so `afterEach` puts
 * back the texts, the audit flag, the substitutes and `post`. `Global.langType` and the loader
 * keep their changes, so a new test must set what it needs itself.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Label, loader, textSubstitutes } from '../../engine';
import { eWebsiteType } from '../defs/eWebsiteType';
import { Global } from '../defs/Global';
import { gameContext } from '../util/gameContext';
import { Lang } from './Lang';
import { LangKr } from './LangKr';
import { LangMgr } from './LangMgr';

const texts = { ...Lang };
const { post } = gameContext;

afterEach(() => {
  Object.assign(Lang, texts);
  Global.isAudit = false;
  textSubstitutes.clear();
  gameContext.post = post;
});

describe('language of the client', () => {
  // The website's own language wins over the parameter, so `release_kr` with "US" still gives KR.
  // The last two rows contain slashes or dots, which `init` replaces with CN.
  it.each([
    [eWebsiteType.internal, undefined, 'CN', 'ui.json', false],
    [eWebsiteType.internal, 'KR', 'KR', 'KR_ui.json', true],
    [eWebsiteType.internal, 'US', 'US', 'US_ui.json', false],
    [eWebsiteType.release_kr, 'US', 'KR', 'KR_ui.json', true],
    [eWebsiteType.external_test_vn, '', 'VN', 'VN_ui.json', true],
    [eWebsiteType.internal, '../../other', 'CN', 'ui.json', false],
    [eWebsiteType.internal, 'https://elsewhere/', 'CN', 'ui.json', false],
  ])('depends on website type %s and URL parameter "%s"', (website, asked, language, scenes, fitsTitles) => {
    LangMgr.it.init(website, asked);
    expect([Global.langType, LangMgr.it.getLangUIJsonName(Global.langType), Global.isAdaptTitle]).toEqual([
      language,
      scenes,
      fitsTitles,
    ]);
  });
});

it('keeps the Chinese texts that have no translation', () => {
  // `redirectLanguageKr` copies whatever `LangKr` holds at that moment, so the entry must exist
  // before the call.
  LangKr.p298 = '구매';
  LangMgr.redirectLanguageKr();
  delete LangKr.p298;
  expect([Lang.p298, Lang.p351]).toEqual(['구매', '兑换']);
});

it('loads a file from the folder of the language if that folder has its own version of the file', () => {
  // Must come before `setLangResCfg`, which returns without any change if the list isn't loaded.
  loader.put('KR/resCfg.json', ['ui/login/title.png']);
  LangMgr.it.setLangResCfg('KR');
  expect(loader.formatUrl('ui/login/title.png')).toBe('KR/ui/login/title.png');
  expect(loader.formatUrl('ui/login/back.png')).toBe('ui/login/back.png');
});

it('replaces the text "buy" with "exchange" during an app store review', () => {
  Global.isAudit = true;
  LangMgr.auditLangPacks();
  // The third text contains "购买" but stays as it is, because a substitute applies only to a
  // label's whole text.
  const texts = ['购买', '购 买', '购买成功'];
  expect(texts.map((text) => new Label(text).text)).toEqual(['兑换', '兑 换', '购买成功']);
});

it.each([
  ['kept', () => Promise.resolve(null), 1],
  ['not kept', () => Promise.reject(), 0],
])('calls the handler only if the language was saved: %s', async (_, answer, runs) => {
  const handler = vi.fn();
  const sent = vi.fn(answer);
  gameContext.post = sent;
  LangMgr.it.setLang('US', handler);
  // `setLang` returns no promise. The timer lets the callbacks of `post` run first; otherwise the
  // handler would still be uncalled in both rows.
  await new Promise((resolve) => setTimeout(resolve));
  expect(handler).toHaveBeenCalledTimes(runs);
  expect(sent).toHaveBeenCalledWith(
    'client/add.do',
    expect.objectContaining({ configKey: 'langType', configValue: 'US' }),
  );
});
