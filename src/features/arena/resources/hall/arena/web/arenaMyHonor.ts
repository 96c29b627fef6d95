/*
 * Shows the player's past honours in pages of three cards, each with a date, a score and a prize.
 * The cards are built blank and handed out as `slots`, while their captions are fixed. A notice
 * for a player without honours lies at the same spot as the pages.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { amount, group, nothingYet, panel, rowGround, type Size, text } from '#ui';
import { pages } from '#ui/lists/PageView';
import { ArenaMyHonor } from '../../../../ArenaMyHonor';
import { ArenaMyHonorItem } from '../../../../ArenaMyHonorItem';
import { places } from './places';

const CARD: Size = [206, 300];
/**
 * Three cards of 206 and two gaps of 12 make 642, which leaves a little room in 660.
 */
const PAGE: Size = [660, 308];

const page = prefab(ArenaMyHonorItem, () => {
  const slots = Array.from({ length: 3 }, () => {
    const date = text('', 30, { style: 'white' }).at(0, 88);
    const score = amount('', 28, { maxWidth: 180 }).at(0, 14);
    const prize = new Sprite(undefined, [72, 72]).at(-46, -98);
    const count = amount('', 25, { align: 0, maxWidth: 96 }).at(-4, -98);
    const node = group(
      CARD,
      rowGround(CARD, 'ready'),
      text('ArenaMyHonerItem_getTime', 16, { style: 'ink', maxWidth: 180 }).at(0, 122),
      date,
      text('arena_scoreOf', 16, { style: 'ink', maxWidth: 180 }).at(0, 46),
      score,
      text('ArenaMyHonerItem_getAward', 16, { style: 'ink', maxWidth: 180 }).at(0, -36),
      prize,
      count,
    );
    // The prize's sprite is handed out as `icon`, so that is the key by which a slot's picture is
    // reached.
    return { node, date, score, icon: prize, count };
  });
  // Hiding a slot's node uncovers the empty place with a trophy behind it, and the other cards
  // keep their positions.
  const cards = places(
    CARD,
    'trophy',
    slots.map(({ node }) => node),
  );
  return { node: group(PAGE, cards), slots };
});

export default prefab(ArenaMyHonor, (it) => {
  const pageView = pages(page, { size: PAGE });
  const noHonour = nothingYet('trophy', 'arena_noHonour');
  const items = [pageView.at(0, -10), noHonour.at(0, -10)];
  return { node: panel('arena_honours', [820, 470], items, () => it.closeBtnListener()), pageView, noHonour };
});
