/** Writes PNG files with premultiplied alpha. A canvas can't write them without losing colours. */
import { deflateSync } from 'node:zlib';
import type { Canvas } from '@napi-rs/canvas';

export function multipliedPng(canvas: Canvas): Buffer {
  const { width, height } = canvas;
  const pixels = canvas.getContext('2d').getImageData(0, 0, width, height).data;
  for (let at = 0; at < pixels.length; at += 4) {
    const alpha = pixels[at + 3] / 255;
    for (let part = at; part < at + 3; part++) pixels[part] = Math.round(pixels[part] * alpha);
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  // Format of a pixel: 8 bits for each of red, green, blue and alpha.
  header.set([8, 6, 0, 0, 0], 8);
  const signature = Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]);
  const data = deflateSync(differences(pixels, width, height), { level: 9 });
  return Buffer.concat([signature, chunk('IHDR', header), chunk('IDAT', data), chunk('IEND', Buffer.alloc(0))]);
}

/** Returns each row as its difference from the row above, because this compresses better. */
function differences(pixels: Uint8ClampedArray, width: number, height: number): Buffer {
  const stride = width * 4;
  const rows = Buffer.alloc((stride + 1) * height);
  for (let row = 0; row < height; row++) {
    const start = row * (stride + 1);
    rows[start] = 2;
    for (let at = 0; at < stride; at++) {
      const above = row ? pixels[(row - 1) * stride + at] : 0;
      rows[start + 1 + at] = pixels[row * stride + at] - above;
    }
  }
  return rows;
}

const checks = Uint32Array.from({ length: 256 }, (_, byte) => {
  let check = byte;
  for (let bit = 0; bit < 8; bit++) check = check & 1 ? (check >>> 1) ^ 0xedb88320 : check >>> 1;
  return check;
});

/** Returns the CRC-32 checksum, which each part of a PNG file needs. */
function checkOf(data: Buffer): number {
  let check = 0xffffffff;
  for (const byte of data) check = checks[(check ^ byte) & 0xff] ^ (check >>> 8);
  return (check ^ 0xffffffff) >>> 0;
}

function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type), data]);
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  check.writeUInt32BE(checkOf(body));
  return Buffer.concat([length, body, check]);
}
