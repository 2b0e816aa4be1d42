import { previewCarroEmPartes, revelaFoto } from "../../art";
import { CARS, carroCurto } from "../../catalogue";
import { DEGRAUS_DO_CLUBE, plantaDoClube, portasDoClube, VAGAS_POR_FILA } from "../../city";
import { type Build, fmt3 } from "../../core";
import { el, type Filho, K } from "../../platform";
import { escalaTela, VW } from "../../shell";
import { buildNaVaga, type NaVaga, PREDIO, versaoDoCarro } from "./building";
import { caixaNaTela } from "./frame";

/** The longest usual car, scene units: so wide it fills its place. */
const CARRO = 252;
/** Room under the wheels in a car's picture, scene units. */
const SOB_A_RODA = 6;

/** The drawn car of each driver, by what it was drawn from. */
const fotos = new Map<string, { de: string; img: HTMLImageElement }>();

function* foto(p: NaVaga): Generator<void, string> {
  // Working out somebody's car takes as long as drawing a part of it.
  yield;
  const b: Build = buildNaVaga(p);
  yield;
  return yield* previewCarroEmPartes(p.carro, b);
}

/** All cars on one scale; only what is longer than a place gives way. */
function ajusta(img: HTMLImageElement, larga: number): void {
  const e = escalaTela();
  const k = ((larga - 4) / CARRO) * (img.naturalWidth / K);
  img.style.setProperty("--larga", `${Math.round(Math.min(k, larga + 4) * e)}px`);
  const [{ borda, roda }] = DEGRAUS_DO_CLUBE;
  img.style.setProperty("--sobe", `${Math.round((borda - roda - (SOB_A_RODA * (larga - 4)) / CARRO) * e)}px`);
  img.classList.add("chegou");
}

function carroNaVaga(p: NaVaga, larga: number): HTMLImageElement {
  const de = [p.carro, p.pintura, p.bv, p.numero, versaoDoCarro(p.id)].join("|");
  const guardada = fotos.get(p.id);
  if (guardada?.de === de) {
    if (guardada.img.naturalWidth) ajusta(guardada.img, larga);
    return guardada.img;
  }
  const img = el("img", { alt: "", draggable: "false", onload: () => ajusta(img, larga) });
  fotos.set(p.id, { de, img });
  revelaFoto(img, () => foto(p));
  return img;
}

function sobre(p: NaVaga): string {
  if (p.eu) return "Você";
  const partes = [p.nivel && `Nível ${p.nivel}`, p.et && `${fmt3(p.et)} s`].filter(Boolean);
  return partes.join(" · ") || carroCurto(p.carro);
}

/** How much of a place is floor, %: the names stand on the front below it. */
function chao(i: number): string {
  const { fundo, borda, fim } = DEGRAUS_DO_CLUBE[Math.floor(i / VAGAS_POR_FILA)];
  return `${((100 * (borda - fundo)) / (fim - fundo)).toFixed(2)}%`;
}

/** One place for each driver, with his car in it. */
export function vagasDoClube(): Filho {
  const { vagas: areas } = plantaDoClube(VW, portasDoClube());
  for (const id of fotos.keys()) if (!PREDIO.pilotos.some((p) => p.id === id)) fotos.delete(id);
  return PREDIO.pilotos.map((p, i) =>
    el(
      "li",
      {
        class: p.eu ? "clube-vaga eu" : "clube-vaga",
        title: CARS[p.carro].nome,
        style: caixaNaTela(areas[i]),
        translate: "no",
      },
      el("span", { class: "clube-carro", style: { "--chao": chao(i) } }, carroNaVaga(p, areas[i].w)),
      el(
        "b",
        null,
        p.sigla && el("span", null, `[${p.sigla}]\u00a0`),
        el("span", { class: "clube-apelido" }, p.apelido),
        el("span", null, `\u00a0#${p.numero}`),
      ),
      el("small", { translate: "yes" }, sobre(p)),
    ),
  );
}
