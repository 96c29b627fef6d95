// The bridge between the game and the phone's app: a script of its own, which the app loads before the game's.
import { platform } from '#engine/platform';
import { installCallbacks } from './NativeCallbacks';
import { openFacade } from './SdkFacade';

/** Messengers run the game in a frame of theirs, and look for it outside. */
const MESSENGERS = ['wx', 'swan'];

installCallbacks();
const isFramed = !platform.host && MESSENGERS.some((name) => name in globalThis);
Object.assign(isFramed ? globalThis.parent : globalThis, { MySdk: openFacade() });
