/** Saves the pictures of `npm run shot` as files, singly or many on one sheet. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { createCanvas, loadImage } from '@napi-rs/canvas';

const folder = 'shots';
const perRow = 5;
const perSheet = 15;
const width = 300;
const height = 534;
const caption = 24;

export function saveShot(name: string, picture: Buffer): string {
  // Keeps only the part after the last slash and replaces the first `$`: "a/b$c" is saved as
  // "b-c".
  return save(name.replace(/^.*\//, '').replace('$', '-'), picture);
}

export async function saveSheets(all: (readonly [name: string, picture: Buffer])[], name: string) {
  const sheets: string[] = [];
  // For example, 32 pictures give sheets of 15, 15 and 2, numbered from 1. An empty list gives no
  // sheet.
  for (let from = 0; from < all.length; from += perSheet) {
    const sheet = await drawSheet(all.slice(from, from + perSheet));
    sheets.push(save(`${name}${sheets.length + 1}`, sheet));
  }
  return sheets;
}

async function drawSheet(shots: (readonly [name: string, picture: Buffer])[]): Promise<Buffer> {
  const rows = Math.ceil(shots.length / perRow);
  // A sheet with 2 pictures is only 600 pixels wide and 558 high; a full one is 1500 by 1674.
  const canvas = createCanvas(Math.min(perRow, shots.length) * width, rows * (height + caption));
  const pen = canvas.getContext('2d');
  pen.fillStyle = '#222222';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.font = '13px sans-serif';
  pen.fillStyle = '#ffffff';
  for (const [index, [name, picture]] of shots.entries()) {
    // Index 7 lands in the third column of the second row: x = 600, y = 558.
    const x = (index % perRow) * width;
    const y = Math.floor(index / perRow) * (height + caption);
    // The 4 pixels left free separate neighbouring pictures.
    pen.drawImage(await loadImage(picture), x, y, width - 4, height);
    // The last argument squeezes long names, so that they don't run into the next column.
    pen.fillText(name, x + 4, y + height + 16, width - 8);
  }
  return canvas.encode('png');
}

function save(name: string, picture: Buffer): string {
  mkdirSync(folder, { recursive: true });
  const path = `${folder}/${name}.png`;
  writeFileSync(path, picture);
  return path;
}
