/*
 * Three rematch missions, each tying its goal to a race by the key in ev and its opening to a
 * scene in ./scenes by the key in inicio. A renamed scene key must change on both sides.
 */
import type { Missao } from "../../../rules";

export const MISSOES_VELHOS_RIVAIS: Missao[] = [
  {
    id: "jn2_juninho",
    ato: 2,
    titulo: "A bicicleta do Juninho",
    desc: "O Juninho voltou ao Posto Brasil com turbo e sem bicicleta.",
    obj: [{ tipo: "evento", ev: "jn_revanche", txt: "Vença o Juninho de novo no Posto Brasil" }],
    inicio: "jn2_inicio",
    adiar: true,
    // At least, not equal, so the mission stays open in later acts: ato 4 passes as well as 2.
    requer: (s) => s.ato >= 2,
    requerTxt: "Abre no Ato 2",
    rec: { famaRua: 3 },
  },
  {
    id: "mc1_marcao",
    ato: 5,
    titulo: "A revanche do Marcão",
    desc: "O Marcão refez o {car:imperial_cupe} e quer a revanche no Autódromo. Inscrição de R$ 800.",
    obj: [{ tipo: "evento", ev: "mc_revanche", txt: "Vença o Marcão no Autódromo" }],
    inicio: "mc_inicio",
    adiar: true,
    requer: (s) => s.ato >= 5,
    requerTxt: "Abre no Ato 5",
    rec: { famaPista: 5 },
  },
  {
    id: "bi1_bia",
    ato: 5,
    titulo: "O sedã novo da Bia",
    desc: "A Bia montou um sedã novo e quer saber o que ele tem de errado. Amistoso no Autódromo, sem inscrição.",
    obj: [{ tipo: "evento", ev: "bi_amistoso", txt: "Vença a Bia no amistoso" }],
    inicio: "bi_inicio",
    adiar: true,
    rec: { famaPista: 5 },
  },
];
