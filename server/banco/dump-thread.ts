/*
 * Runs the dump in a worker, reporting once the file is written.
 */
import { parentPort, workerData } from "node:worker_threads";
import { escreveCopia } from "./dump.ts";

await escreveCopia(workerData.pasta, workerData.arquivo);
parentPort!.postMessage("pronta");
