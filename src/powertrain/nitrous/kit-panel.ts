/*
 * Builds the workshop panel of a fitted nitrous kit: the bottle with its refill, the settings, and
 * a simulated effect. The controls write straight into the `AcertoNitro` held by the tune, then
 * call `mudou`, which saves and schedules a new simulation. Changes that alter texts or controls
 * elsewhere in the panel also call `refresh`. Without an engine module the progressive controller
 * gives way to advice on the initial timing, which `pontoComNitro` finds by repeated dyno runs.
 */
import { part } from "../../catalogue";
import { type Build, emFatias, ganchos, milhar, type Tune, brl, fmt1 } from "../../core";
import { el, type Filho, fill } from "../../platform";
import { salvar } from "../../save";
import { barraCond, refresh, segmentado, stepper, toast } from "../../shell";
import {
  type AcertoNitro,
  dynoSweep,
  type E,
  ESCALA_NITRO,
  type Escala,
  engineSpec,
  escalaNitroRpm,
  NOS,
  nitroInicio,
  safeTune,
  shotMax,
} from "../../sim";
import type { ContextoOficina } from "../workshop-context";
import { caixaDePainel, linhaDeAviso, paragrafo, subtitulo } from "../panel-rows";
import {
  aqNoBuild,
  custoRecarga,
  fmtKg,
  type Garrafa,
  garrafaDe,
  NITRO_PRECO_KG,
  psiHoje,
  recarregarGarrafa,
  tempDoDia,
} from "./bottle";
import { completaNitro } from "./fitting";
import { efeitoNitro, simNitroEmPartes } from "./simulated-gain";

/** The bottle is nearly empty from this share down: filling it is what matters. */
const POUCO = 0.35;
/** Wait after the last change of a setting before its effect is worked out, ms. */
const ESPERA_EFEITO = 120;

const botao = (texto: string, faz: () => void, o: { pri?: boolean; parado?: boolean } = {}): HTMLElement =>
  el("button", { type: "button", class: o.pri ? "btn pri" : "btn", disabled: o.parado, onclick: faz }, texto);

// ── bottle ──

function textoDaPressao(id: string, b: Build, t: Tune): string {
  const psi = psiHoje(id, b, t);
  const pressao = aqNoBuild(b)
    ? `O aquecedor segura a garrafa em ${psi} psi.`
    : `Sem aquecedor a pressão segue o dia (${tempDoDia()} °C): ${psi} psi. Frio derruba o nitro; calor deixa a parte do nitro mais pobre.`;
  return `${pressao} Um shot de 100 cv gasta ≈ 0,5 kg numa passada de 201 m. Recarga a ${brl(NITRO_PRECO_KG)} por kg.`;
}

function caixaGarrafa({ id, b, t }: ContextoOficina, g: Garrafa): HTMLElement {
  // Zero means that there is nothing worth charging for: the button then reads "Cheia" and is
  // disabled.
  const preco = custoRecarga(g);
  // Any position other than "malas", an unset one included, shows as the back seat.
  const ondeFica = segmentado(
    [
      ["banco", "Banco de trás"],
      ["malas", "Porta-malas"],
    ] as const,
    b.garrafaPos === "malas" ? "malas" : "banco",
    (onde) => {
      b.garrafaPos = onde;
      salvar();
      refresh();
    },
  );
  // The refill button is highlighted below 35% of the capacity, so under 1.75 kg in a 5 kg bottle.
  // The panel is redrawn only when the refill went through.
  return caixaDePainel(
    "Garrafa",
    el(
      "div",
      { class: "fila" },
      el("span", null, `Carga ${fmtKg(g.kg)} de ${fmtKg(g.cap)}`),
      barraCond((g.kg / g.cap) * 100),
      el("span", { class: "chip" }, `${psiHoje(id, b, t)} psi hoje`),
      botao(preco ? `Recarregar (${brl(preco)})` : "Cheia", () => void (recarregarGarrafa(id) && refresh()), {
        pri: g.kg < POUCO * g.cap,
        parado: !preco,
      }),
    ),
    paragrafo(textoDaPressao(id, b, t)),
    el("div", { class: "fila" }, el("span", null, "Onde fica"), ondeFica),
  );
}

// ── settings ──

/** One car whose kit is being set. */
interface AcertoDoKit extends ContextoOficina {
  e: E;
  cfg: AcertoNitro;
  seco: boolean;
  /** An engine module controls the kit. */
  modulo: boolean;
  /** A setting changed: saves it and works its effect out anew. */
  mudou(): void;
}

