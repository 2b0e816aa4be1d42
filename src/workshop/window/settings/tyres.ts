/*
 * Lets the owner choose tyre size and pressure and shows what they do to the run; a customer's car
 * gets none of it. A change is written to the build or the tune, saved, and followed by efeito,
 * which renews the strip forecast and the street time. That variable starts as an empty function
 * and gets its real body once both forecasts exist, because the steppers that call it are built
 * before them.
 */
import {
  CARS,
  calcMed,
  diamSerie,
  ehAwd,
  MED_PAD,
  medDe,
  medRuaDe,
  POLEGADA,
  type TamanhoEscolhido,
} from "../../../catalogue";
import { el, fill } from "../../../platform";
import { calibrarPneu, salvar } from "../../../save";
import { fmt1, fmt3 } from "../../../core";
import { soCorre402 } from "../../../rules";
import { stepper, toast } from "../../../shell";
import { compostoDe, copia, diamMaxPneu, ESCALA, faixaMedDe, predictETEmPartes, SEM_TEMPO } from "../../../sim";
import { nota } from "../../panels/notice";
import { ajustesPneuEixoL } from "../../panels/second-axle-settings";
import { caixaPneu } from "../../panels/tyre-box";
import { type CampoMedida, passosDeMedida, polegadas } from "../../panels/tyre-limits";
import { tituloMedidaPneu } from "../../panels/tyres-per-axle";
import { contaAoVivo } from "../live-figures";
import { vistaEfeito } from "./effect-view";
import type { AcertoOf } from "./setting";

/** The size that was chosen for the fitted compound; the first change starts from its usual one. */
function medidaT({ id, b }: AcertoOf): TamanhoEscolhido {
  // The stored size counts only while its c matches the fitted compound, so one chosen for slicks
  // is ignored on street tyres. Spreading false adds nothing, which leaves the usual size.
  const padrao = b.pneu === "rua" ? medRuaDe(id) : MED_PAD[CARS[id].kind][b.pneu];
  return { ...padrao, ...(b.medT?.c === b.pneu && b.medT), c: b.pneu };
}

/**
 * A sidewall from 85 to 120 mm draws no remark. The height remark is separate and may join either
 * of the others: with a standard diameter of 600 it appears above 660.
 */
function conselho({ id }: AcertoOf, diam: number, flanco: number): string {
  return [
    flanco > 120 && "Flanco alto: torce na largada e segura a pancada. ",
    flanco < 85 && "Flanco baixo: firme, mas pula na saída. ",
    diam > 1.1 * diamSerie(id) && "Pneu alto: alonga todas as marchas (pede coroa e pinhão mais curto).",
  ]
    .filter(Boolean)
    .join("");
}

/** Size controls of the driven axle; a tyre too tall for the arches springs back. */
function medidas(c: AcertoOf, mudou: () => void): (HTMLElement | null)[] {
  const { id, b } = c;
  const muda = (campo: CampoMedida, v: number): void => {
    // The new size is tried on a separate object, so a refused one never reaches the build. A
    // diameter equal to the limit still fits.
    const nova = { ...medidaT(c), [campo]: v };
    if (calcMed(nova, b.pneu).diam <= diamMaxPneu(id, b)) {
      b.medT = nova;
      salvar();
      mudou();
      return;
    }
    toast(
      b.caixaAr === "tubs"
        ? "Não cabe nem com os tubs: pneu alto demais."
        : "Não cabe no para-lama: pneu alto demais (a caixa de ar recortada ou os tubs abrem espaço).",
      "pe",
    );
    // The old value is shown again at once, and a held button stops.
    c.refresh();
  };
  const passo = passosDeMedida(faixaMedDe(id, b), () => medidaT(c), muda);
  const largo = "Mais largo agarra mais, mas pesa e gira mais devagar.";
  // Width is kept in millimetres for both kinds of tyre; for a slick it is only shown, and
  // stepped, in inches.
  return [
    passo("Diâmetro", "Mais alto alonga as marchas e põe mais borracha no chão.", "diam", polegadas, 1),
    b.pneu === "slick"
      ? passo("Largura", largo, "larg", (v) => polegadas(v / POLEGADA), 2)
      : passo("Largura", largo, "larg", (v) => `${v} mm`),
    passo(
      "Perfil (altura do flanco)",
      "Em % da largura. Flanco alto ajuda a largar; baixo deixa o pneu mais firme.",
      "perfil",
      (v) => `${v}%`,
    ),
    passo("Aro", "Aro maior pesa mais e deixa menos flanco.", "aro", (v) => `${v}"`),
  ];
}

