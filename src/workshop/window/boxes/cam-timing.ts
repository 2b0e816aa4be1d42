/*
 * Builds the box that adjusts the camshafts and, on an engine that has it, the VTEC switch-over
 * speed. `comandoDe` settles the layout: without an adjustable pulley there is a note and a way to
 * buy one, with it one or two steppers and a notice. The steppers write straight into the shared
 * build, save it, then call the `mudou` handed down by `caixaComando`. That callback sweeps the
 * dyno again for the notice and refreshes the sheet, so the build must be changed before it runs.
 */
import { famDe } from "../../../catalogue";
import { type Build, fmt1, milhar } from "../../../core";
import { el, type Filho, fill } from "../../../platform";
import { salvar } from "../../../save";
import { stepper } from "../../../shell";
import { CMD_MAX, comandoDe, type DynoPoint, dynoSweep, engineSpec, VTEC_MIN } from "../../../sim";
import { botao, nota } from "../../panels/notice";
import type { ContextoOficina } from "../../../powertrain";
import { mostraSistema } from "../navigation";
import { fichaAtualiza } from "../window-state";
import { caixaDeAcerto, fmtGrauOf, rpm } from "./box-parts";

/** N·m in one kgfm. */
const KGFM = 9.81;

/**
 * Two points of one sweep, kept apart because torque and power may peak at different speeds.
 */
interface Picos {
  forca: DynoPoint;
  potencia: DynoPoint;
}

/**
 * Sweeps once and searches the same points twice. The strict comparison keeps the earlier point on
 * a tie, and `reduce` has no start value, so an empty sweep would throw. The build is a separate
 * argument so that `efeito` can pass a changed one.
 */
function picos({ id, t }: ContextoOficina, b: Build): Picos {
  const pontos = dynoSweep(id, b, t);
  const maior = (campo: "T" | "cv"): DynoPoint => pontos.reduce((m, p) => (p[campo] > m[campo] ? p : m));
  return { forca: maior("T"), potencia: maior("cv") };
}

/**
 * The sweep gives N·m: 196.2 divided by `KGFM` reads as 20 kgfm.
 */
const textoDeTorque = ({ forca }: Picos): string => `${fmt1(forca.T / KGFM)} kgfm a ${milhar(forca.rpm)} rpm`;
const textoDePotencia = ({ potencia }: Picos): string => `${Math.round(potencia.cv)} cv a ${milhar(potencia.rpm)} rpm`;

/** What the cam does as it stands, against its factory point. */
function efeito(c: ContextoOficina): Filho[] {
  const { ativo, knock } = comandoDe(c.id, c.b);
  const agora = picos(c, c.b);
  // The comparison runs on a copy with both angles at zero, so the car's own build keeps its
  // setting. An untouched cam skips this second sweep.
  const fabrica = ativo ? picos(c, { ...c.b, cmdAdm: 0, cmdEsc: 0 }) : null;
  return [
    el("span", { class: ativo ? "chip al" : "chip ok" }, ativo ? "Comando mexido" : "De fábrica"),
    el(
      "span",
      { class: "linha-txt" },
      `Torque máx. ${textoDeTorque(agora)} · potência ${textoDePotencia(agora)}`,
      fabrica ? ` (no ponto de fábrica: ${textoDeTorque(fabrica)}, ${textoDePotencia(fabrica)}).` : ".",
      knock !== 0 && ` Margem de detonação ${fmtGrauOf(knock)}.`,
      ativo && " Puxe no dinamômetro: a mistura e o ponto ideais mudaram junto.",
    ),
  ];
}

const MENOS = "\u2212";

/**
 * The sign is written by hand, so a negative value is negated first: -3 gives "−3° retardado", 2
 * gives "+2° avançado".
 */
function textoDoPasso(v: number): string {
  if (!v) return "0° (de fábrica)";
  return v > 0 ? `+${v}° avançado` : `${MENOS}${-v}° retardado`;
}

