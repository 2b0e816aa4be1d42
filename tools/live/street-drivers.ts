/*
 * Puts guest drivers on a running service over real sockets. Each one gets an account by HTTP,
 * joins the street channel with its token, marks its presence and then sends the position that
 * volta gives for it until fecha is called. What it hears piles up in ouviu for the caller to
 * inspect.
 */
import WebSocket from "ws";
import type { MensagemDeRua, Sessao } from "../../src/contract";
import { CanalRepetidor } from "../../src/multiplayer/street/relay-client";

const NOMES = ["Vó Marlene", "Comandante Trovoada", "Tatu Sereno", "Bia Turbo"];
const CARROS = ["pipo", "marola", "lince", "polux"];
const ENVIO_MS = 200;

/** A driver on a real connection to the street, without a game around it. */
export interface MotoristaDeFora {
  conta: string;
  ouviu: MensagemDeRua[];
  diz: CanalRepetidor["envia"];
  fecha(): void;
}

/** Where each car is at a moment: m, m/s. */
export type Volta = (i: number, s: number) => { x: number; v: number };

async function entra(endereco: string, i: number, volta: Volta): Promise<MotoristaDeFora> {
  const apelido = NOMES[i];
  const numero = 70 + i;
  const r = await fetch(`${endereco.replace(/\/$/, "")}/api/conta/convidado`, {
    method: "POST",
    headers: { "content-type": "application/json" },
    body: JSON.stringify({ apelido, numero: String(numero) }),
  });
  const { acesso, usuario } = (await r.json()) as Sessao;
  const canal = new CanalRepetidor(endereco.replace(/^http/, "ws").replace(/\/$/, ""), async () => acesso);
  const ouviu: MensagemDeRua[] = [];
  const de = usuario.id;
  canal.aoReceber((m) => ouviu.push(m));
  // Waits for SUBSCRIBED before the mark and the positions go out; other states leave the promise
  // pending.
  await new Promise<void>((pronto) => canal.entra((estado) => estado === "SUBSCRIBED" && pronto()));
  const marca = { v: 1, apelido, numero, carro: CARROS[i], em: Date.now(), racha: true };
  await canal.marca(marca);
  // Taken after joining, so the s given to volta starts near 0 for each driver on its own, not at
  // one shared moment.
  const comeco = performance.now();
  const relogio = setInterval(() => {
    const { x, v } = volta(i, (performance.now() - comeco) / 1000);
    const rpm = 1200 + 120 * v;
    void canal.envia({
      k: "pos",
      de,
      ms: Math.round(performance.now()),
      x,
      v,
      rpm,
      g: v ? 2 : 1,
      f: v ? 8 : 0,
      cg: 0.4,
    });
  }, ENVIO_MS);
  return {
    conta: de,
    ouviu,
    diz: (m) => canal.envia(m),
    fecha() {
      clearInterval(relogio);
      void canal.fecha();
    },
  };
}

/** Up to four others on the avenue of the service at `endereco`. */
export function motoristas(endereco: string, quantos: number, volta: Volta): Promise<MotoristaDeFora[]> {
  // Has to come before entra builds a CanalRepetidor, so that a global WebSocket is there when it
  // connects.
  Object.assign(globalThis, { WebSocket });
  return Promise.all(Array.from({ length: quantos }, (_, i) => entra(endereco, i, volta)));
}
