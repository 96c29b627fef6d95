// Builds the bar that slides in from the upper edge, with the picture of a boss and the time left.
import type { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import type { BossCountDownBar } from '#scenes/table/effects/BossCountDownBar';
import { amount, group, pill, pressable } from '#ui';
import { Hint } from '#ui/table';
import { fishFace } from '../table/fishArt';

const BAR = [196, 50] as const;
/** The boss looks out at the lower rim, since the screen ends above the upper one. */
const FACE = { size: 56, x: -56, y: -4 };

/** What a bar tells beside the time, and how much wider it is for that. */
interface More<T> {
  readonly width: number;
  readonly build: (bar: T) => Node;
}

export const countDownBar = <T extends BossCountDownBar>(
  Bar: new () => T,
  boss: number,
  words: () => Label,
  more?: More<T>,
) =>
  prefab<BossCountDownBar>(Bar, (bar) => {
    const [width, height] = [BAR[0] + (more?.width ?? 0), BAR[1]];
    /** The middle of what all bars show. */
    const x = (BAR[0] - width) / 2;
    const countDownLabel = amount('00:00', 30).at(x + 34, 0);
    const countDownBg = group(
      [width, height],
      pill([width, height], { fill: 'rgba(60,10,70,.86)', line: '#ffd764', radius: 24 }),
    );
    countDownBg.add(fishFace(boss, FACE.size).at(x + FACE.x, FACE.y), countDownLabel);
    if (more) countDownBg.put(more.build(bar as T).at((BAR[0] - 12) / 2, 0));
    pressable(countDownBg, () => bar.tapped());
    // text is only shown while a finger is on the bar, since another boss's bar may be below
    countDownBg.addComponent(new Hint(words(), { above: -BAR[1] }));
    // in a tall window there is space above the sea: the bar must not be visible there before it slides in
    const node = group([WIDTH, HEIGHT], countDownBg.at(0, (HEIGHT + BAR[1]) / 2));
    node.clips = true;
    return { node, countDownLabel, countDownBg };
  });
