import { register } from '#engine/build';
import { CustomButton } from './CustomButton';
import './effects';
import { StruckLabel } from './StruckLabel';

// Gives layouts the game's own components. Loaded once, before the first screen is made.

register('Button', () => new CustomButton());
register('StruckLabel', () => new StruckLabel());
