/*
 * Draws the whole room screen: header, car park, queue, the track on the TV, the player's
 * situation, the actions, the driver list and the table. render works out the shared values once,
 * such as the list of drivers and the reason why the player can't race, and hands them to the
 * section builders so that the sections agree. It replaces the whole content on each call. Choices
 * that must survive this are kept in module variables (lado, lendo) or in the room state, and the
 * handlers that change lado or the challenge length then ask for a redraw.
 */
import { aviso, bt } from "../../online";
import { el, type Filho, fill } from "../../platform";
import { segmentado } from "../../shell";
import { cancelarDesafio } from "../group/challenges";
import { nome, pilotosLista } from "../group/drivers";
import { comecarRodada, livresDaSala } from "../group/heats";
import { sair } from "../group/leave";
import type { EstadoSala, Piloto } from "../group/state";
import { correndo, redesenha } from "../group/world";
import { placarRodada } from "../result/heat-standings";
import { linhaDoPiloto, possoDesafiar } from "./driver-rows";
import { faltam } from "./invitation";
import { estacionamento } from "./parking-lot";
import { painelDaFila } from "./queue-panel";
import { tabelaDaSala } from "./standings-table";
import { telao } from "./tv-view";
import { barraDoParque } from "./watch-bar";

/** A phone shows one of these at a time. */
let lado: "fila" | "pilotos" | "tabela" = "fila";
/** The rules stay open while the room around them is drawn anew. */
let lendo = false;

const chip = (texto: string, tom = ""): HTMLElement => el("span", { class: `chip ${tom}`.trim() }, texto);

/**
 * The count uses the same fallback of 8 slots as the car park, so the two show the same total.
 */
function topo(st: EstadoSala, pilotos: readonly Piloto[]): HTMLElement {
  const { sala } = st;
  return el(
    "header",
    { class: "sg-topo" },
    el("small", { class: "mut" }, st.dono === st.eu ? "Sua sala · passe o código" : `Sala de ${nome(st, st.dono)}`),
    el("b", { class: "racha-codigo" }, sala.codigo),
    el(
      "div",
      { class: "racha-chips" },
      chip(sala.local === "rua" ? "Rua" : "Pista"),
      sala.publica ? chip("Pública", "sg-de-sempre") : chip("Só com código"),
      sala.serie === 3 ? chip("Melhor de 3", "al") : chip("Uma passada", "sg-de-sempre"),
      chip(`${pilotos.length}/${sala.vagas || 8} pilotos`),
    ),
    bt("Sair da sala", () => void sair(st)),
  );
}

/** What the player is in the middle of, or kept from. */
function situacao(st: EstadoSala, motivo: string | null): Filho {
  const { desafio: d, aceitando } = st;
  // The first case that fits wins: racing hides an open challenge, which hides an accepted one,
  // which hides a problem with the car.
  if (correndo(st)) return aviso("Correndo", "Você está numa corrida desta sala.", "al");
  if (d && !d.aceito) {
    // contaSegundos finds this element by its id and rewrites the seconds without a redraw, so the
    // id has to stay the same there and here.
    const texto = [`Esperando ${d.apelido} #${d.numero} responder… `, el("b", { id: "sg-espera" }, faltam(st, d.ate))];
    return aviso(
      "Desafio",
      texto,
      "tb",
      bt("Cancelar o desafio", () => cancelarDesafio(st)),
    );
  }
  // The other side of a challenge: the player said yes and now waits for the one who asked.
  if (aceitando) return aviso("Desafio", `Você aceitou. Esperando ${nome(st, aceitando.de)} começar…`, "tb");
  // Without a reason this gives null and no notice is drawn. With one, the player is told that he
  // can still stay and watch.
  return motivo && aviso("Carro", `${motivo} Dá para ficar na sala e assistir.`, "pe");
}

function rodada(st: EstadoSala, motivo: string | null): HTMLElement {
  // Any one of these keeps the owner from starting: a race of his own, a challenge sent or
  // accepted, a car that can't race, or something under way.
  const ocupado = correndo(st) || st.desafio || st.aceitando || motivo || st.mundo.ocupado;
  // A heat also needs two free drivers, so an owner with nobody else free sees the button off.
  return bt("Começar rodada ▶", () => void comecarRodada(st), {
    pri: true,
    off: !!ocupado || livresDaSala(st).length < 2,
    title: st.grande ? "Os 8 primeiros pilotos livres largam juntos" : "Todos os pilotos livres largam juntos",
  });
}

/**
 * Everybody can choose the length of a challenge; the button for heats is the owner's, and the
 * others get a line that explains it.
 */
