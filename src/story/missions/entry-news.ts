import { salvar } from "../../save";
import { S } from "../../core";
import { EVENTOS, MISSOES, missaoFeita } from "../../events";
import type { Missao, TipoObjetivo } from "../../rules";
import { largaSerieSemEvento } from "../formats/series";
import { atualizaVarsRivais } from "../rivals/scoreboard";
import { fila, type LinhaCena } from "../../characters";
import { tiraAberturaPendente } from "./deferred-scene";
import { estadoDe, poeCartaoDoAto, posProgresso } from "./missions";

const ATO_DOS_CAMPEOES = 6;

/** Where a new mission takes the player, by its first objective. */
const ONDE_OBJ: Partial<Record<TipoObjetivo, string>> = {
  evento: "no Autódromo",
  teste: "no Autódromo",
  camp: "no Autódromo",
  encomenda: "na Pistarra do Vorara",
};

const lugarDaMissao = ({ obj: [o] }: Missao): string | undefined =>
  o.tipo === "evento" && EVENTOS[o.ev]?.local === "rua" ? "no Posto Brasil" : ONDE_OBJ[o.tipo];

const linhaDaMissao = (m: Missao): LinhaCena => {
  const lugar = lugarDaMissao(m);
  return { q: "narr", t: `Nova missão: ${m.titulo}${lugar ? ` (${lugar})` : ""}.` };
};

const DE_CORRIDA: readonly TipoObjetivo[] = ["evento", "teste"];
/** Whoever enters one of these sees the mission's opening scene first. */
const COM_ENTRADA: readonly TipoObjetivo[] = [...DE_CORRIDA, "elim", "compra"];

/** Its opening scene belongs to the news: nothing else would play it, or the mission wants it so. */
const abreComAsNovas = (m: Missao, nova: boolean): boolean =>
  nova ? !!m.introNaHora || !DE_CORRIDA.includes(m.obj[0].tipo) : !m.obj.some(({ tipo }) => COM_ENTRADA.includes(tipo));

/** Queues what happened since the game was last played; the caller plays it. */
export function enfileiraNovidades(): void {
  if (!S) return;
  atualizaVarsRivais();
  largaSerieSemEvento();
  if (missaoFeita(S, "a5_lenda") && S.ato < ATO_DOS_CAMPEOES) {
    S.ato = ATO_DOS_CAMPEOES;
    poeCartaoDoAto();
  }
  posProgresso();

  const abertas = MISSOES.filter(({ id }) => estadoDe(id)?.estado === "ativa");
  const novas = abertas.filter(({ id }) => S.mis[id].novo);
  const aberturas = abertas.flatMap((m) =>
    abreComAsNovas(m, novas.includes(m)) ? (tiraAberturaPendente(m) ?? []) : [],
  );
  if (novas.length) {
    fila.push([
      { cena: "garagem", palco: ["seu_ze"] },
      { q: "seu_ze", t: "Enquanto você esteve fora, Pedra Alta não parou. Tem novidade no Calendário." },
      ...novas.map(linhaDaMissao),
    ]);
  }
  fila.push(...aberturas);
  for (const estado of Object.values(S.mis)) delete estado.novo;
  salvar();
}
