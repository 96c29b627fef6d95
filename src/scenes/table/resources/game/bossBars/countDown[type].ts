// The bar that counts how long a boss will stay, with its picture and its name.
import { I18nRichText } from '../../../../../core/i18n/localized';
import { text } from '../../../../../ui';
import { BossCountDownBar } from '../../../effects/BossCountDownBar';
import { LateCountDown } from '../../../effects/LateCountDown';
import { fishName } from '../../../sea/fishName';
import { countDownBar } from './countDownBar';

/** The name of the boss follows the language. */
function words(boss: number) {
  const label = text('', 20, { style: 'white' });
  label.addComponent(new I18nRichText('boss_countDown', [fishName(boss)]));
  return label;
}

/** "807Late": the one that waits until he appears. */
export default (name: string) => {
  const boss = Number.parseInt(name, 10);
  return countDownBar(name.endsWith('Late') ? LateCountDown : BossCountDownBar, boss, () => words(boss));
};
