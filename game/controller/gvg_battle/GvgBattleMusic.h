#pragma once
#include "game/controller/gvg_battle/GvgBattleController.h"
#include "game/model/gvg_battle/GvgBgmModel.h"

namespace Varek::Controller::GvgBattle {

// The music of a guild battle: one piece for the minutes before it, others as the time runs out, and one each for siege
// and recovery. What is played replaces what was planned before.
class GvgBattleMusic : public Component {
 public:
  std::optional<Model::GvgBattle::GvgBgmModel> gvgBgmModel;  // the first state chooses it
  TaskHandle bgmAsync;                                       // the music of a new mode, which waits for its moment

  void PlayFieldBgm(bool continuous);
  void PlaySiegeBgm();
  void PlayRecoveryBgm();
  void PlayBgmOf(GvgBattleSiegeMode mode);  // goes on where the field's stood

 private:
  Ref<GvgBattleController> Controller() const { return GetComponent<GvgBattleController>(); }
  void PlayFieldBgm(double seconds, double eveSeconds, bool continuous);
  Routine PlayFieldBgmAfterSubTime(bool continuous);
  Routine FieldBgmSchedule(bool continuous);
  Routine FinalBgmSchedule();
  void PlayModeBgm(const std::string& cueSheetName, const std::string& cueName);
  void CheckAndPlayBgm(const std::string& cueSheetName, const std::string& cueName, bool continuous, int startTime);
  DateTime LiveClock() const;

  TaskHandle bgmSchedule;
  std::string currentBgmName;  // that a schedule has begun last
};

}  // namespace Varek::Controller::GvgBattle
