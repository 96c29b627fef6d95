import { ALL_PEOPLE } from '../../../contestKinds';
import { contestPage } from './contestPage';

export default contestPage(ALL_PEOPLE);
