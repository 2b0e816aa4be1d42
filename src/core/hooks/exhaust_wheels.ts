/** What other rooms ask of `exhaust_wheels`. Optional: without it the caller goes on with its default. */
export interface GanchosExhaustWheels {}
