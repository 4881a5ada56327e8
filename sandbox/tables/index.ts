/** The sandbox's configuration tables, by the file that holds them; each is typed by the accessor that reads it. */
import { ActivityCopyPriceRef } from './ActivityCopyPriceRef';
import { AvatarFrameRef, AvatarRef, ChatBubbleRef } from './AvatarRef';
import { ConstantRef } from './ConstantRef';
import { FunctionForeshowRef } from './FunctionForeshowRef';
import { FunctionOpenRef } from './FunctionOpenRef';
import { GetAwayRef } from './GetAwayRef';
import { GuideNewAuxiliaryRef, GuideNewRef } from './GuideNewRef';
import { HolidayRef } from './HolidayRef';
import { ItemRef } from './ItemRef';
import { PlayerIdentityRef } from './PlayerIdentityRef';
import { PlayerLevelRef } from './PlayerLevelRef';
import { PreDescRef } from './PreDescRef';
import { RedpointRef } from './RedpointRef';
import { ResultCodeRef } from './ResultCodeRef';
import { RoleNameRef } from './RoleNameRef';
import { ShieldWordRef } from './ShieldWordRef';
import { SponsorshipRef } from './SponsorshipRef';
import { SystemDescRef } from './SystemDescRef';

/** Loaded after login. */
export const tables = {
  ActivityCopyPriceRef,
  AvatarFrameRef,
  AvatarRef,
  ChatBubbleRef,
  ConstantRef,
  FunctionForeshowRef,
  FunctionOpenRef,
  GetAwayRef,
  GuideNewAuxiliaryRef,
  GuideNewRef,
  HolidayRef,
  ItemRef,
  PlayerIdentityRef,
  PlayerLevelRef,
  RedpointRef,
  ResultCodeRef,
  RoleNameRef,
  SystemDescRef,
};

/** Loaded before the login screen opens. */
export const preTables = { PreDescRef, SponsorshipRef };

/** Each in a file of its own, loaded when it is needed. */
export const singleTables = { ShieldWordRef };
