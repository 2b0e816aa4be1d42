/*
 * Draws ignition coils in three layouts: a row on the slope of the cover, one for each cylinder,
 * or a single pack behind the head. Each layout goes through the cylinders by index, and that
 * index ties a coil or tower to its plug. Where a rubber boot is used, cachimbo both draws it and
 * returns the point at which the lead must end, so it is called before the lead is made.
 */
import {
  type Caixa3,
  caixa3,
  cil3,
  curva3,
  esf3,
  type MarcasSolido,
  type Padrao3,
  type Ponto3,
  type TrocaMat,
  vA,
} from "../../../renderer";
import { espalha } from "../../engine-build";
import { rampaOhc } from "../covers/ridged-cover";
import { VALE } from "../covers/valley-cover";
import type { ObraLinha } from "../inline-build";
import { CABO, cachimbo, corDoCabo, IGN, velaDe } from "./plugs";

const BOBINA: MarcasSolido = { ...IGN, grupo: "bobina" };

const ETIQUETA: TrocaMat = { mat: "aluminio" };
const etiqueta: Padrao3 = (h) => (h.face === 1 && Math.abs(h.l[0]) < 1.4 && Math.abs(h.l[2]) < 1.2 ? ETIQUETA : 0);

/** Coils in a row on a black plate, on the slope of the cover above the plugs. */
export function bobinasNaRampa(o: ObraLinha): void {
  const { add, L, ncil, sv } = o;
  const cor = corDoCabo(o);
  const r = rampaOhc(o, sv);
  // The plate and the coils take the slope's directions as their own axes, so their half sizes and
  // the face tests in the patterns are measured along the slope and not along the engine.
  const ax: Caixa3["ax"] = [r.u, r.n, [0, 0, 1]];
  const [hx, hz, meio] = [r.comp / 2 - 0.7, 0.6 * L, 0.14 * L];
  const borda: Padrao3 = (h) => (h.face === 1 && (Math.abs(h.l[0]) > hx - 0.6 || Math.abs(h.l[2]) > hz - 0.6) ? 1 : 0);
  add(caixa3(r.em(0.52, 0.3, meio), [hx, 0.3, hz], "preto", { ...IGN, grupo: "placaBob", ax, pat: borda }));
  // The coils share out the plate, 2.5 in from its ends, and need not stand level with their
  // plugs. The bend of each lead makes up for this: it moves 0.4 of the way from the plug towards
  // the coil along z.
  espalha(ncil, meio - hz + 2.5, meio + hz - 2.5).forEach((z, i) => {
    const vela = velaDe(o, i);
    const sai = r.em(1.02, 0.9, z);
    const ponta = cachimbo(o, vela);
    add(
      caixa3(r.em(0.56, 1.55, z), [2.2, 0.95, 1.95], "plastico", { ...BOBINA, bob: i, ax, pat: etiqueta }),
      caixa3(r.em(0.2, 1.3, z), [0.65, 0.7, 1.1], cor === "preto" ? "vermelho" : cor, { ...BOBINA, ax }),
      cil3(r.em(0.86, 1.4, z), sai, 0.9, "preto", BOBINA),
      curva3([sai, vA(ponta, [1.4 * sv, 1.8, 0.4 * (z - vela[2])]), ponta], 0.6, cor, CABO, 3),
    );
  });
}

/** A coil for each cylinder, over its plug or beside the head. */
export function bobinasPorCilindro(o: ObraLinha): void {
  const { add, F, ncil, dohc, L, hw, topo, sv } = o;
  for (let i = 0; i < ncil; i++) {
    if (F.tampaVale) bobinaNoVale(o, i);
    else if (dohc) bobinaNaVela(o, i);
    else bobinaAoLado(o, i);
  }
  // The bar that carries the coils of bobinaAoLado. Its top, topo + 2.2 + 0.6, meets their
  // underside at topo + 6 - 3.2.
  if (!dohc) add(caixa3([sv * (hw + 5), topo + 2.2, 0], [1, 0.6, L - 4], "aluminio", IGN));
}

