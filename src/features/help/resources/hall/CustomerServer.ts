import { prefab } from '../../../../engine/prefab';
import { button, column, group, icon, LARGE, panel, pressable, rowGround, scroll, tab, text } from '../../../../ui';
import { CustomerServer } from '../../CustomerServer';

const WIDTH = 660;
const ROW = [WIDTH, 58] as const;
const MARGIN = 28;

const QUESTIONS = [1, 2, 3, 4, 5];

export default prefab(CustomerServer, (help) => {
  const arrows = QUESTIONS.map(() => text('▼', 20, { colour: '#1a6fc0' }).at(WIDTH / 2 - 32, 0));
  const answers = QUESTIONS.map((n) => {
    const words = text(`qCustomerAn${n}`, 18, { wrap: WIDTH - MARGIN * 2, align: 0 });
    const node = group([WIDTH, words.height + 16], words.at(MARGIN - WIDTH / 2, 0)).place({ active: false });
    words.on('sizechange', () => {
      node.height = words.height + 16;
    });
    return node;
  });
  const rows = QUESTIONS.flatMap((n, i) => {
    const question = text(`qCustomer${n}`, 20, { style: 'ink', align: 0, maxWidth: WIDTH - 110 });
    const row = group(ROW, rowGround(ROW), question.at(MARGIN - WIDTH / 2, 0), arrows[i]!).place({
      name: `question${n}`,
    });
    return [pressable(row, () => help.fold(i)), answers[i]!];
  });
  const questions = tab('service_questions');
  const feedback = tab('service_feedback', () => help.feedbackClick());
  const onlineBtn = button('yellow', 'service_online', () => help.onlineClick(), [134, 56, 24]);
  const node = panel(
    'service_title',
    LARGE,
    [
      column(12, [questions, feedback]).at(-346, 148),
      icon('headphones', 96).at(-346, -88),
      onlineBtn.at(-346, -186),
      scroll([WIDTH + 8, 456], column(8, rows)).at(72, -16),
    ],
    () => help.closeClick(),
  );
  return { node, AnswerNodes: answers, hideBtnNodes: arrows, leftBtnNodes: [questions, feedback] as const, onlineBtn };
});
