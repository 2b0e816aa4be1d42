/*
 * Brings a page of the game to the online screens that get photographed. Each entry of `DO_ONLINE`
 * pairs a picture's name with a `vai`, and each `vai` starts with `abre`, which makes a fixed game
 * and opens the Online window. Crowds for the club and the room are then written straight into the
 * page's `window.rq`, while the avenue gets drivers from `motoristas`. A place has to be entered
 * before it is filled, because the filling overwrites state that entering sets up.
 */
import type { Page } from "playwright-core";
import { motoristas, type Volta } from "./live/street-drivers";
import type { TelaFotografada } from "./screens";

const parada = (page: Page): Promise<void> => page.waitForTimeout(800);

/** The Online window over a game, signed in as a guest or not. */
async function abre(page: Page, aba: string, entra = true): Promise<void> {
  // The function runs inside the page and can't see this module's variables, so both values travel
  // as its argument.
  await page.evaluate(
    async ([aba, entra]) => {
      const { rq } = window;
      // The new game comes first: the day, money, flag and record below are written onto the state
      // it leaves, and `salvar` then keeps them.
      rq.novoJogo({ nome: "Ana Souza", apelido: "Ana Faísca", numero: 77, visual: rq.padraoJogador() });
      Object.assign(rq.S, { dia: 42, ato: 3, money: 48_500 });
      rq.S.flags["ato1"] = true;
      rq.S.records["fernao:pista"] = 7.104;
      rq.esqueceCenas();
      rq.salvar();
      rq.irModo("hub");
      await rq.trazOnline();
      if (entra) await rq.entrarConvidado({ apelido: "Ana Faísca", numero: 77 });
      rq.abrirOnline(aba);
    },
    [aba, entra] as const,
  );
  await parada(page);
}

/**
 * One word serves twice: "racha" is the tab that `abre` opens and gives the picture the name
 * `online-racha`.
 */
const aba = (nome: string): TelaFotografada => ({
  nome: `online-${nome}`,
  abertura: { online: true },
  vai: (page) => abre(page, nome),
});

/** What another device has saved meanwhile. */
async function conflito(page: Page): Promise<void> {
  await abre(page, "conta");
  // The order makes the conflict: day 42 is saved first, then the local sync entry goes and the
  // game falls back to day 3, act 1, before the saves are synced.
  await page.evaluate(async () => {
    const { rq } = window;
    await rq.salvarJa();
    localStorage.removeItem("rq2_nuvem_sinc");
    Object.assign(rq.S, { dia: 3, ato: 1 });
    rq.salvar();
    await rq.sincronizarSaves();
  });
  await page.getByText("Save na nuvem", { exact: true }).last().waitFor();
  await parada(page);
}

/** The player stands in an empty club. */
export async function entraNoClube(page: Page): Promise<void> {
  await abre(page, "conta");
  await page.evaluate(() => window.rq.ganchos.irAoClube!());
  // `encheOClube` replaces the drivers in `PREDIO`, so it has to wait until the entry has filled
  // `em`.
  await page.waitForFunction(() => window.rq.PREDIO.em);
}

/** Sixteen drivers come, each with a car of his own, and more behind them. */
export async function encheOClube(page: Page): Promise<void> {
  await page.evaluate(() => {
    const { rq } = window;
    const modelos = Object.keys(rq.CARS).filter((id) => rq.carroPronto(id) && !rq.soPista(id));
    const pinturas = Object.keys(rq.MAN!.paints);
    // Six names for sixteen drivers, so the one at 6 is Bia Turbo again. The last holds markup,
    // which shows in the picture how such a nickname is drawn.
    const nomes = ["Bia Turbo", "Comandante Trovoada", "Vó Marlene", "Juca Pé-de-Chumbo", "Gil", "<b>Rei</b>"];
    // All values follow from the index, so the pictures repeat: `et` runs from 6.812 to 8.162,
    // `nivel` from 31 down to 16, and driver 3 is the player.
    rq.PREDIO.pilotos = Array.from({ length: 16 }, (_, i) => ({
      ...{ id: String(i), apelido: nomes[i % nomes.length], numero: 37 * i, eu: i === 3, bv: null },
      ...{ carro: modelos[(7 * i) % modelos.length], pintura: pinturas[(7 * i) % pinturas.length] },
      ...{ nivel: 31 - i, et: 6.812 + 0.09 * i, sigla: ["RDS", "", "TDP"][i % 3] },
    }));
    // 41 in total against 16 listed leaves 25 who are counted but not shown.
    Object.assign(rq.PREDIO, { total: 41, em: performance.now() });
    rq.refazGente();
  });
  // The count must be exactly the sixteen drivers made above; with any other number this waits
  // until it times out.
  await page.waitForFunction(() => document.querySelectorAll(".clube-carro > .chegou").length === 16);
}

async function clube(page: Page): Promise<void> {
  await entraNoClube(page);
  await encheOClube(page);
  await parada(page);
}

