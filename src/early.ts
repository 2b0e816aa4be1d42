/**
 * Runs ahead of the game as one classic script in old syntax, also where the game itself can't even be parsed.
 * Each step stands alone: an engine that breaks one still gets the next.
 */
import { criaMemoria, guardaContexto } from "./platform/early/canvas-guard";
import { criaRelator, ouveErros } from "./platform/early/error-reporter";
import { completaOperacoes } from "./platform/early/missing-operations";
import { avisaMotorVelho } from "./platform/early/old-engine";
import { completaCaminhos } from "./platform/early/round-rect";
import { instalaSplash } from "./shell/early/splash";

function tenta(passo: () => void): void {
  try {
    passo();
  } catch (e) {
    if (window.console) console.warn(e);
  }
}

tenta(() => {
  window.RQErro = criaRelator(window);
  ouveErros(window, window.RQErro);
});
tenta(() => {
  avisaMotorVelho(window, window.RQErro);
});
tenta(() => {
  completaOperacoes(window);
  completaCaminhos([
    CanvasRenderingContext2D.prototype,
    typeof OffscreenCanvasRenderingContext2D === "function" ? OffscreenCanvasRenderingContext2D.prototype : undefined,
    typeof Path2D === "function" ? Path2D.prototype : undefined,
  ]);
});
tenta(() => {
  window.RQ_MEM = criaMemoria();
  guardaContexto(HTMLCanvasElement.prototype, window.RQ_MEM);
});
tenta(() => {
  instalaSplash(window);
});
