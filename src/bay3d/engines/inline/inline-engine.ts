import type { Build } from "../../../core";
import type { Arranjo3 } from "../../bay/placement";
import type { Solido } from "../../renderer";
import { constroiBloco } from "./block";
import { constroiTampa } from "./covers";
import { centrifugoLinha, constroiEscape } from "./exhaust";
import { constroiFrente, defletorHelice } from "./front";
import { bobinaNaParede, constroiIgnicao } from "./ignition";
import { comecaLinha } from "./inline-build";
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
  return o.P;
}
