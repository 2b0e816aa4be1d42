/** Distances in m: 1/8 mile, the usual finish; 1/4 mile; 60 ft. */
export const LEN = 201.17;
export const LEN402 = 402.34;
export const SIXTY = 18.29;
