/** Makes skeleton animations: the player's character, garments, soulmates, people on maps, and effects. */
import type { RawAnimation } from '../../src/engine/anim/dragonBones';
import { everydayClothes } from '../tables/support/garments';
import { blossom, cloud } from './brush/ornaments';
import { gold, qualities } from './brush/palette';
import { bothSides, box, disc, faded, fill, type Painter, type Pen, round, stroke, svg } from './brush/pen';
import { type Chance, chanceOf } from './brush/random';
import { caravan } from './caravan';
import { farmTrees } from './farmTrees';
import { isMan } from './names';
import { type Frame, takeOwn } from './own';
import { type Parts, partsOf } from './painters/bearing';
import { buttons } from './painters/buttons';
import { lookOf } from './painters/cast';
import { companionCalled } from './painters/companions';
import { bodice, body, faceHeight, hand, petticoat } from './painters/figure';
import { inHead, layerOrder, layersOf, playerParts } from './painters/garments';
import { hairBefore, hairBehind } from './painters/hair';
import { face, type Person, playerFace } from './painters/head';
import { marks } from './painters/marks';
import { signs } from './painters/signs';
import { multipliedPng } from './png';
import { build, type Picture, type SkeletonFiles, type SlotPlan, swing } from './rig';
import { workshopMotions } from './workshop';

// ---- characters and their clothes

const atFace = (draw: (pen: Pen, person: Person) => void, person: Person) => (pen: Pen) => {
  // Head painters work around the middle of the face, while `build` has put the pen's origin at
  // the feet. Moving up by `faceHeight` joins the two. Without it, the face would be drawn at the
  // feet, outside its frame.
  pen.translate(0, -faceHeight);
  draw(pen, person);
};

/**
 * Left, top, width and height, with y growing downwards from the feet: this frame reaches from
 * -1016 to -666. `build` makes a canvas of exactly this size, so whatever a painter draws beyond
 * it is cut off.
 */
const headFrame: Frame = [-90, -1016, 180, 350];
const faceFrame: Frame = [-58, -950, 116, 140];

/** Bones of the character, with the feet at (0, 0). Garments use the same bones. */
const figureBones = [
  { name: 'root', x: 0, y: 0 },
  { name: 'body', parent: 'root', x: 0, y: 0 },
  { name: 'veil', parent: 'body', x: 0, y: -780 },
  { name: 'head', parent: 'body', x: 0, y: -822 },
];

/** Slots that stay in place when the body moves: shoes, and the scenery behind and in front of the character. */
const inPlace = new Set(['xie', 'bj', 'qj']);
/**
 * The tests run in order, so membership of `inHead` wins over the others, and a slot that matches
 * nothing moves with the body. Shoes (`xie`) get `root`, because `idle` stretches `body` and would
 * move them with it.
 */
const boneOf = (slot: string) =>
  inHead.has(slot) ? 'head' : slot === 'pb' ? 'veil' : inPlace.has(slot) ? 'root' : 'body';

/** Four seconds in which the character breathes, tilts the head and blinks. */
const idle: RawAnimation = {
  name: 'idle',
  duration: 96,
  bone: [
    { name: 'body', scaleFrame: swing(48, { x: 1, y: 1 }, { x: 1, y: 1.007 }) },
    { name: 'head', rotateFrame: swing(48, { rotate: -0.8 }, { rotate: 1 }) },
    { name: 'veil', rotateFrame: swing(48, { rotate: 0.5 }, { rotate: -0.7 }) },
  ],
  slot: [
    {
      name: 'face',
      displayFrame: [
        { duration: 58, value: 0 },
        { duration: 4, value: 1 },
        { duration: 34, value: 0 },
      ],
    },
  ],
};

/** Animation of a walking character, with one hop for each step. */
const walk = (size = 1): RawAnimation => ({
  name: 'move',
  duration: 12,
  bone: [
    {
      name: 'root',
      translateFrame: [
        { duration: 6, tweenEasing: 0, y: 0 },
        { duration: 6, tweenEasing: 0, y: -34 * size },
        { duration: 0, y: 0 },
      ],
      rotateFrame: swing(6, { rotate: -3 }, { rotate: 3 }),
    },
  ],
});

/**
 * Builds the player's character with a slot for each name in `layerOrder`. Names found in `own`
 * get pictures of the bare figure. The others start empty, on the bone that `boneOf` gives, so
 * that parts from `garmentPart` have a place with the same name and bone.
 */
function dressedFigure(image: string): SkeletonFiles {
  const person = { ...playerFace(chanceOf('me')), style: 0, mark: 0 };
  // The order within `shows` matters: `idle` chooses a picture of the `face` slot by index, so the
  // open eyes must be at 0 and the closed ones at 1. The blink lasts 4 of the 96 frames. Names in
  // `shows` must match those in `pictures` below, where `build` looks them up.
  const own: Record<string, Pick<SlotPlan, 'bone' | 'shows'>> = {
    fx_back: { bone: 'head', shows: ['hair_back'] },
    body: { bone: 'body', shows: ['body'] },
    hidden_1_01: { bone: 'body', shows: ['hidden_1'] },
    hidden_0_01: { bone: 'body', shows: ['hidden_0'] },
    hands: { bone: 'body', shows: ['hands'] },
    face: { bone: 'head', shows: ['face', 'face_closed'] },
    fx: { bone: 'head', shows: ['hair'] },
  };
  return build({
    image,
    bones: figureBones,
    pictures: [
      { name: 'hair_back', frame: headFrame, draw: atFace(hairBehind, person) },
      { name: 'body', frame: [-120, -840, 240, 850], draw: (pen) => body(pen, person) },
      { name: 'hidden_1', frame: [-90, -640, 180, 220], draw: petticoat },
      { name: 'hidden_0', frame: [-66, -806, 132, 186], draw: bodice },
      { name: 'hands', frame: [-120, -566, 240, 64], draw: (pen) => bothSides(pen, 0, () => hand(pen, person)) },
      { name: 'face', frame: faceFrame, draw: atFace(face, person) },
      { name: 'face_closed', frame: faceFrame, draw: atFace((pen) => face(pen, person, true), person) },
      { name: 'hair', frame: [-76, -974, 152, 160], draw: atFace(hairBefore, person) },
    ],
    slots: layerOrder.map((name) => ({ name, ...(own[name] ?? { bone: boneOf(name), shows: [], empty: true }) })),
    motions: [idle, walk()],
  });
}

