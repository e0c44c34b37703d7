#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::View::Character {

// Kinds of weapon; sounds and animations are named by these numbers.
ENUM(WeaponType, NONE, WHI, HAR, VIO, BOK, MUG, CAN, SWD, KAT, DAG, LAR, HAM, CLU, AXE, GUN, RIF, BOG, BOW, SPE, HAL,
     SIC, LAN, GTR, TWS, GLV, THR)

// The body of an avatar, which decides about its skeleton and animations.
ENUM(OverrideControllerType, Female, Male, Nutcracker, ThreeLittlePigs, Mirrow, Tobrin, Special001, Deathrobo,
     FemaleSpecial1)

}  // namespace Varek::View::Character
