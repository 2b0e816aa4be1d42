import { montaSemPagina } from "../../tools/hub-without-page";
import { beforeAll, expect, it } from "vitest";
import { OFICINA } from "../../tools/asked/garage";
import { proximoPassoDoCartao } from "../../tools/asked/next-step";
import { conserta, CORRIDAS, treina } from "../../tools/asked/races";
import type { Pergunta } from "../../tools/asked/question";
import { carroAoAcaso, carroDePonta, outroCarro, tira } from "../../tools/random-car";
import { PARTS } from "../catalogue";
import { poeS, rngDe, S } from "../core";
import { receberItem } from "../save";
import { poeModo } from "../shell";

/**
 * Random cars on random days, changed at random; whatever advises, warns or forecasts is asked, and taken at its word.
 * Thousands of them, from the thousandth on, and only the rooms whose functions are named so:
 *
 *     CARROS=2000 DE=1000 SALAS='agenda|chances' npx vitest run --project unit src/lessons/every-figure.test.ts
 *
 * Each finding is a line of its own, its room first.
 */
const CARROS = Number(process.env["CARROS"] ?? 3);
const DE = Number(process.env["DE"] ?? 0);
const SO = new RegExp(process.env["SALAS"] ?? "");

const SALAS = [...CORRIDAS, ...OFICINA, proximoPassoDoCartao].filter(({ name }) => SO.test(name));

/** What a garage of the thousandth day may hold. */
const DA_PRATELEIRA = ["alim", "turbo", "comando", "bicos", "bomba", "pneu"];

beforeAll(montaSemPagina);

it("no figure is an old one, and no advice makes the car slower or can't be followed", () => {
  const falhas: string[] = [];
  const inicio = performance.now();
  for (let n = DE; n < DE + CARROS; n++) {
    const r = rngDe(`${n}`);
    (n % 3 ? carroAoAcaso : carroDePonta)(n);
    Object.assign(S, { ato: 20, vagasExtra: 5, dificuldade: tira(r, ["facil", "normal"]) });
    S.flags["ato1"] = true;
    for (const cat of DA_PRATELEIRA) {
      const daLoja = PARTS[cat].filter((p) => p.preco > 0 && !p.oculto);
      receberItem({ cat, id: tira(r, daLoja).id });
    }
    /** Asks with the car as it stands; what is done for the answer is undone. */
    const pergunta = (nome: string, sala: (p: Pergunta) => void): void => {
      const jogo = S;
      poeS(structuredClone(jogo));
      poeModo("hub");
      const id = S.cur;
      const diz = (o: string): void => {
        falhas.push(`${nome} ${id}: ${o}`);
        // Whoever waits for thousands hears of the first at once.
        if (CARROS > 3) console.log(falhas.at(-1));
      };
      // A finding comes back with its seed.
      const dados = rngDe(nome);
      Math.random = dados;
      try {
        sala({ diz, r: dados, id });
      } catch (e) {
        diz(e instanceof Error ? `${e.stack}`.replace(/\n +/g, " ") : `${e}`);
      }
      poeS(jogo);
    };
    for (const sala of SALAS) pergunta(`${sala.name} ${n}.1`, sala);
    // Another car, with the times that the one before it ran.
    treina();
    conserta();
    outroCarro(r);
    for (const sala of SALAS) pergunta(`${sala.name} ${n}.2`, sala);
  }
  const s = (performance.now() - inicio) / 1000;
  if (CARROS > 3) console.log(`${CARROS} cars, ${falhas.length} wrong, ${(s / CARROS).toFixed(2)} s a car`);
  expect(falhas.join("\n")).toBe("");
}, 7_200_000);