/** Returns the skeleton of a garment. The client adds its parts to the character. */
function garmentPart(id: string, image: string): SkeletonFiles {
  // Each layer becomes one picture and one slot, joined by the name `id_slot`. Using `figureBones`
  // is essential: `build` stores a picture's position relative to its bone's joint, so the offsets
  // fit the character only while both have the same joints. There are no motions here, because the
  // character's bones move the garment.
  const layers = layersOf(id);
  return build({
    image,
    bones: figureBones,
    pictures: layers.map(({ slot, frame, draw }) => ({ name: `${id}_${slot}`, frame, draw })),
    slots: layers.map(({ slot }) => ({ name: slot, bone: boneOf(slot), shows: [`${id}_${slot}`] })),
    motions: [],
  });
}

/** Returns a character from head to foot who can stand and walk. `size` is below 1 for small characters on maps. */
function wholeFigure({ behind, robe, face, asleep, before }: Parts, image: string, size = 1): SkeletonFiles {
  // Frames and painters use full-size coordinates here, and `inSize` converts them below. The two
  // face pictures share one frame, so that nothing shifts when `idle` swaps them for a blink.
  const pictures: Picture[] = [
    { name: 'hair_back', frame: [-126, -1024, 252, 430], draw: behind },
    { name: 'body', frame: [-232, -1040, 464, 1056], draw: robe },
    { name: 'face', frame: [-58, -950, 116, 190], draw: face },
    { name: 'face_closed', frame: [-58, -950, 116, 190], draw: asleep },
    { name: 'hair', frame: [-132, -1030, 276, 344], draw: before },
  ];
  // Bones and pictures must shrink by the same factor, or the parts would come apart at the
  // joints. With 0.36, the head's joint moves from -822 to about -296. `walk` takes the factor too
  // because its hop is a distance, 34 × 0.36 ≈ 12. `idle` needs none, as it contains just
  // rotations, scales and picture changes.
  return build({
    image,
    bones: figureBones.map((bone) => ({ ...bone, x: bone.x * size, y: bone.y * size })),
    pictures: pictures.map((picture) => inSize(picture, size)),
    slots: [
      { name: 'hair_back', bone: 'head', shows: ['hair_back'] },
      { name: 'body', bone: 'body', shows: ['body'] },
      { name: 'face', bone: 'head', shows: ['face', 'face_closed'] },
      { name: 'hair', bone: 'head', shows: ['hair'] },
    ],
    motions: [idle, walk(size)],
  });
}

/**
 * Returns the picture scaled about the origin, which is at the feet. Width and height are rounded
 * up, because a canvas has whole pixels and rounding down could cut off an edge: 252 × 0.36 =
 * 90.72 becomes 91. Left and top may stay fractional, as they are just offsets.
 */
function inSize({ name, frame: [left, top, width, height], draw }: Picture, size: number): Picture {
  const frame: Frame = [left * size, top * size, Math.ceil(width * size), Math.ceil(height * size)];
  return {
    name,
    frame,
    // `build` moves the pen by the scaled frame before it calls this. Scaling after that move lets
    // the wrapped painter go on using its original units.
    draw(pen) {
      pen.scale(size, size);
      draw(pen);
    },
  };
}

/** Returns a person of the town, who can walk, work and greet. */
function townsperson(path: string, image: string): SkeletonFiles {
  // The first number in the name decides whether the person is a man: even numbers give men, odd
  // ones women. A name without digits gives NaN, which isn't equal to 0 after the remainder, so it
  // counts as odd.
  const id = stemOf(path);
  return smallFigure(partsOf(lookOf(id, Number(/\d+/.exec(id)?.[0]) % 2 === 0)), image);
}

/** Returns a character in the manor: the player or a soulmate. The animations of soulmates have numbers as names. */
function inManor(path: string, image: string): SkeletonFiles {
  const id = stemOf(path);
  // Matches exactly one digit after `soulmate`, and any other name means the player. The result
  // stays a string, so that `soulmate0` counts as a soulmate too: '0' is truthy, while the number
  // 0 isn't.
  const number = /^soulmate(\d)$/.exec(id)?.[1];
  const clothes = everydayClothes[0].garments.map(({ refId }) => refId);
  const parts = number ? partsOf(companionCalled(id) ?? lookOf(id, true)) : playerParts(clothes);
  const { skeleton, texture } = smallFigure(parts, image, number ? 0.6 : 1);
  // Maps the names that `smallFigure` uses to those needed here. For `soulmate3`, `idle` becomes
  // `3001` and `walk` becomes `3002`, while the player's `walk` becomes `move`. This table is also
  // the filter below: `work` and `greet` have no entry, so they are dropped.
  const names: Record<string, string> = number
    ? { idle: `${number}001`, walk: `${number}002` }
    : { idle: 'idle', walk: 'move' };
  const [armature] = skeleton.armature;
  armature.animation = armature.animation
    ?.filter(({ name }) => names[name])
    .map((motion) => ({ ...motion, name: names[motion.name] }));
  return { skeleton, texture };
}

