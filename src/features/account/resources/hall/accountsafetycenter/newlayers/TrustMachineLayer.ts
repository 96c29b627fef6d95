/*
 * Builds the window that makes this device a trusted one or ends that. Its two groups lie on the
 * same spot, one with the explanation and the add button, the other with the remove button. Both
 * are returned, and TrustMachineLayer has to show the one that fits.
 */
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { button, floating, glow, glowing, group, icon, moving, panel, text, wordsOf } from '#ui';
import { TrustMachineLayer } from '../../../../TrustMachineLayer';

/**
 * Later entries lie on top: the pulsing glow, the phone, and the shield that floats at its lower
 * right.
 */
const art = () =>
  group(
    [170, 150],
    moving(glow(100, '120,220,255', 0.75), glowing(2.2)),
    icon('phone', 128),
    moving(icon('shield', 74), floating(4, 2.4)).at(46, -32),
  );

/** Explains what a trusted device is, and highlights where it can be removed again. */
function note() {
  // The sentence is translated in three pieces so that the middle one can have its own colour.
  // They are joined without spaces, so a language that needs spaces must have them in its texts.
  // The colour tag also needs the rich option.
  const [before, where, after] = ['trust_note1', 'trust_note2', 'trust_note3'].map((key) => wordsOf(key));
  return text(`${before}<color=#ffb0a0>${where}</color>${after}`, 19, { rich: true, wrap: 440, align: 0 });
}

export default prefab(TrustMachineLayer, (it) => {
  const boundPhoneNumLabel = text('', 19, { colour: '#bfeaff', maxWidth: 440, align: 0 });
  const add = button('green', 'trust_add', () => it.bindBtnClick(), 'large').node.place({ name: 'addBtn' });
  const remove = button('red', 'trust_remove', () => it.unBindBtnClick(), 'large').node.place({ name: 'removeBtn' });
  // The group itself is not moved, so its children are placed from the centre of the window, like
  // the other items.
  const bindNode = new Node().add(note().at(-112, 8), add.at(0, -124));
  const trusted = text('trust_isTrusted', 22, { wrap: 440, align: 0 });
  const unbindNode = new Node().add(trusted.at(-112, 8), remove.at(0, -124));
  const items = [art().at(-234, 20), boundPhoneNumLabel.at(-112, 100), bindNode, unbindNode];
  return {
    node: panel('trust_title', [720, 390], items, () => it.closeBtnClick()),
    boundPhoneNumLabel,
    bindNode,
    unbindNode,
  };
});
