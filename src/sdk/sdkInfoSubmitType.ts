/** Events after which the platform gets the player's data. */
export const sdkInfoSubmitType = {
  SelectServer: 'SelectServer',
  CreateRole: 'CreateRole',
  SelectRole: 'SelectRole',
  EnterGame: 'EnterGame',
  LevelUp: 'LevelUp',
  ExitGame: 'ExitGame',
} as const;

export type SdkInfoSubmitType = keyof typeof sdkInfoSubmitType;