/** Returns a character with a large head. It is 270 layout pixels tall if `size` is 1. */
function smallFigure({ behind, robe, face, asleep, before }: Parts, image: string, size = 1): SkeletonFiles {
  // The body is squeezed to 0.345 of its width and 0.222 of its height, while the head keeps its
  // proportions at 0.465, and this makes it look large. `neck` is the height of the head's joint
  // above the feet. The frames below are fitted to these numbers and must change with them.
  const [wide, high, neck, head] = [0.345, 0.222, 178, 0.465];
  const inBody = (draw: (pen: Pen) => void) => (pen: Pen) => {
    pen.scale(wide, high);
    draw(pen);
  };
  // The steps act on a point in reverse order: the neck of the full-size figure, at y = -820,
  // moves to 0, is scaled there and then goes up to -178. The top of the hair, at about -1018,
  // therefore lands at -178 - 198 × 0.465 ≈ -270, which is the top of `frame`.
  const onNeck = (draw: (pen: Pen) => void) => (pen: Pen) => {
    pen.translate(0, -neck);
    pen.scale(head, head);
    pen.translate(0, 820);
    draw(pen);
  };
  const frame: Frame = [-60, -neck - 92, 120, 170];
  // Key frames for one hop: up during `duration` frames and down during as many, so the whole
  // takes twice `duration`. `step(7, 9)` fills the 14 frames of `walk`, and `step(30, 4)` the 60
  // of `greet`. The height is multiplied by `size`, since the bones are scaled but these distances
  // aren't.
  const step = (duration: number, height: number) => [
    { duration, tweenEasing: 1, y: 0 },
    { duration, tweenEasing: -1, y: -height * size },
    { duration: 0, y: 0 },
  ];
  // The head parts share one frame, from -270 to -100, because they are drawn through the same
  // transformation. The robe's frame is its full-size one after squeezing, with a small margin:
  // 464 × 0.345 ≈ 160 fits into 164.
  const pictures: Picture[] = [
    { name: 'hair_back', frame, draw: onNeck(behind) },
    { name: 'robe', frame: [-82, -232, 164, 238], draw: inBody(robe) },
    { name: 'face', frame, draw: onNeck(face) },
    { name: 'face_closed', frame, draw: onNeck(asleep) },
    { name: 'hair', frame, draw: onNeck(before) },
  ];
  // This skeleton has no `veil` bone, so the track for it is taken out of `idle`. The slot for the
  // face keeps its name and the order of its two pictures, because the blink in `idle` depends on
  // both.
  return build({
    image,
    bones: [
      { name: 'root', x: 0, y: 0 },
      { name: 'body', parent: 'root', x: 0, y: 0 },
      { name: 'head', parent: 'body', x: 0, y: -neck * size },
    ],
    pictures: pictures.map((picture) => (size === 1 ? picture : inSize(picture, size))),
    slots: [
      { name: 'hair_back', bone: 'head', shows: ['hair_back'] },
      { name: 'robe', bone: 'body', shows: ['robe'] },
      { name: 'face', bone: 'head', shows: ['face', 'face_closed'] },
      { name: 'hair', bone: 'head', shows: ['hair'] },
    ],
    motions: [
      { ...idle, bone: idle.bone?.filter(({ name }) => name !== 'veil') },
      {
        name: 'walk',
        duration: 14,
        bone: [
          { name: 'body', translateFrame: step(7, 9), rotateFrame: swing(7, { rotate: -3 }, { rotate: 3 }) },
          { name: 'head', rotateFrame: swing(7, { rotate: 2 }, { rotate: -2 }) },
        ],
      },
      {
        name: 'work',
        duration: 40,
        bone: [
          { name: 'body', rotateFrame: swing(20, { rotate: 0 }, { rotate: 6 }) },
          { name: 'head', rotateFrame: swing(20, { rotate: 0 }, { rotate: 9 }) },
        ],
      },
      {
        name: 'greet',
        duration: 60,
        bone: [{ name: 'body', rotateFrame: swing(30, { rotate: -4 }, { rotate: 4 }), translateFrame: step(30, 4) }],
      },
    ],
  });
}

// ---- effects, and skeletons for all paths

const square = (size: number): Frame => [-size / 2, -size / 2, size, size];

/** Returns a picture that a painter draws, with its middle at (0, 0). */
function painted(name: string, painter: Painter, width: number, height: number, look: string): Picture {
  // The painter expects its area to start at (0, 0). `build` moves the pen by half the size to the
  // right and down, and this moves it back, so the painter sees 0 to `width` and 0 to `height`
  // although the frame is centred. The picture's name serves as the path and as the seed for
  // `chanceOf`.
  const draw = (pen: Pen) => {
    pen.translate(-width / 2, -height / 2);
    painter(pen, { path: name, width, height, look, chance: chanceOf(name) });
  };
  return { name, frame: [-width / 2, -height / 2, width, height], draw };
}

/**
 * The disc has a radius of 22 in a frame that reaches 24 from the middle, so its edge isn't cut.
 * The last two digits of the longer colours are the opacity, and the final colour has 00, so that
 * the spark fades out instead of ending in a hard rim.
 */
const spark: Picture = {
  name: 'spark',
  frame: square(48),
  draw(pen) {
    disc(pen, 0, 0, 22);
    fill(pen, round(pen, 0, 0, 22, ['#ffffff', '#ffe08acc', '#ffb84f00']));
  },
};

const petal: Picture = {
  name: 'petal',
  frame: square(40),
  draw: (pen) => blossom(pen, 0, 0, 18, '#f79aa6', gold.light),
};

/**
 * Strokes the same circle from wide and faint to narrow and opaque, which gives a bright line
 * within a soft glow. The widest stroke reaches 66 + 8 = 74 from the middle and stays within the
 * frame's 80.
 */
const ring: Picture = {
  name: 'ring',
  frame: square(160),
  draw(pen) {
    for (const [width, alpha] of [
      [16, 0.18],
      [9, 0.4],
      [3, 1],
    ]) {
      disc(pen, 0, 0, 66);
      stroke(pen, faded('#ffe9a8', alpha), width);
    }
  },
};

/**
 * `aM` is the opacity in percent. Colour key frames throughout this module share these two
 * objects, so they must not be changed in place.
 */
const white = { aM: 100 };
const gone = { aM: 0 };

