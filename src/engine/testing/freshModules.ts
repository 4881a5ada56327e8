/** Gives every test file modules of its own; only the libraries stay loaded from one file to the next. */
import { vi } from 'vitest';

vi.resetModules();
vi.restoreAllMocks();
vi.unstubAllGlobals();
