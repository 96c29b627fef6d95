import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { amount, button, column, face, group, panel, row, rowGround, type Size, styled, text } from '#ui';
import { ArenaEightResultLayer, type ResultRow } from '../../../ArenaEightResultLayer';
import { medals } from '../../../contestArt';
import { RankPoster, RankSign, Rejoicing } from '../../../RankPoster';

const SIZE: Size = [860, 540];
const ROW: Size = [560, 46];
/** The player's own poster, and the height of its light. */
const OWN: Size = [240, 440];
const LIGHT_Y = 40;
/** y on it. */
const LINES = { title: 190, sign: 78, rank: -36, prize: -113, button: -176 };

function resultRow(index: number): ResultRow {
  const left = -ROW[0] / 2;
  const place = medals()[index];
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
  const rows = Array.from({ length: 8 }, (_, i) => resultRow(i));
  const poster = new RankPoster(OWN, LIGHT_Y);
  const rankLabel = text('', 92, { style: { ...styled('bigWin', 92), digits: undefined }, maxWidth: 190 });
  const sign = new RankSign(104);
  const prizeIcon = new Sprite(undefined, [42, 42]);
  const prizeLabel = text('', 36, { style: 'bigWin', maxWidth: 130 });
  const quitBtn = button('green', 'common_claim', () => void it.quitBtnListener(), [196, 62, 29]);
  const title = text('arena_resultTitle', 30, { style: 'gold', maxWidth: 210 });
  const own = group(
    OWN,
    poster,
    title.at(0, LINES.title),
    sign.at(0, LINES.sign),
    rankLabel.at(0, LINES.rank),
    row(8, [prizeIcon, prizeLabel]).at(0, LINES.prize),
    quitBtn.node.at(0, LINES.button, { name: 'quitBtn' }),
  );
  const body = panel('arena_eightTitle', SIZE, [
    column(
      (OWN[1] - rows.length * ROW[1]) / (rows.length - 1),
      rows.map(({ node }) => node),
    ).at(-124, -16),
    own.at(285, -16),
  ]);
  const cheers = body.put(new Rejoicing());
  return { node: body, title, poster, sign, rankLabel, prizeIcon, prizeLabel, rows, quitBtn, cheers };
});
