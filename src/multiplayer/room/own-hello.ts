import { type Oi, VISUAL_MAX } from "../../contract";
import { linha, modeloDe, RQ_CONFIG, S } from "../../core";
import { carroPronto } from "../../art";
import { CARS } from "../../catalogue";
import { apelido, buildDoResumo, etValido, limpaApelido, limpaNumero, meuEt, numero, resumoBuild } from "../../online";
import { buildOf, tuneOf, ultimaPuxada } from "../../save";
import { peakPower } from "../../sim";
import type { EstadoRacha, Oponente } from "../live/state";
import { PROTO, PROTO_MIN } from "../live/versions";

/** Power of the current car by its last dyno pull, or worked out; null when neither tells. */
export function meuCv(): number | null {
  try {
    const puxada = ultimaPuxada();
    const cv = puxada?.length
      ? Math.max(...puxada.map((p) => p.cv))
      : peakPower(S.cur, buildOf(S.cur), tuneOf(S.cur)).cv;
    return Math.round(cv) || null;
  } catch {
    return null;
  }
}

/** How the player and the current car introduce themselves. */
export function meuOi(local: EstadoRacha["sala"]["local"]): Oi {
  const b = buildOf(S.cur);
  const { visual } = S.piloto;
  const cabe = !!visual && JSON.stringify(visual).length < VISUAL_MAX;
  return {
    apelido: apelido(),
    numero: numero(),
    carro: modeloDe(S.cur),
    pintura: b.paint,
    build: resumoBuild(S.cur, b),
    et: meuEt(local),
    ver: (RQ_CONFIG.versao ?? "").slice(0, 12),
    pr: PROTO,
    min: PROTO_MIN,
    cv: meuCv(),
    ...(cabe && { visual: { ...visual } }),
  };
}

/** A car that this game can't draw is seen as the most common one. */
const carroDe = (modelo: unknown): string =>
  typeof modelo === "string" && linha(CARS, modelo) && carroPronto(modelo) ? modelo : "fernao";

type Lido = Pick<Oponente, "apelido" | "numero" | "carro" | "b" | "cv" | "visual" | "et" | "ver">;

/** Another driver's introduction, as far as this game knows what it says. */
export function leOi(oi: Oi): Lido {
  const carro = carroDe(oi.carro);
  const nome = limpaApelido(oi.apelido);
  const num = limpaNumero(oi.numero);
  const { visual, ver, cv } = oi;
  return {
    apelido: nome,
    numero: num,
    carro,
    b: buildDoResumo(carro, oi.build, oi.pintura, num, nome),
    cv: cv && Number.isFinite(cv) ? Math.trunc(cv) : null,
    visual: visual && typeof visual === "object" ? visual : null,
    et: etValido(oi.et),
    ver: ver && /^[\d.]{1,12}$/.test(ver) ? ver : null,
  };
}

/** Who is in the room but hasn't introduced himself. */
export function leMarca(marca: object): Pick<Oponente, "apelido" | "numero" | "carro"> {
  const { apelido, numero, carro } = marca as Record<string, unknown>;
  return { apelido: limpaApelido(apelido), numero: limpaNumero(numero), carro: carroDe(carro) };
}