/** Returns sparks or petals that fly out of the middle. `far` is the longest distance, in layout pixels. */
function flying(count: number, far: number, length: number, chance: Chance, picture = 'spark') {
  // Returns two pairs of lists that belong together by name. `bones` and `slots` describe the
  // skeleton and go to `build`; `bone` and `slot` are tracks and go into an animation. The caller
  // must add a bone named `root` and a picture whose name is `picture`.
  const names = Array.from({ length: count }, (_, index) => `fly${index}`);
  const ways = names.map((name, index) => {
    // Spreads the directions evenly and then shifts each a little, so that the circle doesn't look
    // regular. With 12 pieces they are 30° apart, and 0.2 radians is about 11°, so neighbours can
    // come close but don't change places. The angle must be drawn before the reach to keep the
    // same pattern, since both use one `chance`.
    const angle = (index / count) * Math.PI * 2 + chance.between(-0.2, 0.2);
    const reach = far * chance.between(0.55, 1);
    return { name, x: Math.cos(angle) * reach, y: Math.sin(angle) * reach };
  });
  // Over `length` frames a piece moves out, turns by 170° and shrinks to 0.3. It stays opaque for
  // the first half and fades during the second. The last key frame leaves it invisible, so an
  // animation may run longer than `length` without showing pieces that have stopped.
  return {
    bones: names.map((name) => ({ name, parent: 'root', x: 0, y: 0 })),
    slots: names.map((name): SlotPlan => ({ name, bone: name, shows: [picture], additive: picture === 'spark' })),
    bone: ways.map(({ name, x, y }) => ({
      name,
      translateFrame: [
        { duration: length, tweenEasing: 1, x: 0, y: 0 },
        { duration: 0, x, y },
      ],
      rotateFrame: [
        { duration: length, tweenEasing: 0, rotate: 0 },
        { duration: 0, rotate: 170 },
      ],
      scaleFrame: [
        { duration: length, tweenEasing: 0, x: 1, y: 1 },
        { duration: 0, x: 0.3, y: 0.3 },
      ],
    })),
    slot: names.map((name) => ({
      name,
      colorFrame: [
        { duration: length * 0.5, tweenEasing: 0, value: white },
        { duration: length * 0.5, tweenEasing: 0, value: white },
        { duration: 0, value: gone },
      ],
    })),
  };
}

/**
 * Names under which the client starts the animations of effects: first those that play once, then those that repeat.
 */
const onceNames = ['animation', 'chuxian', 'baodian', 'play', ...'1234567'];
/**
 * These lists are completed by the loop below while the module loads, before an effect reads them.
 * For quality `a` it adds `animation_a`, `chuxian_a` and `xunhuan_a`.
 */
const loopNames = ['idle', 'xunhuan'];
// The effects for a new talent (staff member) have an animation for each quality.
for (const quality of 'abcde') {
  onceNames.push(`animation_${quality}`, `chuxian_${quality}`);
  loopNames.push(`xunhuan_${quality}`);
}

/**
 * Common signature that lets the table `effects` hold different builders. `image` is the texture's
 * file name, which must end up in the skeleton's data. `path` often serves as a seed or selects a
 * variant, and builders that need neither ignore it.
 */
type Effect = (path: string, image: string) => SkeletonFiles;

/** Effect for all paths without an effect of their own: a ring of light, from which sparks or petals fly out. */
function burst(path: string, image: string): SkeletonFiles {
  const chance = chanceOf(path);
  // The arguments are evaluated before `flying` starts, so the first number from `chance` selects
  // sparks or petals and the following ones set directions and distances. Swapping these uses
  // would change the look of existing paths.
  const out = flying(12, 170, 20, chance, chance() < 0.5 ? 'spark' : 'petal');
  const grow = (from: number, to: number) => [
    { duration: 20, tweenEasing: 1, x: from, y: from },
    { duration: 0, x: to, y: to },
  ];
  // The ring grows from 0.2 to 1.9, a radius of about 13 to 125, and fades out within 20 frames,
  // just as the pieces do. The 2 frames left over show the invisible end state.
  const once: Omit<RawAnimation, 'name'> = {
    duration: 22,
    bone: [...out.bone, { name: 'ring', scaleFrame: grow(0.2, 1.9) }],
    slot: [
      ...out.slot,
      {
        name: 'ring',
        colorFrame: [
          { duration: 20, tweenEasing: 0, value: white },
          { duration: 0, value: gone },
        ],
      },
    ],
  };
  // The pieces have to be hidden explicitly here. Their slots show a picture from the start, so
  // without this track they would lie in a heap in the middle of the pulsing ring.
  const loop: Omit<RawAnimation, 'name'> = {
    duration: 48,
    bone: [{ name: 'ring', scaleFrame: swing(24, { x: 0.94, y: 0.94 }, { x: 1.06, y: 1.06 }) }],
    slot: out.slot.map(({ name }) => ({ name, colorFrame: [{ duration: 48, value: gone }] })),
  };
  return build({
    image,
    bones: [{ name: 'root', x: 0, y: 0 }, { name: 'ring', parent: 'root', x: 0, y: 0 }, ...out.bones],
    slots: [{ name: 'ring', bone: 'ring', shows: ['ring'], additive: true }, ...out.slots],
    pictures: [ring, spark, petal],
    motions: [...onceNames.map((name) => ({ name, ...once })), ...loopNames.map((name) => ({ name, ...loop }))],
  });
}

/** Firework over the shops. The small ones are golden, pink or green. */
function firework(path: string, image: string): SkeletonFiles {
  const isBig = path.includes('big');
  // The last character of the file name selects the colours: 3 gives pink, 5 gives green, and
  // anything else falls back to gold. `glow` must have six digits, because `00` is appended to it
  // below for a transparent edge.
  const [light, glow] = (
    { '3': ['#ffc4cf', '#ff6f8e'], '5': ['#d4ffe6', '#4fd39a'] } as Record<string, [string, string]>
  )[stemOf(path).at(-1) ?? ''] ?? ['#ffe9a8', '#ffb84f'];
  // Uses the name `spark` on purpose: `flying` refers to its default picture by that name and
  // makes the slots additive for it. Here the name leads to this coloured star, as the common
  // `spark` isn't among the pictures.
  const star: Picture = {
    name: 'spark',
    frame: square(46),
    draw(pen) {
      disc(pen, 0, 0, 21);
      fill(pen, round(pen, 0, 0, 21, ['#ffffff', light, `${glow}00`]));
    },
  };
  const length = isBig ? 56 : 34;
  // A big firework has 64 sparks that fly up to 460 pixels in 56 frames, and a small one has 36
  // that fly up to 230 in 34. The animation gets one more frame, in which the sparks are gone.
  const out = flying(isBig ? 64 : 36, isBig ? 460 : 230, length, chanceOf(path));
  return build({
    image,
    bones: [{ name: 'root', x: 0, y: 0 }, ...out.bones],
    slots: out.slots,
    pictures: [star],
    motions: [{ name: 'animation', duration: length + 1, bone: out.bone, slot: out.slot }],
  });
}

