/*
 * Draws the one-on-one waiting room: header, both drivers side by side, score, warnings, buttons
 * and rules. render rebuilds the whole tree from MUNDO.st each time it is called, so the helpers
 * are plain functions of the state and hold no elements. What has to survive a redraw lives
 * outside the tree, in the state or in lendoRegra. Both drivers go through the same lado, fed from
 * the player's own save or from the opponent's introduction.
 */
import { CARS } from "../../catalogue";
import { type Build, fmt3, ganchos, linha, S } from "../../core";
import { apelido, avatar, ESTADO, meuEt, nomeCarro, numero, retratoDe } from "../../online";
import { el, type Filho, fill } from "../../platform";
import { fotoDoLado } from "../../race";
import { buildOf } from "../../save";
import { sai } from "../live/leave";
import type { EstadoRacha } from "../live/state";
import { textoIncompat } from "../live/versions";
import { MUNDO } from "../page-world";
import { faltaDoDesafio } from "./keep-room";
import { meuCv } from "./own-hello";
import { frasesDaSala } from "./room-phrases";
import { impedeCarro, impedePista, pronto } from "./rooms";

const chip = (texto: string, tom = ""): HTMLElement => el("span", { class: `chip ${tom}`.trim() }, texto);

/**
 * A challenge counts as waiting until it is accepted or the opponent's introduction arrives,
 * whichever comes first. Header, empty side and leave button all word themselves by this.
 */
const desafioEspera = (st: EstadoRacha): boolean => !!st.desafio && !st.desafio.aceito && !st.op?.oi;

function ping(st: EstadoRacha): Filho {
  // The most pressing state wins: a lost connection hides the rest, and an approximate clock hides
  // the ping.
  if (st.caiuEm !== null) return chip("Sem conexão: reconectando…", "pe");
  if (st.relogioAprox) return chip("relógio aproximado");
  // Compared with null because 0 is a measurement too. An rtt of 41.6 shows as "ping 42 ms".
  if (st.rtt !== null) return chip(`ping ${Math.round(st.rtt)} ms`, "ok");
  // Before the opponent's introduction there is nobody to measure against, so no chip appears.
  return st.op?.oi && chip("medindo o ping…");
}

function topo(st: EstadoRacha): HTMLElement {
  const { sala } = st;
  // A waiting challenge is checked before the role, so the challenger doesn't read the invitation
  // to pass the code on.
  const deQuem = desafioEspera(st)
    ? "Desafio · sala só com código"
    : st.papel === "dono"
      ? "Sua sala · passe o código"
      : `Sala de ${sala.criador_apelido}`;
  return el(
    "header",
    { class: "racha-topo" },
    el("small", { class: "mut" }, deQuem),
    el("b", { class: "racha-codigo" }, sala.codigo),
    el(
      "div",
      { class: "racha-chips" },
      chip(sala.local === "rua" ? "Rua" : "Pista"),
      st.serie === 3 ? chip("Melhor de 3", "tb") : chip("Uma passada"),
      chip(sala.publica ? "Pública" : "Só com código"),
      chip("1x1"),
      ping(st),
    ),
  );
}

interface Lado {
  titulo: string;
  conta: string;
  nome: string;
  rosto: string | null;
  car: string;
  b: Build;
  /**
   * Null shows "sem tempo aqui", as the best time belongs to the room's kind of place.
   */
  et: number | null;
  /**
   * Null leaves the power line out.
   */
  cv: number | null;
  /**
   * Left out for the player's own side, which never shows "na pista".
   */
  naPista?: boolean;
}

/**
 * A car that the catalogue doesn't list gets a dash for its name, and a missing portrait a
 * question mark. deLa sets the side's class and is passed on to the car's picture.
 */
function lado(l: Lado, deLa: boolean): HTMLElement {
  const rosto = l.rosto
    ? el("img", { class: "retrato", src: l.rosto, alt: "" })
    : el("span", { class: "retrato vazio" }, "?");
  return el(
    "div",
    { class: `vs-lado ${deLa ? "rival" : "eu"}` },
    el(
      "div",
      { class: "vs-quem" },
      rosto,
      el(
        "div",
        null,
        el("small", null, l.titulo),
        el("b", { translate: "no" }, ganchos.Equipes?.tagDe(l.conta), l.nome),
        el("span", null, linha(CARS, l.car) ? nomeCarro(l.car) : "—"),
      ),
    ),
    fotoDoLado(l.car, l.b, deLa),
    el(
      "div",
      { class: "vs-dados" },
      l.naPista && el("span", { class: "ok-txt" }, "na pista"),
      el("span", null, l.et === null ? "sem tempo aqui" : `melhor ${fmt3(l.et)} s`),
      l.cv && el("span", null, `≈ ${l.cv} cv`),
    ),
  );
}

/**
 * Read from the current car and save at each draw, so a change of car shows up with the next
 * redraw.
 */
const meuLado = (st: EstadoRacha): HTMLElement =>
  lado(
    {
      titulo: "Você",
      conta: st.eu,
      nome: `${apelido()} #${numero()}`,
      rosto: retratoDe(S.piloto.visual, numero()),
      car: S.cur,
      b: buildOf(S.cur),
      et: meuEt(st.sala.local),
      cv: meuCv(),
    },
    false,
  );

/**
 * The opponent's mark is a round number, not a flag. With st.rodada at 3, a mark of 2 left from
 * the round before no longer counts, so nothing has to clear it.
 */
const naPista = (st: EstadoRacha): boolean => st.op?.naPista === st.rodada;

