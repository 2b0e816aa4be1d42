// A short walk through the built game in Firefox and in WebKit, the engine of Safari: npm run release -- passeio
import { serve } from "../browser";
import { firefox, type OutraPagina, webkit } from "./other-browsers";

/** A slow machine without a graphics card draws few frames, and the race goes on by frames, ms. */
const PRAZO = 180_000;
const TOQUE_MS = 60;

const espera = (ms: number): Promise<void> => new Promise((pronto) => setTimeout(pronto, ms));

/** Where to press what a selector and a text find, or null while something else lies there; runs in the page. */
function ondeApertar(seletor: string, texto: string): { x: number; y: number } | null {
  const alvo = [...document.querySelectorAll<HTMLElement>(seletor)].find(
    (e) => e.offsetParent && (e.getAttribute("aria-label") ?? e.textContent)?.includes(texto),
  );
  if (!alvo || document.querySelector("#escudo")) return null;
  alvo.scrollIntoView({ block: "nearest" });
  const caixa = alvo.getBoundingClientRect();
  const x = Math.round(caixa.x + caixa.width / 2);
  const y = Math.round(caixa.y + caixa.height / 2);
  return alvo.contains(document.elementFromPoint(x, y)) ? { x, y } : null;
}

async function passeia({ vai, avalia, age }: OutraPagina, endereco: string): Promise<string> {
  /** Waits until an expression of the page holds, and gives its value. */
  const quando = async <T>(expressao: string): Promise<T> => {
    for (const fim = Date.now() + PRAZO; Date.now() < fim; await espera(10)) {
      const v = await avalia<T>(expressao);
      if (v) return v;
    }
    throw new Error(`Nunca aconteceu: ${expressao}\nNa tela:\n${await avalia("document.body.innerText")}`);
  };
  const aperta = async (seletor: string, texto = ""): Promise<void> => {
    const ponto = await quando<object>(`(${ondeApertar})(${JSON.stringify(seletor)}, ${JSON.stringify(texto)})`);
    const clique = ["pointerDown", "pointerUp"].map((type) => ({ type, button: 0 }));
    await age({ type: "pointer", id: "mouse", actions: [{ type: "pointerMove", ...ponto }, ...clique] });
  };
  const tecla = (type: string) => (value: string) => age({ type: "key", id: value, actions: [{ type, value }] });
  const [segura, solta] = [tecla("keyDown"), tecla("keyUp")];
  const noTitulo = async (): Promise<void> => {
    await vai(endereco);
    await quando("window.rq && rqJogo.aberto");
  };

  await noTitulo();
  await aperta("#m-novo");
  await aperta("#n-nome");
  for (const letra of "Ana Souza") await segura(letra).then(() => solta(letra));
  await aperta("button", "Começar a história");
  while ((await quando('rq.modo !== "novo" && rq.modo')) === "cena") await aperta("button", "Pular cena");
  // Street races hang on the board from the first act on.
  await avalia("(rq.S.flags.ato1 = true)");

  await aperta("button", "Calendário");
  await aperta("button", "Aceitar o racha");
  await aperta("button", "Manual");
  await aperta("button", "Alinhar direto");
  await quando("rq.race?.tree === 2");
  await segura(" ");
  await segura("w");
  await quando("rq.race.tree === 6");
  await solta(" ");
  const luzOuFim = `(({ s, dist }) =>
    s.x > dist ? "fim" : s.shifting <= 0 && rq.rpmDe(s) > s.t.shift && "troca")(rq.race)`;
  while ((await quando(luzOuFim)) === "troca") {
    await segura("d");
    await espera(TOQUE_MS);
    await solta("d");
  }
  await solta("w");
  await segura("s");
  await quando('rq.race.fase === "fim"');
  await solta("s");
  const et = await quando<number>('document.querySelector(".timeslip") && rq.race.s.t201');
  await aperta("button", "Voltar ao posto");
  const dinheiro = await quando<number>("!rq.race && rq.S.money");

  await noTitulo();
  await aperta("#m-continuar", "Ana");
  await quando(`rq.S?.money === ${dinheiro}`);
  if (await avalia('!!document.querySelector("#rq-erro")')) throw new Error(await avalia("RQErro.texto()"));
  return `201 m em ${et.toFixed(3)} s, R$ ${dinheiro} no bolso também depois de recarregar`;
}

const { endereco, fecha } = await serve(process.env["DIST"] ?? "dist");
for (const [nome, abre] of Object.entries({ Firefox: firefox, WebKit: webkit })) {
  const pagina = await abre();
  try {
    console.log(`${nome}: ${await passeia(pagina, endereco)}`);
  } catch (e) {
    console.error(`${nome}:`, e instanceof Error ? e.message : e);
    process.exitCode = 1;
  } finally {
    await pagina.fecha();
  }
}
fecha();
