/** Registers all controls of the engine, so that layouts can use them by type. */
import { FrameAnimation } from '../anim/FrameAnimation';
import { Skeleton } from '../anim/Skeleton';
import { Clip } from '../Clip';
import { Cover } from '../Cover';
import { Box } from '../controls/Box';
import { Button } from '../controls/Button';
import { CheckBox } from '../controls/CheckBox';
import { ComboBox } from '../controls/ComboBox';
import { ExtList } from '../controls/ExtList';
import { HBox } from '../controls/HBox';
import { HSlider } from '../controls/HSlider';
import { List } from '../controls/List';
import { Panel } from '../controls/Panel';
import { ProgressBar } from '../controls/ProgressBar';
import { Radio } from '../controls/Radio';
import { RadioGroup } from '../controls/RadioGroup';
import { Tab } from '../controls/Tab';
import { VBox } from '../controls/VBox';
import { ViewStack } from '../controls/ViewStack';
import { VSlider } from '../controls/VSlider';
import { FontClip } from '../FontClip';
import { Image } from '../Image';
import { Shape } from '../Shape';
import { Label } from '../text/Label';
import { RichText } from '../text/RichText';
import { TextInput } from '../text/TextInput';
import { classRegistry } from './ClassRegistry';
import { Dialog, View } from './SceneView';

/**
 * Each key is the `type` that a layout writes, so renaming a key breaks the layouts that use it:
 * `createNode` then warns once per type and creates a plain `Node`. "Script" and "Part" need no
 * entry, because `buildChildren` and `embedParts` handle them before a class is looked up.
 */
const controls = {
  Box,
  Button,
  CheckBox,
  Clip,
  ComboBox,
  Cover,
  Dialog,
  ExtList,
  FontClip,
  FrameAnimation,
  HBox,
  HSlider,
  Image,
  Label,
  List,
  Panel,
  ProgressBar,
  Radio,
  RadioGroup,
  RichText,
  Shape,
  Skeleton,
  Tab,
  TextInput,
  VBox,
  View,
  ViewStack,
  VSlider,
};

// Runs on import, so this module must be loaded before the first layout is built. A class that is
// added later under the same key replaces the one from here.
for (const [type, control] of Object.entries(controls)) classRegistry.add(type, control);
