import { buscaNoCache, ganchos, quandoFolgar, S } from "../core";
import type { LinhaCena } from "../characters";
import { aqueceHub } from "../city";
import { CENAS } from "../events";

interface Bloco {
  /** The first act that plays them. */
  de: number;
  traz(): Promise<{ CENAS: Readonly<Record<string, readonly LinhaCena[]>> }>;
}

const BLOCOS: readonly Bloco[] = [
  { de: 8, traz: () => import("./acts-8-14/scenes") },
  { de: 15, traz: () => import("./acts-15-21/scenes") },
  { de: 22, traz: () => import("./acts-22-28/scenes") },
  { de: 29, traz: () => import("./acts-29-35/scenes") },
];

/** Blocks that are on their way or here. */
const pedidos = new Map<Bloco, Promise<void>>();
let chegaram = 0;

async function traz(bloco: Bloco): Promise<void> {
  try {
    const script = globalThis.document?.querySelector<HTMLMetaElement>(`meta[name="cenas-${bloco.de}"]`)?.content;
    if (script) await buscaNoCache(new URL(script, document.baseURI).href);
    Object.assign(CENAS, (await bloco.traz()).CENAS);
    chegaram++;
  } catch (e) {
    pedidos.delete(bloco);
    throw e;
  }
}

/** Brings every scene that the story may play in an act and the next one. */
export async function trazCenas(ato: number): Promise<void> {
  await Promise.all(
    BLOCOS.filter(({ de }) => de <= ato + 1).map((bloco) => {
      const pedido = pedidos.get(bloco) ?? traz(bloco);
      pedidos.set(bloco, pedido);
      return pedido;
    }),
  );
}

const ULTIMO_ATO = 35;

/** They come while the player looks at a place; a scene that is asked for earlier waits for its script. */
export function instalaCenasTardias(): void {
  ganchos.cenasQueFaltam = () => (chegaram < BLOCOS.length ? trazCenas(ULTIMO_ATO) : null);
  aqueceHub.estende("story_content", (antes) => () => {
    quandoFolgar(() => {
      trazCenas(S.ato).catch((e: unknown) => console.warn("cenas: ficam para depois", e));
    });
    antes();
  });
}
