/*
 * Measures what the game's audio graph really puts out, in live pages through an analyser and in
 * offline contexts that yield exact samples. A live page needs a mouse click first, because the
 * audio context is made on the first gesture; naGaragem and naLargada then bring the game to the
 * place whose sound is wanted, and pico returns the loudest sample there. Other tests swap the
 * engine's worklet program, the music files or the browser's abilities before the page loads, to
 * check the fallbacks.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import type { NomeDoSom } from "../src/audio";
import { abreNavegador, type Navegador } from "../tools/browser";
import { quando, solta } from "../tools/driver";
import { esquece, NOVAS } from "../tools/old-browsers";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador.fecha());

/** Loudest sample of a node of the audio graph within a time; `toca`: a sound of the interface that begins with it. */
const pico = (page: Page, no: "SAIDA_G" | "master", toca?: NomeDoSom): Promise<number> =>
  page.evaluate(
    async ([no, toca]) => {
      const { rq } = window;
      const ouvido = rq.AC!.createAnalyser();
      // More than half a second: also a page that comes late hears all of it.
      ouvido.fftSize = 32768;
      // Connected before the sound is triggered, so that its attack is heard too. The analyser is
      // an extra branch and leaves the node's other connections alone.
      rq[no]!.connect(ouvido);
      if (toca) rq.somUi(toca);
      const som = new Float32Array(ouvido.fftSize);
      let alto = 0;
      for (const ate = performance.now() + 600; performance.now() < ate; ) {
        // The analyser holds the latest 32768 samples, about 0.68 s at 48 kHz. Read every 100 ms,
        // its windows overlap and no peak can slip between two readings.
        await new Promise((pronto) => setTimeout(pronto, 100));
        ouvido.getFloatTimeDomainData(som);
        alto = Math.max(alto, ...som.map(Math.abs));
      }
      // Names the analyser, since a disconnect without an argument would cut the node off from the
      // game's output as well.
      rq[no]!.disconnect(ouvido);
      return alto;
    },
    [no, toca] as const,
  );

const naGaragem = (page: Page): Promise<void> =>
  page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
    rq.irModo("hub");
  });

/**
 * Holds clutch and throttle together, so the engine revs up without driving off, and returns once
 * it turns fast enough to be heard. Clutch and throttle stay pressed for the caller.
 */
const naLargada = async (page: Page): Promise<void> => {
  await naGaragem(page);
  await page.evaluate(() => {
    const { rq } = window;
    rq.abrirCorrida({ tipo: "treino", local: "pista" });
    rq.irStage();
    Object.assign(rq.keys, { clutch: true, throttle: true });
  });
  await page.waitForFunction(() => window.rq.race!.s.we > 200);
};

test("the first tap brings the sound: title, garage and race are heard", async () => {
  const { page, erros, fecha } = await navegador.abre();
  // Browsers hold sound back until the user does something, so the game must not have made a
  // context yet.
  expect(await page.evaluate(() => window.rq.AC)).toBeNull();
  await page.mouse.click(5, 5);
  await page.waitForFunction(() => window.rq.MOTOR_OK);
  expect(await pico(page, "master")).toBeGreaterThan(0.02);

  await naGaragem(page);
  // Gives the title's sound time to die away before silence is measured.
  await page.waitForTimeout(1500);
  expect(await pico(page, "master")).toBeLessThan(0.001);
  expect(await pico(page, "SAIDA_G", "ok")).toBeGreaterThan(0.005);

  await naLargada(page);
  expect(await pico(page, "master")).toBeGreaterThan(0.05);
  // Turned off while the engine is still revving, so the silence measured next is due to the
  // setting and not to a quiet race.
  await page.evaluate(() => void (window.rq.OPC.som = 0));
  await page.waitForTimeout(1500);
  expect(await pico(page, "SAIDA_G")).toBeLessThan(0.001);
  expect(erros).toEqual([]);
  await fecha();
});