/**
 * Keeps just the keys of `AcertoNitro` that hold a number, so `numero` can read and write a field
 * by name and the compiler rejects `modo` or `porMarcha`.
 */
type CampoNumero = { [K in keyof AcertoNitro]: AcertoNitro[K] extends number ? K : never }[keyof AcertoNitro];

const numero = (
  a: AcertoDoKit,
  nome: string,
  sub: string,
  campo: CampoNumero,
  escala: Escala,
  fmt: (v: number) => string,
): HTMLElement =>
  stepper(
    nome,
    sub,
    () => a.cfg[campo],
    (v) => {
      a.cfg[campo] = v;
      a.mudou();
    },
    { ...escala, fmt },
  );

const porCento = (v: number): string => `${v}%`;
const segundos = (v: number): string => `${fmt1(v)} s`;

function textoDoModo({ cfg, modulo }: AcertoDoKit): string {
  if (cfg.modo === "botao") {
    return "Você aperta o NITRO (ou segura a tecla N) na passada. Ele só abre com o pé no fundo, acima do giro mínimo e depois do atraso.";
  }
  return modulo
    ? "O controlador do Módulo abre sozinho: depois do atraso, com o pé no fundo, acima do giro mínimo, progressivo e por marcha."
    : "O temporizador abre sozinho depois do atraso, com o pé no fundo e acima do giro mínimo (tudo de uma vez: sem Módulo não tem progressivo).";
}

function escolhas(a: AcertoDoKit): HTMLElement {
  const { cfg } = a;
  // Arming and mode also change the text below the buttons, hence the `refresh` that the number
  // steppers do without. The change comes first, so that what is saved and redrawn already has it.
  const poe = (muda: () => void): void => {
    muda();
    a.mudou();
    refresh();
  };
  return el(
    "div",
    { class: "fila" },
    segmentado(
      [
        [true, "Armado"],
        [false, "Desarmado"],
      ] as const,
      cfg.ligado !== false,
      (v) => poe(() => (cfg.ligado = v)),
    ),
    segmentado(
      [
        ["auto", "Automático"],
        ["botao", "Botão (N)"],
      ] as const,
      cfg.modo === "botao" ? "botao" : "auto",
      (v) => poe(() => (cfg.modo = v)),
    ),
  );
}

function passoDoShot(a: AcertoDoKit): HTMLElement {
  // The stepper moves over positions in the list of shots, not over cv. If the list held 50, 100
  // and 150 and the limit were 120, positions 0 and 1 would remain, and position 1 would write
  // 100.
  const max = shotMax(a.b, a.e.cil);
  const shots = NOS.shots.filter((shot) => shot <= max);
  return stepper(
    "Shot (gicleur de nitro)",
    `Até ${max} cv neste kit e motor. A garrafa a 950 psi dá o shot cheio.`,
    () => Math.max(0, shots.indexOf(a.cfg.shot)),
    (i) => {
      a.cfg.shot = shots[i];
      a.mudou();
    },
    { min: 0, max: shots.length - 1, step: 1, fmt: (i) => `${shots[i]} cv` },
  );
}

/**
 * Both kinds of kit set the same field, `comb`; only the wording differs, because a dry kit gets
 * its fuel from the engine's injectors.
 */
const passoDoCombustivel = (a: AcertoDoKit): HTMLElement =>
  a.seco
    ? numero(
        a,
        "Combustível do nitro (no Módulo)",
        "Quanto o Módulo abre a mais os bicos pelo shot. 100% é o casado; menos fica pobre.",
        "comb",
        ESCALA_NITRO.comb,
        porCento,
      )
    : numero(
        a,
        "Gicleur de combustível do nitro",
        "Casado com o gicleur de nitro em 100%. Menos fica pobre (fura pistão); mais fica rico e seguro.",
        "comb",
        ESCALA_NITRO.comb,
        porCento,
      );

function passoDaMarcha(a: AcertoDoKit, i: 0 | 1, nome: string, sub: string): HTMLElement {
  return stepper(
    nome,
    sub,
    () => a.cfg.porMarcha[i],
    (v) => {
      // Builds a new array with one gear's share replaced: [50, 80] with 90 for index 1 becomes
      // [50, 90].
      a.cfg.porMarcha = a.cfg.porMarcha.map((antes, marcha) => (marcha === i ? v : antes));
      a.mudou();
    },
    { ...ESCALA_NITRO.porMarcha, fmt: porCento },
  );
}

