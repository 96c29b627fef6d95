// Builds the bar that slides in from the upper edge, with the picture of a boss and the time left.
import { prefab } from '#engine/prefab';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { BossCountDownBar } from '#scenes/table/effects/BossCountDownBar';
import { amount, group, pill, pressable, text } from '#ui';
import { fishFace } from '../table/fishArt';

const BAR = [196, 50] as const;
/** A bar with a caption is so much longer. */
const CAPTION = 200;

export const countDownBar = <T extends BossCountDownBar>(Bar: new () => T, boss: number, caption?: string) =>
  prefab<BossCountDownBar>(Bar, (bar) => {
    const [width, height] = [BAR[0] + (caption ? CAPTION : 0), BAR[1]];
    const countDownLabel = amount('00:00', 30).at(width / 2 - 64, 0);
    const countDownBg = group(
      [width, height],
      pill([width, height], { fill: 'rgba(60,10,70,.86)', line: '#ffd764', radius: 24 }),
      fishFace(boss, 64).at(42 - width / 2, 0),
      countDownLabel,
    );
    if (caption) countDownBg.put(text(caption, 20, { style: 'white', maxWidth: CAPTION }).at(-15, 0));
    pressable(countDownBg, () => bar.tapped());
    // in a tall window there is space above the sea: the bar must not be visible there before it slides in
    const node = group([WIDTH, HEIGHT], countDownBg.at(0, (HEIGHT + height) / 2));
    node.clips = true;
    return { node, countDownLabel, countDownBg };
  });
