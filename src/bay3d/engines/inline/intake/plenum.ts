/*
 * Builds injected intakes in which every cylinder has its own runner from a common plenum. A shape
 * is chosen from the engine's traits, and its builder draws runners, plenum and throttle, stores
 * the throttle's mouth as corpoB and offers that mouth to the air filter. It hands back only where
 * the fuel rail and injector tips lie across the engine; the rail, a second one for twin
 * injectors, and the fuel hose are then laid from that. Three of the shapes share one round
 * plenum.
 */
import {
  caixa3,
  cil3,
  curva3,
  faixa3,
  type MarcasSolido,
  type Padrao3,
  padEnrugada,
  type Ponto3,
  type Solido,
  tubo3,
} from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { filtroDaBorboleta, padBorboleta } from "./air-filter";
import { ALIM, COL, type Corte3, flautaLinha, type LadoFrio3, linhaCombustivel } from "./intake-side";

const PLENUM: MarcasSolido = { cat: "coletor", grupo: "plenum" };
const BORBOLETA: MarcasSolido = { ...ALIM, grupo: "borboleta" };
const BORBOLETA_FIM: MarcasSolido = { ...BORBOLETA, pat: padBorboleta };

/** How the runners go from the head to the plenum. */
export type FormaPlenum = "caixa" | "baixo" | "porCima" | "cruzado" | "comum";

export function formaPlenum(o: ObraLinha, { dupla }: LadoFrio3): FormaPlenum {
  // The order matters. A crossover head wins over all else, twin injectors or a centrifugal
  // charger force the common shape, and the layout over the cover is refused with a turbo, falling
  // through to the family's other flags.
  const { F, crossOver, turbo, cen } = o;
  if (crossOver) return "cruzado";
  if (dupla || cen) return "comum";
  if (F.porCima && !turbo) return "porCima";
  return F.dutosC ? "baixo" : F.plenumCaixa ? "caixa" : "comum";
}

/** Injection with one runner for each cylinder from a common plenum. */
export function plenumLinha(o: ObraLinha, q: LadoFrio3): void {
  const { L, hw, topo, ladoA } = o;
  const { fora, y, dupla } = q;
  const forma = formaPlenum(o, q);
  const { rail, ponta } = FORMAS[forma](o, q);
  // The main rail goes first because flautaLinha keeps the rear end of the first rail it sees in
  // flautaTras; a second rail does not replace it.
  flautaLinha(o, { em: rail, z: [-L + 2, L - 4], ponta });
  if (dupla) {
    const cruz = forma === "cruzado";
    // For the crossed shape the second rail mirrors the first across x = 0. Otherwise it lies
    // further out and higher. The fuel hose is joined to the main rail alone.
    flautaLinha(o, {
      em: cruz ? [-ladoA * (hw - 2.2), topo + 18.1] : [fora(7.2), y + 10.4],
      z: [-L + 2, L - 6],
      ponta: cruz ? [-ladoA * (hw - 4.5), topo + 13.4] : [fora(5.4), y + 4.4],
    });
  }
  linhaCombustivel(o, q, rail, [-L + 2, L - 4]);
}

/**
 * Positions across the engine only; the extent along z is set by plenumLinha.
 */
interface Injecao {
  rail: Corte3;
  ponta: Corte3;
}

/**
 * The table can name builders declared further down because function declarations are hoisted.
 * Turned into const arrows below this point, they would fail when the module loads.
 */
const FORMAS: Record<FormaPlenum, (o: ObraLinha, q: LadoFrio3) => Injecao> = {
  caixa: emCaixa,
  baixo: baixo,
  porCima: porCima,
  cruzado: cruzado,
  comum: comum,
};

const duto = (pontos: readonly Ponto3[], r: number, mat: string, passos: number): Solido[] =>
  curva3(pontos, r, mat, COL, passos);

