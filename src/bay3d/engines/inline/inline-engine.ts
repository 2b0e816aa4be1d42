/*
 * Assembles an inline engine as a list of solids by sending one shared work object through a fixed
 * run of builders. The intake step also writes values such as dB and corpoB onto that object, so a
 * step that reads them has to come after it. The gearbox is placed here too, within a limit taken
 * from the bay.
 */
import type { Build } from "../../../core";
import type { Arranjo3 } from "../../bay/placement";
import { caixa3, type Solido } from "../../renderer";
import { cambio3, dieselLinha3, layoutCaixa3, tipoCaixa3 } from "../hardware";
import {
  aguaDoMotor,
  aquecimento,
  linhasDaParede,
  linhasDeOleo,
  linhasDoCambio,
  mangueiraEstourada,
} from "./bay-lines";
import { constroiBloco } from "./block";
import { constroiPressurizacao } from "./boost";
import { constroiTampa } from "./covers";
import { centrifugoLinha, constroiEscape } from "./exhaust";
import { constroiFrente, defletorHelice } from "./front";
import { bobinaNaParede, constroiIgnicao } from "./ignition";
import { comecaLinha, type ObraLinha } from "./inline-build";
import { constroiAdmissao } from "./intake";

/** An engine with its cylinders in a row: three to six of them, petrol or diesel. */
export function motorLinha(id: string, b: Build, fam: string, arr: Arranjo3 | null): Solido[] {
  const o = comecaLinha(id, b, fam, arr);
  constroiBloco(o);
  constroiTampa(o);
  constroiIgnicao(o);
  constroiFrente(o);
  defletorHelice(o);
  bobinaNaParede(o);
  constroiEscape(o);
  constroiAdmissao(o);
  centrifugoLinha(o);
  constroiPressurizacao(o);
  if (o.dz) dieselLinha3(o, o.tw);
  cambio(o);
  linhasDoCambio(o);
  aguaDoMotor(o);
  aquecimento(o);
  linhasDaParede(o);
  linhasDeOleo(o);
  mangueiraEstourada(o);
  return o.P;
}

function cambio({ add, id, b, arr, L, bw, baia }: ObraLinha): void {
  // With arr.tras set, one plain box replaces the gearbox; its half-length of 8 around -L - 8 puts
  // its front face at -L.
  if (arr?.tras) {
    add(caixa3([0, -20, -L - 8], [9, 10, 8], "ferro", { cat: "bloco", grupo: "corpoCambio" }));
    return;
  }
  const layout = layoutCaixa3(id, arr);
  const parede = baia.Zt - baia.dz + 0.8;
  const livre = !arr || layout === "transv";
  // The larger z wins for "rwd": with L = 30 the second value is -54.3, so a wall at -50 sets the
  // limit and one at -60 does not.
  const zLim = livre ? undefined : layout === "rwd" ? Math.max(parede, -L - 24.3) : parede;
  cambio3(add, { L, bw, tipo: tipoCaixa3(b), layout, zLim });
}
