/*
 * Turns what the active missions still ask for, plus the day's rematches, into cards on the event
 * board. cartoesDaHistoria first gathers the open objectives, then sets a group through setCat and
 * hands each objective to the builder for its kind, which calls add with the texts and the action
 * of the button. Since setCat applies to the cards added after it, the order of the loops decides
 * which group a card lands in. Nothing here changes money or scores; that happens in the functions
 * that the buttons call.
 */
import { CARS } from "../catalogue";
import { S, brl, fmt2 } from "../core";
import { bloqueios } from "../race";
import { cardRival, EVENTOS, REVANCHES, type AdicionaCartao, type PoeGrupo } from "../events";
import type { Missao, ObjetivoMissao } from "../rules";
import { difAtual } from "../save";
import { janelaArgs } from "../shell";
import { aqueceRival } from "./formats/warm-up";
import { fiscal, vistoriaDoCarro } from "./licence/inspection";
import { entrarProva, provaComecada, textoProva } from "./licence/licence-tests";
import { ativas } from "./missions/missions";
import { pagarCompra } from "./missions/story-purchases";
import { famaRevanche, nivelRevanche, premioRevanche, TEMPOS_REV } from "./rivals/rematch-tiers";
import { entrarRevanche, revanchesDoDia } from "./rivals/rematches";
import { nomeRival } from "./rivals/rival-names";
import { placar } from "./rivals/scoreboard";
import { vars } from "../characters";

/** A payment shows under every tab. */
function cartaoDaCompra(add: AdicionaCartao, m: Missao, i: number, o: ObjetivoMissao<"compra">): void {
  // The objective's own titulo and desc win; without them its txt and the mission's desc stand in.
  // With a price of 500 and 300 in hand, falta is 200 and the card gets a line saying so; at
  // exactly 500 the list is empty.
  const { preco, titulo = o.txt ?? "", desc = m.desc } = o;
  const falta = preco - S.money;
  add(
    "historia",
    "HISTÓRIA · PAGAR",
    titulo,
    desc,
    [brl(preco), `Você tem ${brl(S.money)}`],
    null,
    falta > 0 ? [`Faltam ${brl(falta)}.`] : [],
    `Pagar · ${brl(preco)}`,
    () => pagarCompra(m.id, i),
    true,
    o,
  );
}

function cartaoDaVistoria(add: AdicionaCartao, o: ObjetivoMissao): void {
  // Only the first entry is shown, so vistoriaDoCarro has to return at least one; an empty faltas
  // means that the car passes there.
  const [{ nome, faltas }] = vistoriaDoCarro();
  add(
    "historia",
    "HISTÓRIA · VISTORIA TÉCNICA",
    "Protesto do Doutor Valdir",
    `O Seu Nelson confere o carro em uso (${CARS[S.cur].nome}) contra as categorias do Brasileiro. Basta passar em uma.`,
    [faltas.length ? `Mais perto: ${nome} (falta ${faltas.length})` : `Passa na ${nome}`, "Sem custo"],
    fiscal(),
    [],
    "Levar para a vistoria",
    () => entrarProva("vistoria"),
    true,
    o,
  );
}

function cartaoDaProva(add: AdicionaCartao, m: Missao, o: ObjetivoMissao<"teste">): void {
  const { teste } = o;
  // The inspection has a card of its own and must return here, or its objective would get two
  // cards.
  if (teste === "vistoria") {
    cartaoDaVistoria(add, o);
    return;
  }
  add(
    "historia",
    "HISTÓRIA · CARTEIRA DE PILOTO",
    m.titulo,
    m.desc,
    [textoProva(teste), "Sem inscrição"],
    fiscal(),
    bloqueios("livre"),
    provaComecada(teste) ? "Próxima passada" : "Fazer o teste",
    () => entrarProva(teste),
    true,
    o,
  );
}

function cartaoDaRevanche(add: AdicionaCartao, k: string): void {
  const { local, car, oi } = REVANCHES[k];
  const tier = nivelRevanche(k);
  const nome = nomeRival(k);
  const { v, d } = placar(k);
  add(
    "",
    `REVANCHE · ${local === "rua" ? "RUA" : "PISTA"}`,
    `Revanche contra ${nome}`,
    `“${vars(oi)}”`,
    [
      `Placar: você ${v} x ${d}`,
      `Prêmio ${brl(premioRevanche(tier))}`,
      `+${famaRevanche(tier)} fama na ${local}`,
      `Costuma fazer ≈ ${fmt2(TEMPOS_REV[local][tier] * difAtual().et)} s`,
    ],
    cardRival({ nome, char: k, car }),
    bloqueios("livre"),
    "Aceitar a revanche",
    () => entrarRevanche(k),
  );
}

/** What the story has for the event board besides its races: payments, tests and rematches. */
export function cartoesDaHistoria(add: AdicionaCartao, setCat: PoeGrupo): void {
  if (!S) return;
  // The index i is the objective's place in m.obj and also the key of its done mark in the save,
  // so it has to be taken before done ones are dropped.
  const abertos = ativas().flatMap((m) => m.obj.flatMap((o, i) => (S.mis[m.id].obj[i] ? [] : [{ m, o, i }])));
  const filtro = janelaArgs["filtro"];
  setCat(typeof filtro === "string" ? filtro : null);
  for (const { m, o, i } of abertos)
    if (o.tipo === "compra" && !S.flags[`compra_${o.id}`]) cartaoDaCompra(add, m, i, o);
  setCat("pista");
  for (const { m, o } of abertos) if (o.tipo === "teste") cartaoDaProva(add, m, o);
  for (const { o } of abertos) if (o.tipo === "evento" && Object.hasOwn(EVENTOS, o.ev)) aqueceRival(EVENTOS[o.ev]);
  // Each rematch sets its group anew, because street and track rivals may alternate in the list.
  for (const k of revanchesDoDia()) {
    setCat(REVANCHES[k].local);
    cartaoDaRevanche(add, k);
  }
}
