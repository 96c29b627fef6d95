/** The state of an activity's prize, as the server sends it. */
export enum Status {
  claimed = -1,
  ahead = 0,
  ready = 1,
}
