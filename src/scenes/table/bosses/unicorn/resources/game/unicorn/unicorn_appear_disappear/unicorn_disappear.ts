// The unicorn gallops off, and nobody has caught it.
import { unicornPassing } from './passing';

export default unicornPassing('leaves');
