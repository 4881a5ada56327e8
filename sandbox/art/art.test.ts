/*
 * Draws placeholder pictures and compares their pixels, source files and names with the game's
 * tables and the catalogue. `pictureOf` turns a path into a kind and a look, `thingsOf` turns a
 * look into named things, and `paint` gives the finished canvas. Many of the tests collect the
 * names of the offenders and expect an empty list, so that one failure shows them all.
 */
import { createCanvas } from '@napi-rs/canvas';
import { describe, expect, it } from 'vitest';
import { eFnId } from '../../src/core/defs/eFnId';
import { TalentOrderCharacter } from '../../src/core/defs/Labels';
import { readScenes } from '../assets/scenes';
import { gather } from '../assets/wanted';
import { tables } from '../tables';
import { garments } from '../tables/support/garments';
import { bitmapFontText } from './bitmapFonts';
import { catalogue } from './catalogue';
import { iconsOfFunctions } from './featureIcons';
import { named } from './features';
import { pictureOf } from './kinds';
import { ownName, takeOwn } from './own';
import { originOf, paint } from './paint';
import { layersOf } from './painters/garments';
import { thingsOf } from './painters/thingOf';
import { skeletonOf } from './skeletons';

const { FunctionOpenRef } = tables as unknown as {
  FunctionOpenRef: { refId: number; icon: string; type: number; parentId: number }[];
};

/** Returns how many pixels of a picture aren't transparent. */
async function painted(path: string): Promise<number> {
  const canvas = await paint(path, undefined, 0.25);
  const { data } = canvas.getContext('2d').getImageData(0, 0, canvas.width, canvas.height);
  // Each pixel has four bytes, and the fourth is its opacity: indexes 3, 7, 11 and so on. Values
  // up to 8 count as transparent, so a barely visible trace doesn't pass as a picture.
  return data.filter((value, index) => index % 4 === 3 && value > 8).length;
}

