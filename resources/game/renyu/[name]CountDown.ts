// The bars that count how long a boss will stay, each with its picture. They come down from the upper edge.
import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { HEIGHT } from '../../../src/engine/stage';
import { i18nRichText } from '../../../src/i18n/localized';
import { MRYCountDown } from '../../../src/table/effects/MRYCountDown';
import { fishName } from '../../../src/table/sea/fishName';
import { amount, group, pill, pressable, text } from '../../../src/ui';
import { fishArt } from '../jdc/fishArt';

/**
 * The key is the part of the file name before "CountDown", the value the fish type that gives the
 * bar its picture and its name. A name that is not listed yields undefined instead of a prefab.
 */
const BOSSES: Readonly<Record<string, number>> = {
  MRY: 14,
  angel: 17,
  BaiBaoLu: 44,
  Seal: 65,
  Bullet: 802,
  Snake: 803,
  EgyptQuene: 804,
  SnowMan: 807,
  ThunderBear: 806,
  Goblin: 209,
  Orangutan: 808,
  Chief: 809,
};
const BAR = [372, 58] as const;

export default (name: string) =>
  BOSSES[name] &&
  prefab(MRYCountDown, (bar) => {
    const boss = BOSSES[name]!;
    const countDownLabel = amount('00:00', 30).at(122, 0);
    const words = text('', 17, { maxWidth: 150 }).at(-8, 0);
    words.addComponent(new i18nRichText('boss_countDown', [fishName(boss)]));
    const countDownBg = group(BAR, pill(BAR, { fill: 'rgba(60,10,70,.86)', line: '#ffd764', radius: 26 }));
    // Room 1 has no entry in ROOM_COLOURS, so the boss appears in the colours of its look. At 84
    // wide around -146 the picture reaches from -188 to -104, just past the left edge of the bar
    // at -186.
    countDownBg.add(fishArt(boss, 1, 84)!.at(-146, 4), words, countDownLabel);
    pressable(countDownBg, () => bar.tapped());
    // The middle of the bar lies half its height above HEIGHT / 2, so its lower edge starts
    // exactly on that line and the whole bar waits above it.
    return { node: new Node().add(countDownBg.at(0, (HEIGHT + BAR[1]) / 2)), countDownLabel, countDownBg };
  });
