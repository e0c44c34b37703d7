#pragma once
#include "engine/core/Routine.h"
#include "game/Varek.h"

namespace Varek::View::QuestEventMap {

// The effects that every scroll map has.
struct QuestEventMapScrollSoundManager {
  static constexpr const char* SeCueSheetName = "se_Christmas_Map";
  enum class SeType { CharacterAppear, HoleAppear, NewStageQuest, NewStageRoute };

  static Routine DownloadCueSheet();  // and loads it
  static void PlaySE(SeType type);
};

}  // namespace Varek::View::QuestEventMap
