// Asks for the real name of a player whose account already has a name and a password.
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { RealNameForm } from './RealNameForm';

export class RealNameOnly extends RealNameForm {
  protected readonly view = ViewConstantVals.realAuthLayer2;
}
