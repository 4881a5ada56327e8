/** Details of a guild that its leaders can change. */
export enum eGuildInfo {
  /** Guild emblem. */
  Badge = 1,
  Name = 2,
  Declaration = 3,
  Announcement = 4,
  /** Whether players can join without being accepted by a leader. */
  AutoApply = 5,
}