/**
 * Shown only with an engine module. The per-gear limits cover 1st and 2nd, at indexes 0 and 1.
 */
const controlador = (a: AcertoDoKit): Filho => [
  subtitulo("Controlador progressivo (Módulo)"),
  numero(a, "Começa em", "Quanto do shot entra na abertura.", "ini", ESCALA_NITRO.ini, porCento),
  numero(a, "Chega a 100% em", "Rampa contada a partir do atraso.", "rampa", ESCALA_NITRO.rampa, segundos),
  passoDaMarcha(a, 0, "Na 1ª marcha", "Quanto do shot entra em 1ª (tração)."),
  passoDaMarcha(a, 1, "Na 2ª marcha", "Da 3ª em diante entra o shot inteiro."),
  numero(
    a,
    "Retardo de ponto",
    "O Módulo tira esses graus a cada 50 cv de nitro aberto (o nitro queima rápido e detona antes).",
    "retardo",
    ESCALA_NITRO.retardo,
    (v) => `${fmt1(v)}° / 50 cv`,
  ),
];

/** Knock that counts, degrees. */
const DETONA = 0.3;

/**
 * Tries a timing on a copy of the tune, so the car's own stays as it is. Knock below the kit's
 * opening revs is ignored, since the nitrous isn't flowing there; when `nitroInicio` gives
 * nothing, the answer is no knock.
 */
function detonaComNitro(car: string, b: Build, t: Tune, ponto: number): boolean {
  const n = nitroInicio(car, b, t);
  return !!n && dynoSweep(car, b, { ...t, ponto }, { nitro: true }).some((p) => p.rpm >= n.rpmMin && p.knock > DETONA);
}

/**
 * Degrees that the initial timing gives up for a shot, and where it should then stand: 2° for every 50 cv, and more
 * while the engine still knocks. `detona`: no timing keeps it from knocking.
 */
export function pontoComNitro(
  car: string,
  b: Build,
  t: Tune,
  shot: number,
): { tira: number; alvo: number; detona: boolean } {
  // Starts from the timing that `safeTune` gives, not from the one now set; the clone keeps the
  // car's tune out of its reach.
  const { ponto } = safeTune(car, b, structuredClone(t));
  // A timing of 14° and a 100 cv shot start the search at 14 − 4 = 10°.
  let alvo = Math.max(0, ponto - Math.round((2 * shot) / 50));
  let detona = detonaComNitro(car, b, t, alvo);
  // Gives up one degree at a time, with a dyno sweep for each, and ends at 0° at the latest. If
  // 10° and 9° knock but 8° doesn't, the result is `alvo` 8 and `tira` 6. `detona` stays true only
  // when 0° knocks as well.
  while (detona && alvo > 0) {
    alvo = Math.max(0, alvo - 1);
    detona = detonaComNitro(car, b, t, alvo);
  }
  return { tira: ponto - alvo, alvo, detona };
}

function semModulo({ id, b, t, cfg }: AcertoDoKit): Filho {
  const { tira, alvo, detona } = pontoComNitro(id, b, t, cfg.shot);
  // Writes the target worked out when this block was drawn; the refresh then redraws the advice
  // with the new timing.
  const deixa = (): void => {
    t.ponto = alvo;
    salvar();
    ganchos.somUi?.("ok");
    toast(`Ponto inicial em ${alvo}°.`, "ok");
    refresh();
  };
  const abreIgnicao = (): void => {
    ganchos.mostraNaOficina?.("pecas", "ign");
    ganchos.somUi?.("mover");
    refresh();
  };
  // Only a timing above the target is a warning. One below it reads as fine, yet the button stays
  // active and would raise it, as it is disabled only on an exact match. The ignition button
  // appears only if the workshop hook is registered.
  return [
    subtitulo("Ponto sem Módulo"),
    linhaDeAviso(
      "Ponto",
      t.ponto > alvo ? "al" : "ok",
      `Sem Módulo o ponto não atrasa sozinho quando o nitro abre: o ponto inicial vale o tempo todo. Com ${cfg.shot} cv, o certo é tirar ≈ ${tira}° (≈ ${alvo}° no distribuidor; agora ${t.ponto}°). ${detona ? "Mesmo assim detona: baixe o shot." : "Perde um pouco sem o nitro, mas não detona com ele."}`,
    ),
    el(
      "div",
      { class: "fila" },
      botao(`Deixar em ${alvo}°`, deixa, { parado: t.ponto === alvo }),
      ganchos.mostraNaOficina && botao("Abrir Ignição", abreIgnicao),
    ),
  ];
}

