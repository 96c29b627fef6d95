// Proves the real name of an account that has its own name already.
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import { RealNameForm } from './RealNameForm';

export class RealNameOnly extends RealNameForm {
  protected readonly view = ViewConstantVals.realAuthLayer2;
}