test("every small sound of the game sounds and ends; volume 0 of the interface silences all of them", async () => {
  const { page, fecha } = await navegador.abre();
  const ouvidos = await page.evaluate(async () => {
    const { rq } = window;
    // The same noise every time: its highest peak is luck.
    Math.random = rq.rng(1);
    // Puts an offline context in place of the game's own and renders three seconds of one sound. A
    // new context is needed each time, as an offline one renders just once. The result holds the
    // highest peak and the time in seconds of the last sample above 0.0005; for pure silence that
    // time is just below zero, and the lower limit on the peak catches it.
    const toca = async (tipo: NomeDoSom): Promise<[tipo: NomeDoSom, pico: number, fim: number]> => {
      const ctx = new OfflineAudioContext(1, 3 * 48_000, 48_000);
      rq.poeAC(ctx as unknown as AudioContext);
      rq.poeSAIDA(null, null);
      rq.somUi(tipo);
      const som = (await ctx.startRendering()).getChannelData(0);
      const alto = som.reduce((a, v) => Math.max(a, Math.abs(v)), 0);
      return [tipo, alto, som.findLastIndex((v) => Math.abs(v) > 0.0005) / 48_000];
    };
    // The last name, "constructor", is one that plain objects inherit without defining it. The
    // cast lets it into the list, and it has to be heard like the rest.
    const tipos = [
      ...["ok", "mover", "engate", "paraquedas", "pneuEstouro", "pneuVaza", "pneuAro", "empRaspa", "barraRaspa"],
      ...["empPouso", "empPancada", "empQuebra", "vitoria", "derrota", "troca", "batida", "constructor"],
    ] as NomeDoSom[];
    const sons: [NomeDoSom, number, number][] = [];
    // One after another, because the context is shared by the whole page: parallel runs would
    // replace each other's.
    for (const tipo of tipos) sons.push(await toca(tipo));
    rq.OPC.volUi = 0;
    return { sons, mudo: await toca("pneuEstouro") };
  });
  for (const [tipo, alto, fim] of ouvidos.sons) {
    expect(alto, tipo).toBeGreaterThan(0.01);
    expect(alto, tipo).toBeLessThan(0.7);
    // Well below the three seconds rendered, so a sound that does not end is noticed rather than
    // cut off by the end of the buffer.
    expect(fim, tipo).toBeLessThan(2.05);
  }
  expect(ouvidos.mudo[1]).toBe(0);
  await fecha();
});

test("what is quiet comes out as it went in, and nothing exceeds the ceiling", async () => {
  const { page, fecha } = await navegador.abre();
  const [baixo, alto] = await page.evaluate(async () => {
    // Sends a tone of the given level through the game's limiter and returns its peak. A level of
    // 0.1 must come out as 0.1, and 8 must not come out above 1.
    const passa = async (nivel: number): Promise<number> => {
      const ctx = new OfflineAudioContext(1, 48_000, 48_000);
      const tom = ctx.createOscillator();
      const g = ctx.createGain();
      g.gain.value = nivel;
      tom.connect(g).connect(window.rq.montaSaida(ctx).limitador);
      tom.start();
      const som = (await ctx.startRendering()).getChannelData(0);
      // Skips the first half second, in which the limiter may still be settling.
      return Math.max(...som.subarray(24_000));
    };
    return [await passa(0.1), await passa(8)];
  });
  expect(baixo).toBeCloseTo(0.1, 3);
  expect(alto).toBeLessThanOrEqual(1);
  await fecha();
});

/** The program of the engine voice in place of the game's own. */
const comVoz = (carrega: string) => (page: Page) =>
  page.addInitScript(`{
    const antes = AudioWorklet.prototype.addModule;
    AudioWorklet.prototype.addModule = function () { return ${carrega}; };
  }`);

