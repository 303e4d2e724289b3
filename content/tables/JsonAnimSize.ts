import { table } from '../table';

interface Size {
  width: number;
  height: number;
}

/** The size of an animation's frames, for placing it by its middle. */
export default table<Size>({
  130001: { width: 200, height: 200 },
  130117: { width: 160, height: 60 },
  /** Its ring lies at the feet. */
  130121: { width: 200, height: 260 },
  130155: { width: 160, height: 80 },
  130156: { width: 200, height: 200 },
});
