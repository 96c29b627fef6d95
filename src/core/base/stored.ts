// Lists and records that this device keeps as JSON.
import { platform } from '#engine/platform';

/** What is kept under a key; the other one where there is nothing, or nothing that can be read as such. */
export function stored<Kept extends object>(key: string, otherwise: Kept): Kept {
  try {
    const kept: unknown = JSON.parse(platform.storage.getItem(key) || 'null');
    const fits = typeof kept === 'object' && kept && Array.isArray(kept) === Array.isArray(otherwise);
    return fits ? (kept as Kept) : otherwise;
  } catch {
    console.warn(`What this device keeps as ${key} cannot be read; it begins anew`);
    return otherwise;
  }
}
