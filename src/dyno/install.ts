/*
 * Connects the dyno to the rest of the game: its functions and live readings go into the shared
 * ganchos object, and its reference window into JANELAS. Callers reach the dyno through these
 * hooks and need not import it. The keyboard is connected by a separate call.
 */
import { JANELAS } from "../shell";
import { $ } from "../platform";
import { ganchos } from "../core";
import { renderDyno } from "./auto/dyno-window";
import { gicleurQueFalta } from "./auto/next-step";
import { graficoDatalog } from "./datalog/datalog-chart";
import { CANAL_P_COMB } from "./datalog/fuel-pressure";
import { dyno, paraDino } from "./live-state";
import { painelCarbDino } from "./manual/carburettor-panel";
import { instalaTeclasDino } from "./manual/keyboard";
import { dinoMan, dirigindo } from "./manual/run-record";
import { soltaPedaisDino } from "./manual/touch";
import { renderReferencia } from "./reference/reference-window";

/** The close button of what lies over the dyno: report or datalogger. */
const FECHA = ".dino-rel:not([hidden]) > header > .btn.icone, .dino-log:not([hidden]) > header > .btn.icone";

/** The dyno can be used, by itself or from the driver's seat. */
export function instalaDino(): void {
  Object.assign(ganchos, {
    renderDyno,
    graficoDatalog,
    CANAL_P_COMB,
    painelCarbDino,
    soltaPedaisDino,
    paraDino,
    puxando: () => dyno.anim !== null || dirigindo(dinoMan),
    gicleurQueFalta,
    // A function rather than a value: dinoMan changes as runs come and go, and callers must get
    // the one of the moment.
    carroNoRolo: () => dinoMan,
    motorDoDino: () => dinoMan?.E ?? null,
    dinoVivo: () => ({ giro: dyno.giro, rpm: dyno.rpm }),
    // The spread hands out a copy, so writing to its fields leaves dyno itself unchanged; manual
    // is empty without a driven car.
    motorNoDino: () => ({
      ...dyno,
      manual: dinoMan && { ligado: dinoMan.ligado, fervendo: dinoMan.sens.tAgua > dinoMan.arref.ferve },
    }),
    fechaRelatorioDino: () => $(FECHA),
    largaRelatorioDino: () => {
      dyno.relAberto = false;
    },
  } satisfies Partial<typeof ganchos>);
  JANELAS["referencia"] = { tit: "Referência do Seu Zé", render: renderReferencia, cls: "refj" };
}

export const instalaDinoNaPagina = (): void => instalaTeclasDino();
