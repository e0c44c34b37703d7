#pragma once
#include "game/model/gvg_out_battle/CurrentGvgScheduleModel.h"
#include "game/view/my_page/MyPageButtons.h"

namespace Varek::View::MyPage {

// The home screen's large button. It leads to the quests, unless a guild battle or its awards are on.
class GvgEntryButtons : public Component {
 public:
  void SetVozMvpAwardButton(bool isShowMvpButton) { isMvpAwardOn = isShowMvpButton; }
  // Where the server's schedule says what is on.
  void SetGvgButton(const Model::GvgOutBattle::CurrentGvgScheduleModel& schedule);
  // Otherwise it follows the header from now on, whenever it is shown.
  void AsyncSetupGvgButton();
  void SetGvgButtonView(bool isGvg) { ShowOnly(isGvg ? gvgButton.Get() : static_cast<Button*>(questButton.Get())); }
  void SetDefaultGvgButtonQuestButton() { SetGvgButtonView(false); }

 protected:
  void OnEnable() override;

 private:
  Routine FollowHeader();
  const Button* ByHeader(bool isInGuild) const;
  const Button* BySchedule(const Model::GvgOutBattle::CurrentGvgScheduleModel& schedule) const;
  void ShowOnly(const Button* shown);

  WIRED(QuestButton, questButton);
  WIRED(GvgButton, gvgButton);
  WIRED(GvgButton, gvgEventButton);
  WIRED(GvgButton, gvgTournamentButton);
  WIRED(GvgButton, gvgColosseumSpecialEventButton);
  WIRED(GvgButton, vozQualifierButton);
  WIRED(MyPageVozMvpAwardButton, vozMvpAwardButton);

  bool isMvpAwardOn = false, followsHeader = false;
};

}  // namespace Varek::View::MyPage
