/*
 * Draws the lower engine and the head as boxes, with the sump, dry-sump pump, oil filter, dipstick
 * and bolts around them. The plane y 0 is where block and head meet: the block reaches down to -32
 * and the head up to twice hh. The options choose the kind of sump and whether the filter sits on
 * a cooler plate. The hoses in the oil lines start at the fittings placed here, so moving a
 * fitting means moving the matching hose end.
 */
import {
  caixa3,
  cil3,
  curva3,
  esf3,
  faixa3,
  type MarcasSolido,
  type Padrao3,
  padDentes,
  type Ponto3,
} from "../../renderer";
import type { ObraLinha } from "./inline-build";

const DENTES = padDentes(6, 1);

/** The block with its oil system, and the head. */
export function constroiBloco(o: ObraLinha): void {
  const { add, L, bw, blocoMat } = o;
  add(caixa3([0, -16, 0], [bw, 16, L], blocoMat, { cat: "bloco", grupo: "bloco" }));
  carter(o);
  cabecote(o);
  nervuras(o);
  filtroDeOleo(o);
  parafusos(o);
}

const padCarterPista =
  (bw: number): Padrao3 =>
  (h) => {
    if (h.face === 0) return faixa3(h.l[2], 1.8) ? -1 : 0;
    return h.face === 1 && Math.abs(h.l[0]) > bw - 2.4 ? 1 : 0;
  };

function carter(o: ObraLinha): void {
  // The three sumps reach different depths: -43.8 with baffles, -35.4 for the dry pan and -41
  // otherwise. The paint colour corPint is used on the first and the last, never on the dry pan.
  const { add, L, bw, corPint, OL } = o;
  const marcas = { cat: "bloco", grupo: "carter" };
  if (OL.carter === "defletor") {
    const h: Ponto3 = [bw + 2.6, 6.4, L - 3];
    add(
      caixa3([0, -37.4, 0], h, corPint ?? "aluminioF", { ...marcas, pat: padCarterPista(bw) }),
      esf3([0, -44, -0.4 * L], 1, "cromo", marcas),
    );
  } else if (OL.carter === "seco") {
    const pat: Padrao3 = (h) => (h.face === 0 && Math.abs(h.l[1]) < 0.4 ? -1 : 0);
    add(caixa3([0, -33.2, 0], [bw - 1, 2.2, L - 3], "aluminio", { ...marcas, pat }));
    bombaSeco(o);
  } else {
    add(caixa3([0, -36, 0], [bw - 2, 5, L - 3], corPint ?? "ferro", marcas));
  }
}

/** Axis of the dry-sump pump: its belt and its lines start there. */
export function eixoBombaSeco({ transv, ladoE, bw }: ObraLinha): { lado: -1 | 1; x: number; y: number } {
  // A transverse engine has its pump on the negative side whatever ladoE says.
  const lado = transv ? -1 : ladoE;
  return { lado, x: lado * (bw + 3.4), y: transv ? -25.5 : -29 };
}

function bombaSeco(o: ObraLinha): void {
  const { add, L, bw } = o;
  const { lado, x, y } = eixoBombaSeco(o);
  const bomba = { cat: "bloco", grupo: "bombaSeco" };
  const meioEscuro: Padrao3 = (h) => (!h.cap && h.y > 1 / 3 && h.y < 2 / 3 ? -1 : 0);
  add(
    cil3([x, y, L - 10], [x, y, L - 1.4], 3.3, "aluminio", { ...bomba, pat: meioEscuro }),
    cil3([x, y, L - 1.4], [x, y, L - 1.3], 1.2, "ferro", bomba),
  );
  // Distances x0 and x1 are measured outwards from the middle, and lado mirrors them, so one call
  // serves either side.
  const bocal = (x0: number, x1: number, yb: number, z: number, cor: string, grupo: string) =>
    add(cil3([lado * x0, yb, z], [lado * x1, yb, z], 1.3, cor, { cat: "bloco", grupo, pat: DENTES }));
  // The pump's outer face: its axis at bw + 3.4 plus its radius of 3.3.
  const fora = bw + 6.7;
  bocal(fora, fora + 1.5, y + 1.4, L - 8.8, "anod:#1f60c8", "bocaOleo");
  bocal(fora, fora + 1.5, y - 1.6, L - 6.2, "anod:#c8201a", "bocaOleo");
  for (const z of [0.22 * L, 0.5 * L]) bocal(bw - 1, bw + 1.2, -33.2, z, "anod:#1f60c8", "saidaSeco");
  bocal(bw - 0.3, bw + 0.6, y + 1.8, L - 5, "anod:#c8201a", "saidaSeco");
}

