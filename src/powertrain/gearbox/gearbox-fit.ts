import { CAIXAS, CARS, famDe, type MontagemCx, montagemCx, motorDeFam, part } from "../../catalogue";
import { type Build, modeloDe, brl } from "../../core";
import { enumera } from "../../i18n";

export const TXT_MONT: Readonly<Record<MontagemCx, string>> = {
  transversal: "motor transversal e tração dianteira",
  longFwd: "motor longitudinal e tração dianteira",
  longitudinal: "motor na frente e tração traseira",
  traseiro: "motor traseiro",
};

export const NOME_TIPO_CX = {
  manual: "manual sincronizado",
  dog: "forjado de engate reto",
  conv: "automático com conversor de torque",
} as const;

export const nomeCaixa = (id: string): string => part("caixa", id)?.nome ?? "Câmbio";

/** The name as it stands in the middle of a sentence. */
export const nomeCaixaNaFrase = (id: string): string => nomeCaixa(id).replace(/^Câmbio /, "câmbio ");

/** The name without the word that every one of them begins with. */
export const nomeCaixaCurto = (id: string): string => nomeCaixa(id).replace(/^Câmbio /, "");

export const nomeCarroCx = (car: string): string => CARS[car]?.nome ?? car;

/** A complete gearbox of the table, not the generic factory box. */
export const ehCaixaDeTroca = (id: string | null | undefined): id is string => !!id && Object.hasOwn(CAIXAS, id);

/** Why a gearbox doesn't fit a car; null when it does. */
export function motivoCaixa(car: string, id?: string | null): string | null {
  if (!id || id === "serie") return null;
  if (!ehCaixaDeTroca(id)) return "Câmbio desconhecido.";
  const { serieDe, mont } = CAIXAS[id];
  const nome = nomeCarroCx(car);
  if (serieDe?.includes(modeloDe(car))) return `É o câmbio original do ${nome}: ele já vem com essa caixa.`;
  const doCarro = montagemCx(car);
  if (mont === "*" || mont.includes(doCarro)) return null;
  const pede = mont.map((m) => TXT_MONT[m as MontagemCx]).join(" ou ");
  return `É de ${pede}: não encaixa no ${nome} (${TXT_MONT[doCarro]}).`;
}

/** What it takes to fit a gearbox to a car that it wasn't made for. */
export interface KitCaixa {
  preco: number;
  itens: [nome: string, preco: number][];
}

const comPreco = (itens: KitCaixa["itens"]): KitCaixa => ({ preco: itens.reduce((soma, [, p]) => soma + p, 0), itens });

function transmissao(mont: MontagemCx): [string, number] {
  if (mont === "longitudinal") return ["cardã sob medida", 950];
  return ["semi-eixos e juntas homocinéticas", mont === "traseiro" ? 900 : 1100];
}

export function kitCaixa(car: string, id: string, b?: Build | null): KitCaixa {
  if (!ehCaixaDeTroca(id)) return comPreco([]);
  const { de, mont, fams, tipo } = CAIXAS[id];
  if (de?.includes(modeloDe(car))) {
    return comPreco([
      ["alavanca, chicote e a central do câmbio", 1200],
      ["radiador de óleo do câmbio", 400],
    ]);
  }
  const fam = famDe(car, b);
  const itens: KitCaixa["itens"] = [];
  if (mont !== "*" && !fams?.includes(fam)) {
    itens.push([`capa seca adaptadora (a caixa no ${motorDeFam(fam).nome.replace(/\.$/, "")})`, 1600]);
  }
  itens.push(["coxim do câmbio", 380], transmissao(montagemCx(car)));
  if (tipo === "conv") itens.push(["central do câmbio, alavanca e radiador de óleo", 1500]);
  if (tipo === "dog") itens.push(["sensor de corte na alavanca", 450]);
  return comPreco(itens);
}

/** The kit is paid once a car and gearbox. */
export const kitPagoCx = (b: Build, id: string): boolean => id === "serie" || !!b.kitsCx?.includes(id);

export const textoKitCx = ({ itens }: KitCaixa): string =>
  enumera(itens.map(([nome, preco]) => `${nome} (${brl(preco)})`));
