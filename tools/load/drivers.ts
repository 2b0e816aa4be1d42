// A process of simulated drivers, started by load.ts: it gets them as a message and answers with what they heard.
import { Motorista, type Ouvido, type Piloto } from "./driver";

export interface Tarefa {
  urls: string[];
  pilotos: Piloto[];
  porSala: number;
  segundos: number;
}

/** So many enter at a time. */
const TURMA = 20;

const espera = (ms: number) => new Promise((pronto) => setTimeout(pronto, ms));

async function dirige({ urls, pilotos, porSala, segundos }: Tarefa): Promise<Ouvido> {
  const todos: Motorista[] = [];
  for (let i = 0; i < pilotos.length; i += TURMA) {
    const turma = pilotos.slice(i, i + TURMA).map((p, n) => new Motorista(urls[(i + n) % urls.length], p));
    await Promise.all(turma.map((m) => m.pronto));
    todos.push(...turma);
  }
  process.send?.("pronto");
  await new Promise((vai) => process.once("message", vai));
  for (const m of todos) m.corre();
  await espera(segundos * 1_000);
  for (const m of todos) m.para();
  // What is still on its way counts.
  await espera(3_000);
  const soma: Ouvido = { enviadas: 0, atrasos: [], esperadas: 0, certas: 0 };
  for (const m of todos) {
    const o = m.ouvido(porSala - 1);
    soma.enviadas += o.enviadas;
    soma.esperadas += o.esperadas;
    soma.certas += o.certas;
    soma.atrasos = soma.atrasos.concat(o.atrasos);
    m.fecha();
  }
  return soma;
}

process.once("message", async (tarefa: Tarefa) => {
  const ouvido = await dirige(tarefa);
  process.send?.(ouvido, () => process.disconnect?.());
});
