/** Page that only starts PixiJS and draws a square. `start.bench.ts` compares the client's startup with this page. */
import { autoDetectRenderer, Container, Graphics } from 'pixi.js';

const renderer = await autoDetectRenderer({ preference: 'webgl', width: 375, height: 667 });
document.body.append(renderer.canvas as HTMLCanvasElement);
const root = new Container();
root.addChild(new Graphics().rect(0, 0, 100, 100).fill(0xc8321f));
renderer.render(root);
Object.assign(globalThis, { client: { screen: () => 'LoginView' } });
