#pragma once
#include "engine/core/Ptr.h"
#include "framework/common/KorvoSingleton.h"
#include "game/data/clean/CleanValues.h"

namespace Varek::Data::Clean {

// The cleaning that is being played. Its values are none outside a run; the screen replaces them as wholes, and the
// stage counts in them.
struct CleanDataManager : KorvoSingleton<CleanDataManager> {
  Ptr<CleanGeneralValue> CleanGeneral;
  Ptr<CleanDataValue> CleanData;
  Ptr<CleanWaveDataValue> CleanWaveData;
  Ptr<CleanWaveGainDataValue> CleanWaveGainData;
  int level{};  // the player's rank, with those that the run has brought

  void Begin(const CleaningWaveData& wave, const Model::User::UserModel& user);
  void Clear();
  void ClearWave();
};

}  // namespace Varek::Data::Clean

namespace Varek {
using Data::Clean::CleanDataManager;
}  // namespace Varek
