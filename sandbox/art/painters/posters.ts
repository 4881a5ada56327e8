/** Draws posters that advertise features and activities: a background, a name, and things or people. */
import { suitsOfClothes } from '../../tables/support/garments';
import { dyes } from '../brush/palette';
import { disc, down, fill, type Job, type Painter, type Pen, round } from '../brush/pen';
import { isMan } from '../names';
import { figure } from './bearing';
import { buttons } from './buttons';
import { lookOf } from './cast';
import { companionFigure } from './companions';
import { feasts } from './feasts';
import { dressed } from './garments';
import { marks } from './marks';
import { pets } from './pets';
import { scenes } from './scenes';
import { thingsOf } from './thingOf';
import { letters } from './thingParts';
import { things as play } from './things/play';
import { vehicles } from './vehicles';

const NAME = 190;

/** Draws large things side by side, each in front of a glow. */
function display(pen: Pen, job: Job, names: string, x: number, y: number, size: number, apart: number) {
  const shown = thingsOf({ look: names, path: job.path });
  for (const [index, { draw }] of shown.entries()) {
    pen.save();
    // The thing in the middle is larger than the others.
    const isMiddle = index === Math.floor(shown.length / 2);
    const scale = (size / 90) * (isMiddle ? 1.15 : 0.9);
    pen.translate(x + (index - (shown.length - 1) / 2) * apart, y - (isMiddle ? size * 0.08 : 0));
    disc(pen, 0, 0, size * 0.95);
    fill(pen, round(pen, 0, 0, size * 0.95, ['#fff6d0dd', '#ffe9a855', '#ffe9a800']));
    pen.scale(scale, scale);
    draw(pen, dyes[index * 2]);
    pen.restore();
  }
}

/** Draws people side by side, at the right of a wide picture. They are visible from the waist up. */
function group(pen: Pen, { width, height }: Job, people: readonly ((pen: Pen) => void)[]) {
  for (const [index, draw] of people.entries()) {
    pen.save();
    pen.translate(width * (0.78 + (index - (people.length - 1) / 2) * 0.2), height * 1.62);
    pen.scale(height / 640, height / 640);
    draw(pen);
    pen.restore();
  }
}

const scenery = [15, 21];

const suitOf = (id: number) => (pen: Pen) => {
  const pieces = suitsOfClothes.find((suit) => suit.id === id)?.garments ?? [];
  dressed(
    pen,
    pieces.filter(({ type }) => !scenery.includes(type)).map(({ refId }) => refId),
  );
};

/** Drawings of people, pets or a vehicle for posters, by the name that `look` contains. */
const shows: Readonly<Record<string, (pen: Pen, job: Job) => void>> = {
  companions: (pen, job) => group(pen, job, [companionFigure('soulmate3'), companionFigure('soulmate1')]),
  fighters: (pen, job) =>
    group(
      pen,
      job,
      ['900016', '900013'].map((id) => (pen: Pen) => figure(pen, lookOf(id, id === '900016'))),
    ),
  suits: (pen, job) => group(pen, job, [suitOf(122), suitOf(130)]),
  designs: (pen, job) => group(pen, job, [suitOf(115), suitOf(136)]),
  guild: (pen, job) =>
    group(
      pen,
      job,
      ['900034', '900031'].map((id) => (pen: Pen) => figure(pen, lookOf(id, id === '900031'))),
    ),
  pets(pen, job) {
    for (const [index, [x, y, size]] of [
      [0.66, 0.62, 0.42],
      [0.9, 0.6, 0.42],
      [0.78, 0.74, 0.48],
    ].entries()) {
      pen.save();
      pen.translate(job.width * x - (job.height * size) / 2, job.height * (y - size / 2));
      pets.pet(pen, { ...job, width: job.height * size, height: job.height * size, look: `pet_0${index * 3 + 2}` });
      pen.restore();
    }
  },
  vehicle(pen, job) {
    pen.save();
    pen.translate(job.width * 0.42, job.height * 0.2);
    vehicles.vehicle(pen, { ...job, width: job.width * 0.56, height: job.height * 0.68, look: 'vehicle_12' });
    pen.restore();
  },
};

