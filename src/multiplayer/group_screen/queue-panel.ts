/*
 * Shows the queue for the track: who is racing, who waits in which order, and the button to join
 * or leave. painelDaFila builds it all from st.fila, st.pista and st.temFila, and the presses go
 * to the queue calls, which take the room state. The panel decides nothing about whose turn it is;
 * its texts just describe the state it is given.
 */
import { oa } from "../../characters";
import { ganchos } from "../../core";
import { bt } from "../../online";
import { el, type Filho } from "../../platform";
import { modal } from "../../shell";
import { nome } from "../group/drivers";
import { filaEntrar, filaSair, filaTirar } from "../group/queue-calls";
import type { EstadoSala } from "../group/state";
import { avisa, correndo } from "../group/world";

const quemE = (st: EstadoSala, id: string): Filho => [
  ganchos.Equipes?.tagDe(id),
  el("b", { class: "sg-apelido", translate: "no" }, nome(st, id)),
];

function pista(st: EstadoSala): Filho {
  const { pista: par, fila } = st;
  // The cases go from a busy track to an empty queue, then two or more waiting, then exactly one.
  // A pair without b is a lone run against the clock.
  if (par)
    return [
      el("span", { class: "chip al" }, "Na pista"),
      el("span", null, quemE(st, par.a), par.b ? [" x ", quemE(st, par.b)] : " contra o relógio"),
    ];
  const livre = el("span", { class: "chip ok" }, "Pista livre");
  if (!fila.length) return [livre, el("span", { class: "mut" }, "Ninguém na fila.")];
  if (fila.length > 1) return [livre, el("span", { class: "mut" }, "O próximo par já vai sair.")];
  const sozinho = oa(
    "Se ninguém entrar em 12 s, você puxa sozinho contra o relógio.",
    "Se ninguém entrar em 12 s, você puxa sozinha contra o relógio.",
  );
  // Just one driver is left in the queue here, so fila[0] exists and is either the player or the
  // one to name.
  const so =
    fila[0].id === st.eu ? sozinho : `Se ninguém entrar em 12 s, ${nome(st, fila[0].id)} puxa contra o relógio.`;
  return [livre, el("span", { class: "mut" }, so)];
}

function tira(st: EstadoSala, id: string): void {
  // The name is read before the question opens, so the message after the removal can still show it
  // once the driver is gone.
  const quem = nome(st, id);
  modal(`Tirar ${quem} da fila?`, `${quem} continua na sala, mas sai da fila das puxadas.`, [
    { t: "Cancelar" },
    {
      t: "Tirar da fila",
      pri: true,
      // The message waits for the answer and shows only if the call reports success.
      fn: () => void filaTirar(st, id).then((foi) => foi && avisa(st, `${quem} saiu da fila.`, "ok")),
    },
  ]);
}

/**
 * The index starts at 0, the place shown at 1. Someone queued but absent from st.pres is marked as
 * connecting, and the owner can remove anybody except himself here; he leaves by the button below.
 */
const naFila = (st: EstadoSala, id: string, i: number): HTMLElement =>
  el(
    "li",
    { class: id === st.eu ? "linha sel" : "linha" },
    el("span", { class: "num fila-vez" }, `${i + 1}º`),
    el(
      "span",
      { class: "linha-txt sg-nome fila-nome" },
      quemE(st, id),
      id === st.eu
        ? el("small", { class: "fila-estado" }, "(você)")
        : !st.pres.has(id) && el("small", { class: "fila-estado" }, "· conectando…"),
    ),
    st.dono === st.eu && id !== st.eu && bt("Tirar da fila", () => tira(st, id)),
  );

function botao(st: EstadoSala, motivo: string | null): Filho {
  // While the player is on the track there is neither joining nor leaving, so no button shows at
  // all.
  if (st.pista?.a === st.eu || st.pista?.b === st.eu) return null;
  if (st.fila.some((f) => f.id === st.eu)) return bt("Sair da fila", () => filaSair(st));
  // temFila has three values: null keeps the button off, and false doesn't get this far because
  // painelDaFila returns early.
  const off = correndo(st) || !!motivo || st.temFila === null;
  // The owner's one main button starts heats.
  return bt("Entrar na fila ▶", () => void filaEntrar(st), { pri: st.dono !== st.eu, off });
}

/** The line before the track, and the way into it. */
export function painelDaFila(st: EstadoSala, motivo: string | null): HTMLElement {
  // Compared with false on purpose: null must still show the panel, with its button off.
  if (st.temFila === false)
    return el(
      "section",
      { class: "sg-fila" },
      el("p", { class: "mut" }, "O servidor ainda não tem a fila das puxadas: use o desafio e a rodada."),
    );
  // 0 when the player isn't queued, which picks the general hint instead of his place.
  const lugar = st.fila.findIndex((f) => f.id === st.eu) + 1;
  return el(
    "section",
    { class: "sg-fila onl-rola" },
    el("h3", null, "Fila das puxadas"),
    el("p", { class: "fila-pista" }, pista(st)),
    st.fila.length > 0 &&
      el(
        "ol",
        { class: "lista" },
        st.fila.map((f, i) => naFila(st, f.id, i)),
      ),
    el(
      "p",
      { class: "mut fila-dica" },
      lugar
        ? `Seu lugar na fila: ${lugar}º. Na sua vez, o jogo leva você para a pista.`
        : "Entre na fila: os dois primeiros correm um contra o outro e voltam para a vaga; depois sai o próximo par. Os outros assistem no telão.",
    ),
    el("div", { class: "fila-botao" }, botao(st, motivo)),
  );
}
