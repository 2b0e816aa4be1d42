/*
 * Builds the suspension settings of one axle, front or rear, together with texts on what the setup
 * does at the launch. The steppers read the current value from the simulation, write to `t.sus`,
 * save, and renew only the effect text and the height box. The mechanic, the reset and the ladder
 * bar holes refresh the whole panel instead. Spring, preload and damper controls need a coilover;
 * other suspension types stop after the height and a note.
 */
import { pagar, salvar } from "../../save";
import { CARS, ehAwd, type Modelo, SUSP_AJ } from "../../catalogue";
import { ganchos, brl } from "../../core";
import { el, type Filho } from "../../platform";
import { segmentado, stepper, toast } from "../../shell";
import {
  acertoSuspMecanico,
  type AjusteSus,
  ajusteSusp,
  alturaSusp,
  atitudeSusp,
  coilDe,
  faixaAltura,
  type PedidoAoMecanico,
  raspaPneu,
  suspDe,
  tipoSuspF,
  tipoSuspR,
} from "../../sim";
import { botao, caixa, nota, type Tom } from "./notice";
import { DICA_ALTURA, FALA_MECANICO, INTRO_SUSP, TXT_ANTISQUAT, TXT_SUSP } from "./suspension-texts";
import type { ContextoPainel } from "../../powertrain";
import { frase } from "../../i18n";

/** One panel: the axle, its parts and what a change redraws. */
interface Painel {
  c: ContextoPainel;
  modelo: Modelo;
  frente: boolean;
  eixo: "F" | "R";
  rwd: boolean;
  lado: "rwd" | "fwd";
  tipo: string;
  coil: boolean;
  /** The panel's axle drives the car. */
  motriz: boolean;
  redesenha(): void;
}

/**
 * Gives the decimal comma: 4.5 becomes "4,5".
 */
const virgula = (n: number | string): string => String(n).replace(".", ",");
/**
 * Only a positive value needs a sign added; a negative one has its own and 0 stays bare.
 */
const comSinal = (mm: number): string => `${mm > 0 ? "+" : ""}${mm} mm`;

/**
 * Makes a new object, which also works when `t.sus` is still undefined. `suspD` repeats `retF` and
 * `suspT` repeats `compR`, so each pair must be written together or they drift apart.
 */
function escreve({ c }: Painel, campo: keyof AjusteSus, v: number): void {
  c.t.sus = { ...c.t.sus, [campo]: v };
  if (campo === "retF") c.t.suspD = v;
  if (campo === "compR") c.t.suspT = v;
}

/** A setting that saves itself and redraws what it changes. */
function ajuste(
  p: Painel,
  nome: string,
  dica: string | null,
  campo: keyof AjusteSus,
  [min, max]: readonly number[],
  step: number,
  fmt: (v: number) => string,
): HTMLElement {
  return stepper(
    nome,
    dica,
    () => ajusteSusp(p.modelo, p.c.b, p.c.t)[campo],
    (v) => {
      // The value has to be in the tune before saving and before the redraw, which both work from
      // it.
      escreve(p, campo, v);
      salvar();
      p.redesenha();
    },
    { min, max, step, casas: step < 1 ? 1 : 0, fmt },
  );
}

/** What the whole setup does at the launch. */
function textoEfeito({ modelo, c, rwd }: Painel): string {
  // With rear drive `k` is read against 1, so 1.12 gives "+12%". Otherwise the sum comes to 100
  // times `k`, so 0.2 gives "−20%". `tau` is in seconds: 0.25 shows as 250 ms.
  const { k, tau, sobeT, choque, empina } = suspDe(modelo, c.b, c.t);
  const chega = rwd
    ? `traseira: +${Math.round(Math.abs((k - 1) * 100))}% a mais`
    : `frente: −${Math.round(Math.abs((k - 1) * 100 + 100))}% do que sai`;
  // From 0.15 up the rear rises, above −0.9 it hardly squats, and at −0.9 or lower it squats.
  const senta = sobeT >= 0.15 ? "sobe (anti-squat)" : sobeT > -0.9 ? "quase não senta" : "senta";
  return (
    `Peso que chega na ${chega}, em ${Math.round(tau * 1000)} ms. Na largada a traseira ${senta}.` +
    (choque > 0.02 ? " O pneu chacoalha na saída." : "") +
    (empina > 1.2 ? " Frente bem solta: tende a empinar." : "")
  );
}

function textoDaFaixa({ tipo, c, motriz }: Painel, [min, max]: [number, number]): string {
  const mola =
    tipo === "serie"
      ? "Mola cortada: só desce."
      : tipo === "drag"
        ? "Mola de arrancada mais curta."
        : "Rosca do coilover, de 5 em 5 mm.";
  // A build without a `caixaAr` entry is treated like one with the factory part.
  const caixaAr =
    !c.b.caixaAr || c.b.caixaAr === "serie"
      ? "(a caixa de ar recortada deixa baixar mais)"
      : c.b.caixaAr === "recorte"
        ? "com a caixa de ar recortada"
        : "com os tubs";
  const raspa = motriz
    ? "Baixo demais o pneu de tração raspa e perde aderência."
    : "No eixo livre pode esconder o pneu no para-lama à vontade.";
  // The minimum brings its own minus while the maximum is given a plus, so the wording suits a
  // range that runs from below zero up to zero or more.
  return `${mola} De ${min} a +${max} mm ${caixaAr}. ${raspa}`;
}

