/*
 * Adds the crankcase with its four cylinders, then the heads with covers and air-guiding tin.
 * Positions follow from the shared crank height and from the tables of cylinders and banks, with
 * `s` mirroring each part to its side. Ribs, seams and most of the cover finishes are patterns on
 * plain boxes.
 */
import {
  caixa3,
  cil3,
  faixa3,
  type MarcasSolido,
  padAnel,
  type Padrao3,
  padEnrugada,
  type TrocaMat,
  tubo3,
} from "../../renderer";
import type { TampaMotor } from "../engine-build";
import { BANCADAS_BOXER, CILINDROS_BOXER, L_BOXER, type LadoV, type ObraBoxer, Y_BOXER } from "./boxer-build";

/** Seam between the two halves, and ribs along the crankshaft. */
const padCarcaca: Padrao3 = (h) => {
  // Face 1 is top and bottom, where the seam is a strip 1 wide along the middle.
  if (h.face === 1) return Math.abs(h.l[0]) < 0.5 ? -2 : 0;
  return h.face === 0 && Math.abs(h.l[1]) < 8 && !faixa3(h.l[2], 3.4, 3) ? -1 : 0;
};
const ANEIS = padAnel(12);
/** Ribs of the gearbox's bell. */
const padCampana: Padrao3 = (h) =>
  h.face !== 2 && !faixa3(h.l[2] + (h.face === 1 ? h.l[0] : h.l[1]) * 0.4, 2, 3) ? -1 : 0;

/** Crankcase, its ends, and the four finned cylinders. */
export function carcacaBoxer({ add, caixaMat }: ObraBoxer): void {
  const o: MarcasSolido = { cat: "bloco" };
  // The cylinders start at 10.6, just inside the case's side at 11, and end at 25, where the heads
  // begin.
  add(
    caixa3([0, Y_BOXER, 0], [11, 12, L_BOXER], caixaMat, { ...o, pat: padCarcaca }),
    caixa3([0, Y_BOXER - 12.4, 3], [6.5, 0.6, 6.5], "ferro", o),
    caixa3([0, Y_BOXER + 1, -L_BOXER - 1.2], [13, 12.5, 1.2], caixaMat, o),
    caixa3([0, Y_BOXER - 3, -L_BOXER - 10.4], [10, 9, 8], "aluminioF", { ...o, pat: padCampana }),
    CILINDROS_BOXER.map(({ s, z }) =>
      cil3([10.6 * s, Y_BOXER, z], [25 * s, Y_BOXER, z], 5.5, "ferro", { ...o, pat: ANEIS }),
    ),
  );
}

const aletasDoCabecote: Padrao3 = (h) => (h.face !== 0 && faixa3(h.l[0], 1.1) ? -1 : 0);

const CROMO: readonly TrocaMat[] = [
  { mat: "cromo", ton: 0 },
  { mat: "cromo", ton: 1 },
];
/**
 * Every finish needs an entry; undefined leaves the cover plain.
 */
const ACABAMENTO: Record<TampaMotor, Padrao3 | undefined> = {
  original: undefined,
  enrugada: padEnrugada,
  aletada: (h) => (h.face === 0 && faixa3(h.l[1], 1.3) ? CROMO[1] : 0),
  // The cover's half sizes are 5.4 and 11.6, so these limits leave a chrome border 1.3 wide all
  // round.
  competicao: (h) => (h.face === 0 && (Math.abs(h.l[1]) > 4.1 || Math.abs(h.l[2]) > 10.3) ? CROMO[0] : 0),
};

/** Heads with their valve covers, and the tin that leads the air around the cylinders. */
export function cabecotesBoxer(o: ObraBoxer): void {
  const { add } = o;
  for (const { s, zm } of BANCADAS_BOXER) {
    // Gives each bank its own group, "lt1" or "lt-1".
    const lata: MarcasSolido = { cat: "bloco", grupo: "lt" + s };
    add(caixa3([28.6 * s, Y_BOXER, zm], [3.6, 7.4, 13.6], "aluminio", { cat: "cabecote", pat: aletasDoCabecote }));
    tampaDeValvulas(o, s, zm);
    add(
      caixa3([20.5 * s, Y_BOXER + 7.7, zm], [10, 0.7, 14.2], "preto", lata),
      caixa3([30 * s, Y_BOXER + 5.8, zm], [0.6, 2.6, 14.2], "preto", lata),
    );
  }
}

function tampaDeValvulas({ add, tampa, tampaMat }: ObraBoxer, s: LadoV, zm: number): void {
  // For the small fittings, which belong to neither bank's group.
  const solta: MarcasSolido = { cat: "tampa" };
  const o: MarcasSolido = { cat: "tampa", grupo: "tv" + s };
  // A round bead that softens the cover's edge: the cover spans -6.4 to 4.4 around the crank
  // height, and the beads lie 0.1 inside that.
  const friso = (y: number, mat: string) => add(tubo3([33.5 * s, y, zm - 10.4], [33.5 * s, y, zm + 10.4], 1.4, mat, o));
  const pat = ACABAMENTO[tampa];
  add(caixa3([33.8 * s, Y_BOXER - 1, zm], [1.7, 5.4, 11.6], tampaMat, pat ? { ...o, pat } : o));
  friso(Y_BOXER + 4.3, tampa === "aletada" ? "cromo" : tampaMat);
  friso(Y_BOXER - 6.3, tampaMat);
  if (tampa !== "competicao") {
    // Just clear of the cover's outer face at 35.5, so the wire lies over it.
    const x = 35.7 * s;
    add(tubo3([x, Y_BOXER - 5.6, zm - 1.6], [x, Y_BOXER + 3.8, zm + 1.6], 0.45, "cromo", solta));
  }
  if (tampa === "enrugada" || tampa === "competicao") {
    add(caixa3([35.6 * s, Y_BOXER - 1, zm], [0.3, 1.8, 5.5], "cromo", solta));
  }
  if (tampa === "competicao") {
    const z = zm - 7;
    add(
      cil3([33.8 * s, Y_BOXER + 4.6, z], [33.8 * s, Y_BOXER + 7.6, z], 1.2, "azul", solta),
      cil3([33.8 * s, Y_BOXER + 7.6, z], [30 * s, Y_BOXER + 9, zm - 11], 0.7, "preto", solta),
    );
  }
}
