// Small helpers without state.
// Spare: nothing in the game uses it at present.
import { create, type DescMessage, type MessageInitShape, toBinary } from '@bufbuild/protobuf';
import { toFixed2 } from '#core/base/amounts';
import { Language } from '#core/base/Language';
import { frame } from '#engine/frame';
import type { Owner } from '#engine/owner';
import { platform } from '#engine/platform';

/** Calls `fn` with 0, 1 … n - 1. */
export function repeat(n: number, fn: (i: number) => void) {
  for (let i = 0; i < n; i++) fn(i);
}

/** Encodes a message. */
export const buildPb = <Type extends DescMessage>(type: Type, fields: MessageInitShape<Type>) =>
  toBinary(type, create(type, fields));

/** Chooses one of the arguments at random. */
export const fairlyRandom = <T>(...choices: T[]): T | undefined =>
  choices[Math.floor(platform.random() * choices.length)];

/** Logs an error if the condition does not hold, and returns the condition. */
export function assert(condition: boolean, message = 'Assertion Failed!') {
  if (!condition) console.error(message);
  return condition;
}

/** Splits seconds into days, hours, minutes and seconds. `display` leaves the seconds out. */
export function transferTimeInSecToDayHourMinSecond(seconds: number) {
  const day = Math.floor(seconds / 86400);
  const hour = Math.floor((seconds % 86400) / 3600);
  const minute = Math.floor((seconds % 3600) / 60);
  const second = seconds % 60;
  const [days, hours, minutes] = [
    Language.lang('common_day', '天'),
    Language.lang('common_hour', '小时'),
    Language.lang('common_minute', '分钟'),
  ];
  return { day, hour, minute, second, display: `${day}${days}${toFixed2(hour)}${hours}${toFixed2(minute)}${minutes}` };
}

/** Milliseconds that `frameRun` may take in one frame. */
const SLICE = 8;

/**
 * Calls `fn` with 0, 1 … total - 1, spread over several frames, as long as the owner exists. Resolves after `resolveAt`
 * calls, or else at the end.
 */
export function frameRun(total: number, fn: (i: number) => void, owner: Owner, resolveAt = total) {
  return new Promise<void>((resolve) => {
    let done = 0;
    const slice = () => {
      let spent = 0;
      while (done < total && owner.isValid && spent < SLICE) {
        spent += runAndGetTime(() => fn(done++));
        if (done === resolveAt) resolve();
      }
      if (done < total && owner.isValid) frame.after(0, slice);
      else resolve();
    };
    frame.after(0, slice);
  });
}

/** Runs `fn` and returns how many milliseconds it took. */
export function runAndGetTime(fn: () => void) {
  const begun = platform.ticks();
  fn();
  return platform.ticks() - begun;
}