/** Small, short effect where the player has tapped. */
function click(path: string, image: string): SkeletonFiles {
  // Six sparks fly at most 46 pixels in 10 frames, while the ring grows from a radius of about 8
  // to 40. With the invisible last frame that makes 11 frames, just under half a second at 24
  // frames per second.
  const out = flying(6, 46, 10, chanceOf(path));
  return build({
    image,
    bones: [{ name: 'root', x: 0, y: 0 }, { name: 'ring', parent: 'root', x: 0, y: 0 }, ...out.bones],
    slots: [{ name: 'ring', bone: 'ring', shows: ['ring'], additive: true }, ...out.slots],
    pictures: [ring, spark],
    motions: [
      {
        name: 'animation',
        duration: 11,
        bone: [
          ...out.bone,
          {
            name: 'ring',
            scaleFrame: [
              { duration: 10, tweenEasing: 1, x: 0.12, y: 0.12 },
              { duration: 0, x: 0.6, y: 0.6 },
            ],
          },
        ],
        slot: [
          ...out.slot,
          {
            name: 'ring',
            colorFrame: [
              { duration: 10, tweenEasing: 0, value: white },
              { duration: 0, value: gone },
            ],
          },
        ],
      },
    ],
  });
}

/** Banner with a congratulation above rewards, in front of turning rays. */
function reward(path: string, image: string): SkeletonFiles {
  const out = flying(14, 330, 26, chanceOf(path), 'petal');
  const turning = (rotate: number) => [
    { duration: 240, tweenEasing: 0, rotate: 0, clockwise: 0 },
    { duration: 0, rotate },
  ];
  // Lets the banner jump out to 1.12 and settle at 1 within 13 frames. The words have their slot
  // on the same bone, so they grow together with the ribbon.
  const banner = {
    name: 'banner',
    scaleFrame: [
      { duration: 8, tweenEasing: 1, x: 0.1, y: 0.1 },
      { duration: 5, tweenEasing: 2, x: 1.12, y: 1.12 },
      { duration: 0, x: 1, y: 1 },
    ],
  };
  // One motion serves under the names from both lists. It lasts 240 frames, ten seconds, because
  // of the slow rays. The petals have finished after 26 frames and stay invisible for the rest.
  const motion: Omit<RawAnimation, 'name'> = {
    duration: 240,
    bone: [...out.bone, banner, { name: 'rays', rotateFrame: turning(90) }],
    slot: out.slot,
  };
  // Slots are drawn in the order of this list, from back to front: rays, petals, ribbon, words.
  // Moving `out.slots` to the end would let petals cover the text.
  return build({
    image,
    bones: [
      { name: 'root', x: 0, y: 0 },
      { name: 'rays', parent: 'root', x: 0, y: 0 },
      { name: 'banner', parent: 'root', x: 0, y: 0 },
      ...out.bones,
    ],
    slots: [
      { name: 'rays', bone: 'rays', shows: ['rays'], additive: true },
      ...out.slots,
      { name: 'banner', bone: 'banner', shows: ['ribbon'] },
      { name: 'words', bone: 'banner', shows: ['words'] },
    ],
    pictures: [
      painted('rays', signs.glow, 560, 560, 'rays'),
      painted('ribbon', buttons.ribbon, 520, 120, ''),
      { ...painted('words', marks.word, 320, 84, 'gold:恭喜获得'), frame: [-160, -56, 320, 84], draw: wordsAbove },
      petal,
    ],
    motions: [...onceNames, ...loopNames].map((name) => ({ name, ...motion })),
  });
}

/**
 * Draws the words 14 pixels above the middle of the ribbon: the frame runs from -56 to 28, so its
 * centre is at -14. `painted` would centre them at 0, so `reward` replaces both its frame and its
 * drawing. The offset here must equal the frame's left and top, or the text would be shifted
 * within its canvas.
 */
function wordsAbove(pen: Pen) {
  pen.translate(-160, -56);
  marks.word(pen, { path: '', width: 320, height: 84, look: 'gold:恭喜获得', chance: chanceOf('') });
}

/** Returns an effect that stamps a seal onto the screen. */
const stamp =
  (words: string): Effect =>
  (_, image) =>
    build({
      image,
      // `EffectHelper` moves this effect to the left and down. The bone's position makes up for that.
      bones: [
        { name: 'root', x: 0, y: 0 },
        { name: 'seal', parent: 'root', x: 158, y: -33 },
      ],
      slots: [{ name: 'seal', bone: 'seal', shows: ['seal'] }],
      pictures: [
        { ...painted('seal', buttons.seal, 200, 200, words), frame: [58, -133, 200, 200], draw: sealAt(words) },
      ],
      motions: [
        {
          name: 'animation',
          duration: 30,
          bone: [
            {
              name: 'seal',
              scaleFrame: [
                { duration: 7, tweenEasing: -1, x: 2.6, y: 2.6 },
                { duration: 3, tweenEasing: 0, x: 0.92, y: 0.92 },
                { duration: 0, x: 1, y: 1 },
              ],
            },
          ],
          slot: [
            {
              name: 'seal',
              colorFrame: [
                { duration: 6, tweenEasing: 0, value: gone },
                { duration: 0, value: white },
              ],
            },
          ],
        },
      ],
    });

/**
 * The offset must equal the left and top of the frame in `stamp`. That frame's centre is 58 + 100
 * = 158 and -133 + 100 = -33, exactly the joint of the bone `seal`, so the seal shrinks around its
 * own middle. If one of these positions changes, the others must follow.
 */
const sealAt = (words: string) => (pen: Pen) => {
  pen.translate(58, -133);
  buttons.seal(pen, { path: words, width: 200, height: 200, look: words, chance: chanceOf(words) });
};

/** Petals that fly out once, around a title or a character. The looping animations (`loopNames`) show nothing. */
function flourish(path: string, image: string): SkeletonFiles {
  const out = flying(16, 240, 26, chanceOf(path), 'petal');
  // Keeps the petals invisible for the whole loop. Leaving out the track wouldn't do this, because
  // the slots show their petal unless an animation hides it.
  const calm = out.slot.map(({ name }) => ({ name, colorFrame: [{ duration: 26, value: gone }] }));
  return build({
    image,
    bones: [{ name: 'root', x: 0, y: 0 }, ...out.bones],
    slots: out.slots,
    pictures: [petal],
    motions: [
      ...onceNames.map((name) => ({ name, duration: 27, bone: out.bone, slot: out.slot })),
      ...loopNames.map((name) => ({ name, duration: 26, slot: calm })),
    ],
  });
}