test("the sound sleeps in the background, not for a glance away, and comes back at its level", async () => {
  const { page, fecha } = await navegador.abre();
  await page.mouse.click(5, 5);
  const estados = await page.evaluate(async () => {
    const { rq } = window;
    const espera = (ms: number) => new Promise((pronto) => setTimeout(pronto, ms));
    await espera(300);
    const estados: string[] = [];
    // After 50 ms away the context must still be running, and after 600 ms it must be suspended.
    // Each absence is followed by half a second back, which yields the four states expected below.
    for (const ms of [50, 600]) {
      rq.somSegundoPlano(true);
      await espera(ms);
      estados.push(rq.AC!.state);
      rq.somSegundoPlano(false);
      await espera(500);
      estados.push(rq.AC!.state);
    }
    // A gain near its normal level, so a ratio near 1, shows that the sound is not just running
    // again but has also been faded back in.
    return { estados, nivel: rq.SAIDA_G!.gain.value / rq.SAIDA_NIVEL };
  });
  expect(estados.estados).toEqual(["running", "running", "suspended", "running"]);
  expect(estados.nivel).toBeCloseTo(1, 1);
  await fecha();
});

/** Two minutes of silence with a WAV head, as any decoder takes it. */
function silencio(): Buffer {
  // 120 seconds of 8000 samples at one byte each, 960,000 bytes. The length keeps a track from
  // running out during the test.
  const n = 120 * 8000;
  // The dots hold the places of the number fields, which the next lines fill in; the head is 44
  // bytes long.
  const cabeca = Buffer.from("RIFF....WAVEfmt ....................data....", "latin1");
  cabeca.writeUInt32LE(36 + n, 4);
  cabeca.writeUInt32LE(16, 16);
  // Two 16-bit fields in one write: format 1, which is PCM, and one channel. The later 0x00080001
  // likewise stands for one byte per sample frame and 8 bits per sample.
  cabeca.writeUInt32LE(0x00010001, 20);
  cabeca.writeUInt32LE(8000, 24);
  cabeca.writeUInt32LE(8000, 28);
  cabeca.writeUInt32LE(0x00080001, 32);
  cabeca.writeUInt32LE(n, 40);
  // 8-bit WAV samples are unsigned, so silence is the middle value 128; zeros would be the lowest
  // level.
  return Buffer.concat([cabeca, Buffer.alloc(n, 128)]);
}

test("the music crosses over with the place, turns back without starting anew, and makes room for a sting", async () => {
  const body = silencio();
  const { page, fecha } = await navegador.abre({
    antes: (page) => page.route("**/assets/musica/*", (r) => r.fulfill({ contentType: "audio/wav", body })),
  });
  const vozes = () => page.evaluate(() => window.rq.MUS.vozes.map(({ nome, saindo, t0 }) => ({ nome, saindo, t0 })));
  await page.mouse.click(5, 5);
  // Waits for the tracks to be decoded, so that loading time cannot disturb the crossings below.
  await page.waitForFunction(() => Object.values(window.rq.MUS_FAIXAS).every((f) => f.buf));
  expect(await vozes()).toMatchObject([{ nome: "titulo", saindo: false }]);
  // The start time identifies this very voice. It must be the same after the way back, which tells
  // a voice that was turned up again from a new one.
  const [{ t0 }] = await vozes();

  await naGaragem(page);
  await page.waitForFunction(() => window.rq.MUS.atual === "garagem");
  expect(await vozes()).toMatchObject([
    { nome: "titulo", saindo: true },
    { nome: "garagem", saindo: false },
  ]);
  // Comes while the title's voice is still fading out; after the fade there would be no voice left
  // to turn back.
  await page.evaluate(() => window.rq.irModo("titulo"));
  await page.waitForFunction(() => window.rq.MUS.atual === "titulo");
  expect((await vozes())[0]).toEqual({ nome: "titulo", saindo: false, t0 });
  await page.waitForFunction(() => window.rq.MUS.vozes.length === 1);

  // All three are read within one call in the page, so the drop to 0.22 of the volume is the
  // sting's doing and not that of time passing.
  const [antes, tocou, durante] = await page.evaluate(() => {
    const { rq } = window;
    return [rq.musicaVol(), rq.musicaVinheta("vitoria"), rq.musicaVol()];
  });
  expect(tocou).toBe(true);
  expect(durante).toBeCloseTo(0.22 * Number(antes), 6);
  await fecha();
});

