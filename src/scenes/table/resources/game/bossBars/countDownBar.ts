// Builds the bar that slides in from the upper edge, with the picture of a boss and the time left.
import { prefab } from '#engine/prefab';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import type { BossCountDownBar } from '#scenes/table/effects/BossCountDownBar';
import { amount, group, pill, pressable } from '#ui';
import { Hint } from '#ui/table';
import { fishFace } from '../table/fishArt';

const BAR = [196, 50] as const;

export const countDownBar = <T extends BossCountDownBar>(Bar: new () => T, boss: number, words: () => Label) =>
  prefab<BossCountDownBar>(Bar, (bar) => {
    const countDownLabel = amount('00:00', 30).at(34, 0);
    const countDownBg = group(BAR, pill(BAR, { fill: 'rgba(60,10,70,.86)', line: '#ffd764', radius: 24 }));
    countDownBg.add(fishFace(boss, 64).at(-56, 0), countDownLabel);
    pressable(countDownBg, () => bar.tapped());
    // text is only shown while a finger is on the bar, since another boss's bar may be below
    countDownBg.addComponent(new Hint(words(), { above: -BAR[1] }));
    // in a tall window there is space above the sea: the bar must not be visible there before it slides in
    const node = group([WIDTH, HEIGHT], countDownBg.at(0, (HEIGHT + BAR[1]) / 2));
    node.clips = true;
    return { node, countDownLabel, countDownBg };
  });
