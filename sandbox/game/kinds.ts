/**
 * What the server counts of each player. A detail tells them apart where one is named; without it, all count together.
 * Add yours in the alphabet, and say when it is reported.
 */

/** What she has done: `server.count(player, 'recruit', 1)`. */
export type Deed =
  | 'arenaFight' // fought somebody in the arena
  | 'awaken' // lit stars of talents' potential; detail: the talent
  | 'bargain' // won a round of bargaining
  | 'befriend' // made a friend
  | 'book' // activated or raised pages of the talent book; detail: the talent
  | 'chat' // said something in a channel
  | 'climb' // passed a stage of the tower
  | 'club' // met a companion in his honey club: a contest or a scene
  | 'compete' // entered a round of the fashion competition
  | 'compose' // made things of others, by recipe
  | 'contest' // entered an outfit contest
  | 'date' // met a companion; detail: the companion
  | 'design' // made pieces of suits in the workshop
  | 'dress' // saved another look
  | 'drive' // gave a talent a vehicle
  | 'exhibit' // hung suits into the show
  | 'extend' // extended a shop; detail: the shop
  | 'firework' // lit a firework
  | 'furnish' // bought furniture for a shop; detail: the shop
  | 'friendGift' // gave a friend the day's gift
  | 'fund' // took what steps of grow funds bring
  | 'gain' // got items, by itself; detail: the item
  | 'gift' // gave a companion something; detail: the companion
  | 'hatch' // hatched pets out of eggs
  | 'hire' // hired workers; detail: the shop
  | 'letter' // took the gifts out of letters
  | 'loginDay' // logged in on another day, by itself
  | 'memory' // read a section of a companion's card
  | 'nurture' // gave talents medicine; detail: the talent
  | 'onlineReward' // took rewards for her time in the game
  | 'pay' // paid real money, in hundredths
  | 'purchase' // bought goods of the store; detail: the shop
  | 'recruit' // recruited talents
  | 'redPacket' // gave away diamonds in red packets
  | 'sell' // sold garments in the shop window
  | 'signIn' // signed in for a day of the month
  | 'spend' // spent items, by itself; detail: the item
  | 'story' // passed a level of the story
  | 'task' // finished tasks; detail: the list that they stand in
  | 'train' // raised talents by levels; detail: the talent
  | 'visit' // called on a famous talent; detail: the talent
  | 'visitor' // received a visitor
  | 'worship' // called on the first of a board
  | 'zodiac'; // raised points of the zodiac board; detail: the board

/** What she has: `server.figure(player, 'power', 5300)`. */
export type Figure =
  | 'charm' // what others' flowers brought
  | 'clothes' // different garments
  | 'guildLevel' // of her guild, 0 without one
  | 'income' // coins a minute
  | 'identity' // her rank
  | 'intimacy' // with a companion; detail: the companion
  | 'level' // her own, by itself
  | 'levelGifts' // that she has taken
  | 'petPower'
  | 'power' // of her talents
  | 'shopLevel' // detail: the shop
  | 'stage' // where she stands in the story: 100 × chapter + level
  | 'talentLevel' // detail: the talent
  | 'vehicleScore'
  | 'vip'
  | 'workers'; // detail: the shop
