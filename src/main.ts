import { Stage } from '#engine/Stage';

export const stage = new Stage(640, 1136);
