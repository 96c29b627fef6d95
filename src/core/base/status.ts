/** How far a player is with a reward, as the server sends it. */
export enum Status {
  claimed = -1,
  ahead = 0,
  ready = 1,
}