function controleDeAltura(p: Painel): HTMLElement {
  // A car with `medFixa` gets a note in place of the control, so its height can't be changed here.
  if (p.modelo.medFixa) {
    return nota("A altura é a do chassi de pista, com a saia rente ao chão: não tem rosca para subir nem para baixar.");
  }
  const faixa = faixaAltura(p.c.b, p.eixo);
  const nome = p.frente ? "Altura da frente" : "Altura da traseira";
  return ajuste(p, nome, textoDaFaixa(p, faixa), p.frente ? "altF" : "altR", faixa, 5, comSinal);
}

/** Where the car sits, and what its height costs or gives. */
function situacaoDaAltura(p: Painel): HTMLElement {
  const { modelo, c, rwd, motriz, frente } = p;
  // Heights come in centimetres, front first and rear second, and are multiplied by ten for
  // display.
  const alturas = alturaSusp(modelo, c.b, c.t);
  const raspa = raspaPneu(modelo, c.b, c.t);
  const { bat, dpf } = atitudeSusp(modelo, c.b, c.t);
  const a = alturas[frente ? 0 : 1];
  // Hitting the bump stop is reported only on a driven axle's panel, whereas `raspa` below isn't
  // tied to the panel's axle.
  const bate = motriz && bat > 0;
  const escondido = a <= -6;
  // Turns the sign round for rear drive, so that a positive number means more weight on the driven
  // axle. It keeps one decimal: −0.0123 with rear drive becomes 1.2 %.
  const pct = Math.round((rwd ? -dpf : dpf) * 1000) / 10;

  // The first match wins: scraping, then the bump stop, then the hidden tyre. At −7 cm a scraping
  // tyre therefore shows "Raspa". The sentence in `toca` follows the same order, and the two must
  // stay in step.
  const [tom, chip]: [Tom, string] =
    raspa > 0
      ? ["pe", "Raspa"]
      : bate
        ? ["pe", "Batente"]
        : escondido
          ? ["ok", "Pneu escondido"]
          : ["", a < 0 ? "Rebaixado" : a > 0 ? "Alto" : "Altura de série"];
  const [mmF, mmR] = alturas.map((cm) => comSinal(Math.round(cm * 10)));
  const toca =
    raspa > 0
      ? `O pneu de tração encosta no para-lama: −${Math.round(1.5 * raspa)}% de aderência. `
      : bate
        ? "Baixo demais: a suspensão do eixo de tração bate no batente e o pneu pula na saída. "
        : escondido
          ? "Visual de arrancada: o pneu entra no para-lama. "
          : "";
  const inclina =
    pct > 0
      ? `A inclinação põe ${virgula(pct)}% do peso no eixo de tração. `
      : pct < 0
        ? `A inclinação tira ${virgula(-pct)}% do peso do eixo de tração. `
        : "";
  return caixa(tom, chip, `Frente ${mmF} · traseira ${mmR}. ${toca}${inclina}${DICA_ALTURA[p.lado]}`);
}

function coilover(p: Painel): HTMLElement[] {
  const { frente, lado } = p;
  const txt = TXT_SUSP[lado];
  // The same keys pick both the setting and its help text; `as const` keeps them literal, so the
  // compiler can check them against both.
  const [mola, pre, comp, ret] = frente
    ? (["molaF", "preF", "compF", "retF"] as const)
    : (["molaR", "preR", "compR", "retR"] as const);
  const faixaMola = (frente ? SUSP_AJ.molaF : SUSP_AJ.molaR)[lado];
  const cliques = (v: number): string => frase("{0} de 10", v);
  const nomeMola = frente ? "Carga da mola dianteira" : "Carga da mola traseira";
  return [
    el("h3", null, frente ? "Coilover da frente" : "Coilover de trás"),
    ajuste(p, nomeMola, txt[mola], mola, faixaMola, 0.5, (v) => `${virgula(v)} kgf/mm`),
    ajuste(p, "Pré-carga", txt[pre], pre, SUSP_AJ.pre, 1, (v) => `${v} mm`),
    el("b", null, "Amortecedor de dupla regulagem (1 = mole, 10 = duro)"),
    ajuste(p, "Compressão", txt[comp], comp, SUSP_AJ.clique, 1, cliques),
    ajuste(p, "Retorno (extensão)", txt[ret], ret, SUSP_AJ.clique, 1, cliques),
  ];
}

