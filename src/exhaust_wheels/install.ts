import { ganchos } from "../core";
import { img } from "../shell";
import { instalaEscape } from "./exhaust/install";
import { instalaFogo } from "./fx/install";
import { instalaPneusVivos } from "./wheels/install";
import { PASTA_RODAS, RODAS_ARTE, RODAS_DESENHO, SIMETRIA, temBeadlock, PNEU_DE_SERIE, RODA_PINTADA } from "../art";

export function instalaRodas(): void {
  Object.assign(ganchos, {
    temBeadlock,
    rodaDesenhada: (aro: string) => Object.hasOwn(SIMETRIA, aro),
    pneuDeSerie: (modelo: string) => PNEU_DE_SERIE[modelo],
  });
  instalaEscape();
  instalaFogo();
  instalaPneusVivos();
}

/** When the rims that no car on the first screens wears are fetched, ms. */
const ARTE_MS = 3000;
const CATALOGO_MS = 5000;

/** Asks for the wheel pictures, those of the workshop's catalogue only after the title has come up. */
export function pedeArtesDasRodas(): void {
  for (const modelo of RODA_PINTADA) img(`${PASTA_RODAS}orig_${modelo}_m.png`);
  setTimeout(() => {
    for (const id of RODAS_ARTE.arte) {
      img(`${PASTA_RODAS}arte/${id}.png`);
      if (RODAS_ARTE.pintaveis.includes(id)) img(`${PASTA_RODAS}arte/${id}_m.png`);
    }
  }, ARTE_MS);
  setTimeout(() => {
    for (const d of Object.values(RODAS_DESENHO)) if (d.img) img(d.img);
  }, CATALOGO_MS);
}
