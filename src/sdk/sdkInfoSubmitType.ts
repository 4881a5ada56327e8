/** The turns at which a channel is told of the player's role. */
export const sdkInfoSubmitType = {
  SelectServer: 'SelectServer',
  CreateRole: 'CreateRole',
  SelectRole: 'SelectRole',
  EnterGame: 'EnterGame',
  LevelUp: 'LevelUp',
  ExitGame: 'ExitGame',
} as const;

export type SdkInfoSubmitType = keyof typeof sdkInfoSubmitType;
