// The unicorn's entrance.
import { unicornPassing } from './passing';

export default unicornPassing('comes');
