import { createCanvas } from '@napi-rs/canvas';
import { beforeEach, describe, expect, it } from 'vitest';
import { Image } from '../Image';
import { NodeEvent } from '../NodeEvent';
import { Loader, loader } from './Loader';

const files: Record<string, unknown> = {};
let asked: string[] = [];

function serve(target: Loader) {
  target.fetchFile = async (url, kind) => {
    asked.push(url);
    const file = files[url];
    if (file === undefined) throw new Error(`404 ${url}`);
    return kind === 'image' ? createCanvas(...(file as [number, number])) : file;
  };
  return target;
}

beforeEach(() => {
  for (const url in files) delete files[url];
  asked = [];
  serve(loader);
});

describe('loading', () => {
  it('ends once, also when a file is missing, after one more try', async () => {
    const own = serve(new Loader());
    files['a.json'] = { a: 1 };
    const ends: boolean[] = [];
    await own.loadAsync(['a.json', 'b.json'], { complete: (all: boolean) => ends.push(all) });
    expect(ends).toEqual([false]);
    expect(own.get('a.json')).toEqual({ a: 1 });
    expect(asked).toEqual(['a.json', 'b.json', 'b.json']);
  });
});

describe('a picture', () => {
  it('shows the last skin, however late the first one comes', async () => {
    files['slow.png'] = [10, 10];
    files['fast.png'] = [20, 30];
    const image = new Image();
    let loaded = 0;
    image.on(NodeEvent.Loaded, image, () => loaded++);
    image.skin = 'slow.png';
    image.skin = 'fast.png';
    await loader.loadAsync(['slow.png', 'fast.png']);
    expect([image.skin, image.width, image.height, loaded]).toEqual(['fast.png', 20, 30, 1]);
    image.skin = '';
    expect([image.skin, image.width]).toEqual(['', 0]);
  });
});
