/** Draws the caravan of the silk road (丝绸之路): a merchant leads a loaded camel. Their feet are at y = 0. */
import { tassel } from './brush/ornaments';
import { type Dye, gold, jade, lacquer } from './brush/palette';
import { aside, box, disc, down, fill, type Pen, round, stroke, svg } from './brush/pen';
import { partsOf } from './painters/bearing';
import { lookOf } from './painters/cast';
import { body, wood } from './painters/thingParts';
import { build, type Picture, type SkeletonFiles, swing } from './rig';

const hide: Dye = { deep: '#9b6a34', base: '#d9a662', light: '#f6d9a8' };
const EDGE = '#5d3a1c';

/** Horizontal position of each leg. Legs on the far side of the camel are darker. */
const legs: readonly (readonly [name: string, x: number, isFar: boolean])[] = [
  ['far1', -34, true],
  ['far2', 62, true],
  ['near1', -52, false],
  ['near2', 46, false],
];

/**
 * `x` is the leg's middle and the foot stands at y = 0. The top, at y = -104, reaches slightly
 * above the leg's bone at y = -100, so the leg turns near its upper end. On the far legs the trunk
 * covers this joint.
 */
function leg(pen: Pen, x: number, isFar: boolean) {
  svg(
    pen,
    `M${x - 13} -104C${x - 12} -80 ${x - 7} -66 ${x - 8} -50L${x - 7} -10L${x - 13} 0L${x + 9} 0L${x + 7} -50C${x + 10} -66 ${x + 14} -80 ${x + 14} -104Z`,
  );
  body(pen, down(pen, -104, 0, isFar ? [hide.deep, '#7a5025'] : [hide.base, hide.deep]), EDGE, 2.4);
}

function trunk(pen: Pen) {
  svg(pen, 'M80 -140C104 -132 104 -104 96 -84');
  // Stroking doesn't clear the path, so the same tail is drawn twice: 8 wide in the dark colour,
  // then 5 wide in the hide colour. This leaves an outline of 1.5 on each side.
  stroke(pen, EDGE, 8);
  stroke(pen, hide.base, 5);
  svg(
    pen,
    'M-78 -118C-80 -146 -60 -150 -48 -158C-38 -196 -18 -196 -8 -160C2 -154 12 -154 20 -160C30 -196 52 -196 60 -158C84 -152 92 -130 82 -104C60 -84 -56 -84 -78 -118Z',
  );
  // Painted after the tail to hide where the tail begins.
  body(pen, down(pen, -190, -88, [hide.light, hide.base, hide.deep]), EDGE, 2.6);
}

/** Draws silk, tea and a jar between the camel's humps. */
function load(pen: Pen) {
  svg(pen, 'M-34 -168L50 -168L62 -100C30 -84 -24 -84 -48 -100Z');
  body(pen, down(pen, -168, -90, [lacquer.light, lacquer.bright, lacquer.dark]), lacquer.deep, 2.4);
  svg(pen, 'M-42 -116C-10 -102 30 -102 58 -116');
  stroke(pen, gold.light, 4);
  // Tassels further from x = 8 hang slightly higher, like the curved hem: the one at 0 starts at y
  // = -100.48, the one at -38 at -102.76.
  for (const x of [-38, -20, 0, 20, 40, 56]) tassel(pen, x, -100 + Math.abs(x - 8) * -0.06, 16, gold.base);
  for (const [y, dye] of [
    [-178, jade],
    [-194, { deep: '#8d4413', base: '#dd8431', light: '#f9c77c' }],
  ] as const) {
    // The lower roll spans y = -186 to -169 and the upper one -202 to -185, so they overlap by 1
    // and no gap shows.
    box(pen, -34, y - 8, 62, 17, 8);
    body(pen, down(pen, y - 8, y + 9, [dye.light, dye.base, dye.deep]), dye.deep, 2);
    disc(pen, 26, y, 6, 8);
    body(pen, dye.light, dye.deep, 1.6);
  }
  svg(pen, 'M34 -176C28 -190 30 -204 40 -208L56 -208C66 -204 68 -190 62 -176Z');
  body(pen, round(pen, 44, -198, 30, ['#ffffff', '#dbe8f2', '#7f9fbf']), '#3f6187', 2);
  svg(pen, 'M-34 -204L50 -166M30 -204L-40 -166');
  stroke(pen, wood.deep, 2.4);
}

/**
 * The base of the neck reaches into the trunk around the bone at (-70, -120), so that nodding
 * opens no gap between them.
 */
function neck(pen: Pen) {
  svg(
    pen,
    'M-62 -112C-84 -92 -104 -104 -106 -136C-106 -160 -108 -176 -114 -184C-134 -180 -146 -184 -146 -194C-140 -210 -116 -216 -102 -208C-90 -200 -90 -180 -88 -160C-86 -142 -72 -140 -60 -146Z',
  );
  body(pen, down(pen, -214, -100, [hide.light, hide.base, hide.deep]), EDGE, 2.6);
  svg(pen, 'M-104 -208L-98 -220L-92 -204Z');
  body(pen, hide.base, EDGE, 2);
  disc(pen, -119, -199, 3.4);
  fill(pen, '#2b160c');
  svg(pen, 'M-142 -190C-134 -186 -126 -188 -122 -190');
  stroke(pen, EDGE, 2);
  svg(pen, 'M-128 -208L-124 -182M-124 -196L-96 -190');
  stroke(pen, lacquer.bright, 4);
  disc(pen, -94, -140, 8);
  body(pen, gold.light, gold.deep, 1.8);
}

