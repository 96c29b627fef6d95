// A bar that comes down from the upper edge: the picture of a boss, and the time that is left.
import { prefab } from '../../../../../engine/prefab';
import { HEIGHT, WIDTH } from '../../../../../engine/stage';
import type { Label } from '../../../../../engine/text/label';
import { amount, group, pill, pressable } from '../../../../../ui';
import { Hint } from '../../../../../ui/table';
import type { BossCountDownBar } from '../../../effects/BossCountDownBar';
import { fishFace } from '../table/fishArt';

const BAR = [196, 50] as const;

export const countDownBar = <T extends BossCountDownBar>(Bar: new () => T, boss: number, words: () => Label) =>
  prefab<BossCountDownBar>(Bar, (bar) => {
    const countDownLabel = amount('00:00', 30).at(34, 0);
    const countDownBg = group(BAR, pill(BAR, { fill: 'rgba(60,10,70,.86)', line: '#ffd764', radius: 24 }));
    countDownBg.add(fishFace(boss, 64).at(-56, 0), countDownLabel);
    pressable(countDownBg, () => bar.tapped());
    // another boss's bar may hang below: there is room for words only while a finger asks for them
    countDownBg.addComponent(new Hint(words(), { above: -BAR[1] }));
    // a high window shows what is above the sea: there, the bar is not seen waiting
    const node = group([WIDTH, HEIGHT], countDownBg.at(0, (HEIGHT + BAR[1]) / 2));
    node.clips = true;
    return { node, countDownLabel, countDownBg };
  });
