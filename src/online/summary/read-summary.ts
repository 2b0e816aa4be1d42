import { ADESIVOS, capaceteValido, corGaiolaValida, LUGARES_ADESIVO, plotDescompacta, CORES_RODA } from "../../art";
import { MOTORES, mkBuild, PARTS, PNEUS_EIXO, part, saidaXYValida, turboNoBuild } from "../../catalogue";
import { type Build, MAN, carMetaKey } from "../../core";
import { ehRegistro, ehTexto, linha, type Registro } from "../../core/kinds";
import { ehDiesel, engineSpec, RESERV_ORDEM } from "../../sim";
import { CATS_RESUMO, CORES_RESUMO, corDoResumo, medOk, pontaDoResumo } from "./summary-checks";

const texto = (v: unknown): string | null => (ehTexto(v) ? v : null);
const ehPeca = (cat: string, v: unknown): v is string => !!part(cat, texto(v));
const pinturaConhecida = (v: unknown): v is string => !!linha(MAN?.paints, texto(v));

/** The car's number: 0 and nonsense leave the car without one. */
function numeroDoResumo(v: unknown): number | " " {
  const n = Math.min(999, Math.max(0, Number.parseInt(String(v), 10) || 0));
  return n || " ";
}

function adesivosConhecidos(v: unknown): Record<string, string> | null {
  const bons = Object.entries(ehRegistro(v) ? v : {}).filter(
    (par): par is [string, string] => Object.hasOwn(LUGARES_ADESIVO, par[0]) && !!linha(ADESIVOS, texto(par[1])),
  );
  return bons.length ? Object.fromEntries(bons) : null;
}

/** Parts, colours and sizes that this game knows. */
function pecasDoResumo(r: Registro): Partial<Build> {
  const b: Registro = {};
  for (const cat of CATS_RESUMO) if (ehPeca(cat, r[cat])) b[cat] = r[cat];
  if (ehPeca("roda", r["rodaL"])) b["rodaL"] = r["rodaL"];
  // The largest one: nobody's car starves of fuel because an older game didn't say what it has.
  b["reserv"] = RESERV_ORDEM.includes(r["reserv"] as string) ? r["reserv"] : "surge2";
  const pneuL = texto(r["pneuL"]);
  if (pneuL === "magrela" || (r["tracao"] === "awd" && pneuL && PNEUS_EIXO.includes(pneuL))) b["pneuL"] = pneuL;
  if (linha(CORES_RODA, texto(r["corRoda"]))) b["corRoda"] = r["corRoda"];
  if (corGaiolaValida(r["corGaiola"])) b["corGaiola"] = r["corGaiola"];
  for (const cor of CORES_RESUMO) if (corDoResumo(cor, r[cor])) b[cor] = r[cor];
  const motor = texto(r["motor"]);
  if (motor && linha(MOTORES, motor)) Object.assign(b, { motor, kits: [motor] });
  if (saidaXYValida(r["saidaXY"])) b["saidaXY"] = r["saidaXY"];
  if (ehPeca("wgSaida", r["wgSaida"])) b["wgSaida"] = r["wgSaida"];
  const ponta = pontaDoResumo(r["saidaPonta"]);
  if (ponta !== undefined) b["saidaPonta"] = ponta;
  for (const campo of ["medT", "medL"]) {
    const m = r[campo];
    if (!medOk(m) || (campo === "medT" && (!b["pneu"] || m.c !== b["pneu"]))) continue;
    const { larg, perfil, aro, diam, c } = m;
    const dita = Object.entries(campo === "medT" ? { c, larg, perfil, aro, diam } : { larg, perfil, aro });
    // What isn't said comes from the factory's size.
    b[campo] = Object.fromEntries(dita.filter(([, v]) => v !== undefined && v !== null));
  }
  return b as Partial<Build>;
}

function visualDoResumo(r: Registro, apelido: string | null | undefined): Partial<Build> {
  const b: Partial<Build> = {};
  const adesivos = adesivosConhecidos(r["adesivos"]);
  if (adesivos) b.adesivos = adesivos;
  if (r["nomePorta"] && apelido) Object.assign(b, { nomePorta: true, nomeP: [...apelido].slice(0, 16).join("") });
  const plot = plotDescompacta(r["plot"]);
  if (plot) b.plot = plot;
  const capacete = capaceteValido(r["capacete"]);
  if (capacete) b.capacete = capacete;
  return b;
}

/** Categories in which a diesel takes other parts than a petrol engine. */
const CATS_DIESEL = ["alim", "comb", "ign", "bomba", "bicos", "internos", "modDiesel", "avanco", "aguaMet"];

/** Takes parts of the other fuel out: the factory's stand in. */
function dieselDoResumo(car: string, b: Build): void {
  const diesel = ehDiesel(car, b);
  const serve = (cat: string, id: string): boolean => {
    const peca = part(cat, id);
    return !!peca && !!peca.diesel === diesel;
  };
  const pecas = b as unknown as Record<string, string>;
  let fabrica: Record<string, string> | null = null;
  for (const cat of CATS_DIESEL) {
    if (!part(cat, pecas[cat]) || serve(cat, pecas[cat])) continue;
    fabrica ??= mkBuild(car, { motor: b.motor, kits: b.kits }) as unknown as Record<string, string>;
    if (serve(cat, fabrica[cat])) pecas[cat] = fabrica[cat];
    else if (!diesel) pecas[cat] = PARTS[cat].find((p) => !p.diesel)?.id ?? pecas[cat];
  }
}

function montaDoResumo(car: string, pecas: Partial<Build>): Build {
  const b = mkBuild(car, pecas);
  if (MAN && !linha(MAN.cars, carMetaKey(car, b))) b.visual = "serie";
  if (b.wgSaida && b.wgSaida !== "junto" && !turboNoBuild(b)) b.wgSaida = "junto";
  dieselDoResumo(car, b);
  // An engine that can't be worked out fails here and not in a race.
  engineSpec(car, b);
  return b;
}

/**
 * The car that another player described. Whatever this game doesn't know gives way to the factory's; a car that can't
 * be built at all is the factory's, in the sender's paint and with the number.
 */
export function buildDoResumo(
  car: string,
  res: unknown,
  pintura?: string | null,
  numero?: number | null,
  apelido?: string | null,
): Build {
  const r = ehRegistro(res) ? res : {};
  const paint = [pintura, r["paint"]].find(pinturaConhecida);
  const num = numeroDoResumo(r["num"] ?? numero);
  try {
    return montaDoResumo(car, { ...pecasDoResumo(r), ...visualDoResumo(r, apelido), ...(paint && { paint }), num });
  } catch {
    return mkBuild(car, { paint: paint ?? "branco", num });
  }
}
