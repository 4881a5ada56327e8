/** Defines the browser globals that PixiJS reads while it loads. Import this file before PixiJS. */
import { Image } from '@napi-rs/canvas';

const browser = globalThis as Record<string, unknown>;
browser.navigator ??= { userAgent: 'headless', gpu: null };
browser.Image ??= Image;
