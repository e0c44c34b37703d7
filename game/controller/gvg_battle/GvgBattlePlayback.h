#pragma once
#include "game/controller/gvg_battle/GvgBattleController.h"
#include "game/view/common/battle/GvgReplayChapterPartsView.h"

namespace Varek::Controller::GvgBattle {

// Plays what has been recorded of a battle, or is being recorded while it is watched with a delay: each situation and
// each act goes to the battle's client when its time has come, as if the relay had brought it. The lists may still
// grow.
class GvgBattlePlayback : public Component {
 public:
  using GvgReplayChapter = View::Common::GvgReplayChapter;
  using Situations = std::vector<Net::Http::GvgBattleReplay::ReplayGvgSituationHistoryRes>;

  // Begins anew from there. A replay has a clock of its own, which stands still while it is paused; with a delay it is
  // the server's.
  void Start(DateTime startTime, bool isReplay);

  void Pause(bool value);
  bool IsPaused() const { return isPause; }

  // Where the player can go on the bar of a replay: times, sieges, arts and gods.
  static std::vector<GvgReplayChapter> ChaptersOf(const Situations& situations, DateTime battleStart, int ownGuildId);

 private:
  Ref<GvgBattleController> Controller() const { return GetComponent<GvgBattleController>(); }
  Routine ReplayTimer();
  Routine DelayPlayTimer();
  Routine FeedSituations(DateTime startTime);
  Routine FeedActs(DateTime startTime);
  Routine CreateChapters();

  bool isPause = false;
};

}  // namespace Varek::Controller::GvgBattle