function antiSquat(p: Painel): Filho[] {
  const { tipo, c, modelo } = p;
  // Anti-squat is offered only for the rear axle, and there only with 4 links or a ladder bar;
  // other types get an empty list.
  if (p.frente) return [];
  if (tipo === "link4") {
    return [
      el("h3", null, "4 links: centro instantâneo"),
      ajuste(p, "Anti-squat", TXT_ANTISQUAT, "asq", SUSP_AJ.asq.link4, 5, (v) => `${v}%`),
    ];
  }
  if (tipo !== "ladder") return [];
  return [
    el("h3", null, "Ladder bar: furo do centro instantâneo"),
    nota(TXT_ANTISQUAT),
    segmentado(
      [
        [100, "Furo de baixo · 100%"],
        [115, "Meio · 115%"],
        [130, "Furo de cima · 130%"],
      ],
      ajusteSusp(modelo, c.b, c.t).asq,
      (v) => {
        escreve(p, "asq", v);
        salvar();
        c.refresh();
      },
    ),
  ];
}

function chamaMecanico({ c, rwd }: Painel, preco: number): void {
  // Payment comes first: if it fails, the setup stays untouched.
  if (!pagar(preco)) return;
  // Kept in a variable because `jeito` is read from it after the mechanic's work to choose his
  // words; when it isn't set, "padrao" is used. Cars without rear drive have one line of their
  // own.
  const o: PedidoAoMecanico = { piloto: "assistido" };
  acertoSuspMecanico(c.id, c.b, c.t, o);
  salvar();
  ganchos.somUi?.("ok");
  toast(FALA_MECANICO[rwd ? (o.jeito ?? "padrao") : "fwd"], "ok");
  c.refresh();
}

/**
 * These keys are what a reset removes. The heights `altF` and `altR` are in neither list, so they
 * survive it.
 */
const DA_FRENTE = ["molaF", "preF", "compF", "retF"] as const;
const DE_TRAS = ["molaR", "preR", "compR", "retR", "asq"] as const;

/** Only this panel's axle goes back to its defaults. */
function voltaAoPadrao({ c, frente }: Painel): void {
  const sus = { ...c.t.sus };
  for (const campo of frente ? DA_FRENTE : DE_TRAS) delete sus[campo];
  c.t.sus = sus;
  // Removing the keys doesn't touch the repeated values in `suspD` and `suspT`, so the one for
  // this axle is set back by hand.
  if (frente) c.t.suspD = 5;
  else c.t.suspT = 5;
  salvar();
  ganchos.somUi?.("ok");
  c.refresh();
}

/** Suspension settings of one axle. */
export function painelSuspensao(c: ContextoPainel): void {
  const modelo = CARS[c.id];
  const frente = c.cat === "suspF";
  const rwd = modelo.kind === "rwd";
  const lado = rwd ? "rwd" : "fwd";
  const tipo = frente ? tipoSuspF(c.b) : tipoSuspR(c.b);
  // `motriz` is true for the rear panel with rear drive and for the front panel without it;
  // four-wheel drive makes it true for both. The coilover test differs by axle: the front needs
  // exactly "regulavel", the rear asks `coilDe`.
  const p: Painel = {
    c,
    modelo,
    frente,
    eixo: frente ? "F" : "R",
    rwd,
    lado,
    tipo,
    coil: frente ? tipo === "regulavel" : coilDe(tipo),
    motriz: frente !== rwd || ehAwd(c.b),
    // Does nothing until the effect text and height box exist; both are built from `p`, so the
    // real function can only be set afterwards.
    redesenha: () => {},
  };

  c.add(nota(INTRO_SUSP[p.eixo][lado]));
  const vista = c.vistaEfeito(() => textoEfeito(p));
  // The wrapper stays in place and only its content is swapped, so the stepper beside it isn't
  // rebuilt while in use.
  const altura = el("div", null, situacaoDaAltura(p));
  p.redesenha = () => {
    vista();
    altura.replaceChildren(situacaoDaAltura(p));
  };
  c.add(controleDeAltura(p), altura);
  if (!p.coil) {
    c.add(
      nota(
        tipo === "serie"
          ? "Mola e amortecedor de rua não regulam: para mexer na mola, na pré-carga e nos cliques, instale o coilover."
          : "Acerto fixo de arrancada: só a altura muda. Para regular mola, pré-carga e cliques, instale o coilover.",
      ),
    );
    return;
  }
  // With no hook or no price the mechanic's button is left out; a price of 0 would still show it.
  // The amount on the button is the one charged.
  const preco = ganchos.precoMecanico?.("susp", c.id, c.b, c.t);
  const mecanico = preco !== undefined && botao(`Acerto do mecânico · ${brl(preco)}`, () => chamaMecanico(p, preco));
  if (mecanico) mecanico.dataset["ajuste"] = "mecanico";
  c.add(
    coilover(p),
    antiSquat(p),
    el(
      "div",
      { class: "fila" },
      mecanico,
      botao("Voltar ao padrão", () => voltaAoPadrao(p)),
    ),
  );
}
