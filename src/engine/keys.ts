// Keys: whoever wants one hears it on the bus, unless a text is being written.
import { bus } from './events';

declare module './events' {
  interface Payloads {
    [key: `key ${string}`]: [];
  }
}

type Letter = 'a' | 'b' | 'c' | 'd' | 'e' | 'f' | 'g' | 'h' | 'i' | 'j' | 'k' | 'l' | 'm' | 'n' | 'o' | 'p' | 'q';
type OtherLetter = 'r' | 's' | 't' | 'u' | 'v' | 'w' | 'x' | 'y' | 'z';

/** Named as browsers do. */
export type Key =
  | 'Escape'
  | 'Enter'
  | 'Backspace'
  | 'Tab'
  | ' '
  | `Arrow${'Left' | 'Right' | 'Up' | 'Down'}`
  | `F${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12}`
  | `${0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9}`
  | Letter
  | OtherLetter;

const eventOf = (key: string) => `key ${key}` as const;

/** Calls `fn` whenever the key goes down. A component given as the target stops hearing it when it ends. */
export const onKey = (key: Key, fn: () => void, target?: object) => bus.on(eventOf(key), fn, target);

/** What the page calls for each key, and a test instead of it. */
export const pressKey = (key: string) => bus.emit(eventOf(key.length === 1 ? key.toLowerCase() : key));
