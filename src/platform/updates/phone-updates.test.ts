/*
 * Plays whole update stories on a pretend phone: a version is packed, signed and put on a fake
 * network, the running game searches for it, and the phone is restarted or killed. Most checks
 * look from outside, at the version on screen, the status, the stored preferences and the phone's
 * log of steps. The tests share one phone variable, filled anew before each of them, and the
 * helpers read it when they are called. A switch runs on after the call that began it, so the
 * phone has to fall quiet before its version is checked.
 */
import { generateKeyPairSync } from "node:crypto";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { fazManifesto, fazPacote } from "../../../tools/release/package";
import { chavePublica } from "../../../tools/release/keys";
import { ganchos } from "../../core";
import { type Arquivos, CelularDeMentira, paginaDoCelular } from "./fixtures/phone";
import type { ManifestoOta } from "./manifest";
import type { EstadoOta } from "./phone-state";
import type { SituacaoOta } from "./status";

const CANAL = "https://jogo.exemplo/ota/";
const { privateKey: chave } = generateKeyPairSync("ec", { namedCurve: "P-256" });
const { privateKey: outraChave } = generateKeyPairSync("ec", { namedCurve: "P-256" });

let celular: CelularDeMentira;
beforeEach(() => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
  // The title deadline of 20 must stay below the 40 ms that `sossega` waits, or a broken version
  // would still be pending when the phone is taken for quiet.
  celular = new CelularDeMentira(jogo("2.0.0"), { url: CANAL, chavePublica: chavePublica(chave), prazoTitulo: 20 });
  // Gets a function and not the phone itself, because one test puts a new phone into the variable
  // while it runs.
  paginaDoCelular(() => celular);
  celular.abre();
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const bytes = (texto: string): Uint8Array => new TextEncoder().encode(texto);

/** Each file says which version it belongs to. */
const jogo = (versao: string, pagina = "inteira"): Arquivos => ({
  "index.html": bytes(`${versao} ${pagina}`),
  "versao.json": bytes(JSON.stringify({ versao })),
  "jogo.js": bytes(`${versao} `.repeat(500)),
  "assets/musica/garagem.mp3": bytes(versao),
});

interface Mudancas {
  arquivos?: Arquivos;
  /** Changes the finished package after it was signed. */
  pacote?: (p: Uint8Array) => Uint8Array;
  manifesto?: Partial<Record<keyof ManifestoOta, unknown>>;
  assina?: typeof chave;
}

/**
 * Signs first and spoils afterwards: the manifest describes the zip as packed, so `pacote` and
 * `manifesto` each create a mismatch with the signature or the hash. The manifest has one fixed
 * address, so the latest call decides what is offered, while zips of earlier versions stay on the
 * network.
 */
function publica(versao: string, { arquivos = jogo(versao), pacote, manifesto, assina = chave }: Mudancas = {}): void {
  const zip = fazPacote(arquivos);
  const m = fazManifesto(zip, { versao, arquivo: `${versao}.zip` }, assina);
  celular.rede.set(`${CANAL}${versao}.zip`, pacote?.(zip) ?? zip);
  celular.rede.set(`${CANAL}ota-apk.json`, bytes(JSON.stringify({ ...m, ...manifesto })));
}

/**
 * Parses the stored text directly instead of going through `estadoDe`, so a field that was never
 * written shows up as undefined and isn't filled in with a default.
 */
const estado = (): EstadoOta => JSON.parse(celular.preferencias.get("rq_ota") ?? "{}") as EstadoOta;
const procura = (): Promise<SituacaoOta> => celular.jogo.Atualizacao.procurar({ manual: true });
const instalados = (): string[] => [...celular.arquivos.keys()].filter((n) => /^ota\/[\d.]+\//.test(n));

/** How often the phone went to a version. */
const tentativas = (versao: string): number => celular.feitos.filter((f) => f.endsWith(`/ota/${versao}`)).length;

/** Nothing has happened on the phone for longer than a broken version may take. */
async function sossega(): Promise<void> {
  // Starting at -1 forces at least one pause, even with an empty log. The loop ends once a full
  // pause adds no step.
  for (let antes = -1; antes !== celular.feitos.length; ) {
    antes = celular.feitos.length;
    await new Promise((segue) => setTimeout(segue, 40));
  }
}

async function noTitulo(versao: string): Promise<void> {
  await sossega();
  expect([celular.jogo.versao, celular.jogo.noTitulo]).toEqual([versao, true]);
}

test("a new version comes while the other is played, and opens at a press", async () => {
  await noTitulo("2.0.0");
  publica("2.0.1");
  const fases: string[] = [];
  // Notes a phase only when it differs from the last one, so repeated progress reports within
  // "baixando" count once.
  celular.jogo.Atualizacao.aoMudar(({ fase }) => fases.at(-1) !== fase && fases.push(fase));
  expect(await procura()).toEqual({ fase: "pronta", versao: "2.0.1" });
  expect(fases).toEqual(["procurando", "baixando", "abrindo", "pronta"]);
  expect(celular.jogo.versao).toBe("2.0.0");

  expect(await celular.jogo.Atualizacao.trocarAgora({ espera: 0 })).toBe(true);
  await noTitulo("2.0.1");
  expect(celular.mantida).toMatch(/\/ota\/2\.0\.1$/);
  expect(await procura()).toEqual({ fase: "em_dia" });
  celular.reinicia();
  await noTitulo("2.0.1");
  expect(estado()).toMatchObject({ confirmada: "2.0.1", embutida: "2.0.0", pendente: null, falhas: {}, ruins: [] });
});

// 2.0.1 is installed first, so that the way back leads to a downloaded version and not to the one
// that came with the app.
test("a version that never reaches its title is taken back, tried once more after a restart, then never again", async () => {
  publica("2.0.1");
  await procura();
  celular.reinicia();
  await noTitulo("2.0.1");
  publica("2.0.2", { arquivos: jogo("2.0.2", "quebrada") });
  await procura();

  await celular.jogo.Atualizacao.trocarAgora({ espera: 0 });
  await noTitulo("2.0.1");
  expect(tentativas("2.0.2")).toBe(1);
  // Its button is still there, and works.
  expect(celular.jogo.Atualizacao.situacao()).toEqual({ fase: "pronta", versao: "2.0.2" });

  celular.reinicia();
  await noTitulo("2.0.1");
  expect(tentativas("2.0.2")).toBe(2);
  expect(celular.jogo.Atualizacao.situacao()).toEqual({ fase: "voltou", versao: "2.0.2" });
  expect(estado().ruins).toEqual(["2.0.2"]);

  // The channel still offers 2.0.2, but a version listed in `ruins` counts as nothing new.
  expect(await procura()).toEqual({ fase: "em_dia" });
  celular.reinicia();
  await noTitulo("2.0.1");
  expect(tentativas("2.0.2")).toBe(2);
});

test("after a failure the player's press tries the version again at once; the second failure is the last", async () => {
  publica("2.0.1", { arquivos: jogo("2.0.1", "quebrada") });
  await procura();
  for (const [vez, fase] of [
    [1, "pronta"],
    [2, "voltou"],
  ] as const) {
    // True says only that the switch was begun: it comes back here although the version then fails
    // to reach its title.
    expect(await celular.jogo.Atualizacao.trocarAgora({ espera: 0 })).toBe(true);
    await noTitulo("2.0.0");
    // First round: one attempt and no bad version. Second round: two attempts and one bad version.
    expect([tentativas("2.0.1"), estado().ruins.length]).toEqual([vez, vez - 1]);
    expect(celular.jogo.Atualizacao.situacao().fase).toBe(fase);
  }
});

test("a version found bad is left at once, also when the app was closed before the former one reached its title", async () => {
  publica("2.0.1");
  await procura();
  celular.reinicia();
  await noTitulo("2.0.1");
  const e = estado();
  // Written by hand to stand for a closing halfway through the return: 2.0.1 is already condemned
  // and nothing is current, but the phone's own choice of folder is left untouched.
  celular.preferencias.set("rq_ota", JSON.stringify({ ...e, atual: null, ruins: ["2.0.1"] }));
  celular.reinicia();
  await noTitulo("2.0.0");
  expect(celular.mantida).not.toContain("ota");
});

/**
 * Latin-1 maps every byte to one character and back, so the binary parts survive. Both texts need
 * the same length, here 14 characters, or the offsets in the zip would shift. Replacing every
 * occurrence keeps the local header and the directory in agreement.
 */
const troca = (de: string, para: string) => (p: Uint8Array) => {
  const texto = Buffer.from(p).toString("latin1");
  expect(texto).toContain(de);
  return new Uint8Array(Buffer.from(texto.replaceAll(de, para), "latin1"));
};

/** Signed as it is: only what lies inside is wrong. */
const pacoteRuim = (muda: (p: Uint8Array) => Uint8Array, arquivos = jogo("2.0.1")): Mudancas => {
  // The damage comes before hashing and signing, so signature, size and SHA-256 all match and only
  // the checks on the zip's content can refuse it.
  const zip = muda(fazPacote(arquivos));
  return { pacote: () => zip, manifesto: fazManifesto(zip, { versao: "2.0.1", arquivo: "2.0.1.zip" }, chave) };
};

/**
 * The length stays the same, so the size check passes and the hash has to catch it.
 */
const umByte = (p: Uint8Array): Uint8Array => p.map((b, i) => (i === 99 ? b ^ 1 : b));

/** The decoded size that the directory claims for its first file. */
const diz4GB = (p: Uint8Array): Uint8Array => {
  // The end record has 22 bytes when the zip carries no comment, and the directory's offset sits
  // at its byte 16, hence 6 from the end. Byte 24 of an entry is the size that `lerZip` reads as
  // `orig`. The copy keeps the given package unchanged.
  const dados = new DataView(p.slice().buffer);
  dados.setUint32(dados.getUint32(p.length - 6, true) + 24, 0xffffffff, true);
  return new Uint8Array(dados.buffer);
};

const DANIFICADO = "o pacote da atualização está danificado";

test.each<[string, Mudancas, string]>([
  ["one flipped byte", { pacote: umByte }, "o pacote baixado não bate com o sha-256 anunciado"],
  ["another key", { assina: outraChave }, "a assinatura da atualização não confere: o pacote foi recusado"],
  [
    "a size off by one, signed",
    { pacote: (p) => new Uint8Array([...p, 0]) },
    "o pacote baixado veio com tamanho diferente do anunciado",
  ],
  [
    "a size off by one in the manifest",
    { manifesto: { tamanho: 7 } },
    "a assinatura da atualização não confere: o pacote foi recusado",
  ],
  ["a way out of the folder", pacoteRuim(troca("assets/musica/", "assets/../../x")), DANIFICADO],
  ["a file of 4 GB", pacoteRuim(diz4GB), DANIFICADO],
  ["another version inside", pacoteRuim((p) => p, jogo("2.0.9")), DANIFICADO],
  ["no ZIP at all", pacoteRuim(() => bytes("isto não é um zip, é só um texto")), DANIFICADO],
  [
    "an unknown format",
    { manifesto: { formato: "1" } },
    "o aviso de atualização veio num formato que esta versão não entende",
  ],
])("refused without a file unpacked: %s", async (_, mudancas, msg) => {
  publica("2.0.1", mudancas);
  expect(await procura()).toMatchObject({ fase: "erro", msg });
  expect(instalados()).toEqual([]);
  // Looks at every write, since a file that escaped its folder wouldn't be counted by
  // `instalados`.
  expect(celular.feitos.filter((f) => f.startsWith("escreve"))).toEqual([]);
  // Undefined would fail here, so the state must really have been stored with an empty `pendente`.
  expect(estado().pendente).toBeNull();
});

test.each([
  ["whole", "inteira", "2.0.1"],
  ["broken", "quebrada", "2.0.0"],
])("the process may die at any step towards a %s version: the next opening is at a title", async (_, pagina, fica) => {
  let passos = 0;
  // Round 0 runs undisturbed and sets `passos`; the bound then grows, and each further round kills
  // the phone one step later. With 13 steps counted, rounds 1 to 13 die at `antes` up to `antes +
  // 12`.
  for (let i = 0; i <= passos; i++) {
    celular = new CelularDeMentira(jogo("2.0.0"), celular.ota);
    celular.abre();
    await noTitulo("2.0.0");
    publica("2.0.1", { arquivos: jogo("2.0.1", pagina) });
    const antes = celular.feitos.length;
    // The first round only counts the steps.
    if (i) celular.morreNa = antes + i - 1;
    // Not awaited, because a killed process may never answer; the lines below wait for its death
    // instead.
    void procura().then(() => celular.jogo.Atualizacao.trocarAgora({ espera: 0 }));
    if (i) await vi.waitFor(() => expect(celular.morreu).toBe(true));
    else await noTitulo(fica);
    passos ||= celular.feitos.length - antes;

    const onde = `killed before step ${i}, after: ${celular.feitos.at(-1)}`;
    celular.reinicia();
    await sossega();
    const { versao } = celular.jogo;
    // Either version is fine after a death on the way to a whole one, as long as it is at its
    // title. For a broken one both choices are 2.0.0.
    expect([celular.jogo.noTitulo, ["2.0.0", fica].includes(versao)], onde).toEqual([true, true]);
    if (versao === "2.0.1") expect(instalados(), onde).toHaveLength(Object.keys(jogo(versao)).length);
    // Nothing stands in the way of the next version.
    publica("2.0.2");
    await procura();
    celular.reinicia();
    await noTitulo("2.0.2");
  }
  // Keeps the test from passing on a count so small that hardly any point of death was tried.
  expect(passos).toBeGreaterThan(12);
});

test("nothing is unpacked during a race", async () => {
  publica("2.0.1");
  let modo = "corrida";
  ganchos.modoDaTela = () => modo as "corrida";
  const fim = procura();
  const { Atualizacao } = celular.jogo;
  await vi.waitFor(() => expect(Atualizacao.situacao()).toMatchObject({ fase: "abrindo", pausado: true }));
  const escritos = (): number => celular.feitos.filter((f) => f.startsWith("escreve")).length;
  // Real time in which an unpacker that ignored the race would have written something.
  await new Promise((segue) => setTimeout(segue, 700));
  expect(escritos()).toBe(0);
  modo = "hub";
  expect(await fim).toEqual({ fase: "pronta", versao: "2.0.1" });
  // One write for each of the four files that `jogo` makes.
  expect(escritos()).toBe(4);
  // And no version changes either.
  modo = "corrida";
  expect(await Atualizacao.trocarAgora({ espera: 0 })).toBe(false);
});

test("a game that can't be saved isn't closed", async () => {
  publica("2.0.1");
  await procura();
  ganchos.guardaJogo = () => false;
  const { Atualizacao } = celular.jogo;
  expect(await Atualizacao.trocarAgora({ espera: 0 })).toBe(false);
  // The refusal leaves the button usable: the player can press again once saving works.
  expect([Atualizacao.podeTrocar(), celular.jogo.versao]).toEqual([true, "2.0.0"]);
});

test("what the phone doesn't tell neither downloads a version in vain nor throws one away", async () => {
  const zip = fazPacote(jogo("2.0.1"));
  // The minimum is part of the signed text, so it can't be added afterwards. `publica` packs the
  // same files again, and the hash matches only because equal files give equal bytes.
  const m = fazManifesto(zip, { versao: "2.0.1", arquivo: "2.0.1.zip", nativoMinimo: "1.8.0" }, chave);
  publica("2.0.1", { manifesto: m });
  celular.versaoDoApp = null;
  expect(await procura()).toMatchObject({ fase: "erro", msg: "tente de novo mais tarde" });
  expect(celular.feitos.some((f) => f.startsWith("baixa"))).toBe(false);

  celular.versaoDoApp = "1.9.0";
  expect(await procura()).toEqual({ fase: "pronta", versao: "2.0.1" });
  celular.versaoDoApp = null;
  celular.reinicia();
  await vi.waitFor(() => expect(celular.jogo.Atualizacao.situacao().fase).toBe("pronta"), 5000);
  // With the app's version unknown, the waiting version is neither opened nor dropped.
  expect([celular.jogo.versao, estado().pendente?.versao]).toEqual(["2.0.0", "2.0.1"]);
  // Exactly the minimum is enough.
  celular.versaoDoApp = "1.8.0";
  celular.reinicia();
  await noTitulo("2.0.1");
});

test("after a failure of the network the search doesn't wait three hours", async () => {
  publica("2.0.1");
  // The manifest can still be fetched; only the download of the package fails.
  celular.rede.delete(`${CANAL}2.0.1.zip`);
  const { Atualizacao } = celular.jogo;
  expect(await Atualizacao.procurar({ auto: true })).toEqual({ fase: "sem_internet" });
  publica("2.0.1");
  expect(await Atualizacao.procurar({ auto: true })).toEqual({ fase: "pronta", versao: "2.0.1" });
  publica("2.0.2");
  // Now it does, and says what waits.
  expect(await Atualizacao.procurar({ auto: true })).toEqual({ fase: "pronta", versao: "2.0.1" });
});
