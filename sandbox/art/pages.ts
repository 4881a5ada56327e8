/** Packs pictures onto the pages of an atlas, and draws these pages. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';

/** Width of the space around each picture, in pixels. */
const gap = 2;

interface Area {
  width: number;
  height: number;
}

export interface Placed<T extends Area = Canvas> {
  name: string;
  canvas: T;
  page: number;
  x: number;
  y: number;
}

type Picture<T> = { name: string; canvas: T };

/** Places all pictures on one page that is as small as possible. If one page isn't enough, fills several large ones. */
export function placeAll<T extends Area>(pictures: readonly Picture<T>[], pageSize = 2048): Placed<T>[] {
  const byHeight = [...pictures].sort((a, b) => b.canvas.height - a.canvas.height || b.canvas.width - a.canvas.width);
  const area = byHeight.reduce((sum, { canvas }) => sum + canvas.width * canvas.height, 0);
  const tries = [1, 1.2, 1.5, 2].map((part) => placeOn(byHeight, Math.min(pageSize, Math.sqrt(area) * part), pageSize));
  const whole = tries.filter((places) => places?.every(({ page }) => !page)).sort((a, b) => areaOf(a) - areaOf(b));
  return whole[0] ?? placeOn(byHeight, pageSize, pageSize);
}

function areaOf(places: readonly Placed<Area>[]) {
  const { width, height } = sizeOfPage(places);
  return width * height;
}

function sizeOfPage(places: readonly Placed<Area>[]) {
  return {
    width: Math.max(...places.map(({ x, canvas }) => x + canvas.width + gap)),
    height: Math.max(...places.map(({ y, canvas }) => y + canvas.height + gap)),
  };
}

function placeOn<T extends Area>(pictures: readonly Picture<T>[], pageWidth: number, pageHeight: number) {
  // If a picture is larger than a page, the pages are made large enough for it.
  const widest = Math.max(pageWidth, ...pictures.map(({ canvas }) => canvas.width + gap * 2));
  const highest = Math.max(pageHeight, ...pictures.map(({ canvas }) => canvas.height + gap * 2));
  const pages: Skyline[] = [];
  return pictures.map(({ name, canvas }): Placed<T> => {
    for (let page = 0; ; page++) {
      pages[page] ??= new Skyline(widest, highest);
      const place = pages[page].take(canvas.width + gap * 2, canvas.height + gap * 2);
      if (place) return { name, canvas, page, x: place.x + gap, y: place.y + gap };
    }
  });
}

/** Page that fills from the top: each picture goes as far up as the pictures above it allow. */
class Skyline {
  private steps: { x: number; y: number; width: number }[];

  constructor(
    private readonly width: number,
    private readonly height: number,
  ) {
    this.steps = [{ x: 0, y: 0, width }];
  }

  take(width: number, height: number) {
    const places = this.steps
      .filter(({ x }) => x + width <= this.width)
      .map(({ x }) => ({ x, y: Math.max(...this.under(x, width).map((step) => step.y)) }))
      .sort((a, b) => a.y - b.y || a.x - b.x);
    const place = places[0];
    if (!place || place.y + height > this.height) return null;
    const [from, to] = [place.x, place.x + width];
    const left = this.steps
      .filter(({ x }) => x < from)
      .map((step) => ({ ...step, width: Math.min(step.width, from - step.x) }));
    const right = this.steps
      .filter((step) => step.x + step.width > to)
      .map(({ x, y, width }) => ({ x: Math.max(x, to), y, width: x + width - Math.max(x, to) }));
    this.steps = [...left, { x: from, y: place.y + height, width }, ...right];
    return place;
  }

  private under(from: number, width: number) {
    return this.steps.filter((step) => step.x < from + width && step.x + step.width > from);
  }
}

/** Draws each page on a canvas that is only as large as its pictures need. */
export function drawPages(places: readonly Placed[]): Canvas[] {
  const pages: Canvas[] = [];
  for (let page = 0; places.some((one) => one.page === page); page++) {
    const here = places.filter((one) => one.page === page);
    const { width, height } = sizeOfPage(here);
    const canvas = createCanvas(width, height);
    const pen = canvas.getContext('2d');
    for (const { canvas: image, x, y } of here) {
      const { width, height } = image;
      // Repeats the outermost pixels around the picture. Otherwise, its edges look transparent when it is scaled.
      pen.drawImage(image, 0, 0, width, 1, x, y - 1, width, 1);
      pen.drawImage(image, 0, height - 1, width, 1, x, y + height, width, 1);
      pen.drawImage(image, 0, 0, 1, height, x - 1, y, 1, height);
      pen.drawImage(image, width - 1, 0, 1, height, x + width, y, 1, height);
      pen.drawImage(image, x, y);
    }
    pages.push(canvas);
  }
  return pages;
}
