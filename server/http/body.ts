/*
 * Replaces Fastify's body parsers with a single one for JSON, plain or gzipped, and turns
 * unreadable or oversized bodies into refusals.
 */
import { promisify } from "node:util";
import { gunzip } from "node:zlib";
import type { FastifyInstance, FastifyRequest } from "fastify";
import { Recusa } from "../accounts/refusals.ts";
import { leJson } from "../door.ts";

const desempacota = promisify(gunzip);

const grande = () => new Recusa(413, { code: "grande", message: "grande demais" });
const ilegivel = () => new Recusa(400, { code: "forma", message: "corpo ilegível" });

/** Bodies are JSON, packed or not; the route's limit holds for the unpacked text. */
export function leCorpos(app: FastifyInstance): void {
  app.removeAllContentTypeParsers();
  app.addContentTypeParser("application/json", { parseAs: "buffer" }, async (req: FastifyRequest, texto: Buffer) => {
    // Fastify has only measured the packed bytes so far. `maxOutputLength` stops the unpacking at
    // the route's limit, before a small body can fill the memory.
    if (req.headers["content-encoding"] === "gzip")
      texto = await desempacota(texto, { maxOutputLength: req.routeOptions.bodyLimit }).catch((e) => {
        throw e.code === "ERR_BUFFER_TOO_LARGE" ? grande() : ilegivel();
      });
    // Calls without arguments may send an empty body.
    if (!texto.length) return {};
    const corpo = leJson(texto.toString());
    if (corpo === undefined) throw ilegivel();
    return corpo;
  });
}
