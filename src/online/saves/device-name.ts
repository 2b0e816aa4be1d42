/*
 * Builds the name from the kind of platform and, in a browser, the system found in the user agent;
 * an unknown platform is called by its own code.
 */
import { Plataforma } from "../../platform";

const NOMES: Readonly<Record<string, string>> = {
  web: "Navegador",
  android: "App Android",
  ios: "App iOS",
  desktop: "Computador",
};

/**
 * The first match wins: Android's user agents also say Linux, and the iPhone's also say Mac.
 */
const SISTEMAS: readonly (readonly [RegExp, string])[] = [
  [/Android/i, "Android"],
  [/iPhone|iPad|iPod/i, "iOS"],
  [/Windows/i, "Windows"],
  [/Mac/i, "Mac"],
  [/Linux|CrOS/i, "Linux"],
];

/** How the account's other devices call this one. */
export function nomeDoAparelho(): string {
  const { so } = Plataforma;
  const nome = NOMES[so] ?? so;
  const sistema = so === "web" && SISTEMAS.find(([marca]) => marca.test(navigator.userAgent))?.[1];
  return sistema ? `${nome} · ${sistema}` : nome;
}