/**
 * The text is the first part of the animation names, so `zi` leads to `zi_1` and `zi_2`. The
 * number is an index into `qualities`, which supplies the colours.
 */
const qualityGlows: readonly [color: string, quality: number][] = [
  ['zi', 3],
  ['huang', 4],
  ['hong', 5],
];

/** Glow around items of high quality. Animations ending in `_1` show a halo, and those ending in `_2` show sparks. */
function qualityGlow(_: string, image: string): SkeletonFiles {
  const halo = ([color, quality]: (typeof qualityGlows)[number]): Picture => ({
    name: `${color}_1`,
    frame: square(134),
    // Strokes one outline four times, from wide and faint to thin and light, for a glow that fades
    // outwards. The widest stroke ends 53.5 + 6.5 = 60 from the middle, inside the frame's 67.
    draw(pen) {
      const { base, light } = qualities[quality];
      for (const [width, tint] of [
        [13, faded(base, 0.14)],
        [8, faded(base, 0.28)],
        [4, faded(base, 0.6)],
        [1.6, light],
      ] as const) {
        box(pen, -53.5, -53.5, 107, 106, 9);
        stroke(pen, tint, width);
      }
    },
  });
  const sparks = ([color, quality]: (typeof qualityGlows)[number]): Picture => ({
    name: `${color}_2`,
    frame: square(134),
    draw(pen) {
      // Position and size of four sparks along the outline of the halo. Each must stay within 67
      // of the middle: the second reaches 49 + 13 = 62.
      for (const [x, y, size] of [
        [-50, 42, 11],
        [49, -47, 13],
        [-18, -53, 7],
        [30, 52, 8],
      ]) {
        disc(pen, x, y, size);
        fill(pen, round(pen, x, y, size, [faded(qualities[quality].light, 0.9), faded(qualities[quality].light, 0)]));
        // A star with four points. The curves run from tip to tip with the centre as their control
        // point, and this pulls the sides inwards. With straight lines it would be a diamond.
        svg(
          pen,
          `M${x - size} ${y}Q${x} ${y} ${x} ${y - size}Q${x} ${y} ${x + size} ${y}Q${x} ${y} ${x} ${y + size}Q${x} ${y} ${x - size} ${y}Z`,
        );
        fill(pen, '#ffffff');
      }
    },
  });
  // The order of this list links three things: the slot's pictures, the index `value` in each
  // motion, and the motion's name. `huang_1` is at index 2, so the animation `huang_1` shows
  // picture 2. Building them from one list keeps them in step. The opacity rises from 35 to 100
  // and returns, so the loop has no jump.
  const pictures = qualityGlows.flatMap((glow) => [halo(glow), sparks(glow)]);
  return build({
    image,
    bones: [{ name: 'root', x: 0, y: 0 }],
    slots: [{ name: 'glow', bone: 'root', shows: pictures.map(({ name }) => name) }],
    pictures,
    motions: pictures.map(({ name }, value) => ({
      name,
      duration: 48,
      slot: [
        {
          name: 'glow',
          displayFrame: [{ duration: 48, value }],
          colorFrame: [
            { duration: 24, tweenEasing: 2, value: { aM: 35 } },
            { duration: 24, tweenEasing: 2, value: white },
            { duration: 0, value: { aM: 35 } },
          ],
        },
      ],
    })),
  });
}

/** Returns an effect with several swaying pictures. Each of its animations shows one of them. */
const swaying =
  (looks: Record<string, [painter: string, look: string]>, size: number): Effect =>
  (_, image) =>
    build({
      image,
      bones: [{ name: 'root', x: 0, y: 0 }],
      slots: [{ name: 'picture', bone: 'root', shows: Object.keys(looks) }],
      pictures: Object.entries(looks).map(([name, [painter, look]]) => painted(name, marks[painter], size, size, look)),
      motions: Object.keys(looks).map((name, value) => ({
        name,
        duration: 60,
        bone: [{ name: 'root', rotateFrame: swing(30, { rotate: -2.4 }, { rotate: 2.4 }) }],
        slot: [{ name: 'picture', displayFrame: [{ duration: 60, value }] }],
      })),
    });

/** Petals that drift down the login screen without end. */
function drift(path: string, image: string): SkeletonFiles {
  // One generator supplies the numbers for the petals in turn, so each gets a different path.
  // Adding a draw in the middle would change the petals after it.
  const chance = chanceOf(path);
  const names = Array.from({ length: 18 }, (_, index) => `petal${index}`);
  return build({
    image,
    bones: [{ name: 'root', x: 0, y: 0 }, ...names.map((name) => ({ name, parent: 'root', x: 0, y: 0 }))],
    slots: names.map((name) => ({ name, bone: name, shows: ['petal'] })),
    pictures: [petal],
    motions: [
      {
        name: 'idle',
        duration: 288,
        bone: names.map((name) => {
          const x = chance.between(-375, 375);
          // Part of the way, from 0 to 1, that the petal has already fallen when the animation
          // starts. Different values spread the petals over the height, so that they don't fall as
          // one row.
          const start = chance();
          const sway = chance.between(-160, 160);
          const size = chance.between(0.35, 0.9);
          // Each petal starts somewhere on its way down and ends there, so that the animation can repeat.
          // The limits keep it on the screen.
          const at = (part: number) => ({
            x: Math.max(-355, Math.min(355, x + Math.sin(part * 9) * sway * 0.5 + part * sway)),
            y: part * 1420 - 700,
          });
          // Frames that the petal needs from its start to the bottom. For a start of 0.25 that is
          // 216: it falls from -345 to 720, jumps to -700 through a key frame without duration,
          // and falls back to -345 in the other 72 frames. Both parts have the same speed, 355
          // pixels in 72 frames, so the repetition shows no break.
          const rest = Math.round(288 * (1 - start));
          return {
            name,
            translateFrame: [
              { duration: rest, tweenEasing: 0, ...at(start) },
              { duration: 0, ...at(1) },
              { duration: 288 - rest, tweenEasing: 0, ...at(0) },
              { duration: 0, ...at(start) },
            ],
            rotateFrame: [
              { duration: 288, tweenEasing: 0, rotate: 0, clockwise: 2 },
              { duration: 0, rotate: 0 },
            ],
            scaleFrame: [{ duration: 288, x: size, y: size }],
          };
        }),
      },
    ],
  });
}

