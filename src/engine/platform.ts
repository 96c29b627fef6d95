// All that the game takes from its surroundings. A test replaces members to hold the clock, seed chance or cut the line.
import type { Host } from './app/host';
import { browserSecrets } from './secrets';

/** Text by name; what is missing reads as null. */
export interface Storage {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
}

/** The part of a WebSocket that the game uses. */
export interface Socket {
  binaryType: string;
  readonly readyState: number;
  onopen: (() => void) | null;
  onclose: ((event: { code: number; reason: string; wasClean: boolean }) => void) | null;
  onerror: (() => void) | null;
  onmessage: ((event: { data: ArrayBuffer }) => void) | null;
  send(data: Uint8Array): void;
  close(code?: number, reason?: string): void;
}

/** Keeps texts for as long as the page lives. */
export class MemoryStorage implements Storage {
  private readonly texts = new Map<string, string>();
  getItem(key: string) {
    return this.texts.get(key) ?? null;
  }
  setItem(key: string, value: string) {
    this.texts.set(key, String(value));
  }
  removeItem(key: string) {
    this.texts.delete(key);
  }
}

/** The browser's own storage. What that refuses, since it is full or forbidden, is kept for as long as the page lives. */
export function browserStorage(kind: 'localStorage' | 'sessionStorage'): Storage {
  const refused = new MemoryStorage();
  const ask = <Answer>(question: (own: Storage) => Answer) => {
    try {
      return question(globalThis[kind]);
    } catch {
      return undefined;
    }
  };
  return {
    getItem: (key) => refused.getItem(key) ?? ask((own) => own.getItem(key)) ?? null,
    setItem(key, value) {
      refused.setItem(key, value);
      ask((own) => {
        own.setItem(key, value);
        refused.removeItem(key);
      });
    },
    removeItem(key) {
      refused.removeItem(key);
      ask((own) => own.removeItem(key));
    },
  };
}

/** For pages that are not given the clipboard, since they come neither by https nor from their own machine: marked text is copied. */
function copyMarked(text: string) {
  const field = document.createElement('textarea');
  Object.assign(field, { value: text, readOnly: true }); // so that no keyboard opens
  field.style.cssText = 'position: fixed; top: 0; opacity: 0';
  document.body.append(field);
  field.select();
  const isCopied = document.execCommand('copy');
  field.remove();
  if (!isCopied) throw new Error('The browser has not copied the text.');
}

export const inBrowser = typeof document !== 'undefined';

export const platform = {
  /** The phone's app around the game, which has put itself here before the game's scripts ran; none in a browser. */
  host: (globalThis as { phoneHost?: Host }).phoneHost,
  /** Milliseconds since 1970. */
  now: () => Date.now(),
  /** Milliseconds of a clock that never jumps. */
  ticks: () => performance.now(),
  /** From 0 up to, but not including, 1. */
  random: () => Math.random(),
  /** So many random bytes in hex: nobody else has them, and nobody guesses them. */
  secret: (bytes: number) =>
    Array.from(crypto.getRandomValues(new Uint8Array(bytes)), (byte) => byte.toString(16).padStart(2, '0')).join(''),
  storage: inBrowser ? browserStorage('localStorage') : (new MemoryStorage() as Storage),
  /** What is kept here ends with the tab, but outlasts the page. */
  tab: inBrowser ? browserStorage('sessionStorage') : (new MemoryStorage() as Storage),
  secrets: browserSecrets,
  fetch: (url: string, options?: RequestInit) => globalThis.fetch(url, options),
  socket: (url: string) => new WebSocket(url) as unknown as Socket,
  setInterval: (fn: () => void, ms: number): unknown => globalThis.setInterval(fn, ms),
  clearInterval: (timer: unknown) => globalThis.clearInterval(timer as number),
  /** Once, after so many milliseconds, whatever the frames do. It gives back what calls it off. */
  after(ms: number, fn: () => void) {
    const stop = () => platform.clearInterval(timer);
    const timer = platform.setInterval(() => {
      stop();
      fn();
    }, ms);
    return stop;
  },
  /** Ends a `fetch` that takes longer than so many milliseconds. */
  limit(ms: number) {
    const late = new AbortController();
    platform.after(ms, () => late.abort());
    return late.signal;
  },
  /** The address of the script that the page began with. */
  firstScript: inBrowser ? document.querySelector('script[type=module][src]')?.getAttribute('src') : undefined,
  /** The parameters in the page's address. */
  query: new URLSearchParams(inBrowser ? location.search : ''),
  copy: async (text: string) => (navigator.clipboard ? navigator.clipboard.writeText(text) : copyMarked(text)),
  vibrate: (ms: number) => void (inBrowser && navigator.vibrate?.(ms)),
  open: (url: string) => void (inBrowser && window.open(url, '_blank', 'noopener')),
  reload: () => void (inBrowser && location.reload()),
  /** Back to where the player came from; a page that came from nowhere may close itself. */
  leave: () => void (inBrowser && (history.length > 1 ? history.back() : window.close())),
};
