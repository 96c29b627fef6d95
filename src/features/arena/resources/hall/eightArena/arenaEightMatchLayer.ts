/*
 * Builds the window in which a player signs up for the match for eight. The podium with the prizes
 * and the buttons to sign up or cancel stand at the left, the opening time, the number waiting and
 * the rules button at the right. Figures, price and prizes start blank and are handed out to be
 * filled.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { button, column, group, panel, row, type Size, text } from '#ui';
import { ArenaEightMatch } from '../../../ArenaEightMatch';
import { figure } from '../../../contestArt';
import { podium } from './podium';

const SIZE: Size = [820, 500];
const FIELD: Size = [196, 74];
/** The middle of the column with the prizes and the way to them. */
const PRIZES = -112;
/** The middle of the column with what there is to know. */
const ABOUT = 276;

export default prefab(ArenaEightMatch, (it) => {
  const { node: stand, prizes } = podium();
  const time = figure('ArenaEightMatch_openTime', FIELD);
  const count = figure('arenaEight_waitingNow', FIELD);
  const priceIcon = new Sprite(undefined, [34, 34]);
  const priceLabel = text('', 23, { style: 'ice' });
  // The price and the free label are placed at the same spot above the sign-up button, so only one
  // of them should be visible at a time.
  const priceNode = row(4, [priceIcon, priceLabel]);
  const freeLabel = text('', 18, { colour: '#c8ff7a', maxWidth: 300 });
  const freeDescription = text('arenaEight_free', 15, { colour: '#bfe4ff', maxWidth: 200 });
  const signBtn = button('green', 'arenaEight_signUp', () => it.signBtnListener(), [214, 66, 31]);
  // Only the node is kept for this button and the next, as nothing but their place is needed here.
  // `signBtn` stays whole because it is handed out.
  const cancelBtn = button('red', 'common_cancel', () => it.cancelBtnListener(), [146, 52, 21]).node;
  const ruleBtn = button('blue', 'arena_rules', () => it.ruleBtnListener(), [146, 52, 21]).node;
  // The group gives the description a fixed height of 26, so the column is laid out by that height
  // and not by the text's own.
  const side = column(14, [time.node, count.node, group([FIELD[0], 26], freeDescription)]);
  const node = panel(
    'arena_eightTitle',
    SIZE,
    [
      stand.at(PRIZES, 52),
      side.at(ABOUT, 52),
      text('arenaEight_rules', 18, { wrap: 500, align: 0.5 }).at(PRIZES, -88),
      priceNode.at(PRIZES, -136),
      freeLabel.at(PRIZES, -136),
      signBtn.node.at(PRIZES, -184, { name: 'signBtn' }),
      ruleBtn.at(ABOUT, -184, { name: 'ruleBtn' }),
      cancelBtn.at(PRIZES - 192, -184, { name: 'cancelBtn' }),
    ],
    () => it.closeBtnListener(),
  );
  const labels = { timeLabel: time.label, countLabel: count.label, priceLabel, freeLabel };
  return { node, prizes, signBtn, priceNode, priceIcon, freeDescription, ...labels };
});
