/*
 * Adds the extras around a diesel engine: a fuel filter in every case, and a water-methanol kit
 * and an electronic module if the build has them. Whether a usable bay exists decides the placing:
 * with one, parts are put at bay positions converted to engine coordinates; without one, filter
 * and module hang on brackets behind the engine. Hoses and harness run to the connection points
 * that the caller supplies, and are left out where a point is missing.
 */
import type { Build } from "../../../core";
import { type Arranjo3, baiaNoMotor } from "../../bay/placement";
import {
  anodDe,
  caixa3,
  cil3,
  curva3,
  type MarcasSolido,
  padDentes,
  type Padrao3,
  type Ponto3,
  tubo3,
  vA,
} from "../../renderer";
import type { Junta3 } from "../engine-build";
import { padConduite } from "../injection-extras";
import { marcaDz } from "./diesel-parts";

export interface LugarAcessoriosDz {
  /** Side of the pump. */
  s: -1 | 1;
  /**
   * The engine's rear end lies at `-L`.
   */
  L: number;
  /** The engine's half width: the filter stands beside it where there is no bay. */
  hw: number;
  /** Where the filter feeds, the intake mouth, the rail's sensor. */
  alimenta?: Ponto3;
  /**
   * Without it no water-methanol kit is drawn, even if the build has one.
   */
  boca?: Ponto3;
  /**
   * Without it the module has no harness.
   */
  sensor?: Ponto3;
}

/** Fuel filter, water-methanol kit and diesel module. */
export function acessoriosDiesel3(add: Junta3, id: string, b: Build, arr: Arranjo3 | null, o: LugarAcessoriosDz): void {
  // Null without an arrangement, or when `transv` or `tras` is set; each placement below then
  // takes its fallback.
  const baia = arr && !arr.transv && !arr.tras ? baiaNoMotor(id, arr) : null;
  const { s, L } = o;
  // Off the bay, the filter stands 6.5 outside the engine's flank and 4.5 behind its end: `hw` of
  // 10 and `s` of -1 give x = -16.5.
  const filtro: Ponto3 = baia
    ? baia.noMotor([s * (baia.g ? 21 : 12), 5, baia.Zt + 3.6])
    : [s * (o.hw + 6.5), 4, -L - 4.5];
  filtroDiesel(add, filtro, s, o.alimenta);
  // Without a firewall both hang on the engine's rear end.
  if (!baia) add(tubo3(vA(filtro, [0, -0.4, -1]), [s * (o.hw - 3), 3.4, -L + 0.5], 0.8, "ferro", marcaDz("filtroDz")));

  // Unknown or unset values count as no nozzles.
  const quantos = b.aguaMet === "am1" ? 1 : b.aguaMet === "am2" ? 2 : 0;
  if (quantos && o.boca) {
    // The nozzles come first because the lines need their tips. With a bay these lead to the
    // tank's pump; otherwise each gets a short loose line.
    const pontas = bicosAguaMet(add, o.boca, quantos);
    if (baia) tanqueAguaMet(add, baia.noMotor([baia.X - 17, -8, baia.Zf - 22]), pontas);
    else for (const e of pontas) linhaAgua(add, [e, vA(e, [2 * s, 3, 2]), vA(e, [6 * s, -2, 5])], 2);
  }

  if (b.modDiesel && b.modDiesel !== "nao") {
    // On the other side from the filter, hence the minus sign.
    const m: Ponto3 = baia ? baia.noMotor([-10 * s, 1, baia.Zt + 1.6]) : [-5 * s, 2, -L - 6];
    modulo(add, m, b.modDiesel, o.sensor);
    // The bracket bridges the gap between the engine's end and the module, reaching 0.1 into both.
    if (!baia) add(caixa3([m[0], m[1], -L - 2.4], [1.4, 0.5, 2.5], "ferro", { cat: "modDiesel", grupo: "caixaMd" }));
  }
}

/**
 * The cylinder is drawn from the top down, so this band sits near the upper end.
 */
const cintaDoFiltro: Padrao3 = (h) => (!h.cap && h.y > 0.1 && h.y < 0.2 ? -2 : 0);
/**
 * The darker water fills the lower 45% of the bowl.
 */
const aguaNoCopo: Padrao3 = (h) => (!h.cap && h.y > 0.55 ? -1 : 0);

/** Filter with its water bowl, and the hose to the pump. */
function filtroDiesel(add: Junta3, F: Ponto3, s: -1 | 1, alimenta?: Ponto3): void {
  // Filter and bowl carry separate marks.
  const m = marcaDz("filtroDz");
  const copo = marcaDz("copoDz");
  const pe = (de: number, ate: number, r: number, mat: string, o: MarcasSolido) =>
    add(cil3(vA(F, [0, de, 0]), vA(F, [0, ate, 0]), r, mat, o));
  add(caixa3(vA(F, [0, -2.4, -3]), [2.4, 3.4, 0.45], "ferro", m), caixa3(F, [2.8, 0.85, 2.8], "aluminioF", m));
  pe(0.85, 2.3, 1.25, "preto", m);
  pe(-0.85, -6.6, 2.75, "branco", { ...m, pat: cintaDoFiltro });
  pe(-6.6, -9.2, 2.35, "#9cc7d6", { ...copo, pat: aguaNoCopo });
  pe(-9.2, -10, 0.8, "amarelo", copo);
  if (!alimenta) return;
  const sai = vA(F, [2.4 * s, 0, 1.6]);
  // The hose comes in from outboard and a little above, after covering 70% of the distance along
  // z.
  const chega: Ponto3 = [alimenta[0] + 3.5 * s, alimenta[1] + 1, F[2] + 0.7 * (alimenta[2] - F[2])];
  add(curva3([sai, vA(sai, [2.5 * s, -3, 6]), chega, alimenta], 0.8, "borracha", m, 3));
}

