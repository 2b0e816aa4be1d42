import { CARS } from "../../../catalogue";
import { modeloDe } from "../../../core";
import { REGRAS, type Regra } from "../../../rules";

/** The uncle's car as it left the factory, and nothing else. */
export const REGRA_CLASSICO: Regra = {
  nome: "Clássicos",
  desc: "O carro do Tio Beto como saiu da fábrica: carburador, comando, câmbio e pneu de série, sem turbo e sem nitro.",
  checa: (b, id, t) =>
    id
      ? [...(modeloDe(id) === "fernao" ? [] : [`só o ${CARS["fernao"].nome}`]), ...REGRAS["original"].checa(b, id, t)]
      : [],
};
