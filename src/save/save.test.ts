/*
 * Exercises storing, loading, sealing, exporting and importing games, with a test object in place
 * of `localStorage` and toasts collected in an array. The tests share mutable state: the storage,
 * the notices and the live game `S`, an import that follows each replacement of the game. The
 * setup before each test renews that state, so a case can create a game, alter its stored text
 * behind the store's back and then load it. Assertions look at `S`, at the notices and at the raw
 * text, because a refused game must leave all three as expected.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";
import { ganchos, type Save, poeS, S } from "../core";
import { ArmazemDeTeste } from "../platform/storage/fixtures/storage";
import aposentado from "./fixtures/retired-car.json";
import versao3 from "./fixtures/version-3.json";
import { adotaSave, carregar, jogoIlegivel, novoJogo, recarregarPerfil, salvar, setSlotAtivo } from "./persist";
import {
  codigoDoSave,
  exportarSaveLocal,
  importarSaveLocal,
  nomeDoArquivo,
  saveDoCodigo,
  textoDoArquivo,
} from "./transfer";
import { confereSelo, copiaLocalBeta, esqueceSelados, instalaStore, sela, selados, store } from "../platform";
import { pagar } from "./money";
import { perfilInfo } from "./profile-summary";
import { preparaSave } from "./prepare";
import { resgataJogos } from "./rescued-games";
import { SLOT } from "./profiles";

const avisos: string[] = [];
// Vitest hoists this call above the imports; that works because the factory's toast touches
// `avisos` only when a notice is shown.
vi.mock("../shell/ui/toasts", () => ({ toast: (texto: string, tipo = "") => avisos.push(`${tipo}: ${texto}`) }));

/**
 * `visual` has to stay last and empty: the test with the damaged driver finds the end of this
 * object in the stored text by its `{}}`.
 */
const PILOTO = { nome: "José Araújo", apelido: "Zé", numero: 12, visual: {} };
/**
 * The raw key. The store adds the `rq2_` prefix itself, so the slot "save" in calls to it is this
 * same entry.
 */
const CHAVE = "rq2_save";

let armazem: ArmazemDeTeste;
const guardado = (): string | null => armazem.getItem(CHAVE);

// The storage is stubbed before `instalaStore`, which may already read and copy entries while it
// installs. The notices are emptied in place, since the mocked toast holds on to this very array,
// and last, so nothing from the setup is counted.
beforeEach(() => {
  vi.useFakeTimers();
  vi.setSystemTime(Date.UTC(2026, 5, 10));
  armazem = new ArmazemDeTeste();
  vi.stubGlobal("localStorage", armazem);
  instalaStore(false);
  esqueceSelados();
  setSlotAtivo("save");
  avisos.length = 0;
});

/**
 * Sealed games are remembered both in storage and in memory, so both go. The game itself stays
 * stored, as if it had been carried here.
 */
const outroAparelho = (): void => {
  armazem.removeItem("rq2_selados");
  esqueceSelados();
};

