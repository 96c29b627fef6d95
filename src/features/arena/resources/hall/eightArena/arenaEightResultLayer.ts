/*
 * Shows the result of a match for eight: a table of eight rows at the left, and the player's own
 * rank among turning rays at the right. The table's places are fixed when it is built, while
 * names, scores and prizes are filled in later. The claim button calls `quitBtnListener`, and the
 * panel gets no closing handler of its own.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { amount, button, column, face, group, moving, panel, rays, rowGround, type Size, spin, text } from '#ui';
import { ArenaEightResultLayer, type ResultRow } from '../../../ArenaEightResultLayer';
import { cheering, medals } from '../../../contestArt';

const SIZE: Size = [860, 540];
const ROW: Size = [560, 46];

/**
 * Builds the row for one place, counted from 0. All positions are measured from the left edge at
 * -280, so the score, at 330 from there, stands at 50.
 */
function resultRow(index: number): ResultRow {
  const left = -ROW[0] / 2;
  // Past the last medal this is undefined, and the row then shows its number instead, which is
  // `index + 1`: index 4 reads 5.
  const place = medals()[index];
  // Lies over the common ground and under the words, so showing or hiding it is enough to mark the
  // player's own row.
  const ownGround = rowGround(ROW, 'ready');
  const name = text('', 19, { style: 'ink', align: 0, maxWidth: 190 });
  const score = text('', 22, { style: 'white', maxWidth: 110 });
  const prizeIcon = new Sprite(undefined, [38, 38]);
  const prizeLabel = amount('', 21, { align: 0, maxWidth: 80 });
  const node = group(
    ROW,
    rowGround(ROW, 'open'),
    ownGround,
    place ? face(place, [38, 38]).at(left + 34, 0) : text(index + 1, 22, { style: 'white' }).at(left + 34, 0),
    name.at(left + 68, 0),
    score.at(left + 330, 0),
    prizeIcon.at(left + 432, 0),
    prizeLabel.at(left + 458, 0),
  );
  return { node, ownGround, name, score, prizeIcon, prizeLabel };
}

export default prefab(ArenaEightResultLayer, (it) => {
  // Eight rows of 46 with seven gaps of 5 take 403 of the panel's height of 540.
  const rows = Array.from({ length: 8 }, (_, i) => resultRow(i));
  const rankLabel = text('', 84, { style: 'bigWin', maxWidth: 190 });
  const quitBtn = button('green', 'common_claim', () => void it.quitBtnListener(), [196, 62, 29]);
  const title = text('arena_resultTitle', 27, { style: 'gold', maxWidth: 220 });
  const own = group(
    [230, 420],
    moving(rays(130, undefined, undefined, 0.4).at(0, 50), spin(22)),
    title.at(0, 168),
    text('arena_myRank', 19, { style: 'white', maxWidth: 210 }).at(0, 124),
    rankLabel.at(0, 50),
    quitBtn.node.at(0, -150, { name: 'quitBtn' }),
  );
  const body = panel('arena_eightTitle', SIZE, [
    column(
      5,
      rows.map(({ node }) => node),
    ).at(-124, -16),
    own.at(284, -16),
  ]);
  const cheers = body.put(cheering());
  return { node: body, title, rankLabel, rows, quitBtn, cheers };
});
