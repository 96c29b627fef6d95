/*
 * Shows the prizes and the players who have come while the match for eight waits to fill up. Eight
 * portraits stand in a row of seats, with the count of players above them. The portraits and the
 * count label are handed out, so the component can show as many as have come.
 */
import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { amount, button, clip, face, group, icon, panel, plate, popIn, row, type Size, text } from '#ui';
import { plateFace } from '#ui/surfaces';
import { ArenaEightWaitLayer } from '../../../ArenaEightWaitLayer';
import { podium } from './podium';

const SIZE: Size = [720, 500];
const PLATE = 58;
/** The numbers of the portraits that stand for the players, in the order in which they come. */
const FACES = [2, 5, 9, 1, 12, 3, 10, 6] as const;

export default prefab(ArenaEightWaitLayer, (it) => {
  const { node: stand, prizes } = podium();
  // The portraits follow the order of `FACES`, so the first players to come take the seats from
  // the left.
  const players = FACES.map((number) => {
    const player = plate(`portrait${number}`, PLATE);
    // The clip is set to play by itself, so whoever shows a portrait does not have to start it.
    player.addComponent(new Animation({ comes: clip(popIn(0.4)) })).autoplay = true;
    return player;
  });
  // The seat's faint ground is separate from the portrait. It stays in the row when the player is
  // hidden, and the seats do not move together.
  const seats = players.map((player) =>
    group([PLATE, PLATE], face(plateFace(PLATE, '#3a6ea8'), [PLATE, PLATE]).place({ opacity: 110 }), player),
  );
  const countLabel = amount('0', 34);
  const closeBtn = button('red', 'common_cancel', () => it.closeBtnListener(), [168, 54, 25]).node;
  const node = panel('arena_eightTitle', SIZE, [
    stand.at(0, 62),
    row(8, [
      icon('portrait2', 30),
      text('arenaEight_waiting', 20, { style: 'white', maxWidth: 300 }),
      countLabel,
      text('/8', 26, { style: 'white' }),
    ]).at(0, -76),
    row(12, seats).at(0, -126),
    closeBtn.at(0, -196, { name: 'cancelBtn' }),
  ]);
  return { node: new Node().add(node), prizes, countLabel, players, closeBtn };
});
