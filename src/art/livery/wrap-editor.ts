/*
 * Builds the box for editing a car's wrap: a preview, a row of tabs and the contents of the open
 * tab, or a hint about the visual kit when ehPrep turns the build down. Each drawing of the editor
 * begins with one Edicao from abreEdicao, which hands the parts their car, their layers and the
 * way to change them. What is open lives in PLOT_UI, outside the elements, so the handlers change
 * PLOT_UI or the build first and then have everything drawn again.
 */
import { buildOf, salvar } from "../../save";
import { el, type Filho } from "../../platform";
import { CARS } from "../../catalogue";
import { temJanela, abrir, refresh, segmentado, toast } from "../../shell";
import { ehPrep } from "../car/body-key";
import { fotoNaLoja } from "../car-photo";
import { previewCarroEmPartes } from "../previews";
import { previewLadoLaEmPartes } from "./far-side";
import { aplicaModeloPlot, MODELOS_PRONTOS } from "./ready-designs";
import { apagaSlotPlot, aplicaSlotPlot, guardaSlotPlot, type SlotPlot, slotsPlot } from "./saved-designs";
import { abreEdicao, botaoPlot, type Edicao, PLOT_UI, toca } from "./wrap-edit";
import { controlesDaCamada } from "./wrap-layer-controls";
import { listaDeCamadas } from "./wrap-layer-list";
import { LADOS_PLOT, PLOT_MAX } from "./wrap-tables";

const DICA_DO_LADO = {
  ca: "O lado que aparece na pista.",
  la: "O outro lado do carro (o motorista).",
} as const;

/**
 * The side shown is a matter of view only: switching it writes PLOT_UI and leaves each layer's own
 * side as it is.
 */
function previa({ id, b }: Edicao): HTMLElement {
  const { lado } = PLOT_UI;
  const { ca, la } = LADOS_PLOT;
  // The painter goes along as a function, picked by side, because the far side has a preview
  // routine of its own.
  const foto = fotoNaLoja(b, lado, () => (lado === "la" ? previewLadoLaEmPartes(id, b) : previewCarroEmPartes(id, b)));
  foto.alt = `Prévia da plotagem (${LADOS_PLOT[lado].toLowerCase()})`;
  return el(
    "div",
    { class: "plot-previa" },
    foto,
    el(
      "div",
      { class: "plot-lado" },
      segmentado([["ca", ca] as const, ["la", la] as const], lado, (l) => {
        PLOT_UI.lado = l;
        refresh();
      }),
      el("small", { class: "mut" }, DICA_DO_LADO[lado]),
    ),
  );
}

function abas({ camadas }: Edicao): HTMLElement {
  const nomes = {
    camadas: `Camadas (${camadas.length}/${PLOT_MAX})`,
    modelos: "Modelos prontos",
    slots: "Meus desenhos",
  } as const;
  return segmentado(Object.entries(nomes) as [keyof typeof nomes, string][], PLOT_UI.aba, (aba) => {
    // The menu of new layers is closed as well, or it would still stand open on coming back to the
    // layers.
    Object.assign(PLOT_UI, { aba, add: false });
    refresh();
  });
}

/** Back to the layers after another design came onto the car. */
function mostraDesenho(aviso: string): void {
  // The old index belonged to the design that was replaced, so the selection returns to the first
  // layer.
  Object.assign(PLOT_UI, { sel: 0, aba: "camadas" });
  toca("ok");
  toast(aviso, "ok");
  refresh();
}

/**
 * A ready design is followed by a save here, whereas starting from zero goes through muda, which
 * saves and redraws by itself. Emptying the copies stores a wrap whose cam is an empty list;
 * camadasDe reads that as no layers, while a build without a wrap would get the classic pattern.
 */
