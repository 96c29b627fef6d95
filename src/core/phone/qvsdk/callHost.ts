// Calls into the phone's app. Android and iOS name the same operation differently.
import { platform } from '#engine/platform';

/** Android wants the class with its package; each app has its own. */
const ANDROID_CLASS = (import.meta.env.VITE_HOST_CLASS as string | undefined) || 'AppActivity';
const IOS_CLASS = 'AppController';

const TEXT = 'Ljava/lang/String;';

/** An operation's name on Android, and on iOS with a colon for each value. */
export type Operation = readonly [android: string, ios: string, answer?: 'text'];

/** The operation's text, or an empty one; null without an app around the game, or when the app does not know it. */
export function callHost([android, ios, answer]: Operation, ...values: (string | number)[]): string | null {
  const { host } = platform;
  if (!host) return null;
  try {
    if (host.system === 'iOS') return host.call(IOS_CLASS, ios, ...values) ?? '';
    const types = values.map((value) => (typeof value === 'number' ? 'I' : TEXT)).join('');
    return host.call(ANDROID_CLASS, android, `(${types})${answer ? TEXT : 'V'}`, ...values) ?? '';
  } catch (error) {
    console.warn(`The app does not know ${host.system === 'iOS' ? ios : android}`, error);
    return null;
  }
}