describe("a game comes back as it was stored", () => {
  it("passes its own seal after a load, an export and a code", () => {
    novoJogo(PILOTO);
    S.dia = 12;
    salvar();
    expect(carregar()).toBe(true);
    // The load repairs the game without writing it, and play changes it before the next save.
    S.money += 50;
    // The file is made from the live game and holds 3000 + 50 = 3050. The code brings back 3000
    // below, the amount last saved.
    const arquivo = textoDoArquivo(S);
    const codigo = codigoDoSave()!;
    expect(nomeDoArquivo(S)).toBe("ronquel_br_Zé_dia12.json");

    expect(importarSaveLocal(arquivo)).toBe(true);
    expect(S).toMatchObject({ money: 3050, dia: 12, piloto: PILOTO });
    expect(S.editado).toBeUndefined();

    // With the list of sealed games gone, the seal inside the code must be enough to keep the game
    // unmarked. The spaces and the line break imitate a careless paste.
    outroAparelho();
    expect(adotaSave(saveDoCodigo(`  ${codigo}\n`)!)).toBe(true);
    expect(S).toMatchObject({ money: 3000, dia: 12, piloto: PILOTO });
    expect(S.editado).toBeUndefined();
  });

  it("marks a game that was changed outside, and keeps the mark", () => {
    novoJogo(PILOTO);
    armazem.setItem(CHAVE, guardado()!.replace('"money":3000', '"money":999999'));
    outroAparelho();
    carregar();
    expect(S.editado).toBe(true);
    // Saving seals the changed game anew, so from here on only the stored mark tells that it was
    // altered; it has to survive the load and the export too.
    salvar();
    carregar();
    expect(S.editado).toBe(true);
    expect(importarSaveLocal(textoDoArquivo(S))).toBe(true);
    expect(S.editado).toBe(true);
  });

  // Columns: name, change to the parsed game, circumstances, expected mark. `delete` yields true
  // here, so the && chains remove all three seal fields; "seal cut out" leaves `seloEm` and
  // `seloV` behind, which betray that there was a seal. The same change can end differently:
  // without any seal fields, a game unknown here passes, while one created here is marked.
  it.each<[string, (s: Save) => void, { meu: boolean; tarde?: boolean }, boolean]>([
    [
      "never sealed, from another device",
      (s) => delete s.selo && delete s.seloEm && delete s.seloV,
      { meu: false },
      false,
    ],
    ["never sealed, but created here", (s) => delete s.selo && delete s.seloEm && delete s.seloV, { meu: true }, true],
    ["seal cut out", (s) => delete s.selo, { meu: false }, true],
    ["stale, from another device", (s) => (s.salvoEm = 5), { meu: false }, false],
    ["stale, sealed here", (s) => (s.salvoEm = 5), { meu: true }, true],
    ["stale, once seals are compulsory", (s) => (s.salvoEm = 5), { meu: false, tarde: true }, true],
    ["money changed", (s) => (s.money = 1), { meu: false }, true],
  ])("%s", (_caso, muda, { meu, tarde }, marcado) => {
    novoJogo(PILOTO);
    if (!meu) outroAparelho();
    // The stale seal is the same `salvoEm = 5` as in the unmarked case; only the later clock makes
    // the difference.
    if (tarde) vi.setSystemTime(Date.UTC(2027, 0, 1, 3));
    const s = JSON.parse(guardado()!) as Save;
    muda(s);
    expect(!!confereSelo(s).editado).toBe(marcado);
  });

  it("marks a changed game whose driver is damaged too", () => {
    novoJogo(PILOTO);
    // Repair swaps the broken driver for a default one, so the seal must be judged on the record
    // as it came. `migrar` keeps that order: `confereSelo` first, `leSave` after.
    armazem.setItem(
      CHAVE,
      guardado()!
        .replace('"money":3000', '"money":999999')
        .replace(/"piloto":{[^}]*{}}/, '"piloto":0'),
    );
    expect(carregar()).toBe(true);
    expect([S.money, S.piloto.nome, S.editado]).toEqual([999999, "Piloto", true]);
  });

  it("remembers the last 40 games sealed here", () => {
    // `criado` tells the games apart, so 41 writes to one slot count as 41 games. The oldest, 1,
    // drops out and the list starts at 2.
    for (let criado = 1; criado <= 41; criado++) store.set("save_2", { ...versao3, criado });
    expect(selados()).toHaveLength(40);
    expect(selados()[0]).toBe(2);
  });
});

