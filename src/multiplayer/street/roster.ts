/*
 * Turns the list of those present into the drivers that the rest of the street works with. Each
 * list is complete: known drivers are updated, new ones created with cleaned names and a colour,
 * and those no longer named are removed. The interface is refreshed once at the end.
 */
import { CARS, mkBuild } from "../../catalogue";
import type { MarcaDaRua } from "../../contract";
import { linha } from "../../core";
import { carroPronto } from "../../art";
import { buildDoResumo, limpaApelido, limpaNumero } from "../../online";
import { protege } from "../../shell";
import { Traco } from "../replay/track";
import { saiuDaRua } from "./calls";
import { NUNCA } from "./clock";
import { atualizaUi } from "./interface";
import type { EstadoRua, Motorista } from "./state";

const CORES = ["#4f9bff", "#ffd27a", "#43f08a", "#ff9ad5", "#c77dff", "#ffb000", "#7ee0ff", "#ff6b5a"];

/** As long as any road. */
const ESTRADA = { xMin: 0, xMax: 1e7 };

/**
 * Takes the first colour that nobody wears. With all eight in use, a hash of the id decides: "a"
 * gives 7 · 31 + 97 = 314, and 314 % 8 = 2 picks "#43f08a".
 */
function corDe(st: EstadoRua, id: string): string {
  const usadas = new Set([...st.pilotos.values()].map((p) => p.cor));
  let h = 7;
  for (const c of id) h = (Math.imul(h, 31) + c.charCodeAt(0)) >>> 0;
  return CORES.find((c) => !usadas.has(c)) ?? CORES[h % CORES.length];
}

/** The car as announced; one that this game can't draw is seen as the most common one. */
function carroDe(m: MarcaDaRua): Pick<Motorista, "carroPedido" | "carro" | "b" | "op" | "obra"> {
  const carro = linha(CARS, m.carro) && carroPronto(m.carro) ? m.carro : "fernao";
  // A build that can't be made from the summary gives way to the model's plain one, so a driver
  // always has something to draw.
  const b =
    protege("rua online", () => buildDoResumo(carro, m.build, m.pintura, m.numero, m.apelido)) ?? mkBuild(carro, {});
  return { carroPedido: m.carro, carro, b, op: { carro, b }, obra: undefined };
}

const novoPiloto = (st: EstadoRua, id: string, m: MarcaDaRua): Motorista => ({
  id,
  apelido: limpaApelido(m.apelido),
  numero: limpaNumero(m.numero),
  racha: m.racha === true,
  cor: corDe(st, id),
  T: new Traco(ESTRADA),
  x: null,
  v: 0,
  vistoEm: NUNCA,
  fraseEm: NUNCA,
  falou: NUNCA,
  chamadoEm: NUNCA,
  ...carroDe(m),
  tela: null,
  xAgora: null,
  pil: null,
});

function atualiza(p: Motorista, m: MarcaDaRua): void {
  p.racha = m.racha === true;
  // Compares with the announced model, not the drawn one: a model replaced by the common one would
  // otherwise be rebuilt at every change of the list.
  if (m.carro === p.carroPedido) return;
  Object.assign(p, carroDe(m));
}

/** Who is on the street, after every change. */
export function presenca(st: EstadoRua, lista: readonly [id: string, marca: MarcaDaRua][]): void {
  // The player is never in `pilotos`, which is why counts shown elsewhere add one.
  const outros = lista.filter(([id]) => id !== st.eu);
  for (const [id, m] of outros) {
    const p = st.pilotos.get(id);
    if (p) atualiza(p, m);
    else {
      st.pilotos.set(id, novoPiloto(st, id, m));
      // A newcomer sees the player at once.
      st.credito = 1;
    }
  }
  const ficam = new Set(outros.map(([id]) => id));
  for (const p of st.pilotos.values()) {
    if (ficam.has(p.id)) continue;
    // A Map allows deletion while it is iterated. The driver is off the list before the calls hear
    // of it.
    st.pilotos.delete(p.id);
    saiuDaRua(st, p);
  }
  atualizaUi(true);
}
