// A new player by thumb, from the first visit on: taps what is lit, drives by the words over the controls. The built game has
// to have its clock, as in browser tests. Leaves a picture of every new screen, and of the moments of the first races:
//   VITEST=1 npx tsx tools/thumb/days.ts FOLDER [DAYS]
import { mkdirSync } from "node:fs";
import { join } from "node:path";
import type { Locator, Page } from "playwright-core";
import { abreNavegador } from "../browser";
import { botao, sossego } from "../driver";
import { Dedos } from "../fingers";
import { aceso, ajuste, lido, visto } from "./eye";
import { dirigePelaTela } from "./race";

const [pasta, ate = "15"] = process.argv.slice(2);
const DIAS = Number(ate);
/** Races of which every moment has a picture. */
const COM_FOTOS = 6;
/** A pull goes on for so long before anything is lit again, and from one look to the next, ms. */
const DEMORA = 12_000;
const OLHADA = 500;
/** So often the same screen may come back before nobody gets any further: a plan's parts go on one after the other. */
const CIRCULO = 30;

mkdirSync(pasta, { recursive: true });
const navegador = await abreNavegador();
const { page, erros } = await navegador.abre({ janela: "celular" });
const dedos = await Dedos.de(page);
page.setDefaultTimeout(10_000);

const fotos = new Set<string>();
async function foto(nome: string): Promise<void> {
  if (fotos.has(nome)) return;
  fotos.add(nome);
  const arquivo = `${String(fotos.size).padStart(4, "0")}-${nome.replace(/[^\p{L}\d]+/gu, "-").slice(0, 60)}.png`;
  await page.screenshot({ path: join(pasta, arquivo), scale: "css" });
}

/** What was pressed; a screen that changed under the thumb is looked at again. */
async function toca(onde: Locator): Promise<string> {
  const texto = await lido(onde).catch(() => "");
  await onde.tap().catch(() => {});
  return `[${texto.slice(0, 60)}]`;
}

/** Reads on, and takes the first answer. */
async function assiste(cena: Page): Promise<string> {
  const resposta = await visto(cena, ".fala-escolhas .btn");
  await foto(`cena ${await cena.locator(".so-leitor").textContent()}`);
  if (resposta) return toca(resposta);
  await cena.locator(".fala").tap({ force: true });
  return "";
}

/** The three ways to drive take turns. */
const MODOS = [
  ["Manual", "Burnout ▶"],
  ["Assistido", "Burnout ▶"],
  ["Manual", "Alinhar direto"],
  ["Assistido", "Alinhar direto"],
] as const;
const corridas: string[] = [];
let calado = 0;

async function larga(): Promise<string> {
  const [cambio, como] = MODOS[corridas.length % MODOS.length];
  await toca(botao(page, cambio));
  return `${cambio}, ${await toca((await visto(page, "#pre-rolar")) ?? botao(page, como))}`;
}

async function corre(): Promise<string> {
  const n = corridas.length + 1;
  const maior = await dirigePelaTela(page, dedos, async (oQue) => n <= COM_FOTOS && foto(`corrida ${n} ${oQue}`));
  calado = Math.max(calado, maior);
  await page.locator(".result").waitFor();
  const resultado = await lido(page.locator(".result"));
  await foto(`corrida ${n} resultado`);
  corridas.push(resultado);
  return `race ${n}: ${resultado}`;
}

let cartao = "";

/** One press of whoever does what is lit. */
async function umPasso(): Promise<string> {
  await sossego(page);
  const dica = await visto(page, ".ensina .btn.pri, #modal .btn.pri");
  if (dica) {
    const texto = await lido(page.locator(".ensina-balao, #modal").last());
    await foto(texto);
    return `${texto} ${await toca(dica)}`;
  }
  if (await visto(page, ".fala:not(.fora)")) return assiste(page);
  if (await visto(page, ".toque")) return corre();
  if (await visto(page, ".janela.pre")) return larga();
  const janela = await visto(page, ".janela");
  const naTela = janela ? await lido(janela) : "";
  if (janela) await foto(naTela);
  const proximo = janela ? null : await visto(page, ".passo");
  if (proximo) {
    cartao = await lido(proximo);
    await foto(cartao);
    await toca(proximo);
    return cartao;
  }
  let luz = (await ajuste(page, `${cartao} ${naTela}`)) ?? (await aceso(page));
  for (let espera = 0; !luz && espera < DEMORA; espera += OLHADA) {
    await page.waitForTimeout(OLHADA);
    luz = await aceso(page);
  }
  if (luz) return `${naTela.slice(0, 80)} ${await toca(luz)}`;
  const sai = await visto(page, "[aria-label^=Fechar], [aria-label^=Sair]");
  if (!sai) return "";
  await foto(`apagada ${naTela}`);
  await toca(sai);
  return `nothing is lit: ${naTela.slice(0, 200)}`;
}

await toca(botao(page, "Jogar"));
await page.getByLabel("Seu nome").fill("Ana");
await toca(botao(page, /^Começar a história/));

const dia = async (): Promise<number> => Number((await page.locator("#s-dia").textContent({ timeout: 100 })) ?? 1);
const ultimos: string[] = [];
while ((await dia().catch(() => 1)) <= DIAS) {
  const passo = await umPasso();
  if (!passo) continue;
  console.log(passo);
  ultimos.push(passo);
  if (ultimos.length > CIRCULO && new Set(ultimos.slice(-CIRCULO)).size <= 3)
    throw new Error(`no way on from: ${passo}`);
}

const conta = (que: RegExp): number => corridas.filter((texto) => que.test(texto)).length;
console.log(
  `${corridas.length} races, ${conta(/^VITÓRIA/)} won, ${conta(/^(DERROTA|FIM DE PROVA)/)} lost, ` +
    `${conta(/Soltou antes do verde/)} starts spoilt, ${conta(/O tempo ficou|o pé demorou/)} shifts blamed; ` +
    `${calado / 1000} s without a word at most`,
);
if (erros.length) console.error(erros.join("\n"));
await navegador.fecha();
process.exitCode = erros.length ? 1 : 0;