/**
 * Registers properly and runs for a second of audio time before it throws, so loading succeeds and
 * the failure is met later.
 */
const QUEBRA_LOGO = `registerProcessor("motor-rq", class extends AudioWorkletProcessor {
  process() { if (currentTime > 1) throw new Error("quebrou"); return true; }
})`;

// Each string is an expression that comVoz puts in place of the result of addModule: a load that
// fails, a promise that stays open, and a program that breaks later. In these expressions "antes"
// is the browser's own addModule.
test.each([
  ["is missing", comVoz('antes.call(this, "nada.js")')],
  ["takes too long", comVoz("new Promise(() => {})")],
  [
    "breaks while it runs",
    comVoz(`antes.call(this, "data:text/javascript," + ${JSON.stringify(encodeURIComponent(QUEBRA_LOGO))})`),
  ],
])("when the engine's voice %s, the older sound plays", async (_, antes) => {
  const { page, fecha } = await navegador.abre({ antes });
  const avisos: string[] = [];
  // Attached before the click that starts the sound, so a warning given during loading is caught
  // as well.
  page.on("console", (m) => m.type() === "warning" && avisos.push(m.text()));
  await page.mouse.click(5, 5);
  await page.waitForFunction(() => !!window.rq.A.pulso, null, { timeout: 10_000 });
  await naLargada(page);
  expect(await pico(page, "master")).toBeGreaterThan(0.01);
  expect(avisos.filter((a) => a.includes("usando o som antigo"))).toHaveLength(1);
  await fecha();
});

test("a browser that knows no more than Chrome 70 and Safari 15 races with the engine's own voice", async () => {
  // The page's driver calls its world by this name.
  const nomes = [...NOVAS].filter((nome) => nome !== "globalThis");
  // Turns the function esquece into source text and calls it with the names to remove, so the same
  // program can run in the page and in the worklet.
  const esqueceTudo = `(${esquece})(${JSON.stringify(nomes)});`;
  // An audio worklet has a global scope of its own that init scripts do not reach. The voice's
  // text is therefore fetched, the forgetting put in front of it, and both loaded as one module
  // from a blob address.
  const programa = `fetch(arguments[0]).then((r) => r.text()).then((voz) => {
    const tudo = new Blob([${JSON.stringify(esqueceTudo)}, voz], { type: "text/javascript" });
    return antes.call(this, URL.createObjectURL(tudo));
  })`;
  const { page, erros, fecha } = await navegador.abre({
    antes: async (page) => {
      await page.addInitScript(esqueceTudo);
      await comVoz(programa)(page);
    },
  });
  await page.mouse.click(5, 5);
  await page.waitForFunction(() => window.rq.MOTOR_OK);
  await naLargada(page);
  await quando(page, () => window.rq.race!.tree === 6);
  // With the throttle still held, letting go of the clutch sets the car moving; the wait for x >
  // 20 confirms it.
  await page.evaluate(() => void (window.rq.keys.clutch = false));
  await quando(page, () => window.rq.race!.s.x > 20);
  await solta(page);
  expect(await pico(page, "master")).toBeGreaterThan(0.05);
  // WeakRef being gone proves that the names really were removed, and MOTOR_OK that the engine's
  // voice was not given up for the older sound.
  expect(await page.evaluate(() => ["WeakRef" in window, window.rq.MOTOR_OK])).toEqual([false, true]);
  expect(erros).toEqual([]);
  await fecha();
});

test("a browser without sound plays as before", async () => {
  // The constructor throws before the game starts. AC must stay null, the race must still reach
  // the same engine speed, and no error may be recorded.
  const semSom = "window.AudioContext = class { constructor() { throw new Error('sem placa de som'); } };";
  const { page, erros, fecha } = await navegador.abre({ antes: (page) => page.addInitScript(semSom) });
  await page.mouse.click(5, 5);
  await naLargada(page);
  expect(await page.evaluate(() => [window.rq.AC, window.rq.race!.s.we > 200])).toEqual([null, true]);
  expect(erros).toEqual([]);
  await fecha();
});