function acoes(st: EstadoSala, motivo: string | null): Filho {
  const dono = st.dono === st.eu;
  return [
    el(
      "div",
      { class: dono ? "sg-acoes dono" : "sg-acoes" },
      el("span", { class: "mut" }, "Desafio"),
      segmentado(
        [
          [1, "Uma passada"],
          [3, "Melhor de 3"],
        ] as const,
        st.serieDesafio,
        (serie) => {
          // Set before the redraw, because both the marked segment and the titles of the challenge
          // buttons are read from it.
          st.serieDesafio = serie;
          redesenha(st);
        },
      ),
      dono && rodada(st, motivo),
    ),
    !dono &&
      el(
        "p",
        { class: "mut" },
        "O dono da sala começa as rodadas. Toque em Desafiar ao lado de um piloto para um racha 1x1.",
      ),
  ];
}

/**
 * Shows nothing until the room has the standings of a heat in ultimoPlacar.
 */
const ultimaRodada = (st: EstadoSala): Filho =>
  st.ultimoPlacar &&
  el(
    "section",
    { class: "sg-placar" },
    el("h3", null, "Última rodada da sala"),
    placarRodada(st.ultimoPlacar.lista, st.eu, st.ultimoPlacar.vencedor),
  );

const comoFunciona = (st: EstadoSala): HTMLElement =>
  el(
    "details",
    {
      class: "dobra",
      open: lendo,
      ontoggle: (e: Event) => {
        // Copies what the element itself did, so no redraw is needed. The next render passes it
        // back through open; without it the text would fold shut whenever the room is drawn anew.
        lendo = (e.currentTarget as HTMLDetailsElement).open;
      },
    },
    el("summary", null, "Como funciona"),
    el(
      "p",
      null,
      st.grande
        ? "Sala de 16, uma pista: uma corrida de cada vez. Fila: os dois primeiros correm e voltam para a vaga. Desafio: racha 1x1 com quem aceitar, com a pista livre. Rodada: o dono chama os 8 primeiros livres e todos largam juntos. O telão do parque mostra o resultado; para ver ao vivo, toque em Assistir. Vence quem somar menos reação + tempo nos 201 m; queimou, ficou fora. Sem aposta: vale a vitória."
        : "Desafio: racha 1x1 com quem aceitar; os outros assistem ao vivo. Rodada: o dono chama todos os livres e todo mundo larga junto na mesma árvore. Vence quem somar menos reação + tempo nos 201 m; queimou, ficou fora. Sem aposta: vale a vitória.",
    ),
  );

function naTela(st: EstadoSala): Filho {
  const tv = telao(st);
  // A big room has this section even while nobody races, because the watch bar sits in it. A small
  // one gets it only when telao returns races.
  return (st.grande || tv) && el("section", { class: "sg-tv" }, st.grande && barraDoParque(st), tv);
}

const troca = (st: EstadoSala): HTMLElement =>
  el(
    "div",
    { class: "sg-troca" },
    segmentado(
      [
        ["fila", "Fila das puxadas"],
        ["pilotos", "Pilotos"],
        ["tabela", "Tabela"],
      ] as const,
      lado,
      (v) => {
        // The choice reaches the page as the class ve-fila, ve-pilotos or ve-tabela on the root.
        // All three parts are built regardless, so what to hide is left to the styles.
        lado = v;
        redesenha(st);
      },
    ),
  );

/** The room: its car park, what happens on the track, and everybody in it. */
export function render(st: EstadoSala | null, onde: HTMLElement): void {
  // Outside a room the container is emptied, and nothing below has to cope with null.
  if (!st) {
    fill(onde);
    return;
  }
  const pilotos = pilotosLista(st);
  // Asked without forca, so this reason leaves the power of the car out. It reaches the notice,
  // the heat button, the queue and, through posso, the challenge buttons.
  const motivo = st.mundo.impede();
  // The player's own time for this kind of place, against which the rows compare the others.
  const meu = st.mundo.et(st.sala.local);
  const posso = possoDesafiar(st, motivo);
  const { ocupado } = st.mundo;
  // The elements are new on each call, so anything kept only in them, such as an unfolded part,
  // would be lost here.
  fill(
    onde,
    el(
      "div",
      { class: `sala-g ve-${lado}${st.grande ? "" : " pequena"}` },
      topo(st, pilotos),
      estacionamento(st, pilotos),
      troca(st),
      painelDaFila(st, motivo),
      el(
        "div",
        { class: "sg-meio onl-rola" },
        naTela(st),
        situacao(st, motivo),
        acoes(st, motivo),
        ocupado && el("p", { class: "mut", role: "status" }, ocupado),
        st.mundo.barraFrases(),
        ultimaRodada(st),
        comoFunciona(st),
      ),
      el(
        "div",
        { class: "sg-lado onl-rola" },
        el(
          "section",
          { class: "sg-pilotos" },
          el("h3", null, "Pilotos na sala"),
          el(
            "div",
            { class: "lista" },
            pilotos.map((p) => linhaDoPiloto(st, p, meu, posso)),
          ),
        ),
        el("section", { class: "sg-da-tabela" }, el("h3", null, "Tabela da sala"), tabelaDaSala(st)),
      ),
    ),
  );
}
