// The buttons of the six skills, 66 wide, for the bar at the own seat. Crazy fire brings controls that take the place of the
// bar for a while.
import horn from '@lobehub/fluent-emoji-3d/assets/1f4ef.webp';
import prohibited from '@lobehub/fluent-emoji-3d/assets/1f6ab.webp';
import padlock from '@lobehub/fluent-emoji-3d/assets/1f512.webp';
import pause from '@lobehub/fluent-emoji-3d/assets/23f8-fe0f.webp';
import { Blocker } from '../../../../engine/button';
import { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import {
  bar,
  Dial,
  glow,
  group,
  icon,
  moving,
  type PictureName,
  pill,
  plate,
  plateButton,
  plateRim,
  pressable,
  pulse,
  row,
  text,
} from '../../../../ui';
import { BulletProgress } from '../../../skills/BulletProgress';
import { FrozenBtn } from '../../../skills/FrozenBtn';
import { LockBtn } from '../../../skills/LockBtn';
import { RageSkill } from '../../../skills/RageSkill';
import type { SkillBase } from '../../../skills/SkillBase';
import * as summons from '../../../skills/summons';
import { coolDown } from './coolDown';

/**
 * The intersection with {} keeps the known names as suggestions in the editor, while any other
 * string, such as an imported image, is accepted too.
 */
type Picture = PictureName | (string & {});

const SIZE = 66;
const PLATE = 60;
/** Of what covers it within its rim. */
const COVER = PLATE / 2 - 2;

/** A name that keeps clear of the next one. */
export const caption = (words: string) => text(words, 15, { style: 'caption', maxWidth: SIZE - 5 }).at(0, -25);

/** A bright rim around a button of that size, in its own light. */
function halo(colour: string, size = PLATE) {
  // The light is a little smaller than the rim: 60 * 0.85 = 51 for a plate of 60.
  const light = moving(glow(size * 0.85, '255,230,150', 1), pulse(1.12));
  // With z -1 it lies behind its siblings even when added after them, as lockBtn does. It stays
  // hidden until a skill turns it on.
  return new Node().add(light, plateRim(colour, size)).place({ z: -1, active: false });
}

/** What all of them have. */
function parts(picture: Picture, words: string) {
  // The count and the gem with its number share the middle of one pill. All three start hidden, so
  // that they never overlap before the skill has chosen.
  const itemNum = text('', 15, { style: 'white', maxWidth: 38 }).place({ active: false });
  const secondSp = icon('gem', 15).place({ active: false });
  const secondNum = text('', 14, { style: 'white', maxWidth: 26 }).place({ active: false });
  const price = new Node().add(pill([46, 19]), itemNum, row(1, [secondSp, secondNum])).at(12, 26);
  const lockedIcon = icon(padlock, 24).at(-21, 20, { active: false });
  const autoUseNode = halo('#8dff7a');
  const rest = coolDown(COVER);
  // The mask has the same radius as the resting dial, 60 / 2 - 2 = 28, and leaves the rim free.
  // Its sign takes the same corner as the padlock.
  const mask = new Node().add(new Dial(COVER, 1), icon(prohibited, 20).at(-21, 20));
  // The order is from back to front: halo, plate, then the two veils, and last the words, price
  // and padlock, which stay readable over a veil.
  const node = group([SIZE, SIZE], autoUseNode, plate(picture, PLATE), rest, mask, caption(words), price, lockedIcon);
  return { node, itemNum, secondSp, secondNum, mask, lockedIcon, autoUseNode, coolDown: rest };
}

/**
 * For skills whose press goes straight to btnClickListener. lockBtn and frozenBtn are made from
 * parts alone and get no press handler here.
 */
function pressed(skill: SkillBase, picture: Picture, words: string) {
  const all = parts(picture, words);
  pressable(all.node, () => skill.btnClickListener());
  return all;
}

export const lockBtn = prefab(LockBtn, () => {
  const all = parts('target', 'skill_101');
  // A second halo, golden, apart from the green autoUseNode that parts has already made.
  return { ...all, effectNode: all.node.put(halo('#ffd764')) };
});

export const frozenBtn = prefab(FrozenBtn, () => parts('snowflake', 'skill_102'));
export const lightSkill = prefab(summons.LightSkill, (it) => pressed(it, 'lamp', 'skill_104'));
export const fishSkill = prefab(summons.FishSkill, (it) => pressed(it, horn, 'skill_105'));
export const fishBoom = prefab(summons.FishBoom, (it) => pressed(it, 'bomb', 'skill_110'));

/**
 * Gives BulletProgress the same fields as coolDown does, with a straight bar in place of the dial,
 * so one component can drive either shape.
 */
const timeBar = prefab(BulletProgress, () => {
  const progressBar = bar([250, 14], 1, undefined, 'gold');
  const secondsLabel = text('', 16, { style: 'white' });
  return { node: new Node().add(progressBar, secondsLabel), progressBar, secondsLabel };
});

export const rageSkill = prefab(RageSkill, (it) => {
  // Makes one control of the crazy fire and returns only its node.
  const control = (picture: Picture, words: string, onClick: () => void, times = '') => {
    const { node } = plateButton(picture, words, onClick, 58);
    // Since only the control itself is returned, its halo has to be found by this name; renaming
    // it here breaks such a lookup.
    const chosen = halo('#ffd764', 58).place({ name: 'bugp_rage_s' });
    return node.add(chosen, text(times, 24, { style: 'gold' }).at(14, 14));
  };
  // Middles 88 apart leave 30 between controls of 58. The outer ones end at 117, well inside the
  // ground, which reaches 145 to each side.
  const pauseBtn = control(pause, 'game_pause', () => it.pause()).at(-88, 12);
  const doubleBtn = control('fire', 'skill_x2', () => it.double(), '×2').at(0, 12);
  const quadrupleBtn = control('fire', 'skill_x4', () => it.quadruple(), '×4').at(88, 12);
  const downProgress = timeBar().at(0, 60);
  const ground = pill([290, 120], { radius: 24 }).at(0, 27);
  ground.addComponent(new Blocker()); // a press beside them is no shot
  const all = pressed(it, 'fire', 'skill_103');
  const freeNode = text('game_autoFreeTry', 15, { style: 'gold', maxWidth: SIZE }).at(0, 8, { active: false });
  // rageNode hangs on nothing here; it is a tree of its own beside the button, because it is shown
  // in another place than the button.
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
