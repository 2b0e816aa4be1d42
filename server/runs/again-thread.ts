/*
 * Drives each run that it is sent again and posts the result, after a first `true` that tells
 * `acorda` it is ready.
 */
import { parentPort } from "node:worker_threads";
import { type CorridaComEntradas, instalaFisica, reproduz } from "./inputs.ts";

instalaFisica();
parentPort!.on("message", (corrida: CorridaComEntradas) => parentPort!.postMessage(reproduz(corrida)));
parentPort!.postMessage(true);
