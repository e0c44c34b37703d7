#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/common/ScreenEvents.h"
#include "game/model/gvg_out_battle/CurrentGvgScheduleModel.h"
#include "game/net/gvg_out_battle/GetGvgViewParamsRes.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common_canvas/header/GvgDay.h"

namespace Varek::View::CommonCanvas {

// What the button shows.
enum class CurrentGvgButtonStatus { none, guildNotAvailable, normal, waitTime, inBattle };
// Today's battle of the player's guild, as the server sees it.
enum class GvgBattleStatus { notOpen = 1, matching, open, openButNotMatching, userNoMatching };

// Leads to the guild battle, and counts down to the next one or to the end of the present one. Either the server's
// schedule says what is on (the configuration's useCurrentSchedule), or the times of the guild do.
class HeaderGvgButton : public ClickButton<&EventHandler::Header::IHeaderEventHandler::OnHeaderGvgButtonClicked> {
 public:
  using GetGvgViewParamsRes = Net::Http::GvgOutBattle::GetGvgViewParamsRes;
  using CurrentGvgScheduleModel = Model::GvgOutBattle::CurrentGvgScheduleModel;

  void SetData(const GetGvgViewParamsRes& answer);
  void SetCurrentGvgSchedule(CurrentGvgScheduleModel model);
  Routine ExecuteGvgUnblockAnime();  // guild battles have become available

  CurrentGvgButtonStatus GetCurrentGvgButtonStatus() const { return currentGvgButtonStatus; }
  GvgBattleStatus GetGvgBattleStatus() const { return static_cast<GvgBattleStatus>(params.status); }
  const GetGvgViewParamsRes& Params() const { return params; }

  // What the schedule means at a time.
  struct Look {
    CurrentGvgButtonStatus status;
    std::string time;
    bool operator==(const Look&) const = default;
  };
  static Look LookAt(DateTime now, const std::optional<CurrentGvgScheduleModel>& schedule);

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  bool IsBlocked() const;
  CurrentGvgButtonStatus StatusByTimes() const;
  void Refresh();
  Routine CountDown();
  Routine FollowSchedule();
  void Show(const Look& look);

  WIRED_SELF(Image, buttonImage);
  WIRED(SceneObject, closedParts);
  WIRED(SceneObject, inBattleParts);
  WIRED(Text, buttonText);
  WIRED(Text, timeTextObj);
  WIRED(Text, timeTextObjForInBattle);
  WIRED(SceneObject, gvgUnblockAnimeObj);

  GetGvgViewParamsRes params;
  std::optional<CurrentGvgScheduleModel> schedule;
  CurrentGvgButtonStatus currentGvgButtonStatus = CurrentGvgButtonStatus::none;
  TaskHandle display;
};

}  // namespace Varek::View::CommonCanvas
