import { previewCarroEmPartes, revelaFoto } from "../../art";
import { type Build, S } from "../../core";
import { buildDoResumo } from "../../online";
import { el } from "../../platform";
import { buildOf } from "../../save";
import type { Piloto } from "../group/state";

/** The drawn car of each driver, by what it was drawn from. */
const fotos = new Map<string, { de: string; img: HTMLImageElement }>();

const buildDe = (p: Piloto): Build =>
  p.eu ? buildOf(S.cur) : buildDoResumo(p.carro!, p.build, p.pintura, p.numero, p.apelido);

function* foto(p: Piloto): Generator<void, string> {
  // Working out somebody's car takes as long as drawing a part of it.
  yield;
  const b = buildDe(p);
  yield;
  return yield* previewCarroEmPartes(p.eu ? S.cur : p.carro!, b);
}

/** Picture of a driver's car; it appears once it is drawn. */
export function fotoCarro(p: Piloto): HTMLImageElement {
  const de = JSON.stringify(p.eu ? buildOf(S.cur) : [p.carro, p.build, p.pintura, p.numero]);
  const guardada = fotos.get(p.id);
  if (guardada?.de === de) return guardada.img;
  const img = el("img", { alt: "", draggable: "false", onload: () => img.classList.add("chegou") });
  fotos.set(p.id, { de, img });
  revelaFoto(img, () => foto(p));
  return img;
}

/** Keeps only the cars of who is still here. */
export function esqueceFotos(pilotos: readonly Piloto[]): void {
  const ids = new Set(pilotos.map((p) => p.id));
  for (const id of fotos.keys()) if (!ids.has(id)) fotos.delete(id);
}
