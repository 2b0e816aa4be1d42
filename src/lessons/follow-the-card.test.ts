import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { doCliente, fazOQueDiz } from "../../tools/card-follower";
import { mkBuild } from "../catalogue";
import { arredonda, rng, S } from "../core";
import { aceitarEnc } from "./client-jobs/client-jobs";
import { DEGRAUS, tuneDegrau } from "../rules";
import { monta } from "../montagem";
import { buildOf, novoJogo, tuneOf, simAula } from "../save";
import { safeTune } from "../sim";
import { ENCOMENDAS } from "../events";
import { estragar } from "./client-jobs/damage";
import { gerarServico } from "./client-jobs/job-of-the-day";
import { gicDe } from "./client-jobs/defects";
import { passosServico, SERVICOS_COM_NUMERO } from "./bench/service-steps";
import { textoPasso } from "./bench/step-texts";
import { passoDyno } from "./next-step/tuning-steps";

/**
 * Somebody who knows nothing does what the mentor says, to the letter. By hand with two hundred customers' cars and
 * the player's own in fifty states:
 *
 *     TUDO=1 npx vitest run --project unit src/lessons/follow-the-card.test.ts
 */
const TUDO = !!process.env["TUDO"];
const DIAS = TUDO ? 17 : 2;
const ESTADOS = TUDO ? 50 : 8;
const PASSOS_MAX = 20;
/** By direction alone, a little at a time. */
const PASSOS_SEM_NUMERO = 60;

vi.mock("../shell/ui/toasts", () => ({ toast() {} }));
vi.mock("../shell/screens", async (original) => {
  const telas = await original<typeof import("../shell/screens")>();
  return { ...telas, renderUI() {}, refresh() {}, abrir() {} };
});

beforeAll(monta);
beforeEach(() => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  S.dificuldade = "facil";
  S.money = 500_000;
  S.nivel = 7;
});

/** From the accepted job to the delivery; what the card said is told when it leads nowhere. */
function acerta(passosMax = PASSOS_MAX): number {
  const disse: string[] = [];
  for (let n = 0, puxadas = 0; n < passosMax; n++) {
    const c = S.cliente!;
    const st = passosServico(c);
    const { id } = st.passos[st.atual];
    if (id === "entrega") return puxadas;
    const { curto } = textoPasso(c, st, id);
    disse.push(curto);
    if (id === "ler") c.leu = true;
    else if (!fazOQueDiz(doCliente(), curto)) break;
    if (id === "diag" || id === "confirma") puxadas++;
  }
  throw new Error(`${S.cliente!.car}, ${S.cliente!.defeito}: ${disse.join(" | ")}`);
}

function acertaOsDoQuadro(dias: number, passosMax?: number): number {
  let carros = 0;
  for (let dia = 1; dia <= dias; dia++) {
    S.dia = dia;
    for (const [i, degrau] of DEGRAUS.entries()) {
      const build = mkBuild(degrau.car, { ...degrau.b });
      const feito = gerarServico(degrau, build, tuneDegrau(degrau, build));
      if (!feito) continue;
      carros++;
      aceitarEnc(
        `e${dia}-${i}`,
        { tipo: "enc", cliente: "Seu Jair", car: degrau.car, build, premio: 900, id: "", ...feito },
        true,
      );
      expect(acerta(passosMax)).toBeLessThan(6);
    }
  }
  return carros;
}

it("a customer's car is ready after what the card says", { timeout: 300_000 }, () => {
  expect(acertaOsDoQuadro(DIAS)).toBeGreaterThanOrEqual(DIAS * 11);
  for (const [id, e] of Object.entries(ENCOMENDAS)) {
    aceitarEnc(id, e, false);
    expect(acerta(), id).toBeLessThan(6);
  }
});

it("so it is once the card names directions only", { timeout: 300_000 }, () => {
  S.dificuldade = "dificil";
  S.stats.encomendas = SERVICOS_COM_NUMERO;
  S.flags["aula_carb"] = S.flags["aula_inj"] = true;
  acertaOsDoQuadro(DIAS - 1, PASSOS_SEM_NUMERO);
});

it("the player's own car reaches the mission's pull", { timeout: 300_000 }, () => {
  const r = rng(5);
  for (let n = 0; n < ESTADOS; n++) {
    const degrau = DEGRAUS[n % DEGRAUS.length];
    const id = degrau.car;
    S.dia = 1 + Math.floor(r() * 60);
    S.owned = [id];
    S.cur = id;
    S.builds[id] = mkBuild(id, { ...degrau.b });
    S.tunes[id] = tuneDegrau(degrau, S.builds[id]);
    const [b, t] = [buildOf(id), tuneOf(id)];
    const cv = Math.floor(simAula(id, b, safeTune(id, b, t)).cv * 0.94);
    // Jets, timing and maps as somebody leaves them who tried this and that.
    t.gic = gicDe(t.gic * (0.8 + 0.6 * r()));
    t.ponto = Math.floor(r() * 25);
    estragar(t, { injMul: arredonda(0.8 + 0.6 * r(), 2), ignAdd: Math.round(r() * 22 - 12) });

    const disse: string[] = [];
    const pronto = (): boolean => {
      const { lastDyno } = S;
      return !!lastDyno && lastDyno.cv >= cv && lastDyno.limpo;
    };
    delete S.lastDyno;
    S.puxada = {};
    while (!pronto()) {
      const { txt = "" } = passoDyno({ tipo: "dyno", txt: "Puxe o carro no Dinamômetro", cv, limpo: true });
      disse.push(txt);
      if (disse.length > PASSOS_MAX || !fazOQueDiz({ id, b, t, cliente: false }, txt))
        throw new Error(`${id}, state ${n}, ${cv} cv: ${disse.join(" | ")}`);
    }
  }
});