/** What the room waits for while nobody stands there. */
function espera(st: EstadoRacha): Filho {
  const { desafio: d, sala } = st;
  if (!desafioEspera(st)) return sala.publica ? "Quem usar o racha rápido cai aqui." : "Mande o código para um amigo.";
  // desafioEspera is true only with a challenge, so d can't be null from here on.
  if (!d!.enviado) return "Mandando o desafio…";
  // The room's watch finds this element by its id and rewrites the seconds between redraws, so the
  // id and the "12 s" form must match those in keep-room.ts.
  const conta = el("b", { id: "racha-conta" }, `${faltaDoDesafio(st)} s`);
  return ["Desafio enviado. Sem resposta, a sala fecha em ", conta];
}

function outroLado(st: EstadoRacha): HTMLElement {
  const { op, desafio: d } = st;
  // Both the introduction and the build are needed to draw the car. An opponent known only by
  // presence falls through to the empty side, as "chegando…". If the introduction gives no
  // portrait, an avatar made from the id stands in.
  if (op?.oi && op.b)
    return lado(
      {
        titulo: "Adversário",
        conta: op.id,
        nome: `${op.apelido} #${op.numero}`,
        rosto: retratoDe(op.visual, op.numero) ?? avatar(op.id),
        car: op.carro,
        b: op.b,
        et: op.et,
        cv: op.cv,
        naPista: naPista(st),
      },
      true,
    );
  // Three stages: somebody is present but not introduced, a challenged driver is awaited by name,
  // or nobody in particular is expected.
  const quem = op
    ? `${op.apelido} chegando…`
    : desafioEspera(st)
      ? `Esperando ${d!.apelido} #${d!.numero}…`
      : "Esperando…";
  return el(
    "div",
    { class: "vs-lado rival vaga" },
    el("small", null, "Adversário"),
    el("b", null, quem),
    el("p", { class: "mut" }, espera(st)),
  );
}

function meio(st: EstadoRacha): HTMLElement {
  // The score appears only in a best of three with an introduced opponent, the same condition as
  // the line under the two sides.
  const { eu, ele } = st.placar;
  return el(
    "div",
    { class: "vs-x" },
    "VS",
    st.serie === 3 && st.op?.oi && el("b", { class: "racha-placar" }, `${eu} x ${ele}`),
  );
}

const placar = (st: EstadoRacha): Filho => {
  if (st.serie !== 3 || !st.op?.oi) return null;
  const { eu, ele } = st.placar;
  return el(
    "p",
    { class: "racha-serie" },
    el("span", { class: "mut" }, "Melhor de 3 · quem vencer 2 passadas leva"),
    el("b", null, `Você ${eu} x ${ele} ${st.op.apelido}`),
  );
};

/**
 * An empty or missing reason yields no warning, so callers can pass the result of a check straight
 * in.
 */
const aviso = (rotulo: string, motivo: string | null | undefined): Filho =>
  motivo && el("div", { class: "aviso pe" }, chip(rotulo, "pe"), el("span", null, motivo));

const avisos = ({ op }: EstadoRacha): Filho[] => [
  aviso("Carro", impedeCarro()),
  aviso("Versão", op?.incompat && textoIncompat(op)),
];

/** The rule stays open while the room around it is drawn anew. */
let lendoRegra = false;

const regra = (st: EstadoRacha): HTMLElement =>
  el(
    "details",
    {
      class: "dobra racha-regra",
      open: lendoRegra,
      // A redraw replaces this element, so each toggle is noted outside it and read back through
      // "open" at the next draw.
      ontoggle: (e: Event) => {
        lendoRegra = (e.currentTarget as HTMLDetailsElement).open;
      },
    },
    el("summary", null, "Regra"),
    el(
      "p",
      null,
      "Vence quem somar menos reação + tempo nos 201 m. Queimou a largada, perdeu. ",
      st.serie === 3
        ? "Melhor de 3: quem vencer 2 passadas leva a série; se alguém sair no meio, a série é do outro por W.O."
        : "Se alguém sair no meio, o outro ganha por W.O.",
      " Racha online não tem aposta: vale a vitória e o ranking.",
    ),
  );

const ajuda = (): HTMLElement =>
  el(
    "p",
    { class: "mut racha-ajuda" },
    '"Pronto" leva você para a pista: faça o burnout se quiser (segure o acelerador uma vez; ao soltar, o carro alinha sozinho) ou alinhe direto no stage. A árvore desce junto quando os dois estiverem alinhados.',
  );

function rodape(st: EstadoRacha): HTMLElement {
  const { op } = st;
  // The opponent's name is added only when he is on the track for this very round.
  const vai = naPista(st) && op ? `Pronto ▶ (${op.apelido} já está na pista)` : "Pronto ▶";
  // The ready button needs an introduced opponent and no objection from impedePista. Leaving is
  // possible at any time, and the phrases come only with somebody there to read them.
  return el(
    "footer",
    { class: "racha-rodape" },
    el(
      "button",
      { class: "btn pri racha-pronto", type: "button", disabled: !op?.oi || !!impedePista(st), onclick: pronto },
      vai,
    ),
    el(
      "button",
      { class: "btn", type: "button", onclick: () => sai(st) },
      desafioEspera(st) ? "Cancelar o desafio" : "Sair da sala",
    ),
    op?.oi && frasesDaSala(st),
  );
}

/** The one-on-one room. */
export function render(onde: HTMLElement): void {
  const { st } = MUNDO;
  // Without a state or a signed-in user, whatever the container holds stays as it is.
  if (!st || !ESTADO.usuario) return;
  fill(
    onde,
    el(
      "div",
      { class: "racha-sala" },
      topo(st),
      el("div", { class: "vs" }, meuLado(st), meio(st), outroLado(st)),
      placar(st),
      avisos(st),
      rodape(st),
      ajuda(),
      regra(st),
    ),
  );
}