/** Without glue on the ground another pressure is the quickest. Returns what works the time in the street out again. */
function previsaoNaRua({ id, b, t, add }: AcertoOf): () => void {
  // The empty function lets the caller renew both forecasts without asking which kind of car it
  // has.
  if (soCorre402(id, b, t)) return () => {};
  const texto = nota();
  add(texto);
  const conta = contaAoVivo(
    () => predictETEmPartes(id, copia(b), copia(t), "rua", null, "assistido"),
    (p) => fill(texto, p && !p.broke && p.et < SEM_TEMPO && `Previsão na rua: 201 m ${fmt3(p.et)} s.`),
    () => texto.isConnected,
  );
  // Deferred so that the panel can be in the page by the time the count checks texto.isConnected.
  setTimeout(conta);
  return conta;
}

/** Sizes and pressures of the tyres. */
export function acertoPneus(c: AcertoOf): void {
  const { id, b, t, cliente, add } = c;
  if (cliente) return;
  const aviso = el("div", { class: "aviso" });
  const diz = (): void => {
    const { txt, diam, flanco } = medDe(id, b, "T");
    fill(
      aviso,
      el("span", { class: "chip num" }, txt),
      el(
        "span",
        { class: "linha-txt" },
        `Diâmetro ${Math.round(diam)} mm (${fmt1(diam / POLEGADA)}") · flanco ${Math.round(flanco)} mm. `,
        el("span", { class: "mut" }, conselho(c, diam, flanco)),
      ),
    );
  };
  diz();

  const ar = el("div");
  const mostraAr = (): void => void fill(ar, caixaPneu({ id, b }));
  mostraAr();
  let efeito = (): void => {};
  const mudou = (): void => {
    diz();
    efeito();
  };

  const calibragem = stepper(
    "Calibragem",
    `Ideal para esse pneu: ≈ ${compostoDe(b.pneu).ideal} psi. Mais baixo agarra mais, até certo ponto.`,
    () => t.psi,
    (v) => {
      // The size line is worked out from the build alone, so a new pressure renews the forecasts
      // and the air box but does not call diz.
      t.psi = v;
      calibrarPneu(id, true);
      salvar();
      efeito();
      mostraAr();
    },
    { ...ESCALA.psi, fmt: (v) => `${v} psi` },
  );
  calibragem.dataset["ajuste"] = "psi";
  add(
    el("h3", null, tituloMedidaPneu(id, b)),
    aviso,
    CARS[id].medFixa
      ? nota(
          `O slick de trás e a roda fina da frente (${medDe(id, b, "L").txt}) são do carro: a medida não troca. O que você acerta é a calibragem.`,
        )
      : medidas(c, mudou),
    calibragem,
  );
  // Wrapped in an arrow so that efeito is looked up at each call; handing over the variable itself
  // would pass on the empty function for good.
  if (ehAwd(b)) ajustesPneuEixoL(c, add, () => efeito());
  // Each call adds its own box at once, so this order puts the strip forecast before the street
  // time, and both after the controls.
  const [noAutodromo, naRua] = [vistaEfeito(c), previsaoNaRua(c)];
  efeito = () => {
    noAutodromo();
    naRua();
  };
  add(
    ar,
    nota(
      "Trocar a medida não custa nada: a loja manda na medida que você escolher. Pneu de arrancada gasta rápido; abaixo de 35% perde aderência.",
    ),
  );
}