function leader(pen: Pen) {
  const { behind, robe, face, before } = partsOf({ ...lookOf('caravan leader', true, 0.3), wears: 'work' });
  const onNeck = (draw: (pen: Pen) => void) =>
    aside(pen, () => {
      // Read from the last step to the first: y = -820 in the figure's own coordinates lands at
      // -118, and the rest is scaled by 0.33 around that point.
      pen.translate(0, -118);
      pen.scale(0.33, 0.33);
      pen.translate(0, 820);
      draw(pen);
    });
  // Has to equal the x of the bone `leader`, so that he sways around his feet.
  pen.translate(-196, 0);
  onNeck(behind);
  aside(pen, () => {
    // The robe is scaled from the ground. Its y = -820 comes to about -120, which meets the head
    // at -118; changing 0.146 alone would part them.
    pen.scale(0.235, 0.146);
    robe(pen);
  });
  onNeck(face);
  onNeck(before);
}

export function caravan(image: string): SkeletonFiles {
  // Each frame must enclose its drawing, outline included. A leg spans x - 13 to x + 14, within a
  // frame from x - 20 to x + 20.
  const pictures: Picture[] = [
    ...legs.map(
      ([name, x, isFar]): Picture => ({
        name,
        frame: [x - 20, -110, 40, 114],
        draw: (pen) => leg(pen, x, isFar),
      }),
    ),
    { name: 'trunk', frame: [-90, -200, 200, 120], draw: trunk },
    { name: 'load', frame: [-56, -216, 126, 140], draw: load },
    { name: 'neck', frame: [-152, -226, 100, 132], draw: neck },
    { name: 'leader', frame: [-262, -206, 132, 212], draw: leader },
  ];
  // From back to front. Apart from `trunk` and `load`, which follow the body, each name must be
  // both a bone and a picture.
  const parts = ['leader', 'far1', 'far2', 'trunk', 'neck', 'near1', 'near2', 'load'];
  // The last key repeats the first angle after 20 frames, the length of the walk, so the loop has
  // no jump. Diagonal legs get the same sign: `far1` and `near2` start at 15, the other two at
  // -15.
  const step = (name: string, first: number) => ({
    name,
    rotateFrame: [
      { duration: 10, tweenEasing: 0, rotate: first },
      { duration: 10, tweenEasing: 0, rotate: -first },
      { duration: 0, rotate: first },
    ],
  });
  // `length` is half of the motion's duration: 36 of 72, or 10 of 20.
  const nod = (length: number, turn: number) => ({
    name: 'neck',
    rotateFrame: swing(length, { rotate: -turn }, { rotate: turn }),
  });
  // `root` and `body` lie at 0, 0, so the other bones can use the drawing's coordinates. Legs and
  // neck hang on the body and move with it, while the leader moves separately. As the body's
  // origin is at ground level, its idle stretching leaves the feet in place.
  const files = build({
    image,
    bones: [
      { name: 'root', x: 0, y: 0 },
      { name: 'body', parent: 'root', x: 0, y: 0 },
      { name: 'leader', parent: 'root', x: -196, y: 0 },
      { name: 'neck', parent: 'body', x: -70, y: -120 },
      ...legs.map(([name, x]) => ({ name, parent: 'body', x, y: -100 })),
    ],
    slots: parts.map((name) => ({ name, bone: ['trunk', 'load'].includes(name) ? 'body' : name, shows: [name] })),
    pictures,
    motions: [
      {
        name: 'shangdui_idle',
        duration: 72,
        bone: [
          nod(36, 3),
          { name: 'body', scaleFrame: swing(36, { x: 1, y: 1 }, { x: 1, y: 1.012 }) },
          { name: 'leader', rotateFrame: swing(36, { rotate: -1 }, { rotate: 1.4 }) },
        ],
      },
      {
        name: 'shangdui_move',
        duration: 20,
        bone: [
          nod(10, 4),
          step('far1', 15),
          step('far2', -15),
          step('near1', -15),
          step('near2', 15),
          { name: 'body', translateFrame: swing(5, { y: 0 }, { y: -5 }).concat(swing(5, { y: 0 }, { y: -5 })) },
          {
            name: 'leader',
            translateFrame: swing(5, { y: 0 }, { y: -7 }).concat(swing(5, { y: 0 }, { y: -7 })),
            rotateFrame: swing(10, { rotate: -3 }, { rotate: 3 }),
          },
        ],
      },
    ],
  });
  // The camel is drawn facing left. This mirrors everything, because the caravan walks to the right.
  const [root] = files.skeleton.armature?.[0].bone ?? [];
  // Changes the bone inside `files`, and relies on `root` being the first bone in the list. The
  // leader goes from x = -196 to 196, ahead of the camel. Without an armature, `root` is undefined
  // and this throws.
  Object.assign(root, { transform: { ...root?.transform, scX: -1 } });
  return files;
}
