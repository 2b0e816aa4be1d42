import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { doCliente, fazOQueDiz } from "../../tools/card-follower";
import { carroAoAcaso, carroDePonta } from "../../tools/random-car";
import { mkBuild } from "../catalogue";
import { arredonda, rng, S, type Tune } from "../core";
import { aceitarEnc } from "./client-jobs/client-jobs";
import { DEGRAUS, tuneDegrau } from "../rules";
import { monta } from "../montagem";
import { buildOf, novoJogo, tuneOf, simAula } from "../save";
import { copia, engineSpec, safeTune } from "../sim";
import { ENCOMENDAS } from "../events";
import { estragar } from "./client-jobs/damage";
import { gerarServico } from "./client-jobs/job-of-the-day";
import { gicDe } from "./client-jobs/defects";
import { passosServico, SERVICOS_COM_NUMERO } from "./bench/service-steps";
import { textoPasso } from "./bench/step-texts";
import { passoDyno } from "./next-step/tuning-steps";

/**
 * Somebody who knows nothing does what the mentor says, to the letter. By hand with two hundred customers' cars and
 * the player's own in fifty states, and with four hundred random ones:
 *
 *     TUDO=1 npx vitest run --project unit src/lessons/follow-the-card.test.ts
 */
const TUDO = !!process.env["TUDO"];
const DIAS = TUDO ? 17 : 2;
const ESTADOS = TUDO ? 50 : 8;
/** Injectors far too large, a pump that ends, jets that the box lacks; all sorts by hand. */
const CARROS = TUDO ? Array.from({ length: 400 }, (_, n) => n) : [32, 33, 62, 81, 127, 144, 175, 185, 204, 1157];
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

/** Jets, timing and maps as somebody leaves them who tried this and that. */
function desacerta(t: Tune, r: () => number): void {
  t.gic = gicDe(t.gic * (0.8 + 0.6 * r()));
  t.ponto = Math.floor(r() * 25);
  estragar(t, { injMul: arredonda(0.8 + 0.6 * r(), 2), ignAdd: Math.round(r() * 22 - 12) });
}

/** From the first pull to the one that the mission wants, or to a part that the car lacks. */
function puxaAteDar(id: string, cv: number, passosMax: number): void {
  delete S.lastDyno;
  S.puxada = {};
  const disse: string[] = [];
  const vistos = new Set<string>();
  const pronto = (): boolean => !!S.lastDyno?.limpo && S.lastDyno.cv >= cv;
  while (!pronto()) {
    const c = { id, b: buildOf(id), t: tuneOf(id), cliente: false };
    const { txt = "" } = passoDyno({ tipo: "dyno", txt: "Puxe o carro no Dinamômetro", cv, limpo: true });
    disse.push(txt);
    const agora = JSON.stringify([txt, c, S.estoque]);
    const emCirculo = vistos.has(agora) || disse.length > passosMax;
    vistos.add(agora);
    if (!emCirculo && fazOQueDiz(c, txt)) continue;
    if (!emCirculo && /no estoque: instale|na Internet/i.test(txt)) return;
    throw new Error(`${id}, ${cv} cv: ${disse.join(" | ")}`);
  }
}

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
    desacerta(t, r);
    puxaAteDar(id, cv, PASSOS_MAX);
  }
});

it("no pull is answered with the opposite of the one before, whatever the car", { timeout: 600_000 }, () => {
  for (const dificuldade of ["facil", "dificil"])
    for (const n of CARROS) {
      const id = (n % 3 ? carroAoAcaso : carroDePonta)(n);
      S.dificuldade = dificuldade;
      const [b, t] = [buildOf(id), tuneOf(id)];
      if (engineSpec(id, b).diesel) continue;
      const cv = Math.floor(simAula(id, b, safeTune(id, b, copia(t))).cv * 0.97);
      desacerta(t, rng(n + 5));
      puxaAteDar(id, cv, PASSOS_SEM_NUMERO);
    }
});
