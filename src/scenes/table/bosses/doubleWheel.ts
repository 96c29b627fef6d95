// Where a double wheel stands, and the plate right below it: how both numbers make the prize.
import { group, pill, text } from '#ui';

export const RADIUS = 252;
/** Its middle. There is room for who has brought it on the left. */
export const MIDDLE = [150, 24] as const;
const PLATE = { size: [480, 66], y: -270 } as const;

export function wheelRule(fill: string) {
  const [width, height] = PLATE.size;
  const label = text('? x ?', 42, { style: 'gold', maxWidth: width - 50 });
  const plate = group([width, height], pill([width, height], { fill, line: '#ffd764', radius: 30 }), label);
  return { plate: plate.at(MIDDLE[0], PLATE.y), label };
}