describe("no failure costs the player his game", () => {
  const codificado = (v: unknown): string => btoa(JSON.stringify(v));

  it.each<[string, string]>([
    ["no JSON", "isto não é um save"],
    ["a foreign file", '{"nome":"outro jogo","fases":[1,2]}'],
    ["a game without its garage", '{"v":4,"piloto":{},"builds":{}}'],
    ["a game without a car", '{"v":4,"piloto":{},"builds":{},"owned":[]}'],
    ["a few fields of a game", '{"v":4,"owned":["fernao"],"money":5}'],
    ["a format from the future", JSON.stringify({ ...aposentado, v: 5 })],
    ["a format from before version 3", JSON.stringify({ ...aposentado, v: 2 })],
  ])("refuses %s", (_caso, texto) => {
    novoJogo(PILOTO);
    // Both are kept because a refusal must neither write to storage nor replace the live object,
    // not even with an equal copy.
    const [antes, jogo] = [guardado(), S];
    expect(importarSaveLocal(texto)).toBe(false);
    expect(avisos).toEqual(["pe: Arquivo ou código de save inválido!"]);
    // `btoa` takes only characters up to 255, so the text is first turned into its UTF-8 bytes,
    // one character each.
    expect(saveDoCodigo(btoa(unescape(encodeURIComponent(texto))))).toBeNull();
    expect(S).toBe(jogo);
    expect(guardado()).toBe(antes);
  });

  it("refuses a code cut short", () => {
    novoJogo(PILOTO);
    const codigo = codigoDoSave()!;
    // Cuts of 40 and 8 remove whole groups of four base64 characters, while 301 = 4 × 75 + 1 is a
    // length that no base64 text can have.
    for (const corte of [codigo.slice(0, -40), codigo.slice(0, 301), codigo.slice(8)])
      expect(saveDoCodigo(corte)).toBeNull();
    expect(saveDoCodigo(codificado(5))).toBeNull();
  });

  it("keeps the game in memory and says so once while the storage refuses writes", () => {
    novoJogo(PILOTO);
    const antes = guardado();
    armazem.cheio = true;
    S.money = 7777;
    expect(salvar()).toBe(false);
    expect(salvar()).toBe(false);
    expect(avisos).toEqual([
      "pe: O jogo não está sendo salvo: o armazenamento está cheio ou bloqueado. Baixe um backup.",
    ]);
    // A reload after a failed write must not fall back to the older stored game, or the unsaved
    // 7777 would be lost.
    recarregarPerfil();
    expect(S.money).toBe(7777);
    expect(guardado()).toBe(antes);
    // The choice of a profile can't be stored either: it holds all the same.
    setSlotAtivo("save_2");
    recarregarPerfil();
    expect(SLOT).toBe("save_2");
    setSlotAtivo("save");
    S.money = 7777;

    avisos.length = 0;
    const jogo = S;
    expect(importarSaveLocal(JSON.stringify(aposentado))).toBe(false);
    expect(avisos).toEqual([
      "pe: Não foi possível gravar esse jogo: o armazenamento está cheio ou bloqueado. O seu continua aqui.",
    ]);
    expect(S).toBe(jogo);
    expect(S.money).toBe(7777);

    armazem.cheio = false;
    expect(salvar()).toBe(true);
    // Now the last write succeeded, so the reload does go back to storage: the unsaved 1 gives way
    // to 7777.
    S.money = 1;
    recarregarPerfil();
    expect(S.money).toBe(7777);
    // The refused file was never sealed here: it still counts as an honest one.
    expect(importarSaveLocal(JSON.stringify({ ...aposentado, criado: 77 }))).toBe(true);
    expect(S.editado).toBeUndefined();
  });

  it("leaves a stored game that it can't open where it is", () => {
    const texto = JSON.stringify({ ...aposentado, v: 9 });
    armazem.setItem("rq2_save_3", texto);
    expect(setSlotAtivo("save_3")).toBe(false);
    expect(S).toBeNull();
    // With no game open there is nothing to save, so the unreadable text can't be overwritten;
    // choosing another slot clears the flag.
    expect(salvar()).toBe(false);
    expect(armazem.getItem("rq2_save_3")).toBe(texto);
    expect(jogoIlegivel()).toBe(true);
    setSlotAtivo("save_2");
    expect(jogoIlegivel()).toBe(false);
  });

  it("opens a game with damaged fields, and survives a repair that throws", () => {
    const estragado = {
      ...{ ...aposentado, vars: 5, owned: null, estoque: [null, 3], cond: [], tunes: { fernao: { sig: 7 } } },
      ...{
        stats: { corridas: "x" },
        records: { "fernao:rua": "x", "fernao:pista": 9.5 },
        obras: { fernao: null },
        bancada: "cliente",
        cliente: { car: "fernao", b: null },
      },
    };
    armazem.setItem(CHAVE, JSON.stringify(estragado));
    expect(carregar()).toBe(true);
    // The lost list of cars is made from their parts.
    expect(S).toMatchObject({
      owned: ["fernao", "fernao_sedan"],
      estoque: [],
      cond: {},
      dia: 88,
      obras: {},
      cliente: null,
    });
    // Damage is dropped entry by entry: the record "x" goes, the 9.5 beside it stays, and an
    // unreadable counter becomes 0.
    expect(S).toMatchObject({ records: { "fernao:pista": 9.5 }, stats: { corridas: 0 } });

    const jogo = S;
    // The hooks object is shared by all tests, so this one is deleted again below. The throw must
    // end in null, with the live game untouched.
    ganchos.migrarAgenda = () => {
      throw new Error("agenda");
    };
    vi.spyOn(console, "warn").mockImplementation(() => {});
    expect(preparaSave(aposentado)).toBeNull();
    delete ganchos.migrarAgenda;
    expect(S).toBe(jogo);
  });

  it("tells a player without a game or without money", async () => {
    poeS(null);
    expect(await exportarSaveLocal()).toBe(false);
    novoJogo(PILOTO);
    // Half a unit too much is refused and not counted as spent; paying exactly the 3000 left is
    // allowed and leaves 0.
    expect(pagar(3000.5)).toBe(false);
    expect(pagar(0)).toBe(true);
    expect(pagar(3000)).toBe(true);
    expect(S).toMatchObject({ money: 0, stats: { gastos: 3000 } });
    expect(avisos).toEqual(["pe: Nenhum jogo salvo para exportar", "pe: Dinheiro insuficiente"]);
  });
});

