import { MSG_201, acimaDe201, abrirCorrida, bloqueiaEntrada } from "../../race";
import { soPista } from "../../catalogue";
import { type Corrida, ganchos, S } from "../../core";
import { toast } from "../../shell";

export const treinoLivre = (): Corrida => ({
  tipo: "treino",
  titulo: "Treino livre",
  local: "pista",
  regras: "livre",
  rival: null,
  premio: 0,
});

/** Practice over the quarter mile. */
export function entrarTreino402(): void {
  if (bloqueiaEntrada("livre", 402, "pista")) return;
  abrirCorrida({
    tipo: "treino",
    titulo: "Treino nos 402 m",
    local: "pista",
    regras: "livre",
    rival: null,
    premio: 0,
    dist: 402,
  });
}

/** Practice at the track. Whoever may not run the 201 m practises over the quarter mile: the lesson is a 201 m run too. */
export function entrarTreino(): void {
  const { entrarAula } = ganchos;
  if (soPista(S.cur)) entrarTreino402();
  else if (acimaDe201(S.cur)) {
    toast(`${MSG_201} O treino abriu nos 402 m.`, "al");
    entrarTreino402();
  } else if (entrarAula && !S.flags["aula"]) entrarAula();
  else abrirCorrida(treinoLivre());
}
