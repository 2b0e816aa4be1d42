/*
 * Turns messages about an engine into blocks of sound. A message either triggers an event in one
 * layer or merges into the parameters, which may rebuild the layers for another engine. For each
 * block the layers first derive their coefficients, then a loop glides speed, load, boost and
 * volume towards their targets and sums the layers sample by sample. All layers share one state
 * object, so the order in which they are built, prepared and stepped matters.
 */
import { AlivioDaTurbina } from "./blow-off";
import { baseDoMotor, multAlim, perfilPorDados } from "./derived-profile";
import { Escapamento } from "./exhaust";
import { Queimas } from "./firing";
import { CantoDoCambio } from "./gearbox-whine";
import { JeitoDaLenta } from "./idle-character";
import { Admissao } from "./intake";
import { Mecanica } from "./mechanics";
import { type EventoDaVoz, type MensagemDaVoz, medida, mesclaParametros } from "./message";
import type { GeometriaDoMotor } from "../../sim";
import { Saida } from "./output-stage";
import { ehPerfil, PERFIS } from "./profiles";
import { passoTau, seOuve } from "./signal";
import { CompressorMecanico } from "./supercharger";
import { Turbina } from "./turbo";
import { avanca, EstadoDaVoz } from "./voice-state";

/** Below this volume a voice sleeps. */
const SILENCIO = 1e-5;

/**
 * One engine, synthesised firing by firing from what drives it: no part of it is a recording, and none repeats.
 * It knows nothing of the page, so that tests and tools can run it.
 */
export class VozDeMotor {
  /**
   * The layers hold this same object and read speed, load, noise and profile from it, so it is
   * never replaced, only changed.
   */
  private readonly e: EstadoDaVoz;
  private readonly jeito = new JeitoDaLenta();
  private readonly queimas: Queimas;
  private readonly escapamento: Escapamento;
  private readonly admissao: Admissao;
  private readonly mecanica: Mecanica;
  private readonly cambio: CantoDoCambio;
  private readonly turbina: Turbina;
  private readonly compressor: CompressorMecanico;
  private readonly alivio: AlivioDaTurbina;
  private readonly saida: Saida;
  /**
   * Set once the layers are cleared, so that a sleeping voice clears them only on its first silent
   * block.
   */
  private dorme = false;
  /** What the voice was last built for. */
  private pedido = { perfil: "", cil: -1, chave: "" };

  constructor(taxa: number) {
    this.e = new EstadoDaVoz(taxa);
    this.queimas = new Queimas(this.e, this.jeito);
    this.escapamento = new Escapamento(this.e);
    this.admissao = new Admissao(this.e);
    this.mecanica = new Mecanica(this.e);
    this.cambio = new CantoDoCambio(this.e);
    this.turbina = new Turbina(this.e);
    this.compressor = new CompressorMecanico(this.e);
    // Needs the turbine and the exhaust, so it is built after both.
    this.alivio = new AlivioDaTurbina(this.e, this.turbina, this.escapamento);
    this.saida = new Saida(this.e);
    // Gives the layers a profile before any message arrives. A cylinder count of 0 stands for none
    // given, so the table's own profile is used unchanged.
    this.montar("ap", 0, null);
  }

  /** Parameters, or an event. */
  recebe(m: MensagemDaVoz): void {
    if ("tipo" in m && m.tipo) this.acontece(m);
    else this.muda(m as Exclude<MensagemDaVoz, EventoDaVoz>);
  }

  private acontece({ tipo, ...m }: EventoDaVoz): void {
    const forca = medida(m.forca);
    const dur = medida(m.dur);
    if (tipo === "espirro") this.alivio.espirra(forca);
    else if (tipo === "flauta") this.alivio.flauteia(forca);
    else if (tipo === "corte") this.queimas.corta(dur);
    else if (tipo === "estalo") this.queimas.estoura(0.004, 0.34 * (forca ?? 1));
  }

  /**
   * Rebuilds only when the profile, the whole cylinder count or the geometry key differs from the
   * last request; 4.7 cylinders count as 4. A needless rebuild would be heard, because it restarts
   * the firing cycle and empties the pipes.
   */
  private muda(m: Exclude<MensagemDaVoz, EventoDaVoz>): void {
    const { p } = this.e;
    mesclaParametros(p, m);
    const cil = Math.trunc(p.cil);
    const { pedido } = this;
    if (p.perfil !== pedido.perfil || cil !== pedido.cil || (p.motor?.chave ?? "") !== pedido.chave)
      this.montar(p.perfil, cil, p.motor);
    this.admissao.mult = multAlim(p.alim);
  }

