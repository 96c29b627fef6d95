// What asks the player for a tap by itself, at the edges of the sea: one at a time. The others wait until it has gone, or is small.

export interface Asker {
  /** Whether the player sees it asking. */
  isAsking(): boolean;
}

let current: Asker | undefined;

/** Whether nothing else asks the player now. Who is told so asks at once. */
export function mayAsk(one: Asker) {
  if (!current?.isAsking()) current = one;
  return current === one;
}
