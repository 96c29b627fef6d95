// The buttons of the six skills, for the bar of skills. Crazy fire also has controls, which replace the bar for a
// while.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import type { TileColour } from '#scenes/table/panel/art';
import { coolDown, forbidden, halo, inFoot, locked, PICTURE, price, tile } from '#scenes/table/panel/tiles';
import { BulletProgress } from '#scenes/table/skills/BulletProgress';
import { FrozenBtn } from '#scenes/table/skills/FrozenBtn';
import { LockBtn } from '#scenes/table/skills/LockBtn';
import { RageSkill } from '#scenes/table/skills/RageSkill';
import type { SkillBase } from '#scenes/table/skills/SkillBase';
import * as summons from '#scenes/table/skills/summons';
import { bar, group, icon, type PictureName, pressable, text } from '#ui';
import { named } from '#ui/table';

type Picture = PictureName | (string & {});

/** The parts that all skill buttons have. */
function parts(picture: Picture, words: string, colour?: TileColour) {
  const { node } = tile(icon(picture, PICTURE), words, colour);
  const { node: cost, ...numbers } = price();
  const autoUseNode = halo('#8dff5a');
  const mask = forbidden();
  const lockedIcon = locked().place({ active: false });
  const rest = coolDown();
  node.add(cost, rest, mask, lockedIcon, autoUseNode);
  return { node, ...numbers, mask, lockedIcon, autoUseNode, coolDown: rest };
}

function pressed(skill: SkillBase, ...look: Parameters<typeof parts>) {
  const all = parts(...look);
  pressable(all.node, () => skill.btnClickListener());
  return all;
}

export const lockBtn = prefab(LockBtn, () => {
  const all = parts('target', 'skill_101');
  return { ...all, effectNode: all.node.put(halo('#ffd764')) };
});

export const frozenBtn = prefab(FrozenBtn, () => parts('snowflake', 'skill_102'));
export const lightSkill = prefab(summons.LightSkill, (it) => pressed(it, 'lamp', 'skill_104'));
export const fishSkill = prefab(summons.FishSkill, (it) => pressed(it, 'horn', 'skill_105'));
export const fishBoom = prefab(summons.FishBoom, (it) => pressed(it, 'bomb', 'skill_110', 'orange'));

const timeBar = prefab(BulletProgress, () => {
  const progressBar = bar([204, 24], 1, undefined, 'gold');
  const secondsLabel = text('', 20, { style: 'white' });
  return { node: new Node().add(progressBar, secondsLabel), progressBar, secondsLabel };
});

export const rageSkill = prefab(RageSkill, (it) => {
  const control = (picture: Picture, words: string, onClick: () => void, times = '') => {
    const { node } = tile(icon(picture, PICTURE), '');
    pressable(named(node, words, { above: 54 }), onClick);
    const chosen = halo('#ffd764').place({ name: 'bugp_rage_s' });
    return node.add(inFoot(text(times, 20, { style: 'gold' })), chosen);
  };
  const pauseBtn = control('pause', 'game_pause', () => it.pause()).at(-70, 0);
  const doubleBtn = control('flame', 'skill_x2', () => it.double(), '×2').at(0, 0);
  const quadrupleBtn = control('flame', 'skill_x4', () => it.quadruple(), '×4').at(70, 0);
  const downProgress = timeBar().at(0, 53);
  const ground = group([212, 112]).at(0, 19).blocks(); // a touch beside the controls must not fire a shot
  const all = pressed(it, 'flame', 'skill_103');
  const freeNode = text('common_free', 18, { style: 'gold', maxWidth: 60 }).at(0, 24, { active: false });
  return {
    ...all,
    node: all.node.add(freeNode),
    freeNode,
    rageNode: new Node().add(ground, pauseBtn, doubleBtn, quadrupleBtn, downProgress),
    pauseBtn,
    doubleBtn,
    quadrupleBtn,
    downProgress,
  };
});
