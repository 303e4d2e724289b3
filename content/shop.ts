/** The pages of the shop in the order of its tabs, by the `purchase_type` of their goods. */
export const shopPages = [12, 1, 13, 14, 15, 16, 17, 18] as const;