  /** Another engine: new pipes and cylinders; what still rings in the filters rings on. */
  private montar(perfil: string, cil: number, motor: GeometriaDoMotor | null): void {
    const nome = ehPerfil(perfil) ? perfil : perfil === "seis" ? "s250" : baseDoMotor(motor, cil);
    const outro = motor || (cil >= 1 && cil !== PERFIS[nome].cil);
    // Must be set before the layers are rebuilt below, as they read their pipes and cylinders from
    // it.
    this.e.perfil = outro ? perfilPorDados(nome, cil, motor) : PERFIS[nome];
    this.pedido = { perfil, cil, chave: motor?.chave ?? "" };
    this.queimas.montar(nome);
    this.escapamento.montar();
    this.admissao.montar();
    this.mecanica.montar();
  }

  /** Fills one block. */
  toca(saida: Float32Array): void {
    const { e } = this;
    // Written as a negation so that a NaN volume counts as silence too. The fade and a blow-off
    // still sounding must both end before the voice sleeps.
    if (!(e.p.vol > 0) && e.vol < SILENCIO && !this.alivio.toca()) {
      if (!this.dorme) this.zerar();
      this.dorme = true;
      e.vol = 0;
      saida.fill(0);
      return;
    }
    this.dorme = false;
    this.bloco(saida.length);
    this.amostras(saida);
  }

  /**
   * Prepares what stays fixed for the block. The variable valve step has to come before the
   * exhaust, which reads `vtE` and `vtecCarga` for its tone, drive and gain.
   */
  private bloco(n: number): void {
    const { e } = this;
    e.carga = seOuve(e.carga);
    e.boost = seOuve(e.boost);
    this.jeito.bloco(e, n);
    this.comandoVariavel(n);
    this.escapamento.bloco();
    this.admissao.bloco();
    this.mecanica.bloco();
    this.cambio.bloco(n);
    this.turbina.bloco();
    this.compressor.bloco();
    this.saida.bloco();
  }

  private comandoVariavel(n: number): void {
    const { e } = this;
    const { p, perfil, rpm, carga } = e;
    // Hysteresis: once engaged, the threshold drops by `vtecHist`. With 5500 rpm and 200, it
    // engages at 5500 and lets go below 5300, so it does not chatter around one speed.
    const solta = e.vtE > 0.5 ? perfil.vtecHist : 0;
    const alvo = p.vtec > 0 && rpm >= p.vtec - solta ? 1 : 0;
    // This runs once a block, so the 0.03 s are counted in blocks: 11.25 of them at 48000 Hz and
    // 128 samples.
    e.vtE = seOuve(e.vtE + (alvo - e.vtE) * passoTau((0.03 * e.taxa) / n));
    e.vtecCarga = e.vtE * (0.2 + 0.8 * Math.min(1, carga));
  }

  private amostras(saida: Float32Array): void {
    const { e, queimas, escapamento } = this;
    const { p, taxa, sorte, perfil } = e;
    const temTurbo = p.turbo === 1;
    const kRpm = passoTau((temTurbo ? 0.014 : 0.01) * taxa);
    // With a turbo, load rises with a time constant of 0.03 s without boost, shrinking to 0.012 s
    // from a boost of 0.7 upwards; without one it takes 0.006 s.
    const kSobe = passoTau((temTurbo ? 0.03 - 0.018 * Math.min(1, e.boost / 0.7) : 0.006) * taxa);
    const kDesce = passoTau((temTurbo ? 0.04 : 0.03) * taxa);
    const kLento = passoTau(0.06 * taxa);
    // The noise runs on a copy of the state: the events of the block draw from the same numbers.
    let ruido = sorte.estado;
    for (let i = 0; i < saida.length; i++) {
      e.rpm += (p.rpm - e.rpm) * kRpm;
      e.carga += (p.carga - e.carga) * (p.carga > e.carga ? kSobe : kDesce);
      e.boost += (p.boost - e.boost) * kLento;
      e.vol += (p.vol - e.vol) * kLento;
      // The firing layer puts pulses into the queues, then the queues move on, and only then do
      // the layers below take what is due.
      queimas.passo();
      queimas.filas.passo();
      ruido = avanca(ruido);
      e.rn = ruido / 2147483648;
      e.turbulencia += (e.rn - e.turbulencia) * 0.35;

      // The exhaust goes first because the turbine reads its `x` of this same sample.
      const corpo = escapamento.passo(queimas.filas) + this.admissao.passo(queimas);
      const resto =
        this.mecanica.passo(queimas) +
        this.turbina.passo(escapamento.x, queimas.fase * perfil.cil) +
        this.alivio.passo() +
        this.cambio.passo() +
        this.compressor.passo();
      saida[i] = this.saida.passo(corpo, resto) * e.vol;
    }
    // Overwrites whatever the events drew meanwhile, so the noise carries on unbroken into the
    // next block.
    sorte.estado = ruido;
  }

  /** A voice that wakes starts from silence. */
  private zerar(): void {
    // Speed, load and boost are left alone: they stand still during sleep and glide on from there.
    const { e } = this;
    e.pico = e.vtE = e.vtecCarga = e.turbulencia = 0;
    const camadas = [this.queimas, this.escapamento, this.admissao, this.mecanica, this.cambio];
    for (const c of [...camadas, this.turbina, this.compressor, this.alivio, this.saida]) c.zerar();
  }
}
