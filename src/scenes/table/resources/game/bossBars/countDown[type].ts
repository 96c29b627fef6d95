// The bar that counts down how long a boss stays, if that is known, and tells what it is worth, for each type of boss.
import { roomBosses } from '#core/fish/endsOfFish';
import { I18nRichText } from '#core/i18n/localized';
import { BossCountDownBar } from '#scenes/table/effects/BossCountDownBar';
import { LateCountDown } from '#scenes/table/effects/LateCountDown';
import { PromiseBar } from '#scenes/table/effects/PromiseBar';
import { fishName, fishPays } from '#scenes/table/sea/fishName';
import { text } from '#ui';
import { countDownBar } from './countDownBar';

/** Width of the room for what it is worth. */
const WORTH = 148;

/** The text follows the language if the player changes it. */
function words(boss: number) {
  const label = text('', 20, { style: 'white' });
  label.addComponent(new I18nRichText('boss_countDown', [fishName(boss)]));
  return label;
}

/** `name` is the type of the boss, such as "807". "807Late" is a bar that appears with the boss. */
export default (name: string) => {
  const boss = Number.parseInt(name, 10);
  if (roomBosses.has(boss)) return countDownBar(PromiseBar, boss, () => text(`fish_${boss}`, 20, { style: 'white' }));
  return countDownBar(name.endsWith('Late') ? LateCountDown : BossCountDownBar, boss, () => words(boss), {
    width: WORTH,
    build: () => text(fishPays(boss), 24, { style: 'gold', maxWidth: WORTH - 12 }),
  });
};
