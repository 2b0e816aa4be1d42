export { boostTarget } from "./boost";
export { engineTorque } from "./torque";