describe("profiles and store", () => {
  it("sums up a profile without loading it", () => {
    novoJogo(PILOTO);
    expect(perfilInfo("save")).toEqual({
      piloto: 'José Araújo "Zé"',
      apelido: "Zé",
      carro: "Fernão 1.6",
      ato: "Prólogo",
      dia: 1,
      money: 3000,
      diamantes: 0,
    });
    expect(perfilInfo("save_2")).toBeNull();
    store.set("save_2", { ...aposentado, cur: undefined, piloto: undefined });
    expect(perfilInfo("save_2")).toMatchObject({ piloto: "Piloto", carro: "—" });
    // Every plain object inherits a `constructor`, so a careless lookup would take it for a
    // profile. An unknown name falls back to "save".
    expect(setSlotAtivo("constructor")).toBe(true);
    expect(SLOT).toBe("save");
  });

  it("gives a rescued game a free profile, unless it is back in its own", () => {
    novoJogo(PILOTO);
    const antigo = { ...S, criado: 5, piloto: { ...PILOTO, apelido: "Antigo" } };
    // The copy differs from the sealed `S` in its creation time and nickname, so it needs a seal
    // of its own to arrive unmarked.
    sela(antigo);
    armazem.setItem(CHAVE + "_recuperado", JSON.stringify(antigo));
    resgataJogos();
    expect(perfilInfo("save_2")?.piloto).toContain("Antigo");
    expect(store.get<Save>("save_2", S).editado).toBeUndefined();
    // The same game now waits beside the profile that already holds it. `eOMesmo` finds `criado` 5
    // in both, so the waiting copy is only deleted and save_3 stays empty.
    armazem.setItem("rq2_save_2_recuperado", JSON.stringify(antigo));
    resgataJogos();
    expect(perfilInfo("save_3")).toBeNull();
    expect([store.tem("save_recuperado"), store.tem("save_2_recuperado")]).toEqual([false, false]);
  });

  it("keeps a rescued game of the previous format: it has no creation time to be known by", () => {
    const antigo = JSON.stringify(versao3);
    armazem.setItem(CHAVE + "_recuperado", antigo);
    resgataJogos();
    expect(perfilInfo("save")?.piloto).toContain("Jão");
    // Without `criado`, `eOMesmo` compares the whole JSON. Day 60 against day 41 makes them two
    // games, so the waiting one moves to save_2.
    armazem.setItem(CHAVE, JSON.stringify({ ...versao3, dia: 60 }));
    armazem.setItem(CHAVE + "_recuperado", antigo);
    resgataJogos();
    expect([perfilInfo("save")?.dia, perfilInfo("save_2")?.dia]).toEqual([60, 41]);
  });

  it("scenes that wait never reach another game", () => {
    const esquece = vi.fn();
    ganchos.esqueceCenas = esquece;
    novoJogo(PILOTO);
    expect(esquece).toHaveBeenCalledTimes(1);
    carregar();
    // Loading again or choosing the slot already active keeps the same game, so waiting scenes may
    // stay; only a change of game or slot raises the count.
    setSlotAtivo("save");
    expect(esquece).toHaveBeenCalledTimes(1);
    setSlotAtivo("save_2");
    expect(esquece).toHaveBeenCalledTimes(2);
    recarregarPerfil();
    expect(esquece).toHaveBeenCalledTimes(2);
    // Chosen in another tab.
    store.set("slot_ativo", "save");
    recarregarPerfil();
    expect(esquece).toHaveBeenCalledTimes(3);
    delete ganchos.esqueceCenas;
  });

  it("copies the normal games into a beta once, without touching what it already has", () => {
    armazem.setItem(CHAVE, "1");
    armazem.setItem("rq2_opcoes", "2");
    armazem.setItem("rq2_idioma", "en");
    armazem.setItem("rq2_beta_opcoes", "3");
    instalaStore(true);
    // The beta's own 3 wins over the normal 2, and the language isn't copied, so its default 0 is
    // read.
    expect([store.get("save", 0), store.get("opcoes", 0), store.get("idioma", 0)]).toEqual([1, 3, 0]);
    expect(JSON.parse(armazem.getItem("rq2_beta_copiado")!)).toMatchObject({ chaves: 2 });
    expect(copiaLocalBeta()).toBe(0);
  });

  it("reads the default for what is missing, empty or broken", () => {
    armazem.setItem("rq2_vazio", "");
    armazem.setItem("rq2_quebrado", "{a");
    armazem.setItem("rq2_nulo", "null");
    // A stored "null" is valid JSON and comes back as null, not as the default, so callers still
    // have to expect it.
    expect(["falta", "vazio", "quebrado", "nulo"].map((k) => store.get(k, "padrão"))).toEqual([
      "padrão",
      "padrão",
      "padrão",
      null,
    ]);
  });

  it("seals only whole games", () => {
    // The store writes the seal into the object it is given, so a copy keeps the shared fixture
    // unchanged.
    const s = { ...versao3 } as unknown as Save;
    store.set("save_2", s);
    expect(s.selo).toMatch(/^[0-9a-z]+$/);
    const pedaco = { piloto: {} } as unknown as Save;
    store.set("x", pedaco);
    expect(pedaco.selo).toBeUndefined();
    const copia = { ...s };
    // The copy already carries a seal; getting the same one again shows that the old seal doesn't
    // feed into the new.
    sela(copia);
    expect(copia.selo).toBe(s.selo);
  });
});
