// Prize wheels, as somebody reads them.
import type { WheelRing } from '../../src/ui/table';

/** The number below the pointer. */
export function standing(ring: WheelRing) {
  const count = ring.fields.length;
  const field = ((Math.round((ring.angle * count) / 360) % count) + count) % count;
  return Number((ring.fields[field] as unknown as { text: string }).text);
}