/**
 * Soft light behind a recruited talent (staff member). The client places this effect to the left of the talent, so the
 * light is to the right of the effect's middle.
 */
function softLight(_: string, image: string): SkeletonFiles {
  // The same point is the centre of the picture and the joint of its bone, so the light grows
  // around its own middle. With the joint at the origin, scaling would also push it far to the
  // right and up.
  const [x, y, radius] = [321, -330, 120];
  const light: Picture = {
    name: 'light',
    frame: [x - radius, y - radius, radius * 2, radius * 2],
    draw(pen) {
      disc(pen, x, y, radius);
      fill(pen, round(pen, x, y, radius, ['#ffe9a8a0', '#ffc87a50', '#ffb84f00']));
    },
  };
  // The texture is just 240 pixels wide and is stretched to more than four times that. A gradient
  // without edges bears this, and the texture stays small.
  const scaleFrame = swing(48, { x: 4.2, y: 5.6 }, { x: 4.5, y: 6 });
  return build({
    image,
    bones: [
      { name: 'root', x: 0, y: 0 },
      { name: 'light', parent: 'root', x, y },
    ],
    slots: [{ name: 'light', bone: 'light', shows: ['light'], additive: true }],
    pictures: [light],
    motions: [{ name: 'idle', duration: 96, bone: [{ name: 'light', scaleFrame }] }],
  });
}

/** Cloud that drifts to and fro. Vehicles whose inscriptions have a bonus (echo) have one on each side. */
function driftingCloud(_: string, image: string): SkeletonFiles {
  // The frame lies above the origin, from -90 to -10, so the cloud floats over the point where the
  // effect is placed.
  const picture: Picture = {
    name: 'cloud',
    frame: [-80, -90, 190, 80],
    draw: (pen) => cloud(pen, 0, -16, 130, '#ffffff', '#8fb6d6'),
  };
  // The cloud moves 24 pixels to the right, rising by 4, and returns. Each direction takes 60
  // frames, which together make the 120 of `idle`.
  const translateFrame = swing(60, { x: -10, y: 0 }, { x: 14, y: -4 });
  return build({
    image,
    bones: [{ name: 'root', x: 0, y: 0 }],
    slots: [{ name: 'cloud', bone: 'root', shows: ['cloud'] }],
    pictures: [picture],
    motions: [{ name: 'idle', duration: 120, bone: [{ name: 'root', translateFrame }] }],
  });
}

/** Flickering spark at the end of a progress bar. */
function barHead(_: string, image: string): SkeletonFiles {
  // Pulses between 0.9 and 1.35 once per second: 12 frames for growing and 12 for shrinking, at 24
  // frames per second.
  const scaleFrame = swing(12, { x: 0.9, y: 0.9 }, { x: 1.35, y: 1.35 });
  return build({
    image,
    bones: [
      { name: 'root', x: 0, y: 0 },
      { name: 'spark', parent: 'root', x: 0, y: 0 },
    ],
    slots: [{ name: 'spark', bone: 'spark', shows: ['spark'], additive: true }],
    pictures: [spark],
    motions: [{ name: 'idle', duration: 24, bone: [{ name: 'spark', scaleFrame }] }],
  });
}

/**
 * Animated frame with which the operator highlights a server or a group of servers. The number at the end of `path`
 * decides how the frame looks.
 */
function sponsorFrame(path: string, image: string): SkeletonFiles {
  // Takes the digits directly before the ending, so a name ending in `12.sk` gives 12. Without
  // digits the match is an empty text, and the number becomes 1.
  const number = Number(/(\d*)\.sk$/.exec(path)?.[1] || 1);
  const isPlate = number > 6;
  // Numbers up to 5 give a frame of 416 × 84 and 6 a short one of 168 × 72. From 7 on it is a
  // filled plate of 460 × 72, whose radius of half the height makes the ends round.
  const [width, height] = isPlate ? [460, 72] : number === 6 ? [168, 72] : [416, 84];
  // The colours repeat after five numbers: 1 to 5 use the qualities 5, 4, 3, 2 and 6, then number
  // 6 uses 5 again and number 7 uses 4.
  const dye = qualities[[5, 4, 3, 2, 6][(number - 1) % 5]];
  const [x, y, radius] = [-width / 2, -height / 2, isPlate ? height / 2 : 12];
  // The margin of 24 leaves room for what goes beyond the outline: 9 for half of the widest glow,
  // and about 13 for the larger blossoms.
  const frame: [number, number, number, number] = [x - 24, y - 24, width + 48, height + 48];
  const glow: Picture = {
    name: 'glow',
    frame,
    draw(pen) {
      for (const [thick, part] of [
        [18, 0.16],
        [11, 0.3],
        [5, 0.6],
      ]) {
        box(pen, x, y, width, height, radius);
        stroke(pen, faded(dye.light, part), thick);
      }
    },
  };
  const border: Picture = {
    name: 'border',
    frame,
    draw(pen) {
      box(pen, x, y, width, height, radius);
      if (isPlate) fill(pen, '#2b1210e0');
      stroke(pen, dye.deep, 6);
      stroke(pen, gold.light, 3);
      // Since y grows downwards, these signs put the blossoms at the bottom left and the top
      // right, in opposite corners. The smaller blossom of each pair sits 24 pixels further in.
      for (const [side, end] of [
        [-1, 1],
        [1, -1],
      ]) {
        blossom(pen, side * (width / 2 - 14), end * (height / 2 - 2), 15, dye.base, gold.light);
        blossom(pen, side * (width / 2 - 38), end * (height / 2), 10, dye.light, gold.light);
      }
    },
  };
  // Just the glow has this track, so the border stays steady while the light behind it swells from
  // 30 to 100 percent and fades again within three seconds.
  const pulse = [
    { duration: 36, tweenEasing: 2, value: { aM: 30 } },
    { duration: 36, tweenEasing: 2, value: white },
    { duration: 0, value: { aM: 30 } },
  ];
  return build({
    image,
    bones: [{ name: 'root', x: 0, y: 0 }],
    slots: [
      { name: 'glow', bone: 'root', shows: ['glow'] },
      { name: 'border', bone: 'root', shows: ['border'] },
    ],
    pictures: [glow, border],
    motions: [{ name: 'idle', duration: 72, slot: [{ name: 'glow', colorFrame: pulse }] }],
  });
}

