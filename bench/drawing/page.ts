/**
 * Draws the same busy list with the engine and with bare PixiJS, and measures both. Runs in the page of
 * `drawing.bench.ts`.
 */
import { Container, NineSliceSprite, Sprite, Text, Texture } from 'pixi.js';
import { App, Image, Label, Node, stage } from '../../src/engine';
import { quickest } from '../support/inTurns';
import { measureCrowd } from './crowd';
import { measureStreet } from './street';

const rows = 250;
const frames = 40;

interface Row {
  node: { x: number; visible: boolean };
  frame: { width: number };
  name: { text: string };
}

function picture() {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 60;
  const brush = canvas.getContext('2d')!;
  brush.fillStyle = '#8c1c13';
  brush.fillRect(0, 0, 60, 60);
  brush.fillStyle = '#f4ead2';
  brush.fillRect(8, 8, 44, 44);
  return Texture.from(canvas);
}

function bareRow(texture: Texture, parent: Container, index: number): Row {
  const node = parent.addChild(new Container());
  node.y = (index % 50) * 26;
  const borders = { leftWidth: 10, rightWidth: 10, topHeight: 10, bottomHeight: 10 };
  const frame = node.addChild(new NineSliceSprite({ texture, ...borders, width: 600, height: 50 }));
  for (const x of [10, 560]) {
    const icon = node.addChild(new Sprite(texture));
    icon.position.set(x, 5);
    icon.scale.set(0.5);
  }
  const [name, count] = [`第${index}位`, '1234'].map((text, place) => {
    const label = node.addChild(new Text({ text, style: { fontSize: 20, fill: '#5a2a12' } }));
    label.position.set(60 + place * 300, 8);
    return label;
  });
  return { node, frame, name: index % 2 ? name : count };
}

function ourRow(texture: Texture, parent: Node, index: number): Row {
  const node = parent
    .addChild(new Node())
    .size(600, 50)
    .pos(0, (index % 50) * 26);
  const frame = node.addChild(new Image()).size(600, 50);
  frame.texture = texture;
  frame.sizeGrid = '10,10,10,10';
  for (const x of [10, 560]) {
    const icon = node.addChild(new Image()).pos(x, 5);
    icon.texture = texture;
    icon.scaleX = icon.scaleY = 0.5;
  }
  const [name, count] = [`第${index}位`, '1234'].map((text, place) => {
    const label = node.addChild(new Label(text)).pos(60 + place * 300, 8);
    Object.assign(label, { fontSize: 20, color: '#5a2a12' });
    return label;
  });
  return { node, frame, name: index % 2 ? name : count };
}

/** Changes what a busy screen usually changes in one frame: positions, widths, a text, and which rows are visible. */
function change(all: Row[], frame: number) {
  for (const { node } of all) node.x = frame % 9;
  for (let i = 0; i < 25; i++) all[(frame * 25 + i) % rows].frame.width = 560 + (frame % 40);
  all[frame % rows].name.text = `${frame % 100}`;
  all[(frame * 7) % rows].node.visible = frame % 2 === 0;
}

async function measure() {
  const { renderer } = await App.start({ stageSize: () => ({ width: 750, height: 1334 }) });
  stage.setRenderer(undefined);
  // Skips the graphics card's work, which is the same for the engine and for bare PixiJS. On a machine without a
  // graphics card, this work is so slow that it would hide the difference.
  const gl = (renderer as unknown as { gl: Record<string, unknown> }).gl;
  const skipped = ['drawElements', 'clear'];
  for (const name of skipped) gl[name] = () => {};
  const texture = picture();
  const bare = new Container();
  const ours = stage.addChild(new Node());
  const pages = [
    { root: stage as Container, rows: Array.from({ length: rows }, (_, index) => ourRow(texture, ours, index)) },
    { root: bare, rows: Array.from({ length: rows }, (_, index) => bareRow(texture, bare, index)) },
  ];
  let frame = 0;
  const busy = pages.map(({ root, rows }) => () => {
    for (let i = 0; i < frames; i++) {
      change(rows, frame++);
      renderer.render(root);
    }
  });
  const best = await quickest(25, ...busy);
  stage.destroyChildren();
  // The next measurements include the graphics card's work.
  for (const name of skipped) delete gl[name];
  const draw = () => {
    renderer.render(stage);
    (gl.finish as () => void)();
  };
  return [...best.map((time) => time / frames), await measureCrowd(draw), await measureStreet(draw)];
}

Object.assign(globalThis, { measured: measure() });
