/** What a guild's leaders may change of it. */
export enum eGuildInfo {
  Badge = 1,
  Name = 2,
  Declaration = 3,
  Announcement = 4,
  AutoApply = 5,
}
