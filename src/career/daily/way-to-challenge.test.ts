/*
 * Opens the challenges' dialog once for each challenge, presses its button and notes where it
 * leads: a window with its filter, or else the place of the race that began.
 */
import { dialogo, montaSemPagina } from "../../../tools/hub-without-page";
import { beforeAll, expect, it } from "vitest";
import { S } from "../../core";
import { corrida } from "../../race";
import { janela, janelaArgs, poeJanela } from "../../shell";
import { novoJogo } from "../../save";
import { DESAFIOS, modalDesafios } from "./challenges";

beforeAll(montaSemPagina);

it("the challenges' button leads to the first that is still open", () => {
  const ate = Object.keys(DESAFIOS).map((id) => {
    novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    // A finished challenge stands first, so a button that simply took the head of the list would
    // fail.
    Object.assign(S, { ato: 2, diario: { dia: S.dia, ids: ["recorde", id], prog: {}, feito: { recorde: true } } });
    // A window left from the previous challenge would be read as this one's.
    poeJanela(null);
    modalDesafios();
    dialogo()!();
    return [id, janela ? `${janela} ${String(janelaArgs["filtro"] ?? "")}`.trim() : corrida?.local];
  });
  expect(Object.fromEntries(ate)).toMatchObject({
    dino: "dyno",
    racha1: "quadro rua",
    vitorias2: "quadro pista",
    passadas4: "pista",
  });
});