const aletasDeCorrida: Padrao3 = (h) => (h.face === 0 && !faixa3(h.l[2], 1.1, 3) ? -1 : 0);

function cabecote({ add, b, L, hw, hh, cabMat }: ObraLinha): void {
  const marcas: MarcasSolido = { cat: "cabecote", grupo: "cabecote" };
  if (b.cabecote === "racing") marcas.pat = aletasDeCorrida;
  // The thin dark slab stands out 0.3 at the sides and 0.2 at the ends; flush with the head it
  // would not show as a gasket line.
  add(
    caixa3([0, hh, 0], [hw, hh, L], cabMat, marcas),
    caixa3([0, 0.3, 0], [hw + 0.3, 0.35, L + 0.2], "preto", { cat: "cabecote" }),
  );
}

function nervuras({ add, L, bw, ncil, blocoMat }: ObraLinha): void {
  const passo = (2 * L) / ncil;
  const pat: Padrao3 = (h) => {
    if (h.face !== 0) return 0;
    // With L 24 and 4 cylinders a step is 12, and the dark stripe lies between 5.2 and 6.8 of it,
    // centred on each cylinder. Adding L keeps the remainder positive, since the box stops short
    // of -L.
    const noPasso = (h.l[2] + L) % passo;
    return Math.abs(noPasso - passo / 2) < 0.8 ? -1 : 0;
  };
  add(caixa3([0, -16, 0], [bw + 0.4, 13, L - 3], blocoMat, { cat: "bloco", pat }));
}

function filtroDeOleo({ add, bw, topo, OL }: ObraLinha): void {
  const cat = "bloco";
  const x = bw + 0.5;
  // The plate's thickness also moves the filter outwards; at 0 both the plate and its fittings are
  // left out.
  const placa = OL.radOleo === "sim" ? 1.6 : 0;
  if (placa) {
    add(cil3([x, -22, -6], [x + placa, -22, -6], 4.5, "anod:#1f60c8", { cat, grupo: "sanduiche" }));
    for (const z of [-7.5, -4.5]) {
      add(
        cil3([bw + 1.3, -26.1, z], [bw + 1.3, -27.7, z], 1.1, "anod:#c8201a", { cat, grupo: "bocaOleo", pat: DENTES }),
      );
    }
  }
  const filtro = { cat, grupo: "filtroOleo", pat: padDentes(14, 1) };
  const vareta: Ponto3[] = [
    [bw - 0.5, -8, 6],
    [bw + 2, 4, 8],
    [bw + 3, topo + 4, 9],
  ];
  add(
    cil3([x + placa, -22, -6], [bw + 6 + placa, -22, -6], 4.2, "branco", filtro),
    curva3(vareta, 0.45, "cromo", { cat }, 2),
    esf3([bw + 3, topo + 5.2, 9], 1.6, "amarelo", { cat }),
  );
}

function parafusos({ add, L, hw, hh, ncil }: ObraLinha): void {
  for (const s of [-1, 1]) {
    // One bolt more than there are cylinders on each side: 4 cylinders and L 24 give z -23, -11.5,
    // 0, 11.5 and 23.
    for (let i = 0; i <= ncil; i++) {
      const z = -L + 1 + ((2 * L - 2) * i) / ncil;
      add(esf3([s * (hw + 0.2), hh + 1.5, z], 0.8, "aluminio", { cat: "cabecote" }));
    }
  }
}