const bordaDaBobina: Padrao3 = (h) => (h.face === 1 && (Math.abs(h.l[0]) > 1.9 || Math.abs(h.l[2]) > 1.7) ? 1 : 0);

function bobinaNoVale(o: ObraLinha, i: number): void {
  const { add, topo, ladoE } = o;
  const z = o.zc(i);
  // The last 1.3 is the coil's half height, so the coil rests on the floor of the valley.
  const y = topo + VALE.fundo + 1.3;
  add(
    caixa3([0.4 * ladoE, y, z], [2.5, 1.3, 2.3], "plastico", { ...BOBINA, bob: i, pat: bordaDaBobina }),
    caixa3([-2.7 * ladoE, y + 0.3, z], [0.8, 0.8, 1.3], corDoCabo(o), { ...IGN, grupo: "bobinaConector" }),
    esf3([2 * ladoE, y + 1.3, z + 1.2], 0.55, "cromo", { ...IGN, grupo: "bobinaParafuso" }),
  );
}

function bobinaNaVela(o: ObraLinha, i: number): void {
  const { add, topo, xe } = o;
  const z = o.zc(i);
  // Follows the two plug heights in velaDe, 4.4 and 6.8: with a half height of 1.9 the coil's
  // underside ends 0.1 below the plug point in both cases. A change there has to be repeated here.
  const y = topo + (xe ? 6.2 : 8.6);
  add(
    caixa3([0, y, z], [2.2, 1.9, 2.6], "preto", IGN),
    caixa3([0, y + 2.2, z], [2.4, 0.5, 2.8], corDoCabo(o), { ...IGN, bob: i }),
  );
}

function bobinaAoLado(o: ObraLinha, i: number): void {
  const { add, hw, topo, sv } = o;
  const [x, y, z] = [sv * (hw + 5), topo + 6, o.zc(i)];
  const cor = corDoCabo(o);
  // Starts inside the coil, 0.2 above its underside, so the open end of the lead stays hidden.
  const de: Ponto3 = [x - sv, y - 3, z];
  const vela = velaDe(o, i);
  add(
    caixa3([x, y, z], [2, 3.2, 2.4], "preto", IGN),
    caixa3([x, y + 3.4, z], [2.1, 0.4, 2.5], cor, { ...IGN, bob: i }),
    curva3([de, [sv * (hw + 2.4), topo - 0.2, z], vela], 0.7, cor, IGN, 2),
  );
}

/** One coil pack at the flywheel end of the head; its leads run forward along the plugs. */
export function blocoDeBobinas(o: ObraLinha): void {
  const { add, L, hw, topo, ncil, sv } = o;
  const cor = corDoCabo(o);
  const [x, z] = [sv * (hw - 1.6), -L - 2.6];
  add(
    caixa3([x, topo - 0.8, z + 0.6], [2.8, 0.6, 2.2], "aluminioF", IGN),
    caixa3([x, topo + 1.6, z], [2.6, 1.9, 2.2], "preto", IGN),
  );
  for (let i = 0; i < ncil; i++) {
    // Towers 1.2 apart, centred on the pack: four cylinders give offsets of -1.8, -0.6, 0.6 and
    // 1.8.
    const torre: Ponto3 = [x + 1.2 * (i - (ncil - 1) / 2), topo + 3.5, z];
    const alto = vA(torre, [0, 1.5, 0]);
    const alvo: Ponto3 = [sv * (hw + 0.3), topo - 1.6, o.zc(i)];
    const ponta = cachimbo(o, alvo, 0.8);
    // Each lead runs 0.25 higher and 0.25 further out than the one before, which keeps them apart
    // along the head.
    const y = topo + 0.9 + 0.25 * i;
    const fio: Ponto3[] = [
      alto,
      vA(alto, [0.8 * sv, 1.2, 1.4]),
      [sv * (hw + 2 + 0.25 * i), y + 1, -L + 1.5],
      [sv * (hw + 2 + 0.25 * i), y, Math.max(-L + 3, alvo[2] - 2.4)],
      ponta,
    ];
    add(cil3(torre, alto, 0.75, "preto", BOBINA), curva3(fio, 0.6, cor, CABO, 3));
  }
}
