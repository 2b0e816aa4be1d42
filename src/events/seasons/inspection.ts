import { CV_MAX_201, categoriaDe, nomeCategoria } from "../../rules";
import { cvLimite, podeCorrer201 } from "../../race";
import { deUmaVez, milhar, S, RQErro, fmt2 } from "../../core";
import { jaOuDepois } from "../../dyno";
import { buildOf, tuneOf } from "../../save";
import { modal } from "../../shell";
import { impedeCorrer, listaFaltaSeg, segDoCarroEmPartes, type VistoriaSeg } from "../../workshop";
import type { EventoGc } from "./season-record";
import { type CatGc, classeGc } from "./season-tables";

export interface ItemDaVistoria {
  item: string;
  ok: boolean;
  txt: string;
  /** Where the workshop has what is missing. */
  cat?: string;
}

function categoria(cat: CatGc, id: string): ItemDaVistoria {
  const { nome, cods } = classeGc(cat);
  const cod = categoriaDe(id, buildOf(id), tuneOf(id))?.cod;
  const ok = !!cod && cods.includes(cod);
  const txt = ok
    ? `${cod} · ${nomeCategoria(cod)}: vale na ${nome}.`
    : `O carro está na ${cod ?? "categoria nenhuma"}; a ${nome} pede ${cods.join(" ou ")}.`;
  return { item: "Categoria", ok, txt };
}

function pronto(id: string): ItemDaVistoria {
  const motivo = impedeCorrer(id);
  return { item: "Carro pronto", ok: !motivo, txt: motivo ?? "Motor, câmbio, rodas e pneus no lugar." };
}

function distancia(cat: CatGc, dist: number, id: string): ItemDaVistoria {
  const cv = milhar(cvLimite(id));
  const ok = dist === 402 || podeCorrer201(id);
  const txt = ok
    ? `${cv} cv: corre nos ${dist} m.`
    : `${cv} cv: acima de ${milhar(CV_MAX_201)} cv o carro só corre nos 402 m, e a ${classeGc(cat).nome} corre nos 201 m.`;
  return { item: "Distância", ok, txt };
}

function* previsto(cat: CatGc, dist: number, id: string): Generator<void, Pick<VistoriaSeg, "et" | "falta">> {
  try {
    return yield* segDoCarroEmPartes(id, buildOf(id), tuneOf(id), dist, classeGc(cat).pro && "completo");
  } catch (e) {
    // Nobody stays outside for a prediction that failed.
    RQErro.relatar(e, "campeonatos: vistoria de segurança");
    return { et: 0, falta: [] };
  }
}

function* seguranca(cat: CatGc, dist: number, id: string): Generator<void, ItemDaVistoria> {
  const { et, falta } = yield* previsto(cat, dist, id);
  const txt = falta.length
    ? `Para ${fmt2(et)} s nos ${dist} m faltam: ${listaFaltaSeg(falta)}.`
    : `Itens obrigatórios para o tempo previsto (${et ? `${fmt2(et)} s` : "—"}) no lugar.`;
  return { item: "Segurança", ok: !falta.length, txt, ...(falta.length > 0 && { cat: falta[0].cat }) };
}

/** The technical inspection of a car, in parts: it asks for a predicted run. */
export function* vistoriaEmPartes(cat: CatGc, dist: number, id = S.cur): Generator<void, ItemDaVistoria[]> {
  return [categoria(cat, id), pronto(id), distancia(cat, dist, id), yield* seguranca(cat, dist, id)];
}

export const vistoriaGc = (...o: Parameters<typeof vistoriaEmPartes>): ItemDaVistoria[] =>
  deUmaVez(vistoriaEmPartes(...o));

/** The same for the current car, when it is known; else undefined, and `pronto` is called once it is. */
export function vistoriaAgora(
  { cat, dist }: Pick<EventoGc, "cat" | "dist">,
  pronto?: () => void,
): ItemDaVistoria[] | undefined {
  const { cur } = S;
  const carro = JSON.stringify([cat, dist, cur, impedeCorrer(cur), buildOf(cur), tuneOf(cur)]);
  return jaOuDepois(`gc|${carro}`, () => vistoriaEmPartes(cat, dist, cur), pronto);
}

/** Why the current car may not run in the event; undefined when it may. */
export const falhaNaVistoria = ({ cat, dist }: EventoGc): string | undefined =>
  vistoriaGc(cat, dist).find(({ ok }) => !ok)?.txt;

/** The current car may not run: says why and offers `saida`, so that nobody is stuck in the event. */
export function foraDoEventoGc(ev: EventoGc, saida?: string, fnSaida?: () => void): boolean {
  const motivo = falhaNaVistoria(ev);
  if (!motivo) return false;
  modal("Fora do regulamento", `${motivo} Acerte o carro na Oficina para correr.`, [
    { t: "Voltar", pri: true },
    ...(saida ? [{ t: saida, fn: fnSaida }] : []),
  ]);
  return true;
}
