/*
 * Lays out the settings page: four rows with a switch each, and below them the version and the way
 * to update. Each switch and button passes its event straight to the component, and no setting is
 * read or kept here. The parts that the component has to fill, show or hide are returned by name
 * beside the root node.
 */
import { NEW_APP } from '#core/proto/RedPointID';
import { redMark } from '#core/redMarks/RedPointNode';
import type { Item } from '#engine/node';
import { prefab } from '#engine/prefab';
import { button, column, face, group, icon, type PictureName, panel, rowGround, switcher, text } from '#ui';
import { plateFace } from '#ui/surfaces';
import { NewSetUpLayer } from '../../NewSetUpLayer';

/**
 * Places in a row are measured from its middle, so x runs from -280 to 280: the picture at -246
 * and the switch at 226 both lie inside.
 */
const ROW = [560, 60] as const;

/** A row with a setting: its picture, its name, its switch, and anything else that belongs to it. */
const setting = (picture: PictureName | (string & {}), words: string, ...items: Item[]) =>
  group(
    ROW,
    rowGround(ROW),
    icon(picture, 40).at(-246, 0),
    text(words, 20, { style: 'ink', align: 0, maxWidth: 136, least: 18 }).at(-214, 0),
    ...items,
  );

/** The mark that opens the explanation of a setting. */
const question = () => group([44, 44], face(plateFace(28)), text('!', 19, { style: 'white' }));

export default prefab(NewSetUpLayer, (settings) => {
  const musicSwitch = switcher((on) => settings.musicListener(on)).at(226, 0);
  const soundSwitch = switcher((on) => settings.audioEffectListener(on)).at(226, 0);
  const effectSwitch = switcher((on) => settings.effectListener(on)).at(226, 0);
  const shakeSwitch = switcher((on) => settings.shakeListener(on)).at(226, 0);
  const effectLabel = text('', 18, { style: 'ink', align: 0 }).at(-136, 0);
  const effectTips = question().at(152, 0);
  const shakeQuestionMark = question().at(152, 0);
  // Held in a variable of its own because it is also returned, which lets the component reach the
  // row as a whole and not just its switch.
  const shakeRow = setting('phone', 'NewSetUp_des4', shakeQuestionMark, shakeSwitch);
  const rows = column(6, [
    setting('note', 'NewSetUp_des1', musicSwitch),
    setting('speaker', 'NewSetUp_des2', soundSwitch),
    setting('luckyStar', 'NewSetUp_des3', effectLabel, effectTips, effectSwitch),
    shakeRow,
  ]);
  const versionLabel = text('', 17, { align: 0 }).at(-280, -163);
  const updateNode = button('blue', 'settings_update', () => settings.updateBtnListener(), [150, 44, 21]).node.at(
    205,
    -163,
  );
  updateNode.add(redMark([NEW_APP]).at(70, 17));
  // Starts hidden, since it shares the lower right corner with the update button: that is 150 wide
  // around 205 and so ends at 280, where this text is anchored.
  const cannotUpdateNode = text('update_latest', 17, { align: 1 }).at(280, -163, { active: false });
  return {
    node: panel('settings_title', [632, 422], [rows.at(0, 10), versionLabel, updateNode, cannotUpdateNode], () =>
      settings.closeListener(),
    ),
    musicSwitch,
    soundSwitch,
    effectSwitch,
    effectLabel,
    effectTips,
    shakeSwitch,
    shakeRow,
    shakeQuestionMark,
    versionLabel,
    updateNode,
    cannotUpdateNode,
  };
});