/** A room of eight or sixteen with everybody in it: two on the track, some in line, one just coming. */
export async function encheASala(page: Page, vagas: 8 | 16): Promise<void> {
  await page.evaluate(
    async (vagas) =>
      window.rq.ganchos.SalaOnline!.criar({ local: "pista", publica: true, serie: vagas === 8 ? 3 : 1, vagas }),
    vagas,
  );
  // The own presence comes late, and would wipe out the others'.
  await page.waitForTimeout(3000);
  await page.evaluate((vagas) => {
    const { rq } = window;
    const st = rq.SALA.st!;
    const modelos = Object.keys(rq.CARS).filter((id) => rq.carroPronto(id) && !rq.soPista(id));
    const pinturas = Object.keys(rq.MAN!.paints);
    const nomes = [
      "Bia Turbo",
      "Comandante Trovoada",
      "Vó Marlene",
      "Juca Pé-de-Chumbo",
      "Gil",
      "<b>Rei</b>",
      "Nanda V8",
    ];
    // Two fewer than the places: 6 for a room of eight, 14 for sixteen, added to the members
    // already there. Those at 4 and 5 only watch.
    const outros = Array.from({ length: vagas - 2 }, (_, i) => ({
      id: `00000000-0000-4000-8000-${String(i).padStart(12, "0")}`,
      ...{ apelido: nomes[i % nomes.length], numero: (37 * i) % 1000, et: 6.812 + 0.09 * i },
      ...{ carro: modelos[(7 * i) % modelos.length], bv: null, assiste: i > 3 && i < 6 },
    }));
    st.membros = [...st.membros, ...outros];
    // The last of the others gets no presence: he is a member who is still on his way.
    st.pres = new Map(
      outros.slice(0, -1).map((m, i) => {
        const carro = { carro: m.carro, pintura: pinturas[(7 * i) % pinturas.length], build: null };
        const sit = i < 2 ? "correndo" : "sala";
        return [m.id, { ...m, ...carro, v: 3, pr: 2, cv: 300, nivel: 31 - i, sit }];
      }),
    );
    // The first two are on the track, and the player waits between the third and the fourth. The
    // smaller room has six others, so all four exist.
    const [a, b, c, d] = outros.map((m) => m.id);
    st.pista = { r: 7, a, b, ha: 20 };
    st.fila = [c, st.eu, d].map((id) => ({ id, espera: 9 }));
    const fora = { queimou: false, fim: null, saiu: false, fora: false, ausenteDesde: null, et: null };
    // The lanes belong to the same two drivers as `st.pista`, and `r` is 7 in both places. The
    // second is 14 behind the first: `x` is 166 and 152.
    const faixas = outros.slice(0, 2).map((m, i) => {
      const { id, apelido, numero, carro } = m;
      return [
        id,
        { id, apelido, numero, carro, ...fora, x: 166 - 14 * i, rt: 0.041 + 0.055 * i, t60: 1.602 + 0.042 * i },
      ];
    });
    const agora = performance.now();
    const comum = { r: 7, serie: 1, completa: true, resultado: null, em: agora, ultimo: agora, fimEm: 0 } as const;
    const tv = {
      ...comum,
      sairam: new Set<string>(),
      encerrada: false,
      saiuDaTela: false,
      d: "F7",
      tipo: "duelo",
    } as const;
    st.tvs.set("F7", { ...tv, faixas: new Map(faixas as never) });
    // Five rows in falling order: `v` goes from 5 to 1 while `d` goes from 0 to 4.
    for (const [i, m] of outros.slice(0, 5).entries())
      st.tabela.set(m.id, { id: m.id, apelido: m.apelido, numero: m.numero, v: 5 - i, d: i, melhor: m.et });
    // What the server says of the empty room would undo all this.
    st.canal!.marca = async () => "ok";
    Object.assign(st, { pulsando: true, filaEm: agora });
    rq.redesenha(true);
  }, vagas);
  // Five cars are enough for either size: a room of eight has just five others with a presence.
  await page.waitForFunction(() => document.querySelectorAll(".patio-carro > .chegou").length > 4);
  await parada(page);
}

const sala = (vagas: 8 | 16): TelaFotografada => ({
  nome: `online-sala-${vagas}`,
  abertura: { online: true },
  vai: async (page) => {
    await abre(page, "racha");
    await encheASala(page, vagas);
  },
});

/** Out on the avenue, with others on it. */
export async function entraNaRua(page: Page): Promise<void> {
  await page.evaluate(() => window.rq.entrarLivre());
  await page.waitForFunction(() => window.rq.NA_RUA.st?.entrou);
}

/** One beside the player, one a little ahead, two out of sight. */
const pelaRua: Volta = (i) => ({ x: [241, 246, 454, 120][i], v: 0 });

async function rua(page: Page, painel: boolean): Promise<void> {
  await abre(page, "conta");
  await page.evaluate(() => window.rq.irModo("hub"));
  await entraNaRua(page);
  // The four join the server that the page itself came from, or they would never meet the player.
  // With `v` at 0 they stay where `pelaRua` puts them.
  const outros = await motoristas(new URL(page.url()).origin, 4, pelaRua);
  await page.waitForFunction(() => window.rq.NA_RUA.st!.pilotos.size === 4 && window.rq.race!._efx);
  await page.waitForTimeout(3000);
  if (painel) await page.locator("#btn-rua").click();
  await parada(page);
  // Until then the picture is taken.
  setTimeout(() => {
    for (const o of outros) o.fecha();
  }, 3000);
}

const naRua = (nome: string, painel: boolean): TelaFotografada => ({
  nome,
  abertura: { online: true },
  vai: (page) => rua(page, painel),
});

/**
 * Only the first entry passes `false` to `abre`, and so shows the window to somebody who hasn't
 * signed in.
 */
export const DO_ONLINE: readonly TelaFotografada[] = [
  { nome: "online-entrar", abertura: { online: true }, vai: (page) => abre(page, "conta", false) },
  ...["conta", "ranking", "racha", "equipe", "camp", "chat"].map(aba),
  naRua("online-rua", false),
  naRua("online-rua-painel", true),
  sala(8),
  sala(16),
  { nome: "online-clube", abertura: { online: true }, vai: clube },
  { nome: "online-qual-save", abertura: { online: true }, vai: conflito },
];
