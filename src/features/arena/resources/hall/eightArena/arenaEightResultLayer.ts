import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { amount, button, column, face, group, panel, rowGround, type Size, styled, text } from '#ui';
import { ArenaEightResultLayer, type ResultRow } from '../../../ArenaEightResultLayer';
import { medals } from '../../../contestArt';
import { RankPoster, RankSign, Rejoicing } from '../../../RankPoster';

const SIZE: Size = [860, 540];
const ROW: Size = [560, 46];
/** The player's own rank, and its height there. */
const OWN: Size = [240, 440];
const RANK_Y = -8;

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
  const poster = new RankPoster(OWN, RANK_Y);
  const rankLabel = text('', 150, { style: { ...styled('bigWin', 150), digits: undefined }, maxWidth: 190 });
  const sign = new RankSign(120);
  const quitBtn = button('green', 'common_claim', () => void it.quitBtnListener(), [196, 62, 29]);
  const title = text('arena_resultTitle', 30, { style: 'gold', maxWidth: 210 });
  const own = group(
    OWN,
    poster,
    title.at(0, 186),
    sign.at(0, 104),
    rankLabel.at(0, RANK_Y - 20),
    quitBtn.node.at(0, -166, { name: 'quitBtn' }),
  );
  const body = panel('arena_eightTitle', SIZE, [
    column(
      5,
      rows.map(({ node }) => node),
    ).at(-124, -16),
    own.at(285, -16),
  ]);
  const cheers = body.put(new Rejoicing());
  return { node: body, title, poster, sign, rankLabel, rows, quitBtn, cheers };
});
