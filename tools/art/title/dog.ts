import { rgb } from "../pixels/colour";
import { C } from "./colours";
import type { Easel } from "./easel";
import { level, solid } from "./view";

const FUR = { face: rgb(0xd29a54), light: rgb(0xeebf7c), dark: rgb(0x9c6a36), white: rgb(0xf2e4cc) };

/** Nobody knows whose dog it is; it has always slept here. */
export function paintDog(e: Easel): void {
  e.at(862, 468, () => {
    e.on(level(0));
    e.shade("-2,1 20,-2 74,-2 82,1 70,5 10,5", 0.6);
    e.on(solid(0));
    // Back, haunch and tail.
    e.shape("24,1 22,-10 34,-20 52,-23 68,-18 77,-8 78,1", FUR.face);
    e.shape("26,-12 36,-20 52,-23 66,-19 60,-17 44,-17 32,-12", FUR.light);
    e.shape("50,1 52,-8 60,-13 72,-10 78,-2 78,1", FUR.dark);
    e.shape("54,0 56,-8 62,-11 71,-8 75,-2 75,0", FUR.face);
    e.shape("76,-3 84,-1 90,-5 92,-3 86,2 76,2", FUR.face);
    // Paws, the head on them, and the ear that hears everything.
    e.shape("4,1 4,-3 28,-4 34,1", FUR.light);
    e.rect(4, -3, 5, 4, FUR.white);
    e.shape("0,-4 2,-9 9,-13 18,-18 28,-16 31,-8 26,-3 8,-2", FUR.face);
    e.shape("0,-4 2,-9 10,-12 12,-8 8,-3", FUR.light);
    e.shape("18,-17 26,-18 30,-9 26,-6 21,-10", FUR.dark);
    e.rect(-1, -8, 3, 3, C.black);
    e.rect(11, -11, 4, 1, C.black);
  });
}
