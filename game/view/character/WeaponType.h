#pragma once

namespace Varek::View::Character {

// The models of weapons.
enum class WeaponType {
  NONE,
  WHI,
  HAR,
  VIO,
  BOK,
  MUG,
  CAN,
  SWD,
  KAT,
  DAG,
  LAR,
  HAM,
  CLU,
  AXE,
  GUN,
  RIF,
  BOG,
  BOW,
  SPE,
  HAL,
  SIC,
  LAN,
  GTR,
  TWS,
  GLV,
  THR
};

}  // namespace Varek::View::Character
