// The bars that count how long a boss will stay, each with its picture.
import { I18nRichText } from '../../../../i18n/localized';
import { text } from '../../../../ui';
import { BossCountDownBar } from '../../../effects/BossCountDownBar';
import { LateCountDown } from '../../../effects/LateCountDown';
import { fishName } from '../../../sea/fishName';
import { countDownBar } from './countDownBar';

const BOSSES: Readonly<Record<string, number>> = {
  Mermaid: 14,
  DragonKing: 17,
  Furnace: 44,
  Unicorn: 65,
  Bullet: 802,
  Snake: 803,
  EgyptQueen: 804,
  SnowMan: 807,
  ThunderBear: 806,
  Goblin: 209,
  Orangutan: 808,
  Chief: 809,
};
/** The name of the boss follows the language. */
function words(boss: number) {
  const label = text('', 17, { maxWidth: 150 });
  label.addComponent(new I18nRichText('boss_countDown', [fishName(boss)]));
  return label;
}

/** "SnowManLate": the one that waits until he appears. */
export default (name: string) => {
  const boss = BOSSES[name.replace(/Late$/, '')];
  return boss && countDownBar(name.endsWith('Late') ? LateCountDown : BossCountDownBar, boss, () => words(boss));
};
