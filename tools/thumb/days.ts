// A player who does what is lit, and drives by what the screen says. A new one by thumb, from the first visit on; or one with
// a backup, who restores it on a notebook and goes on with mouse and keyboard. The built game has to have its clock, as in
// browser tests. Leaves a picture of every new screen, and of the moments of the first races:
//   VITEST=1 npx tsx tools/thumb/days.ts FOLDER [DAYS [BACKUP]]
import { mkdirSync } from "node:fs";
import { join } from "node:path";
import type { Locator, Page } from "playwright-core";
import { abreNavegador } from "../browser";
import { botao, quando, solta, sossego } from "../driver";
import { aceso, ajuste, lido, visto } from "./eye";
import { teclas } from "./keys";
import { dirigePelaTela, EM_CORRIDA } from "./race";
import { polegares } from "./thumbs";

const [pasta, quantos = "15", backup] = process.argv.slice(2);
const DIAS = Number(quantos);
/** Races of which every moment has a picture. */
const COM_FOTOS = 6;
/** A pull goes on for so long before anything is lit again, and from one look to the next, ms. */
const DEMORA = 12_000;
const OLHADA = 500;
/** So often a day may show the same next step, with as much money, before nobody gets any further. */
const CIRCULO = 5;

mkdirSync(pasta, { recursive: true });
const navegador = await abreNavegador();
const { page, erros } = await navegador.abre({ janela: backup ? "notebook" : "celular" });
const maos = backup ? teclas(page) : await polegares(page);
page.setDefaultTimeout(10_000);

const fotos = new Set<string>();
async function foto(nome: string): Promise<void> {
  if (fotos.has(nome)) return;
  fotos.add(nome);
  const arquivo = `${String(fotos.size).padStart(4, "0")}-${nome.replace(/[^\p{L}\d]+/gu, "-").slice(0, 60)}.png`;
  await page.screenshot({ path: join(pasta, arquivo), scale: "css" });
}

/** What was pressed; a screen that changed under the hand is looked at again. */
async function toca(onde: Locator): Promise<string> {
  const texto = await lido(onde).catch(() => "");
  await (backup ? onde.click() : onde.tap()).catch(() => {});
  return `[${texto.slice(0, 60)}]`;
}

/** Reads on, and takes the first answer. */
async function assiste(cena: Page): Promise<string> {
  const resposta = await visto(cena, ".fala-escolhas .btn");
  // The first press brings the whole text.
  if (!(await cena.locator(".fala-resto").count()))
    await foto(`cena ${await cena.locator(".so-leitor").textContent()}`);
  if (resposta) return toca(resposta);
  await (backup ? cena.keyboard.press("Enter") : cena.locator(".fala").tap({ force: true }));
  return "";
}

/** The three ways to drive take turns. */
const MODOS = [
  ["Manual", "Burnout ▶"],
  ["Assistido", "Burnout ▶"],
  ["Manual", "Alinhar direto"],
  ["Assistido", "Alinhar direto"],
] as const;
/** He was told what it costs to do otherwise, and remembers. */
let aprendeu = false;
const corridas: string[] = [];
let calado = 0;

async function larga(): Promise<string> {
  await foto(`corrida ${corridas.length + 1} ${await lido(page.locator(".pre"))}`);
  const conserta = await visto(page, ".pre .aviso .btn.pri");
  if (conserta) return toca(conserta);
  const [cambio, como] = aprendeu ? MODOS[1] : MODOS[corridas.length % MODOS.length];
  await toca(botao(page, cambio));
  return `${cambio}, ${await toca((await visto(page, "#pre-rolar")) ?? botao(page, como))}`;
}

async function corre(): Promise<string> {
  const n = corridas.length + 1;
  const maior = await dirigePelaTela(page, maos, async (oQue) => n <= COM_FOTOS && foto(`corrida ${n} ${oQue}`));
  calado = Math.max(calado, maior);
  await page.locator(".result").waitFor();
  const resultado = await lido(page.locator(".result"));
  await foto(`corrida ${n} resultado`);
  corridas.push(resultado);
  return `race ${n}: ${resultado}`;
}

