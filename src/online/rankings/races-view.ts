/*
 * Draws the online races mode of the ranking: the week's table and the player's own last races,
 * both read from the shared RR. Drawing doesn't wait for the network: vistaRachas shows what RR
 * holds now and schedules a load when that is old or belongs to another account, and the load
 * redraws the tab when it ends. Each column settles its failed, missing and empty cases before it
 * maps rows. A history row takes its chip from resultado and its heading from titulo, which both
 * branch on ehRodada.
 */
import { ehNumero, fmt3 } from "../../core";
import { frase } from "../../i18n";
import { el, type Filho } from "../../platform";
import { ESTADO } from "../account/cloud-state";
import { limpaApelido, limpaNumero } from "../account/typed-texts";
import { quandoTxt } from "../saves/save-card";
import { nomeCarro } from "../window/drivers-times";
import { aviso, bt, type Tom } from "../window/pieces";
import { redesenha } from "../window/window";

import { modos } from "./modes";
import { carregarRachas, esqueceRachas, precisaCarregarRachas, type RachaFeito, rachasVelhos, RR } from "./races";
import { quemE } from "./who";

function colunaDoRanking(): Filho {
  // The error has to be tested first: after a failed first load the rows are null too, and the
  // column would go on saying that it loads.
  if (RR.erro)
    return aviso(
      "Ranking",
      RR.erro,
      "pe",
      bt("Tentar de novo", () => {
        // Clears the error and the load time, so that the redraw finds a load due. A redraw alone
        // would show the same error until the data grew old.
        esqueceRachas();
        redesenha(true);
      }),
    );
  if (!RR.dados) return el("p", { class: "vazio carregando" }, "Carregando o ranking…");
  if (!RR.dados.length)
    return el("p", { class: "vazio" }, "Ninguém venceu racha online nesta semana ainda. Seja o primeiro!");
  return RR.dados.map((l) =>
    el(
      "div",
      { class: l.eu ? "linha rk-linha sel" : "linha rk-linha" },
      el("span", { class: l.pos <= 3 ? "rk-pos podio" : "rk-pos" }, `${l.pos}º`),
      el("div", { class: "linha-txt" }, quemE(l), el("small", null, frase("{0} V · {1} D", l.vitorias, l.derrotas))),
      el(
        "div",
        { class: "linha-num" },
        `${l.vitorias} `,
        el("span", { class: "rk-vitorias" }, l.vitorias === 1 ? "vitória" : "vitórias"),
        el("small", { class: "mut" }, l.melhor_et === null ? "sem tempo" : `melhor ${fmt3(l.melhor_et)} s`),
      ),
    ),
  );
}

/** Heats of a room know no single opponent. */
const ehRodada = ({ oponente, sala_id }: RachaFeito): boolean => !oponente && !!sala_id;

/**
 * The tone follows venceu alone: null is neutral, true "ok", false "pe". The text of a heat looks
 * at more, so a driver who came third without winning gets "3º lugar" in the "pe" tone.
 */
function resultado(r: RachaFeito): [texto: string, tom: Tom] {
  const tom: Tom = r.venceu === null ? "" : r.venceu ? "ok" : "pe";
  if (ehRodada(r)) {
    if (r.venceu) return ["Venceu a rodada", tom];
    // A place counts before a burnt start, and "Rodada" is left for a heat with neither.
    return [r.posicao ? `${r.posicao}º lugar` : r.queimou ? "Queimou" : "Rodada", tom];
  }
  if (r.venceu === null) return ["Sem vencedor", tom];
  // A walkover is named here only for the winner.
  return [r.venceu ? (r.wo ? "Vitória por W.O." : "Vitória") : "Derrota", tom];
}

