// The bar between the lower seats. Its buttons stand on the ground that folds with it.
import { Blocker } from '../../../../engine/button';
import { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import { face, glow, group, moving, pill, plate, pressable, pulse, text } from '../../../../ui';
import { plateFace } from '../../../../ui/surfaces';
import { cannon, landingRing } from '../../../../ui/table';
import { AutoFire } from '../../../panel/AutoFire';
import { barGround, foldFace } from '../../../panel/art';
import type { BtnPanel } from '../../../panel/BtnPanel';
import { SkillBar } from '../../../panel/SkillBar';
import { slotPlace } from '../../../panel/skillOrder';
import { caption, fishBoom, fishSkill, frozenBtn, lightSkill, lockBtn, rageSkill } from './skillButtons';

/** As the skills are. */
const SIZE = 66;
const PLATE = 60;
/** From the lower edge of the field to where the slots are measured from. */
const FOOT = 32;

/**
 * The pill sits at the upper right, where the other skills have their price. The label comes back
 * beside its node, so the words can change while the whole tag is shown or hidden.
 */
function tag(words: string, style: 'gold' | 'white') {
  const label = text(words, 15, { style, maxWidth: 40 });
  return { node: group([46, 19], pill([46, 19]), label).at(12, 26), label };
}

const autoFire = (onClick: () => void) =>
  prefab(AutoFire, () => {
    // The lit plate comes first and is the one worn at the start; AutoFire gets both to switch
    // between.
    const lightSps = [plateFace(PLATE, '#ffe27a'), plateFace(PLATE)] as const;
    const lightSp = face(lightSps[0]);
    const autoFireLight = moving(new Node().add(glow(60, '255,200,70', 1), landingRing(78)), pulse(1.06, 1.2));
    // Both tags land on the same spot, (12, 26), and would print over each other. AutoFire
    // receives the two nodes separately to choose between them.
    const [free, time] = [tag('common_free', 'gold'), tag('', 'white')];
    const gun = cannon('gold', 0.42).at(0, -10);
    const node = group([SIZE, SIZE], autoFireLight, lightSp, gun, caption('game_autoFire'), free.node, time.node);
    pressable(node, onClick);
    return { node, autoFireLight, lightSps, lightSp, freeNode: free.node, timeNode: time.node, timeLabel: time.label };
  })();

const warheads = (onClick: () => void) =>
  pressable(group([SIZE, SIZE], plate('rocket', PLATE), caption('skill_bullet')), onClick).node;

export const skillBar = (panel: BtnPanel) =>
  prefab(SkillBar, (bar) => {
    const autoFireNode = autoFire(() => panel.autoFire()).node.place({ name: 'autoFireNode' });
    const freeBottomNode = warheads(() => panel.bulletBtnClick()).place({ name: 'button_bullet' });
    // Integer keys are walked in ascending order however they are written, so Object.values gives
    // 101 to 105 and then 110. A new skill takes its slot by its number, not by its line here.
    const skills = {
      101: lockBtn().node,
      102: frozenBtn().node,
      103: rageSkill().node,
      104: lightSkill().node,
      105: fishSkill().node,
      110: fishBoom().node,
    };
    const bottomBackList = [foldFace(true), foldFace(false)] as const;
    // Anchored at the lower edge, like the ground, so that both are placed by where they stand.
    const bottomBackBtn = face(bottomBackList[0]);
    bottomBackBtn.setAnchor(0.5, 0);
    pressable(bottomBackBtn, () => bar.bottomBackBtnListener());
    const bottomNode = face(barGround(), [296, 153]);
    bottomNode.setAnchor(0.5, 0);
    bottomNode.addComponent(new Blocker());
    const buttons = [autoFireNode, ...Object.values(skills), freeBottomNode];
    // Slot 0 is automatic fire, 1 to 6 are the skills and 7 the warheads; this order must agree
    // with what slotPlace expects.
    buttons.forEach((button, slot) => {
      const { x, y } = slotPlace(slot, 0);
      button.setPosition(x, y);
    });
    // The fold button stands at 148 on a ground 153 high, and is added first, so the ground covers
    // its lowest 5.
    const ground = new Node().add(bottomBackBtn.at(0, 148), bottomNode).at(0, -FOOT);
    // The buttons are siblings of the ground, not its children: moving the ground alone leaves
    // them behind.
    const node = new Node().add(ground, ...buttons);
    return { node, autoFireNode, skills, freeBottomNode, bottomNode, bottomBackBtn, bottomBackList };
  })();