let cartao = "";
/** How often each next step came today. */
const vindas = new Map<string, number>();
const circulos: string[] = [];

/** A free drive, for the time that the story wants: with the gearbox that shifts by itself. */
async function passeia(): Promise<string> {
  const cambio = await visto(page, "#btn-cambio-livre");
  if (cambio && (await lido(cambio)) === "MANUAL") await toca(cambio);
  await foto("passeio");
  await page.keyboard.down("w");
  await quando(page, () => document.querySelector("#dica-c")?.textContent.startsWith("Medição completa"));
  await page.keyboard.up("w");
  await solta(page);
  await foto("passeio completo");
  return `free drive ${await toca(page.locator("#btn-sair-c"))}`;
}

/** The next step leads in a circle: tomorrow is another day. */
async function desiste(): Promise<string> {
  vindas.clear();
  circulos.push(cartao);
  await foto(`circulo ${cartao}`);
  await toca(botao(page, "MENU"));
  await toca(botao(page, /^Dormir/));
  return `a circle: ${cartao}`;
}

/** One press of whoever does what is lit. */
async function umPasso(): Promise<string> {
  await sossego(page);
  const falhou = await visto(page, "#rq-erro .fecha");
  if (falhou) return toca(falhou);
  const dica = await visto(page, ".ensina .btn.pri, #modal .btn.pri");
  if (dica) {
    const texto = await lido(page.locator(".ensina-balao, #modal").last());
    await foto(texto);
    return `${texto} ${await toca(dica)}`;
  }
  if (await visto(page, ".fala:not(.fora)")) return assiste(page);
  if (await page.getByText("o medidor está armado").count()) return passeia();
  if (await visto(page, EM_CORRIDA)) return corre();
  if (await visto(page, ".janela.pre")) return larga();
  const janela = await visto(page, ".janela");
  const naTela = janela ? await lido(janela) : "";
  if (janela) await foto(naTela);
  const proximo = janela ? null : await visto(page, ".passo");
  if (proximo) {
    cartao = await lido(proximo);
    aprendeu ||= /câmbio Assistido|faça o burnout/.test(cartao);
    await foto(cartao);
    const vinda = `${cartao} ${await page.locator("#s-din").textContent()}`;
    vindas.set(vinda, (vindas.get(vinda) ?? 0) + 1);
    if (vindas.get(vinda)! > CIRCULO) return desiste();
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

if (backup) {
  await toca(page.locator("#m-contas"));
  await page.locator("#modal input[type=file]").setInputFiles(backup);
  await toca(botao(page, "Carregar"));
  await toca(page.locator("#m-continuar"));
} else {
  await toca(botao(page, "Jogar"));
  await page.getByLabel("Seu nome").fill("Ana");
  await toca(botao(page, /^Começar a história/));
}

/** The day, where the screen shows it. */
const dia = async (): Promise<number | null> => {
  const texto = await page
    .locator("#s-dia")
    .textContent({ timeout: 100 })
    .catch(() => null);
  return texto ? Number(texto) : null;
};
let [hoje, fim, ditos] = [0, Number.POSITIVE_INFINITY, 0];
while (hoje < fim) {
  const passo = await umPasso();
  if (passo) console.log(passo);
  for (; ditos < erros.length; ditos++) console.error(`day ${hoje}: ${erros[ditos]}`);
  const agora = (await dia()) || hoje;
  if (agora === hoje) continue;
  fim = Math.min(fim, agora + DIAS);
  hoje = agora;
  vindas.clear();
  console.log(`day ${hoje}`);
}

const conta = (que: RegExp): number => corridas.filter((texto) => que.test(texto)).length;
console.log(
  `${corridas.length} races, ${conta(/^VITÓRIA/)} won, ${conta(/^(DERROTA|FIM DE PROVA)/)} lost, ` +
    `${conta(/Soltou antes do verde/)} starts spoilt, ${conta(/O tempo ficou|o pé demorou/)} shifts blamed; ` +
    `${calado / 1000} s without a word at most`,
);
if (circulos.length) console.error(`days that led in a circle:\n${circulos.join("\n")}`);
await navegador.fecha();
process.exitCode = erros.length || circulos.length ? 1 : 0;
