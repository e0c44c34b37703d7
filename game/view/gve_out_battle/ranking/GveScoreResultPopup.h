/*
 * Declares the popup that presents a battle's score. It takes the record in SetData and plays the
 * presentation as a task from OnStart.
 */
#pragma once
#include "game/event_handler/gve_out_battle/GveOutBattleInitialData.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/effect/material/ShinyChangeValue.h"
#include "game/view/gve_out_battle/ranking/GveScoreParts.h"

namespace Varek::View::GveOutBattle {

// How a battle's score was made up: its bonuses count up together, then their sum. "GveScoreResultPopup"
class GveScoreResultPopup : public PopupView {
 public:
  using InitialData = GveScoreResultInitialData;
  // Names the sheet that SetData loads and is also used when a cue is played, so both refer to the
  // same one.
  static constexpr const char* GVE_CUE_SHEET = "se_gve";

  bool SetData(const BaseInitialData& data) override;

 private:
  using ShinyChangeValue = View::Effect::ShinyChangeValue;

  // What a row shows at first, with the points its score text counts up to afterwards.
  struct Line {
    GveScoreResult words;
    int points{};
  };
  std::vector<Line> Lines() const;

  void OnStart() override { StartTask(PresentScore()); }
  Routine PresentScore();

  WIRED(Image, effectUnderImage);
  WIRED(Text, raidScoreResultTitle);
  // Seven rows for the seven lines that Lines returns; a new bonus needs a change in both places.
  WIRED_LIST(GveBattleHistoryScoreResultList, bonusLines, 7);
  WIRED(Text, allBattleScoreValue);
  WIRED(Image, effectTopImage);
  WIRED(HidePagePopupButton, closeButton);
  // A copy, so the presentation, which runs over several seconds, doesn't depend on the model it
  // came from.
  Data::QuestOutBattle::GveResultHistoryRecord score;
};

}  // namespace Varek::View::GveOutBattle
