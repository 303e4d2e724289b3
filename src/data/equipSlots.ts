/** The columns in which tables tell what a piece of equipment gains, by its slot. */
export const gainColumns = ['weapon', 'ornament', 'cloth', 'shoe'] as const;
/** The same for the milestones of refining, where armour and helmets stand in each other's columns. */
export const milestoneColumns = [
  'weapon_activation',
  'cloth_activation',
  'ornament_activation',
  'shoe_activation',
] as const;
