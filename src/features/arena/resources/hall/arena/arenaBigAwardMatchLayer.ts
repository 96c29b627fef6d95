import { BIG_AWARD } from '../../../contestKinds';
import { contestPage } from './contestPage';

export default contestPage(BIG_AWARD);
