#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

// What lets the first run go on after a restart.
namespace Varek::Data::Tutorial {

struct TutorialDownloadStatusData : StoredValueBase {
  bool isDownloadFinished{};

  RECORD(TutorialDownloadStatusData, isDownloadFinished)
};

// The battle that was left; without a stage there is none.
struct TutorialQuestData : StoredValueBase {
  int questStageMstId{}, deckDataId{};

  RECORD(TutorialQuestData, questStageMstId, deckDataId)
};

}  // namespace Varek::Data::Tutorial