/** A ribbed box above the head, with a hose over the front to its air filter. */
function emCaixa(o: ObraLinha, { fora, porta, y }: LadoFrio3): Injecao {
  const { add, L, topo, ncil, tampa, cores } = o;
  // Here zc is the box's centre along z, not the cylinder function of that name. With L = 30 the
  // box is centred at -4.8 with a half-length of 18, so it runs from -22.8 to 13.2 and leaves room
  // in front for the throttle.
  const [x, yc, zc, hz] = [fora(10.5), topo + 7.6, -0.16 * L, 0.6 * L];
  for (let i = 0; i < ncil; i++) {
    const p = porta(i);
    // Spreads the runner ends evenly, 2.5 inside each end of the box: for four cylinders and L =
    // 30 they go from -20.3 to 10.7. It divides by ncil - 1, so it needs at least two cylinders.
    const z = zc - hz + 2.5 + ((2 * hz - 5) * i) / (ncil - 1);
    const caminho: Ponto3[] = [
      p,
      [fora(4.4), y + 0.6, p[2]],
      [fora(5.3), topo + 0.6, p[2] + 0.5 * (z - p[2])],
      [fora(6.9), yc - 2.2, z],
    ];
    add(duto(caminho, 2.4, "aluminioF", 3));
  }
  const pat: Padrao3 = (h) => {
    if (h.face !== 1) return 0;
    if (Math.abs(h.l[0]) > 3.8 || Math.abs(h.l[2]) > hz - 1.2) return 1;
    return faixa3(h.l[2], 1.7) ? -1 : 0;
  };
  const mat = tampa === "enrugada" ? cores.tampa : "plastico";
  const zF = zc + hz;
  const yB = yc - 0.2;
  add(
    caixa3([x, yc, zc], [4.6, 2.5, hz], mat, { ...PLENUM, pat }),
    cil3([x, yB, zF], [x, yB, zF + 4.6], 3.5, "aluminio", BORBOLETA),
    cil3([x, yB, zF + 3.6], [x, yB, zF + 4.6], 3.9, "preto", BORBOLETA_FIM),
  );
  o.corpoB = [x, yB, zF + 4.6];
  // The mouth faces forward along z, which is what lets the filter code choose the box beside the
  // engine.
  filtroDaBorboleta(o, o.corpoB, [0, 0, 1]);
  return { rail: [fora(3.6), y + 6.2], ponta: [fora(1.6), y + 2.6] };
}

/** Fat runners hump over into a large plenum low beside the block. */
function baixo(o: ObraLinha, q: LadoFrio3): Injecao {
  const { add, ncil } = o;
  const { fora, porta, y } = q;
  const [d, yc] = [9.6, y - 7.2];
  for (let i = 0; i < ncil; i++) {
    const p = porta(i);
    const em = (dx: number, yy: number): Ponto3 => [fora(dx), yy, p[2]];
    // The path swings out to 12.8, past the plenum's axis at 9.6, then turns back and down. It
    // ends about 2.6 from that axis, well inside the radius of 5.6.
    add(
      duto([p, em(4.6, y + 2), em(10.2, y + 0.2), em(d + 3.2, yc + 4.4), em(d + 1.4, yc + 2.2)], 3.1, "aluminioF", 5),
    );
  }
  tubular(o, q, [fora(d), yc], 5.6);
  return { rail: [fora(3.4), y + 6.4], ponta: [fora(2.4), y + 3.4] };
}

/** Runners climb the side of the head to a plenum over the cover. */
function porCima(o: ObraLinha, { fora, porta }: LadoFrio3): Injecao {
  const { add, L, topo, ncil, ladoA, tampa, cores } = o;
  const [x, yc, r] = [6.6 * ladoA, topo + 12.2, 4.1];
  for (let i = 0; i < ncil; i++) {
    const p = porta(i);
    // The runners peak at topo + 14.6 and come down into the plenum from the outer side.
    const caminho: Ponto3[] = [
      p,
      [fora(3.8), p[1] + 1.2, p[2]],
      [fora(5.4), topo + 8.6, p[2]],
      [fora(1.8), topo + 14.6, p[2]],
      [x + 2.4 * ladoA, yc + 1.4, p[2]],
    ];
    add(duto(caminho, 2.5, "aluminioF", 4));
  }
  const enrugado = tampa === "enrugada";
  const mat = enrugado ? cores.tampa : "aluminioF";
  const zB = L + 0.6;
  const em = (dy: number, z: number): Ponto3 => [x, yc + dy, z];
  add(
    tubo3(em(0, -L + 3.5), em(0, L - 3), r, mat, enrugado ? { ...PLENUM, pat: padEnrugada } : PLENUM),
    curva3([em(0, L - 3), em(0.6, L - 0.4), em(3.6, zB)], r - 0.3, mat, PLENUM, 2),
    cil3(em(3.4, zB), em(7.2, zB), 3.3, "aluminio", BORBOLETA),
    cil3(em(7.2, zB), em(8, zB), 3.7, "preto", BORBOLETA_FIM),
  );
  // The throttle stands upright at the front, so its mouth is the top of the stack and faces up.
  o.corpoB = em(8, zB);
  filtroDaBorboleta(o, o.corpoB, [0, 1, 0]);
  return { rail: [x + 4.5 * ladoA, yc + 0.2], ponta: [x + 2.2 * ladoA, yc - 1.6] };
}