function titulo(r: RachaFeito): string {
  // Outside a heat the heading names the opponent, and the number is added only if it is one, so a
  // missing number leaves the nickname alone.
  if (!ehRodada(r)) {
    const apelido = limpaApelido(r.oponente_apelido);
    const quem = ehNumero(r.oponente_numero) ? `${apelido} #${limpaNumero(r.oponente_numero)}` : apelido;
    return `contra ${quem}`;
  }
  if (!r.pilotos) return "Rodada da sala";
  return r.posicao ? `Rodada da sala · ${r.posicao}º de ${r.pilotos}` : `Rodada da sala · ${r.pilotos} pilotos`;
}

/**
 * A burnt start hides the time even when there is one. Only null counts as no time, and semTempo
 * lets the caller say why.
 */
const tempo = (et: number | null, queimou: boolean | null, semTempo = "—"): string =>
  queimou ? "queimou" : et === null ? semTempo : `${fmt3(et)} s`;

function linhaHistorico(r: RachaFeito): HTMLElement {
  const [texto, tom] = resultado(r);
  // Parts that don't apply are false and drop out before the join. A best of three with two wins
  // and no score for the other side reads "Melhor de 3 · 2 x 0".
  const sobre = [
    quandoTxt(r.criado_em),
    r.local === "rua" ? "Rua" : "Pista",
    r.serie === 3 && `Melhor de 3 · ${r.placar_eu ?? 0} x ${r.placar_ele ?? 0}`,
  ];
  const lado = (quem: string, carro: string | null, fez: string): HTMLElement =>
    el("span", null, `${quem} · ${nomeCarro(carro)} `, el("span", { class: "num" }, fez));
  return el(
    "div",
    { class: "linha rk-racha" },
    el(
      "div",
      { class: "linha-txt" },
      el("b", null, el("span", { class: `chip ${tom}`.trim() }, texto), titulo(r)),
      el("small", null, sobre.filter(Boolean).join(" · ")),
    ),
    el(
      "div",
      { class: "onl-tempo" },
      lado("Você", r.carro, tempo(r.et, r.queimou)),
      !ehRodada(r) &&
        lado("Adversário", r.oponente_carro, tempo(r.oponente_et, r.oponente_queimou, r.wo ? "W.O." : "—")),
    ),
  );
}

function historico(): Filho {
  if (!ESTADO.usuario) return aviso("Você", "Entre na conta para correr online e ver o seu histórico.");
  // One load brings both lists, so rows or an error in the ranking mean that the history was
  // answered too, and failed.
  if (!RR.hist)
    return el(
      "p",
      { class: "vazio" },
      RR.dados || RR.erro ? "Não deu para carregar o histórico agora." : "Carregando…",
    );
  if (!RR.hist.length)
    return el("p", { class: "vazio" }, "Você ainda não correu racha online. Vá na aba Racha online e desafie alguém!");
  return RR.hist.map(linhaHistorico);
}

export function vistaRachas(): Filho {
  // The load starts after this drawing, because it changes RR and redraws. The second test matters
  // when several drawings queued a timer: the first load sets carregando at once, and the later
  // timers do nothing.
  if (precisaCarregarRachas()) setTimeout(() => precisaCarregarRachas() && void carregarRachas());
  return [
    el("div", { class: "rk-filtros" }, modos()),
    el(
      "section",
      { class: "rk-rachas onl-rola" },
      el("h3", null, "Ranking da semana"),
      el("div", { class: "lista" }, colunaDoRanking()),
      el(
        "p",
        { class: "mut rk-nota" },
        "Rachas online da semana (reinicia todo domingo à meia-noite): mais vitórias; no empate, o melhor tempo nos 201 m. Contam no máximo 5 vitórias por dia contra o mesmo piloto.",
      ),
    ),
    el(
      "section",
      { class: "rk-rachas onl-rola" },
      el("h3", null, "Seus últimos rachas"),
      el("div", { class: "lista" }, historico()),
      bt("Atualizar", () => {
        // Marks the data as old but keeps the rows, which stay on screen until new ones come.
        rachasVelhos();
        redesenha(true);
      }),
    ),
  ];
}
