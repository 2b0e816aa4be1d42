/*
 * Describes screenshots of the championship window at chosen moments of a season. `campeonato`
 * sends a `Momento` into the page, where a new game plays earlier stages through, sets up the
 * current event up to its phase, and opens the wanted tab. Everything is played through the game's
 * own functions, so the standings come from heats that were registered.
 */
import type { Page } from "playwright-core";
import type { TelaFotografada } from "./screens";

/** Where the player stands in the championships. */
interface Momento {
  /** Event that is under way. */
  ev?: string;
  cat?: "dtb" | "drg" | "sl";
  fase?: "vistoria" | "treino" | "tomada" | "chave" | "fim";
  /** Heats won. */
  vitorias?: number;
  aba?: "evento" | "calendario" | "classificacao" | "trofeus";
  dia?: number;
}

const campeonato = (nome: string, momento: Momento): TelaFotografada => ({
  nome: `campeonatos-${nome}`,
  vai: async (page: Page) => {
    await page.evaluate(async (o) => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      Object.assign(rq.S, { nivel: 3, money: 48_500, criado: 7 });
      rq.S.flags["ato1"] = true;
      const cat = o.cat ?? "dtb";
      // The stages before, won and lost in turn.
      for (const [i, id] of ["copa1", "copa2", "copafest"].entries()) {
        // With the first stage under way there is nothing to play before it.
        if (o.ev === "copa1") break;
        const d = rq.defGc(id)!;
        rq.S.dia = d.dia;
        const ev = rq.montarEventoGc(1, d, "dtb", true, null);
        Object.assign(ev, { tomadas: [{ et: 5, rt: 0.1 }] });
        rq.montaChaveGc(ev);
        // `i` is the stage and `n` the heat, so the stages allow 3, 2 and 1 wins before a heat is
        // lost. The elapsed time drops by a ninetieth of a second per heat. The loop ends when no
        // heat is left.
        for (let n = 0; rq.proximaLutaGc(ev); n++)
          rq.registraLutaGc(ev, n + i < 3, undefined, { et: 7.1 - n / 90, rt: 0.08 });
        rq.encerrarGc(null);
      }
      if (o.ev) {
        const d = rq.defGc(o.ev)!;
        rq.S.dia = d.dia;
        const ev = rq.montarEventoGc(1, d, cat, true, cat === "sl" ? 12 : null);
        ev.fase = o.fase ?? "vistoria";
        if (o.fase === "treino") ev.treinos = [{ motivo: "queimou" }];
        // The run is a hundredth slower than the fourth entry in `quali`, so the time suits
        // whatever field was drawn. The second attempt carries only a reason and no time.
        if (o.fase === "tomada")
          ev.tomadas = [{ et: ev.quali[3].et + 0.01, rt: 0.131 }, { motivo: "Queimou: não conta." }];
        if (o.fase === "chave" || o.fase === "fim") {
          // The qualifying run is entered before `montaChaveGc`, as in the earlier stages.
          ev.tomadas = [{ et: ev.quali[3].et + 0.01, rt: 0.131 }];
          rq.montaChaveGc(ev);
          for (let n = 0; n < (o.vitorias ?? 0); n++)
            rq.registraLutaGc(ev, true, undefined, { et: 7.1 - n / 90, rt: 0.08 });
        }
      }
      // Set last, because the stages above have moved the day to their own dates.
      if (o.dia) rq.S.dia = o.dia;
      rq.esqueceCenas();
      rq.irModo("hub");
      rq.abrir("campeonatos", { aba: o.aba ?? "evento" });
      // Clears the messages that setting up the game may have left over the picture.
      document.querySelector("#toasts")!.replaceChildren();
    }, momento);
    await page.waitForTimeout(1500);
  },
});

export const DOS_CAMPEONATOS: TelaFotografada[] = [
  campeonato("calendario", { aba: "calendario", dia: 56 }),
  campeonato("classificacao", { aba: "classificacao", dia: 56 }),
  campeonato("estante", { aba: "trofeus", dia: 56 }),
  campeonato("vistoria", { ev: "copa1", cat: "sl" }),
  campeonato("treino", { ev: "copa1", fase: "treino" }),
  campeonato("tomada", { ev: "copafinal", fase: "tomada" }),
  campeonato("chave", { ev: "copa1", fase: "chave", vitorias: 1 }),
  campeonato("chave-de-16", { ev: "juizo", cat: "drg", fase: "chave", vitorias: 2 }),
  campeonato("premiacao", { ev: "juizo", fase: "fim", vitorias: 4 }),
];