/** From the ports on the hot side the runners cross the cover to a plenum on the cool one. */
function cruzado(o: ObraLinha, q: LadoFrio3): Injecao {
  const { add, hw, topo, ncil, ladoA } = o;
  const { fora, porta } = q;
  // The minus sign puts the plenum on the side away from the ports, while fora and the returned
  // rail stay on the port side.
  const [x, yc, r] = [-ladoA * (hw + 9), topo + 4, 5.4];
  for (let i = 0; i < ncil; i++) {
    const p = porta(i);
    const caminho: Ponto3[] = [
      p,
      [fora(3), topo + 3, p[2]],
      [ladoA * (hw - 2), topo + 12, p[2]],
      [-ladoA * (hw - 2), topo + 12, p[2]],
      [x + 2 * ladoA, yc + 1, p[2]],
    ];
    add(duto(caminho, 2.1, "aluminio", 3));
  }
  tubular(o, q, [x, yc], r);
  return { rail: [ladoA * (hw - 2.2), topo + 18.1], ponta: [ladoA * (hw - 4.5), topo + 13.4] };
}

function comum(o: ObraLinha, q: LadoFrio3): Injecao {
  const { add, F, ncil } = o;
  const { fora, porta, y } = q;
  // plenumLonge moves the plenum outwards, and the runners' last point follows through d, so they
  // still end inside it.
  const [d, yc] = [12 + (F.plenumLonge ?? 0), y + 6.5];
  const mat = F.colMat ?? (F.plenumAl ? "aluminioF" : "aluminio");
  for (let i = 0; i < ncil; i++) {
    const p = porta(i);
    const em = (dx: number, yy: number): Ponto3 => [fora(dx), yy, p[2]];
    add(duto([p, em(4, y + 1.8), em(8.5, y + 4.4), em(d - 3.4, yc - 0.6)], F.plenumAl ? 2.7 : 2.2, mat, 3));
  }
  tubular(o, q, [fora(d), yc], 4.8);
  return { rail: [fora(3.6), y + 6.2], ponta: [fora(1.6), y + 2.6] };
}

/** A round plenum along the engine with the throttle at one end. */
function tubular(o: ObraLinha, { dB, borbTras }: LadoFrio3, [x, y]: Corte3, r: number): void {
  const { add, F, L, tampa, cores } = o;
  // The tube stops 2 short of L at the throttle's end and 4 short at the other.
  const [z0, z1] = borbTras ? [-L + 2, L - 4] : [-L + 4, L - 2];
  const enrugado = tampa === "enrugada";
  const mat = enrugado ? cores.tampa : (F.colMat ?? (F.plenumAl ? "aluminioF" : "preto"));
  const liso = F.plenumAl && !enrugado;
  const em = (z: number): Ponto3 => [x, y, z];
  // dB must agree with borbTras, as ladoFrio3 ensures, or the throttle would point into the tube.
  // With L = 30, r = 4.8 and dB = 1 it starts at 32.4 and its mouth is at 37.4; with dB = -1 both
  // change sign.
  const zB = (borbTras ? z0 : z1) + dB * (r - 0.4);
  add(
    tubo3(em(z0), em(z1), r, mat, liso ? PLENUM : { ...PLENUM, pat: padEnrugada }),
    cil3(em(zB), em(zB + 5 * dB), 4, "aluminio", BORBOLETA),
    cil3(em(zB + 3.8 * dB), em(zB + 5 * dB), 4.4, "preto", BORBOLETA_FIM),
  );
  o.corpoB = em(zB + 5 * dB);
  o.rBoca = r;
  filtroDaBorboleta(o, o.corpoB, [0, 0, dB]);
}
