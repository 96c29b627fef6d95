/*
 * Builds the window in which the player chooses where a new picture comes from, the camera or the
 * album. Each source is a card that calls its own method of ChoosePhotoLayer. Only the node is
 * returned, so the component gets no other part to work with.
 */
import { prefab } from '#engine/prefab';
import { button, group, icon, panel, pressable, row, rowGround, type Size, text } from '#ui';
import { ChoosePhotoLayer } from '../../ChoosePhotoLayer';

const CARD: Size = [190, 170];

const source = (picture: string, words: string, onClick: () => void) =>
  pressable(
    group(
      CARD,
      rowGround(CARD),
      icon(picture, 96).at(0, 18),
      text(words, 21, { style: 'ink', maxWidth: 170 }).at(0, -56),
    ),
    onClick,
  ).node;

export default prefab(ChoosePhotoLayer, (it) => {
  const sources = row(20, [
    source('camera', 'profile_camera', () => it.takePhotoBtnClick()).place({ name: 'cameraBtn' }),
    source('picture', 'profile_album', () => it.albumChooseBtnClick()).place({ name: 'albumBtn' }),
  ]);
  const cancel = button('blue', 'common_cancel', () => it.closeBtnClick(), 'middle');
  // The panel is given no close handler here, so closing is up to the cancel button.
  return { node: panel('profile_photoTitle', [480, 360], [sources.at(0, 32), cancel.node.at(0, -110)]) };
});
