// The menu of the player's own cannon, and the tips above it.

import { RedPointID } from '#core/proto/RedPointID';
import { redMark } from '#core/redMarks/RedPointNode';
import { prefab } from '#engine/prefab';
import { SeatMenu } from '#scenes/table/seats/SeatMenu';
import { bounce, group, moving, pill, plate, plateButton, type Size, text } from '#ui';

/** Width of a button. */
const SIZE = 62;

function tip(words: string, width: number, line?: string) {
  const size: Size = [width, 44];
  return group(size, pill(size, { line }), text(words, 18, { maxWidth: width - 24 })).place({ active: false });
}

export default prefab(SeatMenu, (it) => {
  const changeBtn = plateButton('palette', 'seat_skins', () => it.showSkins(), SIZE).node;
  changeBtn.add(redMark([RedPointID.RP_CannonSkin]).at(24, 24));
  const personalNode = plateButton('identityCard', 'seat_card', () => it.personalInfoClick(), SIZE).node;
  const chatNode = plateButton('chat', 'chat_title', () => it.chatBtnClick(), SIZE).node;
  const functionBtns = group([0, 0], changeBtn, personalNode, chatNode).place({ active: false });
  const positionTips = moving(tip('seat_you', 150, '#ffd764'), bounce(16, 1)).at(0, 190);
  const noMoneyTipNode = tip('magic_noMoney', 340).at(0, 200);
  const autoUseSkillNode = group([34, 34], plate('autoFire', 34)).at(46, 74, { active: false });
  const node = group([0, 0], autoUseSkillNode, functionBtns, positionTips, noMoneyTipNode);
  return { node, functionBtns, changeBtn, personalNode, chatNode, positionTips, noMoneyTipNode, autoUseSkillNode };
});
