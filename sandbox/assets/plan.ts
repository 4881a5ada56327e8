/** Lists all resources that the client can load, with their names and versions, without making them. */
import { join } from 'node:path';
import { readCached, writeCached } from '../art/cached';
import { catalogue } from '../art/catalogue';
import { pictureOf } from '../art/kinds';
import { packTables } from '../tables/pack';
import { type AtlasPlan, isPacked, pagesOf, pixelsPerPoint } from './atlas';
import { mapFiles } from './maps';
import { atlasRecipe, endingOf, placeOf, type Recipe, recipeOf } from './recipe';
import { readScenes, sceneFiles } from './scenes';
import { hash, kept } from './stamps';
import { vnTexts } from './vnTexts';
import { gather, type Wanted } from './wanted';

export interface PlannedFile {
  /** Name of the file in the cache folder `kept`. */
  place: string;
  /** How to make the file if it isn't in the cache. Undefined for text files, which `makePlan` writes itself. */
  recipe?: Recipe;
}

export interface Plan {
  /** Public file name for each path that the client asks for. The name changes when the content does. */
  names: Record<string, string>;
  /** Each file's recipe and place in the cache, by the file's public name. */
  files: Record<string, PlannedFile>;
}

export interface PlanOptions {
  /** Language of the data tables. */
  lang?: string;
  /** True if fonts should contain only the letters that players need. */
  lean?: boolean;
}

export function makePlan(root: string, { lang = 'CN', lean = false }: PlanOptions = {}): Plan {
  const plan: Plan = { names: {}, files: {} };
  const nameBy = new Map<string, string>();
  const add = (path: string, place: string, ending: string, recipe?: Recipe) => {
    const scale = recipe?.scale ? `@${recipe.scale}x` : '';
    const stem = path.slice(0, path.lastIndexOf('.'));
    const name = nameBy.get(place) ?? `${stem}${scale}.${place.slice(0, 6)}${ending}`;
    nameBy.set(place, name);
    plan.names[path] = name;
    plan.files[name] = { place, recipe };
  };
  const addText = (path: string, content: string | Buffer) => {
    const ending = path.slice(path.lastIndexOf('.'));
    const place = hash(content) + ending;
    if (!readCached(join(root, kept, place))) writeCached(join(root, kept, place), content);
    add(path, place, ending);
  };

  const scenes = readScenes(join(root, 'scenes'));
  const { atlases, single } = arrange(gather(scenes, join(root, 'src')));
  for (const atlas of atlases) {
    const recipe = atlasRecipe(atlas);
    add(atlas.path, placeOf(recipe, atlas.path), '.atlas', recipe);
    for (const page of pagesOf(atlas)) add(page, placeOf(recipe, page), '.webp', recipe);
  }
  for (const { path, size, scale } of single) {
    const recipe = recipeOf(lean ? path.replace(/^font\/(?=\w+\.ttf$)/, 'font/lean/') : path, size, scale);
    if (!recipe) continue;
    add(path, placeOf(recipe, recipe.path.startsWith('font/lean/') ? recipe.path : path), endingOf(path), recipe);
    const texture = recipe.path.replace(/(\.sk|\/sk\.txt)$/, (ending) => (ending === '.sk' ? '.png' : '/sk.png'));
    if (texture !== recipe.path) add(texture, placeOf(recipe, texture), endingOf(texture), recipe);
  }
  for (const [path, content] of [...sceneFiles(scenes), ...packTables(lang)]) addText(path, content);
  for (const [path, map] of mapFiles()) addText(path, JSON.stringify(map()));
  const packed = atlases.map(({ path, pictures }) => [path, pictures.map((picture) => picture.path)]);
  addText('vnLangRef.json', JSON.stringify(vnTexts));
  addText('fileconfig.json', JSON.stringify(Object.fromEntries(packed)));
  return plan;
}

/** Folder of pictures that all screens use. The few that are needed up to the login get an atlas of their own. */
const SHARED = 'ui/common';

/** Large backgrounds and buildings. They aren't packed into an atlas, because a screen shows only a few of them. */
const SCENERY = /^(ui\/bg|single\/industry)\//;

/** Puts small pictures into the atlas of their folder. Large pictures and those from data tables stay single files. */
function arrange({ paths, sizes, rows, first }: Wanted) {
  const atlases = new Map<string, AtlasPlan>();
  const single: Pick<Recipe, 'path' | 'size' | 'scale'>[] = [];
  for (const path of [...paths].sort()) {
    const size = hasOwnSize(path) ? undefined : sizes.get(path);
    const isSmall = !path.startsWith('font/') && isPacked(path, size);
    if (!isSmall || rows.has(path) || SCENERY.test(path)) {
      single.push({ path, size, scale: isSmall ? pixelsPerPoint : undefined });
      continue;
    }
    const folder = path.slice(0, path.lastIndexOf('/'));
    const name = folder === SHARED && first.has(path) ? `${folder}/first` : folder;
    const atlas = atlases.get(name) ?? { path: `res/atlas/${name}.atlas`, prefix: `${folder}/`, pictures: [] };
    atlas.pictures.push({ path, size });
    atlases.set(name, atlas);
  }
  return { atlases: [...atlases.values()], single };
}

/** Returns true if a picture file always has the same size, even if layouts show the picture in other sizes. */
function hasOwnSize(path: string) {
  const { grid, states } = pictureOf(path);
  return path in catalogue || !!grid || !!states;
}
