// What this device and this page are known by.
import { platform } from '../engine/platform';

const KEY = 'MACHINEID';

/**
 * The device's id, made once and kept. Whoever knows it can log in as this device's visitor: so it comes from the
 * browser's own source of secrets.
 */
export function getMachineId() {
  const known = platform.storage.getItem(KEY);
  if (known) return known;
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  const id = [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join('');
  platform.storage.setItem(KEY, id.toUpperCase());
  return id.toUpperCase();
}
