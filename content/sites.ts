/** A kind of site: an altar or a vein. */
export interface SiteKind {
  name: string;
  quality: number;
  /** What it yields when it is complete. */
  reward: string;
  /** How often others can raid it; 0 for never. */
  rob_count: number;
  /** "kind,id,count"; empty when it is free. */
  cost: string;
  /** What a raid on it brings. */
  rob_reward: string;
}
