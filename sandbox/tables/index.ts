/** The sandbox's configuration tables, by the file that holds them; each is typed by the accessor that reads it. */
import { ActivityCopyPriceRef } from './ActivityCopyPriceRef';
import { AvatarFrameRef, AvatarRef, ChatBubbleRef } from './AvatarRef';
import { ConstantRef } from './ConstantRef';
import { DesignationRef } from './DesignationRef';
import { FunctionForeshowRef } from './FunctionForeshowRef';
import { FunctionOpenRef } from './FunctionOpenRef';
import { GetAwayRef } from './GetAwayRef';
import { GuideNewAuxiliaryRef, GuideNewRef } from './GuideNewRef';
import { HolidayRef } from './HolidayRef';
import { ItemComposeRef } from './ItemComposeRef';
import { ItemRef } from './ItemRef';
import { ItemTypeRef } from './ItemTypeRef';
import { PlayerIdentityRef } from './PlayerIdentityRef';
import { PlayerLevelRef } from './PlayerLevelRef';
import { PreDescRef } from './PreDescRef';
import { RedpointRef } from './RedpointRef';
import { ResultCodeRef } from './ResultCodeRef';
import { RewardGroupRef } from './RewardGroupRef';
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
  DesignationRef,
  FunctionForeshowRef,
  FunctionOpenRef,
  GetAwayRef,
  GuideNewAuxiliaryRef,
  GuideNewRef,
  HolidayRef,
  ItemComposeRef,
  ItemRef,
  ItemTypeRef,
  PlayerIdentityRef,
  PlayerLevelRef,
  RedpointRef,
  ResultCodeRef,
  RewardGroupRef,
  RoleNameRef,
  SystemDescRef,
};

/** Loaded before the login screen opens. */
export const preTables = { PreDescRef, SponsorshipRef };

/** Each in a file of its own, loaded when it is needed. */
export const singleTables = { ShieldWordRef };
