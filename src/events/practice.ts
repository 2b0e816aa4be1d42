import { soPista } from "../catalogue";
import { ganchos, S } from "../core";
import { abrirCorrida } from "../race";
import { toast } from "../shell";

/** Practice at the track. Whoever may not run the 201 m practises over the quarter mile: the lesson is a 201 m run too. */
export function entrarTreino(): void {
  const { entrarTreino402, entrarAula } = ganchos;
  if (entrarTreino402 && soPista(S.cur)) entrarTreino402();
  else if (entrarTreino402 && ganchos.acimaDe201?.(S.cur)) {
    toast(`${ganchos.MSG_201} O treino abriu nos 402 m.`, "al");
    entrarTreino402();
  } else if (entrarAula && !S.flags["aula"]) entrarAula();
  else
    abrirCorrida({ tipo: "treino", titulo: "Treino livre", local: "pista", regras: "livre", rival: null, premio: 0 });
}
