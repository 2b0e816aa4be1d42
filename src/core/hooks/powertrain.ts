/** What other rooms ask of `powertrain`. Optional: without it the caller goes on with its default. */
export interface GanchosPowertrain {}
