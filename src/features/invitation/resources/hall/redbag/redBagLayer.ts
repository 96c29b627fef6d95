/*
 * Builds the invitation window, with red envelopes and the friend count on the left, and the cards
 * and buttons on the right. The component fills the empty labels and award pictures in onLoad; in
 * start it puts in the real count and chooses between the newcomer's card and the old player's.
 */
import { RedPointID } from '#core/proto/RedPointID';
import { redMark } from '#core/redMarks/RedPointNode';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import {
  button,
  floating,
  glow,
  glowing,
  group,
  icon,
  moving,
  panel,
  pill,
  row,
  rowGround,
  type Size,
  text,
  wobble,
} from '#ui';
import { RedBagLayer } from '../../../RedBagLayer';

const SIZE: Size = [820, 480];
const CARD: Size = [470, 118];
/** Where the words on the cards begin. */
const LEFT = -CARD[0] / 2 + 22;
/** Where the cards stand, beside the figure. */
const MIDDLE = 132;

/** The picture of the window: red envelopes, and the figure that brings them. */
const envelopes = () =>
  group(
    [260, 260],
    moving(glow(140, '255,150,90', 0.8), glowing(2.4)),
    icon('envelope', 124).at(-46, 26, { angle: 14 }),
    icon('envelope', 124).at(52, 22, { angle: -16 }),
    moving(icon('envelopeClose', 160), floating(6, 2.8)).at(2, -6),
    moving(icon('coin', 54), wobble(12, 1.9)).at(-78, -68),
    icon('coin', 44).at(84, -62),
  );

export default prefab(RedBagLayer, (it) => {
  const inviteCount = text('', 20, { style: 'white', maxWidth: 210 });
  // Begins at -213 on the card and wraps after 270, so it ends at 57, short of the input button,
  // whose left edge is at 144 - 75 = 69.
  const newcomersNote = text('', 20, { style: 'ink', wrap: 270, align: 0 });
  const friendsNote = text('', 20, { style: 'ink', wrap: 420, align: 0 });
  // One sprite for each entry of AWARDS in RedBagLayer, which fills them by index; a longer list
  // there needs more sprites here.
  const awardSprites = [0, 1, 2].map(() => new Sprite(undefined, [50, 50]));
  // Placed on the window and not on a card, so it stays when the cards change; for an old player
  // it then only brings a message.
  const enter = button('yellow', 'redBag_input', () => it.inputClick(), [150, 54, 23]);
  enter.node.name = 'inputBtn';
  const newPlayerNode = group(CARD, rowGround(CARD, 'ready'), newcomersNote.at(LEFT, 0));
  const old = text('invite_oldPlayer', 19, { style: 'ink', wrap: 270, align: 0 });
  // Shares its place with the newcomer's card, so it is hidden until the server's answer calls for
  // it.
  const oldPlayerNode = group(CARD, rowGround(CARD, 'done'), old.at(LEFT, 0)).place({ active: false });
  const growth = group(
    [CARD[0], 138],
    rowGround([CARD[0], 138]),
    friendsNote.at(LEFT, 30),
    text('invite_yourRewards', 20, { style: 'ink', align: 0, maxWidth: 250 }).at(LEFT, -32),
    row(20, awardSprites).at(118, -32),
  );
  const share = button('green', 'redBag_share', () => it.shareClick(), [210, 60, 25]);
  share.node.name = 'shareBtn';
  const rewards = button('blue', 'redBag_rewards', () => it.rewardsClick(), [210, 60, 25]);
  rewards.node.name = 'rewardsBtn';
  rewards.node.put(redMark([RedPointID.RP_CodeRedPack]).at(98, 24));
  const node = panel(
    'redBag_title',
    SIZE,
    [
      envelopes().at(-250, 26),
      group([240, 42], pill([240, 42]), inviteCount).at(-250, -150),
      newPlayerNode.at(MIDDLE, 118),
      oldPlayerNode.at(MIDDLE, 118),
      enter.node.at(MIDDLE + 144, 118),
      growth.at(MIDDLE, -22),
      share.node.at(MIDDLE - 122, -150),
      rewards.node.at(MIDDLE + 122, -150),
    ],
    () => it.closeBtnClick(),
  );
  return { node, inviteCount, newPlayerNode, oldPlayerNode, newcomersNote, friendsNote, awardSprites };
});