/**
 * The key `animation` becomes both the picture's name and the name of the motion that shows it, so
 * each weather effect has a single animation. `sky` selects the painter, and `look` the weather it
 * draws.
 */
const weather = (look: string) => swaying({ animation: ['sky', look] }, 120);

/**
 * `skeletonOf` takes the first pattern that fits, so narrow patterns must stand before wide ones:
 * `stamp/.*_cg` before `stamp/`, and the two names for `flourish` before the rest of
 * `mainTaskDialog/`. The calls of `stamp` and `weather` run while the module loads, so those
 * constants have to be defined above. `walker` and `stemOf` are used later, inside a function, and
 * may stand below.
 */
const effects: readonly [path: RegExp, effect: Effect][] = [
  [/town\//, townsperson],
  [/effect\/manor\//, inManor],
  [/luotuo/, (_, image) => caravan(image)],
  [/click\//, click],
  [/market\/firework/, firework],
  [/gongxihuode/, reward],
  [/daojukuang/, qualityGlow],
  [/talentRecruit\/hbzm_wyd/, softLight],
  [/mainTaskDialog\/zxrwtc_1|talentGet\/ycjs_2/, flourish],
  [/mainTaskDialog\//, barHead],
  [/score\/fail/, stamp('惜败')],
  [/stamp\/.*_cg/, stamp('成功')],
  [/stamp\//, stamp('失败')],
  [/login\/|wishTree\/(diamond|silver)\//, drift],
  [/jdt\//, barHead],
  [/titleSponsorship\//, sponsorFrame],
  [/farm\/nc/, (_, image) => farmTrees(image)],
  [/effect\/investment\//, workshopMotions],
  [/vehicleEchoEff\//, driftingCloud],
  [/invest\/ty/, weather('sun')],
  [/invest\/dy/, weather('cloud')],
  [/invest\/df/, weather('wind')],
  [/invest\/xy/, weather('rain')],
  [/invest\/xx/, weather('snow')],
  // Talents (staff members) look the same on maps as in their portraits.
  [/qTalent|Player/, (path, image) => walker(stemOf(path).replace(/^qTalent(?=\d)/, ''), image)],
];

/**
 * The keys keep the prefix `qTalent`, because the table above removes it just when a digit
 * follows: `qTalent12` becomes `12`, but `qTalentBoy` stays whole. For other ids, `walker` passes
 * undefined as the age.
 */
const ages: Readonly<Record<string, number>> = {
  qTalentBoy: 0,
  qTalentGirl: 0,
  qTalentAunt: 0.4,
  qTalentUncle: 0.5,
  qTalentGranny: 1,
};

/** Returns a small character for maps. If no data table contains the character, the name tells whether it is a man. */
const walker = (id: string, image: string) =>
  wholeFigure(partsOf(lookOf(id, isMan(id) ?? /Boy|Uncle/.test(id), ages[id])), image, 0.36);

/**
 * Removes the folders and the last ending: `effect/click/tap.sk` becomes `tap`. Many builders rely
 * on this for ids, and `skeletonOf` for the texture's name.
 */
const stemOf = (path: string) => path.replace(/^.*\//, '').replace(/\.\w+$/, '');

/**
 * Returns the name of the folder that directly contains the file, `b` for `a/b/sk.txt`, or an
 * empty text if the path has no folder. For garments this name is the id.
 */
export const folderOf = (path: string) => /([^/]+)\/[^/]+$/.exec(path)?.[1] ?? '';

/** Returns the skeleton for a path that ends in ".sk", or in "sk.txt" for the player's character and garments. */
export function skeletonOf(path: string): SkeletonFiles {
  const folder = folderOf(path);
  // These files share the name `sk`, so the folder tells them apart: `newModelFemale` is the
  // character, and any other folder is a garment's id. The fixed name `sk.png` also makes
  // `skeletonFiles` choose premultiplied alpha.
  if (path.endsWith('sk.txt'))
    return folder === 'newModelFemale' ? dressedFigure('sk.png') : garmentPart(folder, 'sk.png');
  const image = `${stemOf(path)}.png`;
  // This test comes before the table, so a portrait isn't caught by one of its patterns. A look
  // from `companionCalled` has priority over the general one from `lookOf`.
  if (path.includes('modelMale')) {
    const id = stemOf(path);
    return wholeFigure(partsOf(companionCalled(id) ?? lookOf(id, true, 0.1)), image);
  }
  const effect = effects.find(([fits]) => fits.test(path))?.[1] ?? burst;
  return effect(path, image);
}

/**
 * Returns the data and the texture of a skeleton, by path. Textures with the name "sk.png" need premultiplied alpha.
 */
export async function skeletonFiles(path: string): Promise<Map<string, Buffer>> {
  // `skeletonOf` is synchronous and can't wait for anything, so `takeOwn` has to finish first.
  if (path.endsWith('/sk.txt')) await takeOwn(`garment/${folderOf(path)}`);
  const { skeleton, texture } = skeletonOf(path);
  // Reads the name back from the data instead of deriving it again, so that the texture is stored
  // under exactly the name that the skeleton refers to. `build` fills in both fields, which is why
  // the assertions hold for its results.
  const image = skeleton.textureAtlas![0].imagePath!;
  // Puts the texture into the folder of the data: `a/b/x.sk` gives `a/b/x.png`. Without a slash,
  // the slice is empty and the bare name remains.
  const beside = path.slice(0, path.lastIndexOf('/') + 1) + image;
  return new Map([
    [path, Buffer.from(JSON.stringify(skeleton))],
    [beside, image === 'sk.png' ? multipliedPng(texture) : await texture.encode('webp', 92)],
  ]);
}
