/*
 * Builds the help window, in which questions and their folded answers alternate in one scrolling
 * column. A tap on a question passes its index to fold, which uses it for both returned lists, so
 * answers and arrows must keep the order of QUESTIONS.
 */
import { prefab } from '#engine/prefab';
import {
  button,
  column,
  floating,
  group,
  icon,
  LARGE,
  moving,
  panel,
  pressable,
  rowGround,
  scroll,
  tab,
  text,
} from '#ui';
import { CustomerServer } from '../../CustomerServer';

const WIDTH = 660;
const ROW = [WIDTH, 82] as const;
const MARGIN = 28;
/** The distance from the left edge of a row to its words. */
const BESIDE_PICTURE = 92;

/**
 * Each number completes the language keys of a question and its answer, such as qCustomer1 and
 * qCustomerAn1. Another number also needs a picture at the same position in ABOUT.
 */
const QUESTIONS = [1, 2, 3, 4, 5];
/** A picture for each question. */
const ABOUT = ['cart', 'identityCard', 'trophy', 'snowflake', 'relief'] as const;

export default prefab(CustomerServer, (help) => {
  const arrows = QUESTIONS.map(() => text('▼', 22, { colour: '#1a6fc0' }).at(WIDTH / 2 - 34, 0));
  const answers = QUESTIONS.map((n) => {
    // Positions count from the middle of the row: the words wrap at 660 - 2 * 28 = 604 and start
    // at 28 - 330 = -302.
    const words = text(`qCustomerAn${n}`, 18, { wrap: WIDTH - MARGIN * 2, align: 0 });
    const node = group([WIDTH, words.height + 16], words.at(MARGIN - WIDTH / 2, 0)).place({ active: false });
    // The height above is only that of the moment; when the words change size, the node must
    // follow, or the column would reserve the wrong room for an open answer.
    words.on('sizechange', () => {
      node.height = words.height + 16;
    });
    return node;
  });
  const rows = QUESTIONS.flatMap((n, i) => {
    const question = text(`qCustomer${n}`, 22, { style: 'ink', align: 0, maxWidth: WIDTH - 160 });
    const picture = icon(ABOUT[i]!, 56).at(52 - WIDTH / 2, 1);
    const row = group(ROW, rowGround(ROW), picture, question.at(BESIDE_PICTURE - WIDTH / 2, 0), arrows[i]!).place({
      name: `question${n}`,
    });
    return [pressable(row, () => help.fold(i)), answers[i]!];
  });
  const questions = tab('service_questions');
  const feedback = tab('service_feedback', () => help.feedbackClick());
  const pane = scroll([WIDTH + 28, 456], column(8, rows));
  const onlineBtn = button('yellow', 'service_online', () => help.onlineClick(), [134, 56, 24]);
  const node = panel(
    'service_title',
    LARGE,
    [
      column(12, [questions, feedback]).at(-346, 148),
      moving(icon('guide', 156), floating(5, 3)).at(-346, -60),
      icon('headphones', 58).at(-300, -110),
      onlineBtn.at(-346, -186),
      pane.at(72, -16),
    ],
    () => help.closeBtnClick(),
  );
  const leftBtnNodes = [questions, feedback] as const;
  return { node, AnswerNodes: answers, hideBtnNodes: arrows, list: pane.scroller, leftBtnNodes, onlineBtn };
});