/** Draws a woman behind a table with things on it. */
function offer(pen: Pen, job: Job, things: string) {
  const { path, width, height } = job;
  pen.save();
  pen.beginPath();
  pen.rect(0, 0, width, height * 0.86);
  pen.clip();
  disc(pen, width / 2, height * 0.5, width * 0.5);
  fill(pen, round(pen, width / 2, height * 0.5, width * 0.5, ['#fff6d0ee', '#fff0c066', '#fff0c000']));
  pen.translate(width / 2, height * 1.1);
  pen.scale(height / 1270, height / 1270);
  const host = lookOf(`host ${path}`, false, 0.1);
  figure(pen, { ...host, wears: 'coat', arms: ['down', 'up'], holds: 'fan' });
  pen.restore();
  pen.save();
  pen.translate(width * 0.04, height * 0.6);
  feasts.feastTable(pen, { ...job, width: width * 0.92, height: height * 0.36, look: '0' });
  pen.restore();
  display(pen, job, things, width / 2, height * 0.67, width * 0.23, width * 0.27);
}

export const posters: Record<string, Painter> = {
  /** Poster for a feature. `look` is "background:name:things:text on the button". The last two parts can be missing. */
  poster(pen, job) {
    const { width, height, look } = job;
    const [place, name, things, call] = look.split(':');
    scenes.scene(pen, { ...job, look: place });
    const isWide = width > height;
    if (things && !isWide) offer(pen, job, things);
    if (things && isWide) {
      if (shows[things]) shows[things](pen, job);
      else display(pen, job, things, width * 0.78, height * 0.47, height * 0.42, height * 0.3);
    }
    pen.save();
    if (things && isWide) {
      pen.translate(width * 0.02, height * 0.16);
      marks.word(pen, { ...job, width: width * 0.58, height: NAME * 0.8, look: `gold:${name}` });
    } else {
      pen.translate(0, height * (things ? 0.02 : 0.1));
      marks.word(pen, { ...job, height: things ? NAME * 0.8 : NAME, look: `gold:${name}` });
    }
    pen.restore();
    if (!call) return;
    pen.save();
    pen.translate(width / 2 - 130, height - 104);
    buttons.button(pen, { ...job, width: 260, height: 84, look: 'gold' });
    letters(pen, call, 130, 40, 34, '#5a2a12', 'hky');
    pen.restore();
  },
  /** People in front of a background. `look` is "background:ids of the people", such as "garden:900003,900007". */
  gathering(pen, job) {
    const { width, height, look } = job;
    const [place, ids] = look.split(':');
    scenes.scene(pen, { ...job, look: place });
    const names = ids.split(',');
    const places = names.map((id, index) => ({ id, index, isBehind: index % 2 === 1 }));
    for (const { id, index, isBehind } of places.sort((one, other) => Number(other.isBehind) - Number(one.isBehind))) {
      pen.save();
      const x = 0.5 + (index - (names.length - 1) / 2) * (0.84 / names.length);
      pen.translate(width * x, height * (isBehind ? 1.46 : 1.6));
      pen.scale(height / 690, height / 690);
      figure(pen, lookOf(id, isMan(id)));
      pen.restore();
    }
  },
  /** Street at night, with fireworks above it. */
  festival(pen, job) {
    const { width, height } = job;
    scenes.scene(pen, { ...job, look: 'night' });
    pen.beginPath();
    pen.rect(0, 0, width, height);
    fill(pen, down(pen, 0, height, ['#1a103066', '#1a103000']));
    for (const [x, y, size] of [
      [0.2, 0.42, 1.5],
      [0.5, 0.34, 1.9],
      [0.8, 0.44, 1.5],
    ]) {
      pen.save();
      pen.translate(width * x, height * y);
      const scale = Math.min(height / 180, width / 330) * size;
      disc(pen, 0, 0, 70 * scale);
      fill(pen, round(pen, 0, 0, 70 * scale, ['#ffd98a77', '#ffd98a00']));
      pen.scale(scale * 0.8, scale * 0.8);
      play.fireworks(pen);
      pen.restore();
    }
  },
  /** Banner with the name of an activity, such as a ranking contest. */
  contest(pen, job) {
    const { width, height, look } = job;
    const isSmall = height < 200;
    scenes.banner(pen, job);
    pen.save();
    // The city screen covers the corner of small banners with a tag, so their text is further down.
    pen.translate(width * 0.03, height * (isSmall ? 0.26 : 0.06));
    marks.word(pen, { ...job, width: width * (isSmall ? 0.66 : 0.5), height: height * 0.46, look: `gold:${look}` });
    pen.restore();
  },
};
