/** What players can look like; the pictures are named "character_" and the id. */
export const looks = [11110, 11111, 11112, 11113, 11114, 11115, 11116, 11117] as const;
export type Look = (typeof looks)[number];
