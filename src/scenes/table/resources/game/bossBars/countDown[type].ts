// The bar that counts down how long a boss stays, for each type of boss.
import { I18nRichText } from '#core/i18n/localized';
import { BossCountDownBar } from '#scenes/table/effects/BossCountDownBar';
import { LateCountDown } from '#scenes/table/effects/LateCountDown';
import { fishName } from '#scenes/table/sea/fishName';
import { text } from '#ui';
import { countDownBar } from './countDownBar';

/** The text follows the language if the player changes it. */
function words(boss: number) {
  const label = text('', 20, { style: 'white' });
  label.addComponent(new I18nRichText('boss_countDown', [fishName(boss)]));
  return label;
}

/** `name` is the type of the boss, such as "807". "807Late" is a bar that appears with the boss. */
export default (name: string) => {
  const boss = Number.parseInt(name, 10);
  return countDownBar(name.endsWith('Late') ? LateCountDown : BossCountDownBar, boss, () => words(boss));
};