describe('placeholder pictures', () => {
  it('are never empty for paths in the catalogue or in a feature', async () => {
    const bare: string[] = [];
    for (const path of Object.keys({ ...catalogue, ...named })) if (!(await painted(path))) bare.push(path);
    expect(bare).toEqual([]);
  });

  it.each([
    'ui/item/no such item.png',
    'ui/personnel/setPaintingLarge/101big.png',
    'dress/clothes/40001.png',
    'icon/pet/p1.png',
    'ui/some feature/some button_btn.png',
    'effect/pet/petFlash/3.png',
    'icon/industryDecorate/flower_01.png',
  ])('exist even for paths that nothing lists: %s', async (path) => {
    expect(await painted(path)).toBeGreaterThan(0);
  });

  it('look the same each time they are drawn, but different for each item', async () => {
    const paths = ['a', 'a', 'b'].map((name) => `ui/item/${name}.png`);
    const [one, again, other] = (await Promise.all(paths.map((path) => paint(path)))).map((canvas) =>
      canvas.toDataURL(),
    );
    expect(again).toBe(one);
    expect(other).not.toBe(one);
  });

  it('never use the code that draws another picture with the same file name', async () => {
    const described = { ...catalogue, ...named };
    const paths = [...Object.keys(described), ...gather(readScenes('scenes'), 'src').paths];
    const painted: Record<string, string[]> = {};
    // The set removes repeated paths. A path that is both listed and used in a scene would
    // otherwise look like two pictures with the same code.
    for (const path of new Set(paths.filter((path) => /\.(png|jpg)$/.test(path)))) {
      const own = ownName(path, pictureOf(path));
      const file = `own/${own}.ts`;
      if ((await takeOwn(own))?.draw) painted[file] = [...(painted[file] ?? []), path];
    }
    // If the catalogue or a feature lists a picture (`described`), no other picture may use its drawing code. Other
    // pictures may share their code, such as a pet and its item.
    const mistaken = Object.entries(painted).filter(([, paths]) => paths[1] && paths.some((path) => described[path]));
    expect(Object.fromEntries(mistaken)).toEqual({});
  });

  it('of portrait items show the portrait that players get', async () => {
    const { AvatarRef } = tables as unknown as { AvatarRef: { avatarRefId: number; icon: string }[] };
    const pixels = async (path: string) => (await paint(path, undefined, 0.25)).data();
    const different: string[] = [];
    for (const { avatarRefId, icon } of AvatarRef) {
      const [item, portrait] = [`ui/item/${avatarRefId}.png`, `ui/personnel/head/${icon}_head.png`];
      // Compares raw pixels, so an item passes only if it's identical to the portrait, not just
      // similar.
      if (!(await pixels(item)).equals(await pixels(portrait))) different.push(icon);
    }
    expect(different).toEqual([]);
  });

  it('list exactly the source files that draw them', () => {
    const sources = (path: string) => originOf(path).sources.map((file) => file.replace(/^.*\//, ''));
    expect(sources('ui/item/铜钱.png')).toEqual(['signs.ts', 'treasure.ts']);
    expect(sources('ui/item/银票.png')).toEqual(['signs.ts', 'treasure.ts']);
    expect(sources('ui/item/丝绸扇.png')).toEqual(['signs.ts', 'finery.ts']);
    expect(sources('ui/common/frame.png')).toEqual(['frames.ts']);
  });
});

it('shows a different icon for each feature on the city screen', () => {
  const looks = Object.values(iconsOfFunctions);
  // Keeps each repeat after the first: for the looks a, b, a, the last one has index 2, but
  // `indexOf` gives 0.
  const shared = looks.filter((look, index) => looks.indexOf(look) !== index);
  // A look is a list of names joined by plus signs. If the names of the things found for it don't
  // give the same text again, some part of it wasn't recognised.
  const unknown = looks.filter(
    (look) =>
      look !==
      thingsOf({ look, path: '' })
        .map(({ name }) => name)
        .join('+'),
  );
  // `eFnId` turns the number into the name under which the icon is listed. Features without an
  // icon in the table are skipped.
  const bare = FunctionOpenRef.filter(({ refId, icon }) => icon && !iconsOfFunctions[eFnId[refId]]);
  expect({ shared, unknown, bare }).toEqual({ shared: [], unknown: [], bare: [] });
});

it('chooses the pictures of skills and items by their names, never at random', () => {
  const { ItemRef, SkillConfigRef, PetSkillRef, TempleSkillRef, TalentAureoleRef } = tables as unknown as Record<
    string,
    { name: string; icon: string }[]
  >;
  // Tries the same look with four paths. If the first thing changes with the path, the name didn't
  // decide the picture, and the row is reported. Four equal names make a set of size 1, so the
  // result is an empty list, which `flatMap` drops.
  const byLot = ({ name, icon }: { name: string; icon: string }, folder: string) => {
    const { kind, look = '' } = pictureOf(`${folder}/${icon}.png`);
    const things = ['a', 'b', 'c', 'd'].map((path) => thingsOf({ look, path })[0].name);
    return ['item', 'emblem'].includes(kind) && new Set(things).size > 1 ? [name] : [];
  };
  const skills = [SkillConfigRef, TempleSkillRef, TalentAureoleRef].flat().flatMap((row) => byLot(row, 'ui/skill'));
  const petSkills = PetSkillRef.flatMap((row) => byLot(row, 'icon/petSkill'));
  // Leaves out portraits, frames and titles, because their pictures are in other folders.
  const items = ItemRef.filter(({ icon }) => /^[1-3]\d{5}$/.test(icon)).flatMap((row) => byLot(row, 'ui/item'));
  expect([...new Set([...skills, ...petSkills, ...items])]).toEqual([]);
});

it('shows a different main object on each icon in the menu of special offers', () => {
  const offers = FunctionOpenRef.filter(({ type, icon, parentId }) => type && icon && parentId === eFnId.SuperOneyuan);
  // The part before the first plus sign is the main object, so `a+b` and `a+c` count as the same.
  const large = offers.map(({ refId }) => iconsOfFunctions[eFnId[refId]].split('+')[0]);
  expect(large.filter((thing, index) => large.indexOf(thing) !== index)).toEqual([]);
});

it('draws each garment within its area, so that none is cut off', () => {
  const margin = 60;
  const cut: string[] = [];
  // One garment of each cut (variant of a type) is enough, because colours don't change the shape.
  for (const { refId, name } of new Map(garments.map((one) => [`${one.type} ${one.cut}`, one])).values()) {
    for (const { slot, frame, draw } of layersOf(String(refId))) {
      const [left, top, width, height] = frame;
      // The margin catches what is drawn outside the frame. For a frame at 100, 200 that is 300
      // wide and 400 high, the canvas is 420 by 520 and the origin moves by -40, -140, so the
      // frame's corner lands at 60, 60.
      const pen = createCanvas(width + 2 * margin, height + 2 * margin).getContext('2d');
      pen.translate(margin - left, margin - top);
      draw(pen);
      pen.resetTransform();
      // Erases the frame's own area in canvas coordinates, which is why the shift is undone first.
      // Whatever pixels remain lie outside the frame.
      pen.clearRect(margin, margin, width, height);
      const { data } = pen.getImageData(0, 0, width + 2 * margin, height + 2 * margin);
      if (data.some((value, index) => index % 4 === 3 && value > 12)) cut.push(`${name}: ${slot}`);
    }
  }
  expect(cut).toEqual([]);
});

it('bitmap fonts contain the letters of texts that are shown beside numbers', () => {
  const captions = ['总势力：123.4万', '势力: 8.5亿', '经营力:3兆', '第1名', '+20%'];
  const font = bitmapFontText('huobanzi');
  // The space after the number matters: the percent sign has the code 37, and without the space
  // `id=37` would also match a letter with the code 370.
  expect([...captions.join('')].filter((letter) => !font.includes(`id=${letter.codePointAt(0)} `))).toEqual([]);
});

it('the effects for a new talent (staff member) have an animation for each quality of talents', () => {
  // If the skeleton has no animations, this returns undefined, and the checks below fail for that,
  // too.
  const motions = (name: string) =>
    skeletonOf(`effect/talentGet/${name}.sk`).skeleton.armature[0].animation?.map((motion) => motion.name);
  for (const quality of Object.values(TalentOrderCharacter)) {
    expect(motions('ycjs_1')).toContain(`animation_${quality}`);
    expect(motions('ycjs_2')).toEqual(expect.arrayContaining([`chuxian_${quality}`, `xunhuan_${quality}`]));
  }
});
