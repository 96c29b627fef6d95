// Asks for the real name of a player whose account already has a name and a password.
import { RealNameForm } from './RealNameForm';

export class RealNameOnly extends RealNameForm {}
