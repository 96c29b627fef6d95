// The bar of skills between the lower seats. Only its tiles are visible, but touches between them don't reach the sea,
// either.
import { Node } from '#engine/node';
import { built } from '#engine/prefab';
import { AutoFire } from '#scenes/table/panel/AutoFire';
import { foldFace, roundArrows, tileFace, upwards } from '#scenes/table/panel/art';
import type { BtnPanel } from '#scenes/table/panel/BtnPanel';
import { SkillBar } from '#scenes/table/panel/SkillBar';
import { forbidden, halo, inFoot, PICTURE, tile } from '#scenes/table/panel/tiles';
import { face, group, icon, pressable, text } from '#ui';
import { cannon } from '#ui/table';
import { fishBoom, fishSkill, frozenBtn, lightSkill, lockBtn, rageSkill } from './skillButtons';

/** Distance from the lower edge of the field to the middle of the lower tiles. */
const FOOT = 37;

const autoFire = (onClick: () => void) =>
  built(AutoFire, () => {
    const lightPictures = [tileFace('gold'), tileFace('blue')] as const;
    const own = group([42, 42], face(roundArrows()), cannon('starter', 0.2).at(0, -8));
    const { node, ground: lightSprite } = tile(own, 'game_autoFire');
    const autoFireLight = halo('#ffe27a');
    const freeNode = inFoot(text('common_free', 19, { style: 'gold', maxWidth: 56 }));
    const timeLabel = text('', 18, { style: 'white', maxWidth: 54 });
    const timeNode = inFoot(new Node().add(timeLabel));
    pressable(node.add(freeNode, timeNode, autoFireLight), onClick);
    return { node, autoFireLight, lightPictures, lightSprite, freeNode, timeNode, timeLabel };
  });

function warheads(onClick: () => void) {
  const { node } = tile(icon('warheadGold', PICTURE), 'skill_bullet', 'orange');
  const warheadMask = forbidden().place({ active: false });
  return { node: pressable(node.add(inFoot(face(upwards())), warheadMask), onClick).node, warheadMask };
}

export const skillBar = (panel: BtnPanel) =>
  built(SkillBar, (bar) => {
    const autoFireNode = autoFire(() => panel.autoFire()).node.place({ name: 'autoFireNode' });
    const { node: freeBottomNode, warheadMask } = warheads(() => panel.bulletBtnClick());
    freeBottomNode.name = 'button_bullet';
    const skills = {
      101: lockBtn().node,
      102: frozenBtn().node,
      103: rageSkill().node,
      104: lightSkill().node,
      105: fishSkill().node,
      110: fishBoom().node,
    };
    const bottomBackList = [foldFace(true), foldFace(false)] as const;
    const bottomBackBtn = face(bottomBackList[0]);
    bottomBackBtn.setAnchor(0.5, 1);
    pressable(bottomBackBtn, () => bar.bottomBackBtnListener());
    const bottomNode = new Node().blocks();
    bottomNode.setAnchor(0.5, 0);
    const ground = new Node().add(bottomBackBtn.at(-172, 148), bottomNode).at(0, -FOOT);
    const node = new Node().add(ground, autoFireNode, ...Object.values(skills), freeBottomNode);
    return { node, autoFireNode, skills, freeBottomNode, warheadMask, bottomNode, bottomBackBtn, bottomBackList };
  });
