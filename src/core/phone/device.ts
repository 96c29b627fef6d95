// What this device and this page are known by.
import { platform } from '#engine/platform';

const KEY = 'MACHINEID';

/**
 * The device's id, made once and kept. Whoever knows it can log in as this device's visitor: so it comes from the
 * browser's own source of secrets.
 */
export function getMachineId() {
  const known = platform.storage.getItem(KEY);
  if (known) return known;

  const id = platform.secret(16).toUpperCase();
  platform.storage.setItem(KEY, id);
  return id;
}

/** Browsers on Android also name Linux, and those on iPhones also name the Mac: the first of these counts. */
const SYSTEMS = ['Android', 'iPhone', 'iPad', 'Windows', 'Mac', 'Linux'];

export const osName = () => SYSTEMS.find((system) => navigator.userAgent.includes(system)) ?? 'browser';
