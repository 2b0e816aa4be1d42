/*
 * Connects the city to the rest of the game in two steps: one fills the shared hooks and registers
 * the yard's window, the other ties the status figures and the redraw to the page. Callers reach
 * the city through `ganchos`, without importing it.
 */
import { ganchos } from "../core";
import { refresh, JANELAS, local, semDedo } from "../shell";
import { instalaFundos } from "./art";
import { menuJogo } from "./game-menu";
import { aqueceGaragem } from "./garage/scene";
import { entrarJogo } from "./hub/enter-game";
import { renderHub } from "./hub/hub";
import { instalaMapa, invalidaMapa } from "./map";
import { renderPatio } from "./meet";
import { chuvaNoLugar, desenhaLugar } from "./hub/place-drawing";
import { arteDesmanche, vivoDesmancheHub } from "./scrapyard";
import { artePosto, piscaLampadaPosto } from "./station";
import { atualizaHud } from "./hub/status-block";
import { cargaPasseio, motivoSemEngate, painelReboque, temEngate, viagemDoDia } from "./towing";
import { soOHub } from "./hub/travel";
import { usoObjDoSave } from "./hub/used-objects";

/** What the rooms below the city call. */
export function instalaCidade(): void {
  instalaMapa();
  instalaFundos();
  JANELAS["patio"] = { tit: "Pátio do Posto Brasil", render: renderPatio, cls: "patioj" };
  // Fills the shared object in place, so modules that already imported it see the functions too;
  // `satisfies` checks each name and signature.
  Object.assign(ganchos, {
    cargaPasseio,
    motivoSemEngate,
    painelReboque,
    temEngate,
    viagemDoDia,
    // Any place other than "posto" gets the scrapyard's art.
    arteDoLugar: (lugar) => (lugar === "posto" ? artePosto() : arteDesmanche()),
    desenhaLugar,
    chuvaNoLugar,
    invalidaMapa,
    aqueceGaragem,
    entrarJogo,
    menuJogo,
    piscaLampadaPosto,
    renderHub,
    usoObjDoSave,
    vivoDesmancheHub,
    // A function, because `local` changes with every journey and must be read at the time of the
    // call.
    local: () => local,
  } satisfies Partial<typeof ganchos>);
}

/** The window settles this long after a resize, ms. */
const ASSENTA_MS = 120;

/** Day and cash follow every save, the buttons over the place follow the window. */
export function instalaCidadeNaPagina(): void {
  ganchos.atualizaHud = atualizaHud;
  let espera: ReturnType<typeof setTimeout> | undefined;
  window.addEventListener("resize", () => {
    clearTimeout(espera);
    // Each resize restarts the wait, so a drag ends in one redraw. Whether a window is open is
    // asked when the timer fires, not when the resize came.
    espera = setTimeout(() => semDedo(() => soOHub() && refresh()), ASSENTA_MS);
  });
}
