import { mkBuild, txtCarros } from "../../catalogue";
import { S, brl } from "../../core";
import { rivalTune } from "../../rules";
import { novaUnidade, salvar, vagasGaragem } from "../../save";
import { fila } from "../../characters";
import { AJUSTE_BLACK, BUILD_BLACK, CARRO_BLACK } from "./boss";

/** What his car fetches when the garage is full. */
const VALOR = 90_000;

const NA_GARAGEM = "O {nome:lince} prata de frente preta está na sua garagem, com as duas chaves no mesmo chaveiro.";
const VENDIDO =
  "Garagem cheia: o Vorara vendeu o {nome:lince} por {valor}, a quem dá bom-dia. A chave do seu primeiro carro ficou no chaveiro.";

function poeNaGaragem(): void {
  const id = novaUnidade(CARRO_BLACK);
  const b = mkBuild(id, BUILD_BLACK);
  S.owned.push(id);
  S.builds[id] = b;
  S.tunes[id] = rivalTune(id, b, AJUSTE_BLACK);
  if (!S.tintas.includes(b.paint)) S.tintas.push(b.paint);
}

/** Hands over the boss's car, or its price, and the old key. Once a game. */
export function premioBlack(): void {
  if (!S || S.flags["black_premio"]) return;
  S.flags["black_premio"] = true;
  S.flags["chave_abertura"] = true;
  const cabe = S.owned.length < vagasGaragem();
  if (cabe) poeNaGaragem();
  else {
    S.money += VALOR;
    S.stats.ganhos += VALOR;
  }
  S.vars["premioBlack"] = txtCarros(cabe ? NA_GARAGEM : VENDIDO.replace("{valor}", brl(VALOR)));
  salvar();
}

/** The page was closed before the boss could pay: he pays now, and his scene is still to be seen. */
export function premioBlackAtrasado(): void {
  if (!S?.flags["black_vencido"] || S.flags["black_premio"]) return;
  premioBlack();
  fila.push("bk_revanche_vitoria");
}