const linhaAgua = (add: Junta3, pontos: readonly Ponto3[], passos: number): void =>
  add(curva3(pontos, 0.5, "sil:#2f7fd6", { cat: "aguaMet" }, passos));

/** Nozzles on the intake mouth; returns where their lines end. */
function bicosAguaMet(add: Junta3, boca: Ponto3, n: number): Ponto3[] {
  const m: MarcasSolido = { cat: "aguaMet", grupo: "bicoAm" };
  return Array.from({ length: n }, (_, k) => {
    // Centres the row on the mouth: one nozzle sits at 0, two at -1.3 and 1.3, the second 0.5
    // further along z.
    const q = vA(boca, [(k - (n - 1) / 2) * 2.6, 3.1, 2.4 + 0.5 * k]);
    const ponta = vA(q, [0, 1.5, 0]);
    add(
      cil3(vA(q, [0, -1.3, 0]), vA(q, [0, 0.8, 0]), 0.75, "latao", m),
      cil3(vA(q, [0, 0.8, 0]), ponta, 1, anodDe("azul"), m),
    );
    // The top of the cap, where the line plugs in.
    return ponta;
  });
}

const nivelNoTanque: Padrao3 = (h) => {
  if (h.face === 1) return 0;
  const acima = h.l[1] - 1.8;
  return Math.abs(acima) < 0.35 ? -2 : acima < 0 ? -1 : 0;
};

function tanqueAguaMet(add: Junta3, t: Ponto3, pontas: readonly Ponto3[]): void {
  const cat = "aguaMet";
  const m: MarcasSolido = { cat, grupo: "reservAm" };
  const b: MarcasSolido = { cat, grupo: "bombaAm" };
  // The pump hangs beside and below the tank, and the supply pipe and the lines both refer to this
  // point.
  const bomba = vA(t, [-7, -3, 1]);
  add(
    caixa3(t, [4.6, 6.5, 5.2], "#a9d8ee", { ...m, pat: nivelNoTanque }),
    cil3(vA(t, [0, 6.5, 0]), vA(t, [0, 8.1, 0]), 2, "azul", { ...m, pat: padDentes(8, 1) }),
    cil3(vA(bomba, [0, 0, -2.2]), vA(bomba, [0, 0, 2.2]), 1.7, "preto", b),
    cil3(vA(bomba, [0, 0, 2.2]), vA(bomba, [0, 0, 3]), 0.9, "latao", b),
    tubo3(vA(t, [-4.6, -4, 1]), bomba, 0.5, "sil:#2f7fd6", { cat }),
  );
  const sai = vA(bomba, [0, 1.2, 2.6]);
  pontas.forEach((e, k) => {
    const longe: Ponto3 = [bomba[0] - 6, bomba[1] + 9, bomba[2] + 0.4 * (e[2] - bomba[2])];
    // The `k` lifts each further line by 1, which keeps two neighbours apart above the nozzles.
    const perto: Ponto3 = [bomba[0] + 0.75 * (e[0] - bomba[0]), e[1] + 5 + k, e[2] + 2];
    linhaAgua(add, [sai, longe, perto, e], 3);
  });
}

/**
 * Label colours; other modules, `mdp` included, fall back to red.
 */
const PLACA: ReadonlyMap<string, string> = new Map([
  ["md1", "amarelo"],
  ["md2", "laranja"],
]);

function modulo(add: Junta3, M: Ponto3, qual: string, sensor?: Ponto3): void {
  const cat = "modDiesel";
  const m: MarcasSolido = { cat, grupo: "caixaMd" };
  add(
    caixa3(M, [3.6, 2.4, 1.2], qual === "mdp" ? anodDe("grafite") : "preto", m),
    caixa3(vA(M, [0, 0.7, 1.26]), [2.4, 0.55, 0.08], PLACA.get(qual) ?? "vermelho", m),
    caixa3(vA(M, [0, -3, 0.2]), [2.3, 0.6, 0.9], "plastico", m),
  );
  if (!sensor) return;
  // The harness droops 6 below the module before it climbs to the sensor and enters from above and
  // behind.
  const meio: Ponto3 = [M[0] + 0.35 * (sensor[0] - M[0]), M[1] - 6, M[2] + 6];
  const chicote = [vA(M, [0, -3.5, 0.6]), meio, vA(sensor, [0, 3.5, -4]), sensor];
  add(curva3(chicote, 0.6, "plastico", { cat, grupo: "chicoteMd", pat: padConduite(12) }, 3));
}
