// Brings what will be needed soon, one thing at a time, and only while nothing else is loading.
import { platform } from '#engine/platform';
import { resources } from '#engine/resources';

const waiting: { path: string; loaded?: (resource: unknown) => void }[] = [];
let timer: unknown;

/** `loaded` is given null when it cannot be had. */
export function freeWork<Resource>(path: string, loaded?: (resource: Resource | null) => void) {
  waiting.push({ path, loaded: loaded as (resource: unknown) => void });
  timer ??= platform.setInterval(work, 100);
}

function work() {
  if (resources.busy) return;
  const next = waiting.shift();
  if (next) {
    void resources.load(next.path).then(next.loaded);
  } else {
    platform.clearInterval(timer);
    timer = undefined;
  }
}
