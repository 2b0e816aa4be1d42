/** The datalogger panel: it stays open while the window is rebuilt. */
export let dinoLogAberto = false;
export const poeDinoLogAberto = (v: boolean): void => {
  dinoLogAberto = v;
};

export const fechaDinoLog = (): void => poeDinoLogAberto(false);

/** Which of the stored pulls are drawn, the first and the one compared with it (−1: none), and over what. */
export const dinoLogSel: { a: number; b: number; eixo: "t" | "rpm" } = { a: 0, b: -1, eixo: "t" };
