/** The few browser globals that PixiJS reads while it loads; must be imported before it. */
import { Image } from '@napi-rs/canvas';

const browser = globalThis as Record<string, unknown>;
browser.navigator ??= { userAgent: 'headless', gpu: null };
browser.Image ??= Image;
