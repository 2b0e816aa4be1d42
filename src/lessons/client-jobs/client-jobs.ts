import { CARS } from "../../catalogue";
import { S, brl } from "../../core";
import { esquecePuxadas, servicoAprovado } from "../../dyno";
import { aplicaEstrago } from "./damage";
import { ehAula, tipoServico } from "../bench/service-steps";
import { sintomaDoCarro } from "./defects";
import { type Encomenda, type ItemQuadro, passarDia, salvar } from "../../save";
import { abrir, modal, refresh, toast } from "../../shell";
import { copia, defaultTune, engineSpec } from "../../sim";
import { fila, tocarFila, deQuem } from "../../characters";
import { progresso } from "../../story";
import type { EncomendaHistoria } from "../../events";
import { frase } from "../../i18n";

/** Pulls of the job's car leave with it. */
export const limpaPuxadaCliente = ({ key }: Pick<Encomenda, "key">): void => esquecePuxadas(`cliente:${key}`);

/** Goes to the customer's car: the dyno first, then where its engine is set. */
export function irBancada(): void {
  const c = S.cliente;
  if (!c) return;
  S.bancada = "cliente";
  salvar();
  if (!S.puxada[`cliente:${c.key}`]?.length) abrir("dyno");
  else abrir(engineSpec(c.car, c.b).injecao ? "modulo" : "oficina", { sel: "alim" });
}

/** A lesson that is played again. */
type Revisao = Pick<Encomenda, "revisao">;

/** A job as the board or the story offers it. */
type Oferta = Pick<EncomendaHistoria, "cliente" | "car" | "build" | "alvo" | "premio"> &
  Partial<Pick<EncomendaHistoria, "char" | "paint" | "tune" | "estrago" | "sintoma">> & { defeito?: string } & Revisao;

/** Puts a customer's car on the bench, with what is wrong with it. `gerada`: the daily board offered it. */
export function aceitarEnc(key: string, oferta: (EncomendaHistoria & Revisao) | ItemQuadro, gerada: boolean): void {
  const e = oferta as Oferta;
  const { car } = e;
  const b = { ...e.build, paint: e.paint ?? e.build.paint ?? "branco" };
  const t = { ...defaultTune(car, b), ...(e.tune && copia(e.tune)) };
  aplicaEstrago(car, b, t, e.estrago);
  S.cliente = {
    key,
    nome: e.cliente,
    char: e.char ?? "",
    car,
    b,
    t,
    alvo: { ...e.alvo },
    premio: e.premio,
    gerada,
    ok: false,
    defeito: e.defeito ?? null,
    sintoma: e.sintoma ?? sintomaDoCarro(car, b, t),
    ...(e.revisao && { revisao: true }),
  };
  limpaPuxadaCliente(S.cliente);
  toast(frase("Carro {0} na bancada", deQuem(e.cliente)), "ok");
  irBancada();
}

function esvaziaBancada(c: Encomenda): void {
  limpaPuxadaCliente(c);
  S.cliente = null;
  S.bancada = "meu";
}

/** Hands the finished car over: the customer pays, and the day is done. */
export function entregarEnc(): void {
  const c = S.cliente;
  if (!c || !servicoAprovado(c)) return;
  S.money += c.premio;
  S.stats.encomendas++;
  S.stats.ganhos += c.premio;
  S.famaRua += 2;
  const it = c.gerada && S.quadro?.itens.find(({ id }) => id === c.key);
  if (it) it.feito = true;
  if (ehAula(c)) S.flags[`aula_${tipoServico(c)}`] = true;
  esvaziaBancada(c);
  toast(`Serviço entregue · + ${brl(c.premio)}`, "ok");
  passarDia();
  progresso("encomenda", { enc: c.key });
  const noQuadro = (): void => abrir("quadro", { filtro: null });
  if (fila.length) tocarFila(noQuadro);
  else noQuadro();
}

/** Gives the car back as it is; the job stays on offer. */
export function desistirEnc(): void {
  modal("Devolver o carro?", "O cliente leva o carro de volta sem pagar.", [
    { t: "Cancelar" },
    {
      t: "Devolver",
      pri: true,
      fn: () => {
        if (S.cliente) esvaziaBancada(S.cliente);
        salvar();
        refresh();
      },
    },
  ]);
}

export const nomeDoCliente = ({ nome, car }: Encomenda): string => `${nome} · ${CARS[car].nome}`;
