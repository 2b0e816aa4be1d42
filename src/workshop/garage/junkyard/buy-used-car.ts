/*
 * Sells the scrapyard's cars. comprarUsado checks that the model is available and the garage has
 * room, then asks; on confirmation levaCarroUsado pays, copies the offer into the garage and marks
 * it sold. The purchase repeats the checks it depends on, so it doesn't rely on what was true when
 * the dialog opened. The remaining functions supply words for the dialog and the yard's cards.
 */
import { nomeDaTinta } from "../../../art";
import { CARS, part, rotuloFamilia } from "../../../catalogue";
import { arredonda, ganchos, S, brl } from "../../../core";
import { el } from "../../../platform";
import { avisoPersonagem } from "../../portraits/portrait-notice";
import { pagar, salvar, tuneOf, type Unidade, vagasGaragem } from "../../../save";
import { modal, toast } from "../../../shell";
import { depoisDaCompra, entraNaGaragem, ganhaRodas, notaDeUso, registraCompraCarro } from "../car-purchase";
import { estadoCarro } from "../car-value";
import { FALTAS, textoFalta } from "../missing-items";
import { semVagaGaragem } from "../slots/buy-slot";
import type { CarroUsado } from "./offers";
import { carroLiberado } from "./used-cars";
import { enumera, frase } from "../../../i18n";

export const garagemCheia = (): boolean => S.owned.length >= vagasGaragem();

/**
 * Looks at own keys only, so an inherited name such as "constructor" isn't mistaken for an item;
 * an unknown key is shown as it is.
 */
export const nomeDaFalta = (k: string): string => (Object.hasOwn(FALTAS, k) ? FALTAS[k].nome : k);

/** What somebody put into a used car. */
export function resumoUsado({ id, b, falta, swap }: CarroUsado): string[] {
  // Steel wheels aren't worth a mention, and missing ones can't be listed as an extra.
  const roda = b.roda === "aco" || falta.includes("roda") ? null : part("roda", b.roda);
  return [
    swap && `motor ${rotuloFamilia(id, b)} (swap)`,
    b.comando !== "serie" && part("comando", b.comando)?.nome,
    roda && `rodas ${roda.nome}`,
  ].filter((texto) => typeof texto === "string");
}

/** Pays a used car and takes it home as it stands. Null when it is sold, or nothing could be paid. */
export function levaCarroUsado(oferta: CarroUsado): Unidade | null {
  // Payment stands last because it takes the money: a sold car or a full garage must stop the
  // purchase before it.
  if (oferta.vendido || garagemCheia() || !pagar(oferta.preco)) return null;
  // A deep copy, since the offer stays in the yard: wear or changes in the garage must not reach
  // it.
  const { b, cond, falta, quebrado } = structuredClone(oferta);
  // The car gets an id of its own here, and everything kept by car from now on goes under that id,
  // not the model's.
  const id = entraNaGaragem(oferta.id, Object.assign(b, { falta }));
  S.cond[id] = cond;
  if (quebrado) S.quebrado[id] = quebrado;
  // Needs the wear and breakage stored just above, because estadoCarro is given only the id and
  // the build. A value that came with the offer is kept.
  b.estado ??= arredonda(estadoCarro(id, b), 3);
  registraCompraCarro(id, oferta.preco);
  tuneOf(id);
  ganhaRodas(b.roda);
  // Marks the offer itself, not the copy, so a second confirmation returns null.
  oferta.vendido = true;
  S.cur = id;
  S.flags["usado"] = true;
  salvar();
  return id;
}

function corpoDaCompra(oferta: CarroUsado, fala: string): HTMLElement {
  const { preco, km, b, falta, quebrado } = oferta;
  const aviso = (tom: string, titulo: string, texto: string): HTMLElement =>
    el(
      "div",
      { class: `aviso ${tom}` },
      el("span", { class: `chip ${tom}` }, titulo),
      el("span", { class: "linha-txt" }, texto),
    );
  return el(
    "div",
    { class: "pilha" },
    avisoPersonagem("giovani", "Giovani", `“${fala}”`),
    el("p", null, `${brl(preco)} · ${km} mil km · ${nomeDaTinta(b.paint)}.`),
    falta.length
      ? aviso("al", "Falta", `${enumera(falta.map(nomeDaFalta))}. Você monta na Oficina antes de andar.`)
      : aviso("ok", "Completo", "Liga e anda, mas as peças vêm gastas."),
    quebrado && aviso("pe", "Motor", `${quebrado.motivo} Retífica ≈ ${brl(quebrado.custo)}.`),
    notaDeUso(),
  );
}

/** Asks before a used car is bought; `fala`: what Giovani says of it. */
export function comprarUsado(oferta: CarroUsado, fala: string): void {
  const { nome } = CARS[oferta.id];
  if (!carroLiberado(oferta.id)) {
    toast(`O ${nome} ainda não está à venda.`, "pe");
    return;
  }
  if (garagemCheia()) {
    semVagaGaragem();
    return;
  }
  const leva = (): void => {
    const id = levaCarroUsado(oferta);
    // When nothing was bought, no progress event or success notice follows.
    if (!id) return;
    const falta = textoFalta(id);
    ganchos.progresso?.("carro", {});
    toast(`${nome} na garagem${falta && `. ${falta}: monte na Oficina.`}`, "ok");
    depoisDaCompra("desmanche", { aba: "carros" });
  };
  modal(frase("Levar o {0} {1}?", nome, oferta.ano), corpoDaCompra(oferta, fala), [
    { t: "Cancelar" },
    { t: "Pagar", valor: brl(oferta.preco), pri: true, fn: leva },
  ]);
}
