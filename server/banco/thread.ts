import { Worker } from "node:worker_threads";

/** Starts a source file in a thread of its own; a new thread doesn't know how to read TypeScript yet. */
export function abreFio(arquivo: string, workerData: unknown): Worker {
  const url = JSON.stringify(new URL(arquivo, import.meta.url).href);
  return new Worker(`import("tsx/esm/api").then(({ register }) => { register(); return import(${url}); })`, {
    eval: true,
    workerData,
  });
}
