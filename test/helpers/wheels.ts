// Reads the prize wheels of bosses.
import type { WheelRing } from '#ui/table';

/** The number at which a wheel points. */
export function standing(ring: WheelRing) {
  const count = ring.fields.length;
  const field = ((Math.round((ring.angle * count) / 360) % count) + count) % count;
  return Number((ring.fields[field] as unknown as { text: string }).text);
}
