import { prefab } from '../../../../engine/prefab';
import { box, button, field } from '../../../../ui';
import { FileComplaints, LONGEST } from '../../FileComplaints';

const SIZE = [620, 420] as const;

export default prefab(FileComplaints, (form) => {
  const complaints = field(560, 'SuggestTips', { height: 232, lines: true, maxLength: LONGEST });
  const submit = button('green', 'common_submit', () => void form.submitClick(), 'large').at(0, -152);
  submit.node.name = 'submitBtn';
  return {
    node: box('service_feedback', [complaints.at(0, 28), submit], () => form.closeClick(), SIZE),
    complaints,
  };
});