/** An area that shows what the nitrous does, a moment after the last change. */
function areaDoEfeito(ctx: ContextoOficina, e: E): { area: HTMLElement; agenda(antes?: () => void): void } {
  const { id, b, t } = ctx;
  const area = el("div", { class: "pilha", role: "status" });
  // Number of the latest request; a request whose own number is lower is outdated.
  let vez = 0;
  const agenda = (antes?: () => void): void => {
    const minha = ++vez;
    // Checked before the work starts and handed on to the sliced simulation, so a newer change or
    // a removed panel makes a request void. Of three presses within 120 ms only the last is
    // simulated.
    const ainda = (): boolean => minha === vez && area.isConnected;
    setTimeout(() => {
      if (!ainda()) return;
      antes?.();
      // The placeholder appears only in an empty area; later on the previous result stays in view
      // until the new one replaces it.
      if (!area.firstChild) fill(area, paragrafo("Simulando…"));
      emFatias(simNitroEmPartes(id, b, t), () => fill(area, efeitoNitro(id, b, t, e)), { espera: ainda });
    }, ESPERA_EFEITO);
  };
  return { area, agenda };
}

function caixaAcerto(ctx: ContextoOficina, e: E, cfg: AcertoNitro, seco: boolean): HTMLElement {
  const { area, agenda } = areaDoEfeito(ctx, e);
  const ponto = el("div", { class: "pilha" });
  const a: AcertoDoKit = {
    ...ctx,
    e,
    cfg,
    seco,
    modulo: e.ecu !== "none",
    // Saves at once but leaves the timing advice to the delayed task, because it runs dyno sweeps
    // of its own that would be repeated on every press of a stepper.
    mudou() {
      salvar();
      agenda(() => !a.modulo && fill(ponto, semModulo(a)));
    },
  };
  // The first advice is worked out right away, so the block isn't empty when the panel appears.
  if (!a.modulo) fill(ponto, semModulo(a));
  // Asked for before the panel is in the page; the delay gives the caller time to attach it,
  // without which the area would count as removed.
  agenda();
  return caixaDePainel(
    "Acionamento e shot",
    escolhas(a),
    paragrafo(textoDoModo(a)),
    passoDoShot(a),
    passoDoCombustivel(a),
    numero(
      a,
      "Atraso depois da largada",
      "Abrir na largada patina o pneu; esperar demais perde tempo.",
      "atraso",
      ESCALA_NITRO.atraso,
      segundos,
    ),
    numero(
      a,
      "Giro mínimo",
      "Abaixo dele não abre: o nitro em giro baixo dá um torque enorme (detona e entorta biela).",
      "rpmMin",
      escalaNitroRpm(ctx.t),
      (v) => `${milhar(v)} rpm`,
    ),
    a.modulo ? controlador(a) : ponto,
    subtitulo("Efeito"),
    area,
  );
}

/** Bottle and settings of the fitted kit. */
export function caixaNitroKit(ctx: ContextoOficina): HTMLElement[] {
  const { id, b, t } = ctx;
  const e = engineSpec(id, b);
  const cfg = completaNitro(t, e);
  // Brings a shot above the present limit down to it, in the tune itself: 150 with a limit of 100
  // becomes 100. A lower shot is kept.
  cfg.shot = Math.min(cfg.shot, shotMax(b, e.cil));
  const seco = !!part("nitro", b.nitro)?.seco;
  // Leaves before `garrafaDe` is called, so a dry kit on a car without injection shows just the
  // warning, with no bottle or settings.
  if (seco && !e.injecao) {
    return [
      caixaDePainel(
        "",
        linhaDeAviso(
          "Sem efeito",
          "pe",
          "O kit seco tira o combustível do nitro dos bicos da injeção: neste carro sem injeção ele não abre.",
        ),
      ),
    ];
  }
  // May write a new, full bottle into the save when the car has none for this kit.
  const g = garrafaDe(id, b);
  return [...(g ? [caixaGarrafa(ctx, g)] : []), caixaAcerto(ctx, e, cfg, seco)];
}
