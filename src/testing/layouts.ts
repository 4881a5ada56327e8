/** Gives a test file the client's layouts, once for all its tests: `import '…/testing/layouts'`. */
import { readScenes } from '../../sandbox/assets/scenes';
import { sceneMap } from '../engine';

sceneMap.add(readScenes('scenes'));
