import { hash, verify } from "@node-rs/argon2";
import { abreVez } from "../turns.ts";

/** Each hash costs a core 20 ms. */
const naVez = abreVez(2, 60);

export const embaralha = (senha: string) => naVez(() => hash(senha));

/** Compared when there is no password, so that the answer takes as long. */
let nenhuma: Promise<string> | undefined;

export async function confereSenha(senha: string, guardada: string | null): Promise<boolean | null> {
  nenhuma ??= hash("");
  const contra = guardada ?? (await nenhuma);
  return naVez(async () => (await verify(contra, senha)) && guardada !== null);
}

// The heart of the passwords that every list of leaks begins with, and their Brazilian cousins.
const BATIDAS = new Set(
  `password passw senha mudar trocar acesso admin administrador root user usuario guest convidado teste test login welcome
  bemvindo qwerty qwertyuiop qwert asdfgh asdfghjkl zxcvbn zxcvbnm qazwsx abc abcd abcde abcdef abcdefg iloveyou teamo
  amor amorzinho meuamor eteamo vidaloka felicidade familia deus jesus jesuscristo deusefiel deuseamor deusemais fe
  brasil brazil saopaulo riodejaneiro flamengo mengao corinthians timao palmeiras santos gremio internacional cruzeiro
  vasco vascodagama botafogo fluminense saopaulofc atletico galo futebol football soccer baseball basketball
  monkey dragon master shadow sunshine princess princesa princesinha superman batman starwars pokemon naruto goku
  minecraft fortnite roblox freefire playstation xbox nintendo hello letmein trustno secret segredo whatever freedom
  michael jessica ashley daniel daniela gabriel gabriela lucas rafael rafaela bruno bruna felipe fernando fernanda
  rodrigo marcelo mariana juliana camila amanda leticia larissa beatriz carolina eduardo gustavo guilherme matheus pedro
  joao maria jose antonio carlos paulo marcos andre leonardo thiago diego vitoria isabela sophia estrela borboleta
  chocolate morango cachorro gatinho computador internet google facebook instagram whatsapp samsung motorola
  ronquel carro carros turbo arrancada motor piloto ferrari porsche corvette mustang harley`.split(/\s+/),
);
const TROCAS: Record<string, string> = {
  "0": "o",
  "1": "i",
  "3": "e",
  "4": "a",
  "5": "s",
  "7": "t",
  "@": "a",
  $: "s",
  "!": "i",
};

/** A password that is tried first by whoever guesses. */
export function senhaBatida(senha: string, email: string): boolean {
  const s = senha.toLowerCase().normalize("NFD").replace(/\p{M}/gu, "");
  const codigos = [...s].map((c) => c.codePointAt(0)!);
  const passos = new Set(codigos.slice(1).map((c, i) => c - codigos[i]));
  // All alike, in a row up or down, or a short piece again and again.
  if (passos.size < 2 || /^(.{1,4})\1+$/.test(s)) return true;
  if (/^[\d\W]+$/.test(s)) return s.length < 9 || /^(.+)\1$/.test(s) || "01234567890123456789".includes(s);
  const [nome] = email.split("@");
  const miolo = s.replace(/^[\d\W_]+|[\d\W_]+$/g, "");
  const letras = [...s]
    .map((c) => TROCAS[c] ?? c)
    .join("")
    .replace(/[^a-z]+/g, "");
  return s === email || s === nome || [miolo, letras, letras.replace(/i+$/, "")].some((p) => BATIDAS.has(p));
}
