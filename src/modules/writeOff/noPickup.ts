/** Why there is nothing to hand over for a code. */
export const NoPickup = { notClerk: 1, unreadable: 2, noOrder: 3 } as const