function abaModelos({ id, b, muda }: Edicao): Filho {
  const aplica = (mod: string, nome: string): void => {
    if (!aplicaModeloPlot(id, b, mod)) return;
    salvar();
    mostraDesenho(`Modelo ${nome} aplicado`);
  };
  return [
    el(
      "p",
      { class: "mut" },
      "Um modelo troca todas as camadas por um desenho pronto, nas cores que combinam com a pintura. Depois é só mexer.",
    ),
    el(
      "div",
      { class: "plot-menu" },
      MODELOS_PRONTOS.map(({ id: mod, nome }) => botaoPlot(nome, () => aplica(mod, nome))),
    ),
    botaoPlot("Começar do zero (sem camadas)", () => muda((cam) => cam.splice(0))),
  ];
}

/**
 * One storage space, full or vacant. Spaces count from 0 in the code and from 1 on the screen, so
 * i = 0 reads "Espaço 1".
 */
function linhaDoSlot(slot: SlotPlot | null, i: number, { id, b }: Edicao): HTMLElement {
  const n = slot?.cam.length ?? 0;
  const guarda = (): void => {
    if (!guardaSlotPlot(i, id, b)) return;
    toca("ok");
    toast(`Desenho guardado no espaço ${i + 1}`, "ok");
    refresh();
  };
  const aplica = (): void => {
    if (aplicaSlotPlot(i, b)) mostraDesenho(`${slot?.nome} aplicado no ${CARS[id].nome}`);
  };
  const apaga = (): void => {
    apagaSlotPlot(i);
    toca("ok");
    refresh();
  };
  return el(
    "div",
    { class: slot ? "linha plot-slot" : "linha plot-slot vago" },
    el(
      "div",
      { class: "linha-txt" },
      el("b", null, slot?.nome ?? `Espaço ${i + 1}`),
      el("small", null, slot ? `${n} camada${n === 1 ? "" : "s"}${slot.de && " · do " + slot.de}` : "Vazio"),
    ),
    botaoPlot(slot ? "Guardar por cima" : "Guardar aqui", guarda),
    slot && [
      botaoPlot("Aplicar neste carro", aplica, { class: "btn pri" }),
      botaoPlot("Apagar", apaga, { class: "btn pe", "aria-label": "Apagar " + slot.nome }),
    ],
  );
}

const abaSlots = (ed: Edicao): Filho => [
  el("p", { class: "mut" }, "Guarde o desenho deste carro e aplique em qualquer outro carro com o kit visual."),
  el(
    "div",
    { class: "lista" },
    slotsPlot().map((slot, i) => linhaDoSlot(slot, i, ed)),
  ),
];

/**
 * The keys are the values of PLOT_UI.aba. They hold functions, so only the open tab gets built.
 */
const ABAS = {
  camadas: (ed: Edicao): Filho => [listaDeCamadas(ed), controlesDaCamada(ed)],
  modelos: abaModelos,
  slots: abaSlots,
};

/** The wrap of a car in layers. */
export function editorPlotagem(id: string): HTMLElement {
  // Has to come before the parts: it resets PLOT_UI when the car is another one and brings sel
  // into the range of the layers, and the parts read PLOT_UI while they are built.
  const ed = abreEdicao(id);
  return el(
    "div",
    { class: "caixa plot", id: "plot-editor" },
    el("h3", null, "Plotagem personalizada"),
    previa(ed),
    abas(ed),
    ABAS[PLOT_UI.aba](ed),
  );
}

const semKit = (): HTMLElement =>
  el(
    "div",
    { class: "caixa plot" },
    el("h3", null, "Plotagem personalizada"),
    el(
      "p",
      null,
      "Instale o Kit visual de arrancada na Oficina (Carroceria e segurança) para plotar o carro em camadas: faixas, chamas, quadriculado, degradê, formas, número, texto e os patrocinadores, nas suas cores. Tem modelos prontos e espaço para guardar seus desenhos.",
    ),
    temJanela("oficina") && botaoPlot("Ir para a Oficina", () => abrir("oficina", { sel: "visual" })),
  );

/** The wrap editor, or the way to the kit that a wrap needs. */
export const painelPlotagem = (id: string): HTMLElement => (ehPrep(buildOf(id)) ? editorPlotagem(id) : semKit());
