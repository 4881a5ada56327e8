/** Tests paths that depend on the platform, and the default pictures for players without a portrait. */
import { beforeEach, expect, it } from 'vitest';
import { loadTables } from '../../core/testing/loadTables';
import { host } from '../../framework/host';
import { forgetSingles } from '../../framework/single';
import { BigResPathUtils } from './BigResPathUtils';
import { PathUtil } from './PathUtil';

beforeEach(() => forgetSingles());

it.each([
  ['a web page', false, ['ui/bg/maincity_bg_01.jpg', 'ui/bg/map.jpg', 'single/farm/zyxt.jpg']],
  ['a mini-game on iOS', true, ['wx/bg/maincity_bg_01.pvr', 'wx/bg/map.jpg', 'wx/farm/zyxt.jpg']],
])('returns the paths of large backgrounds for %s', (_, isMiniGame, expected) => {
  host.isMiniGame = isMiniGame;
  BigResPathUtils.init();
  // Only the main hall path is expected to end in .pvr. The map and farm pictures stay .jpg and
  // differ from the web page just in their folder.
  if (isMiniGame) BigResPathUtils.enableIosPvr();
  const paths = [
    BigResPathUtils.getMainHallBg('01'),
    BigResPathUtils.getMainlineMapBg('map'),
    BigResPathUtils.getFarmBg(),
  ];
  // Resets the shared flag before the assertion, so that a failed comparison can't leave the next
  // test in mini-game mode.
  host.isMiniGame = false;
  expect(paths).toEqual(expected);
});

it('uses a default picture if a player has no portrait', async () => {
  // The avatar lookup reads the data tables. The id -1 then stands for an avatar without a row,
  // which leads to the "me3" head.
  await loadTables();
  expect([
    PathUtil.getHeadImgUrl(-1),
    PathUtil.getPaintingHeadBg({ sex: 0 }),
    PathUtil.getPaintingHeadBg(null),
    PathUtil.getPaintingLargeBg({ sex: 1 }, true),
    PathUtil.getHeadVip(0),
  ]).toEqual([
    'ui/personnel/head/me3_head.png',
    'ui/personnel/head/0_head.png',
    '',
    'ui/personnel/setPaintingLarge/1big.png',
    '',
  ]);
});
