import { extensivel } from "../core";

/** Brings the game up to date when it is entered: new act, new missions and their scenes. The caller plays these. */
export const novidadesHistoria = extensivel((): void => {});
