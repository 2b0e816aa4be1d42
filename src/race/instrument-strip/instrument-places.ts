/*
 * Turns the sizes chosen by `encaixa` into scene coordinates. `posiciona` moves a cursor from left
 * to right and hands it to the helpers, which stand their pieces on the strip's base line. Its
 * steps and gaps must match the row summed in `mede`, or the pieces drift from the width that was
 * fitted. Nothing here checks for room.
 */
import { part } from "../../catalogue";
import type { Encaixe } from "./instrument-fitting";
import type { AreaPainel, CelaRelogio, GiroNoPainel, RetPainel } from "../../instruments";
import { luzDeFora, type Medidas, type PedidoPainel, VAO } from "./instrument-sizes";

const { round } = Math;

/** Height of the nitrous display, and the room it leaves to the rail under it. */
const H_NITRO = 24;
/**
 * With the display's 24 units this makes the 27 that `medeNitro` requires above the rail before it
 * answers "cima"; change them together.
 */
const VAO_NITRO = 3;

type Regua = Pick<AreaPainel, "regua" | "rel" | "mano" | "hall">;

const SEM_REGUA: Regua = { regua: null, rel: { oleo: null, comb: null }, mano: null, hall: null };

/** Gauges on the rail, whose left edge is x. */
function poeRegua(x: number, base: number, { m, k }: Encaixe, { rel }: PedidoPainel): Regua {
  const { n, r, d, rs, ds, w, h } = m.regua;
  if (n === 0) return SEM_REGUA;
  const baixo = base - 3 - d;
  let xc = x + 3;
  // Each call also moves the cursor, so the order of calls is the order on the rail: oil, fuel,
  // `mano`, `hall`.
  const proximo = (): CelaRelogio => {
    const cela = { x: xc, y: baixo, r, tam: d };
    xc += d + 3;
    return cela;
  };
  const pequeno = (y: number): CelaRelogio => ({ x: x + 3, y, r: rs, tam: ds });
  const par = { oleo: null, comb: null } as AreaPainel["rel"];
  if (k.empilha) {
    // Oil stands above fuel with 3 units between. With `ds` 41 and base 357 they start at 269 and
    // 313, and the rail's top is at 266.
    par.oleo = pequeno(base - 3 - 2 * ds - 3);
    par.comb = pequeno(base - 3 - ds);
    xc += ds + 3;
  } else if (k.nCol > 0) {
    if (rel.oleo) par.oleo = proximo();
    if (rel.comb) par.comb = proximo();
  }
  return {
    regua: { x, y: base - h, w, h },
    rel: par,
    mano: rel.turbo ? proximo() : null,
    hall: rel.hall ? proximo() : null,
  };
}

function poeGiro(x: number, { m, k }: Encaixe, id: string | null): GiroNoPainel | null {
  const { giro } = m;
  if (!giro || !id) return null;
  const { r, tam, y, ov, luz, wLuz, w } = giro;
  // The lamp's room comes before the face. `w` is already reduced by the overlap `ov`, so the next
  // piece begins under the face's right edge.
  return {
    id,
    x: x + wLuz,
    y,
    r,
    tam,
    pe: 0,
    preso: true,
    ov,
    w,
    x0: x,
    max: part("relGiro", id)?.giroMax ?? 8000,
    grande: k.nivel < 3,
    nivel: k.nivel,
    luz: { x: x + luz + 1, y: y + luz + 1, r: luz },
  };
}

/** Cluster, module screen, wings and a 3-step box before the cluster; x is the block's left edge. */
function poeBloco(x: number, y: number, { m, k }: Encaixe): Pick<AreaPainel, "x" | "w" | "mod" | "tres"> {
  // `xc` centres a cluster narrower than the module screen: widths 167 and 189 give an offset of
  // 11.
  const xq = x + m.xc;
  const naFrente = k.tresFrente && m.tres > 0;
  return {
    x: xq,
    w: m.wc,
    mod: m.wm > 0 ? { x: x + round((m.bloco - m.wm) / 2), y, w: m.wm, h: m.h } : null,
    tres: naFrente ? { x: xq + m.wc - m.tres - round(0.06 * m.h), y, w: m.tres, h: m.h, frente: true } : null,
  };
}

function poeNitro(x: number, base: number, m: Medidas): RetPainel | null {
  if (!m.nitro) return null;
  const { w, lugar } = m.nitro;
  if (lugar === "lado") return { x, y: base - H_NITRO, w, h: H_NITRO };
  return { x: x + round((m.coluna - w) / 2), y: base - m.regua.h - VAO_NITRO - H_NITRO, w, h: H_NITRO };
}

/** Gives every piece its place, from the row's left edge on. */
export function posiciona(encaixe: Encaixe, p: PedidoPainel): AreaPainel {
  const { m, k, fora } = encaixe;
  const { faixa } = p;
  const { base } = faixa;
  const y = base - m.h;
  const x0 = round((faixa.L + faixa.Rr) / 2 - m.total / 2);
  let x = x0;

  const nitro = poeNitro(x, base, m);
  if (m.nitro?.lugar === "lado") x += m.nitro.w + VAO;
  // The nitrous display can be wider than the rail below it. A rail of 55 in a column of 70 moves
  // right by 8.
  const regua = poeRegua(x + round((m.coluna - m.regua.w) / 2), base, encaixe, p);
  // An empty column gets no gap, just as `mede` leaves out pieces without width.
  if (m.coluna > 0) x += m.coluna + VAO;
  const giro = poeGiro(x, encaixe, p.rel.giro);
  x += giro?.w ?? 0;

  const xAba = x;
  x += m.aba;
  const bloco = poeBloco(x, y, encaixe);
  x += m.bloco;
  const sw = m.aba > 0 ? { e: { x: xAba, y, w: m.aba, h: m.h }, d: { x, y, w: m.aba, h: m.h } } : null;
  // Without wings `aba` is 0 and this gap follows the block directly.
  x += m.aba + VAO;
  const aoLado = m.tres > 0 && !k.tresFrente ? { x, y, w: m.tres, h: m.h, frente: false } : null;
  if (aoLado) x += m.tres + VAO;
  const soLambda = luzDeFora(p);
  const pod = m.pod.w > 0 ? { x, y: base - m.pod.h, ...m.pod, soLambda } : null;

  // `tres` comes after the spread of `bloco`, so that a box beside the cluster replaces the null
  // there.
  return {
    estilo: p.estilo,
    faixa,
    x0,
    total: m.total,
    y,
    h: m.h,
    ...bloco,
    tres: bloco.tres ?? aoLado,
    pod,
    lambda: k.lam && (!soLambda || pod !== null),
    ...regua,
    giro,
    moldura: sw && { x: xAba, y, w: m.bloco + 2 * m.aba, h: m.h, aba: m.aba },
    sw,
    nitro,
    fora,
  };
}
