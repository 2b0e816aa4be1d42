/**
 * Supplies the Portuguese help texts for suspension setup as constants, with no logic. Most are
 * split by driven axle because the same change can work in opposite ways: a looser front extension
 * throws weight onto driven rear tyres, while driven front tyres want it firm. Only `rwd` and
 * `fwd` exist as keys, so code with any other drive layout has to pick one of the two before it
 * looks a text up. Figures inside the sentences, such as the click near 4, are plain text and
 * don't follow changes in the simulation.
 */
type Chave = "molaF" | "preF" | "compF" | "retF" | "molaR" | "preR" | "compR" | "retR";

/** What each coilover setting does, by the model's driven axle. */
export const TXT_SUSP: Record<"rwd" | "fwd", Record<Chave, string>> = {
  rwd: {
    molaF: "Mais mole: a frente sobe mais e mais cedo e o peso vai para trás mais rápido. Mole demais, empina.",
    preF: "Menos pré-carga: a frente começa a subir antes (mais peso atrás logo na saída).",
    compF: "Firme: segura a frente em cima depois da batida e o peso fica atrás; se empinar, ela demora a descer.",
    retF: "Retorno (extensão): cada clique a menos solta a frente, que sobe mais rápido e joga peso atrás. Mole demais, o pneu chacoalha e o carro empina.",
    molaR:
      "Mais mole: a traseira senta mais. Junto com a compressão, o ponto certo carrega o pneu; mole demais, a carroceria afunda e a força se perde.",
    preR: "Mais pré-carga funciona como mola mais dura: a traseira senta menos.",
    compR: "Quanto e quão rápido a traseira senta na largada. O ponto bom costuma ficar perto do 4.",
    retR: "Firme segura o pneu no chão depois da batida; mole, a traseira descola e o pneu chacoalha. Duro demais trava (perto do 7 costuma ser o ponto).",
  },
  fwd: {
    molaF:
      "Firme: o bico sobe menos e mais peso fica no pneu de tração. Dura demais (acima de ≈ 8), o pneu pula na saída.",
    preF: "Mais pré-carga: o bico segura mais um pouco antes de subir.",
    compF: "Quanto a frente afunda nas trocas. Firme demais, o pneu de tração pula (wheel hop).",
    retF: "Retorno (extensão): na tração dianteira, firme segura a frente no chão por mais tempo e o peso fica no pneu. Cada clique a mais, mais tração na saída.",
    molaR: "Traseira dura: mola firme não deixa o carro sentar atrás, e o peso fica na frente.",
    preR: "Mais pré-carga: a traseira senta ainda menos.",
    compR: "Firme: a traseira não afunda e não tira peso da frente (a traseira dura do acerto de arrancada).",
    retR: "Solto: a traseira sobe livre na largada e joga peso na frente. Cada clique a menos, mais peso no pneu de tração.",
  },
};

/**
 * Indexed by axle first and driven axle second, the reverse of `TXT_SUSP`. The `Record` types make
 * a forgotten combination a type error.
 */
export const INTRO_SUSP: Record<"F" | "R", Record<"rwd" | "fwd", string>> = {
  F: {
    rwd: "A dianteira decide quão rápido a frente sobe na largada: rápido joga peso atrás logo; solta demais, o carro empina.",
    fwd: "Na tração dianteira a frente alivia quando o carro sai. O acerto de arrancada segura o bico no chão: extensão firme e mola firme.",
  },
  R: {
    rwd: "A traseira decide quanto o pneu crava: o carro senta na medida e a geometria (ladder bar ou 4 links) empurra o pneu no chão.",
    fwd: "Na tração dianteira a traseira é dura (não senta) e solta na extensão (sobe e joga peso na frente).",
  },
};

/**
 * The two tips mirror each other: each lowers the end that drives, the rear for `rwd` and the
 * front for `fwd`. Change one and the other probably needs the same look.
 */
export const DICA_ALTURA = {
  rwd: "Tração traseira: traseira baixa e macia senta o carro e crava o pneu, com a frente na altura normal. Levantar a frente não põe peso atrás: só dá mais arrasto e mais empinada.",
  fwd: "Tração dianteira: frente baixa e traseira um pouco alta inclinam o carro para a frente e põem peso no eixo de tração. Frente alta tira peso da frente e o pneu patina.",
};

/**
 * One text covers both directions of the setting, more and less, and isn't split by driven axle.
 * `FALA_MECANICO` names anti-squat too, raising it to load the tyre and lowering it to hold the
 * front, so the two must keep telling the same story.
 */
export const TXT_ANTISQUAT =
  "Mais anti-squat: o eixo empurra o carro para cima, crava o pneu mais rápido e levanta a frente. Demais, o pneu chacoalha (e sem wheelie bar o carro empina). Menos: a traseira senta e a batida fica macia, bom para pneu de pouca aderência ou carro que empina.";

/** What the mechanic says he left in the car. */
export const FALA_MECANICO = {
  fwd: "O mecânico deixou o acerto de arrancada de tração dianteira: frente firme (mola e extensão), traseira dura e solta na extensão.",
  tracao:
    "O mecânico testou na pista e deixou o acerto de carregar o pneu: frente solta, traseira que senta na medida e mais anti-squat.",
  empina:
    "O mecânico testou na pista e deixou o acerto de segurar a frente: o carro tem força para empinar, então frente mais firme e menos anti-squat.",
  padrao:
    "O mecânico testou na pista e o acerto de fábrica foi o melhor para esse carro: voltou mola, cliques e geometria ao padrão.",
};
