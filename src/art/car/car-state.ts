import type { PoseCabine, TrajePiloto } from "../driver/driver-record";

/** The simulation's summary of a wheelie. */
export interface EmpinadaVista {
  /** Lift that still belongs to the suspension, cm. */
  limite?: number;
  /** Pitch at which the rear bumper touches the road, degrees. */
  batente?: number | null;
  fase?: "chao" | "flutua" | "ar" | "caindo" | "raspa" | "bateu";
  /** The front suspension broke. */
  quebrou?: boolean;
  /** Strength of the landing, 0..1. */
  pancada?: number;
  /** Load on the wheelie bar, 0..1. */
  cargaBarra?: number;
  /** The bar of a front-drive car stands on the ground. */
  encostada?: boolean;
}

/** What one axle's tyre looks like. */
export interface PneuVisto {
  /** Pressure against the right one, and how flat the tyre is, 0..1. */
  cheio?: number;
  murcho?: number;
  /** It leaks; it burst, or runs on its rim. */
  furado?: boolean;
  estourado?: boolean;
  /** Growth of the spinning tyre and wrinkles of the launch, 0..1. */
  cresce?: number;
  ruga?: number;
  /** The wheel turns. */
  gira?: boolean;
  tipo?: string;
}

export interface PneusVistos {
  r?: PneuVisto | null;
  f?: PneuVisto | null;
}

declare module "../../core/records" {
  /** Everything is optional: what is missing counts as 0, off or none. Lengths are scene units, up positive. */
  interface EstadoDesenho {
    /** A still picture: one wheel frame, nothing that moves or trembles. */
    estatico?: boolean;
    /** The picture will be mirrored: tyres, which carry letters, are mirrored beforehand. */
    espelhado?: boolean;
    /** Angle of the driven wheels and of the others (default: the same), rad. */
    wheelAng?: number;
    frontAng?: number;
    /** On dyno rollers: wheels that four-wheel drive pulls turn with `frontAng`. */
    rolo?: boolean;
    /** Pitch of the body; suspension travel follows it unless given. */
    pitch?: number;
    zF?: number;
    zR?: number;
    /** Ride height front and rear, cm; default: the car's own. */
    alt?: [number, number];
    /** Lift of the front wheels, and of the rear ones by a front-drive wheelie bar. */
    wheelie?: number;
    trasAlt?: number;
    empina?: EmpinadaVista | null;
    /** Damage of this run: front suspension bent (1) or broken (2), rear bumper scraped. */
    danoSusp?: number;
    danoPC?: boolean | number;
    /** Load on the wheelie bar. */
    barHit?: number;
    /** Engine vibration 0..1 and tremor of a backfire. */
    vib?: number;
    tiro?: number;
    /** Throttle 0..1. */
    tps?: number;
    motorLigado?: boolean;
    /** Gear from 0, where no trace tells it. */
    marcha?: number;
    /** Speed, m/s: given for a car that lives. */
    v?: number;
    /** Clock of the animations, s. */
    t?: number;
    /** Parachutes, oil on the body, opening of a one-piece body, launch wrinkle of soft tyres: 0..1. */
    chute?: number;
    oleo?: number;
    fcAberta?: number;
    pneuDef?: number;
    /** Tyres as they look now; null: none. Without the field a parked car shows its own. */
    pneus?: PneusVistos | null;
    piloto?: TrajePiloto | null;
    pil?: PoseCabine | null;
    /** Make the driver's picture now, whatever it costs. */
    pilJa?: boolean;
  }
}
