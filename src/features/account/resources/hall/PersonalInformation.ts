/*
 * Builds the window with the player's own profile. On the left is a card with his portrait, name
 * and number; on the right are rows for his VIP level, his progress, what he owns and how his
 * account is secured. Whatever depends on the player starts empty, and the parts are returned by
 * name for PersonalInformation to fill. Clicks go straight to methods of that component.
 */
import { RedPointID } from '#core/proto/RedPointID';
import { redMark } from '#core/redMarks/RedPointNode';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { roadFace } from '#features/shop/resources/hall/vipRoadFace';
import {
  bar,
  button,
  column,
  face,
  group,
  icon,
  type PictureName,
  panel,
  plate,
  pressable,
  row,
  rowGround,
  type Size,
  text,
} from '#ui';
import { PersonalInformation } from '../../PersonalInformation';
import { headFrame, headGround } from '../../portraitFrame';

const PORTRAIT = 148;
const CARD: Size = [236, 396];
const WIDE: Size = [548, 90];
/**
 * Where the contents of a wide row begin, 24 in from its left edge. Positions count from the row's
 * centre, so this is 24 - 548 / 2 = -250.
 */
const LEFT = 24 - WIDE[0] / 2;

/** A card with how much the player owns of something. */
function owned(picture: PictureName) {
  const size: Size = [174, 90];
  const label = text('', 23, { style: 'gold', maxWidth: 150 });
  const node = group(size, rowGround(size), icon(picture, 44).at(0, 17), label.at(0, -23));
  return { node, label };
}

/**
 * Hangs a red mark near the upper right corner and returns the same node, so that calls can be
 * chained. The place is worked out once from the node's size, for example (80, 21) on a node of
 * 176 by 50, so the size has to be final by now.
 */
const marked = (node: Node, id: RedPointID) => {
  node.add(redMark([id]).at(node.width / 2 - 8, node.height / 2 - 4));
  return node;
};

export default prefab(PersonalInformation, (it) => {
  // Has no picture yet. Its side is 148 * 0.82 = 121.36, smaller than the frame that is laid over
  // it.
  const headIcon = new Sprite(undefined, [PORTRAIT * 0.82, PORTRAIT * 0.82]);
  // The order matters to whoever picks by index: 0 is the plain frame, 1 the paid one. The border
  // starts with the plain one.
  const headIconBorderSF = [headFrame('plain', PORTRAIT), headFrame('paid', PORTRAIT)] as const;
  const headIconBorder = face(headIconBorderSF[0]);
  // Later entries lie on top: the ground, the picture, the frame, and then the camera badge near
  // the lower right corner, at (62, -62).
  const portrait = group(
    [PORTRAIT, PORTRAIT],
    face(headGround(PORTRAIT)),
    headIcon,
    headIconBorder,
    plate('camera', 46).at(PORTRAIT / 2 - 12, 12 - PORTRAIT / 2),
  );
  const nicknameLabel = text('', 26, { style: 'ink', maxWidth: 200 });
  const userIdLabel = text('', 18, { style: 'ink', maxWidth: 110 });
  const copy = button('blue', 'profile_copy', () => it.copyUserId(), [72, 32, 16]);
  const setName = button('green', 'profile_setNickname', () => it.setNickNameClick(), [176, 50, 23]);
  const setNickNameBtn = marked(setName.node, RedPointID.RP_SetNick).place({ name: 'setNickNameBtn' });
  const who = column(16, [
    pressable(portrait, () => it.changeHeadIcon()).node.place({ name: 'portrait' }),
    nicknameLabel,
    row(10, [userIdLabel, copy.node.place({ name: 'copyBtn' })]),
    setNickNameBtn,
  ]);

  // Empty here; it only keeps the place at the left end of the row.
  const vipShield = new Node();
  const vipLvLabel = text('', 30, { style: 'gold', align: 0, maxWidth: 170 });
  // Stands on the same spot as vipLvLabel, so the component has to hide one of the two.
  const becomeVipNode = text('profile_becomeVip', 24, { style: 'white', align: 0, maxWidth: 260 });
  const privileges = button('yellow', 'hall_vip', () => it.checkVipLevel(), [140, 50, 22]);
  const vip = group(
    WIDE,
    face(roadFace(...WIDE)),
    vipShield.at(LEFT + 36, 0),
    vipLvLabel.at(LEFT + 90, 0),
    becomeVipNode.at(LEFT + 90, 0),
    privileges.node.at(186, 2, { name: 'vipBtn' }),
  );

  const levelLabel = text('', 26, { style: 'gold', align: 0, maxWidth: 110 });
  // Starts at 0 without words. Its own label is returned below as expProLabel.
  const levelProgressBar = bar([372, 26], 0, '', 'green');
  const level = group(WIDE, rowGround(WIDE), levelLabel.at(LEFT, 0), levelProgressBar.at(62, 0));

  // Three cards of 174 and two gaps of 13 make 548, the width of the rows above and below.
  const [gold, diamonds, tickets] = [owned('coin'), owned('gem'), owned('ticket')];

  const boundNode = text('', 18, { style: 'ink', align: 0, wrap: 268 });
  const bind = button('green', 'profile_bind', () => it.bindPhoneNumLayer(), [176, 50, 23]);
  marked(bind.node, RedPointID.RP_BindPhone).name = 'bindBtn';
  const why = text('profile_bindHint', 17, { style: 'ink', align: 0, wrap: 250 });
  // The hint and its button form one group, so that the invitation to bind can be shown or hidden
  // as a whole.
  const bindPhoneNode = group(WIDE, why.at(LEFT + 62, 0), bind.at(166, 2));
  const safety = button('blue', 'profile_safety', () => it.accountSafetyCenter(), [160, 50, 23]);
  const safetyCenterNode = safety.node.place({ name: 'safetyCenterNode' });
  const nameHint = text('profile_nameOpens', 18, { style: 'ink', colour: '#b04a10', wrap: 160 });
  // Several parts overlap: boundNode lies where the hint of bindPhoneNode is, and the bind button,
  // safetyCenterNode and nameHint share the right end. The component has to choose which of them
  // are visible.
  const secured = group(
    WIDE,
    rowGround(WIDE),
    icon('shield', 52).at(LEFT + 20, 0),
    boundNode.at(LEFT + 62, 0),
    bindPhoneNode,
    safetyCenterNode.at(174, 2),
    nameHint.at(178, 0),
  );

  // The centre of the right column. Its rows begin at 128 - 274 = -146, which leaves 16 to the
  // card on the left, as that ends at -280 + 118 = -162. The rows are 102 apart: 90 high, with 12
  // between them.
  const right = 128;
  const node = panel(
    'profile_title',
    [864, 500],
    [
      group(CARD, rowGround(CARD), who).at(-280, -16),
      vip.at(right, 137),
      level.at(right, 35),
      row(13, [gold.node, diamonds.node, tickets.node]).at(right, -67),
      secured.at(right, -169),
    ],
    () => it.closeBtnClick(),
  );
  return {
    node,
    headIcon,
    headIconBorder,
    headIconBorderSF,
    nicknameLabel,
    userIdLabel,
    levelLabel,
    levelProgressBar,
    expProLabel: levelProgressBar.label!,
    becomeVipNode,
    vipLvLabel,
    vipShield,
    goldLabel: gold.label,
    diamondLabel: diamonds.label,
    ticketLabel: tickets.label,
    bindPhoneNode,
    boundNode,
    setNickNameBtn,
    safetyCenterNode,
    nameHint,
  };
});