function comandos(c: ContextoOficina, mudou: () => void): Filho[] {
  const { id, b } = c;
  const passo = (nome: string, dica: string, campo: "cmdAdm" | "cmdEsc"): HTMLElement =>
    stepper(
      nome,
      dica,
      () => b[campo] || 0,
      (v) => {
        // The angle goes into the build first, because both the save and the notice made by
        // `mudou` read it from there.
        b[campo] = v;
        salvar();
        mudou();
      },
      { min: -CMD_MAX, max: CMD_MAX, step: 1, fmt: textoDoPasso },
    );
  // A single cam has one angle, kept in `cmdAdm`; `cmdEsc` gets no control here.
  if (!comandoDe(id, b).dois) {
    // The cam's place changes the wording of the hint and nothing else.
    const onde = engineSpec(id, b).M.comando === "OHV" ? "no bloco, por varetas" : "no cabeçote";
    return [
      passo(
        "Comando",
        `Um comando só (${onde}): gira admissão e escape juntos. Avançar puxa o torque para baixo; retardar leva a potência para cima.`,
        "cmdAdm",
      ),
    ];
  }
  return [
    passo(
      "Comando de admissão",
      "Avançar: torque embaixo e mais compressão (detona antes). Retardar: enche mais em cima.",
      "cmdAdm",
    ),
    passo(
      "Comando de escape",
      "Mexe menos na curva. Retardar o escape (ou avançar a admissão) aumenta o cruzamento: no aspirado a curva fica mais bicuda; no turbo, perde.",
      "cmdEsc",
    ),
  ];
}

/**
 * Returns null without VTEC, and a plain note when there is no module to move the point. The
 * stepper's getter asks `engineSpec` again each time, since `e` was worked out before any change.
 */
function trocaDePerfil({ id, b }: ContextoOficina, mudou: () => void): Filho {
  const e = engineSpec(id, b);
  if (!e.vtec) return null;
  const { fab } = e.vtec;
  if (b.ecu === "none") return nota(`VTEC: sem módulo a troca fica no ponto de fábrica (${rpm(fab)}).`);
  return stepper(
    "Troca do VTEC",
    "O módulo liga o perfil bravo nesse giro. Mais cedo: força no meio; mais tarde: aproveita o perfil manso até em cima. O módulo soma a correção de combustível do perfil bravo (INJEÇÃO).",
    () => engineSpec(id, b).vtec?.rpm,
    (v) => {
      // The factory speed is stored as null, so going back to it clears the setting instead of
      // fixing a number in the build.
      b.vtecRpm = v === fab ? null : v;
      salvar();
      mudou();
    },
    { min: VTEC_MIN, max: e.lim, step: 100, fmt: (v) => rpm(v) + (v === fab ? " (fábrica)" : "") },
  );
}

/** Timing of the camshafts on an adjustable pulley, and the speed at which a variable cam switches over. */
export function caixaComando(c: ContextoOficina): HTMLElement {
  const { reg } = comandoDe(c.id, c.b);
  const aviso = el("div", { class: "aviso" });
  const mudou = (): void => {
    // With the standard pulley the notice isn't put on the page, so the sweeps behind it are
    // spared.
    if (reg) fill(aviso, efeito(c));
    fichaAtualiza?.();
  };
  if (!reg) {
    return caixaDeAcerto(
      "Acerto de comando",
      nota(
        "Com a polia de série o comando fica no ponto de fábrica. A polia de comando regulável (em Polias e correia) deixa avançar e retardar o comando de 1 em 1 grau: avançar puxa o torque para baixo, retardar leva a potência para cima.",
      ),
      el(
        "div",
        { class: "fila" },
        botao("Ver a polia regulável", () => mostraSistema("polias")),
      ),
      trocaDePerfil(c, mudou),
    );
  }
  // The first filling is done by hand; later ones come through `mudou`.
  fill(aviso, efeito(c));
  return caixaDeAcerto(
    "Acerto de comando",
    comandos(c, mudou),
    famDe(c.id, c.b) === "ea888" &&
      nota("O variador de fábrica na admissão continua trabalhando: a polia desloca a faixa em que ele trabalha."),
    aviso,
    trocaDePerfil(c, mudou),
  );
}
