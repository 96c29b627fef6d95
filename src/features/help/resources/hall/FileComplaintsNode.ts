/*
 * Builds the window of the feedback form, a field of several lines with a submit button. The field
 * is returned as complaints, from which submitClick reads the text.
 */
import { prefab } from '#engine/prefab';
import { box, button, field, floating, icon, moving } from '#ui';
import { FileComplaints, LONGEST } from '../../FileComplaints';

const SIZE = [760, 420] as const;

export default prefab(FileComplaints, (form) => {
  // The limit is the same constant that submitClick checks, so both change together.
  const complaints = field(530, 'SuggestTips', { height: 232, lines: true, maxLength: LONGEST });
  const submit = button('green', 'common_submit', () => void form.submitClick(), 'large').at(0, -152);
  submit.node.name = 'submitBtn';
  return {
    node: box(
      'service_feedback',
      [moving(icon('guide', 190), floating(6, 3)).at(-264, 28), complaints.at(84, 28), submit],
      () => form.closeBtnClick(),
      SIZE,
    ),
    complaints,
  };
});
