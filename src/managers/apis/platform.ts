/** What only the host of this edition can do. The platform bridge fills it; without one nothing happens. */
export const platform = {
  Logout: (): void => {},
  Pay: (_chargeId: string, _params: string, _pid: string, _name: string): void => {},
};
