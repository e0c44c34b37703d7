#pragma once
#include "game/model/gvg_event/GvgEventTopModel.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"

// The popups in which an hour or a league of the guilds' events is chosen.
namespace Varek::View::GvgEvent {

using Model::GvgEvent::GvgEventRankingTimeShiftType;
using Model::GvgEvent::GvgLeagueOpenType;

// A slot by its number in the server's timetable, from 1, as players read it; 0 is all of them. Empty for one that the
// timetable doesn't have.
std::string GvgHourLabel(int slot);

class GvgChoicePopup : public PopupView {
 protected:
  struct Choice {
    int value{};
    std::string label;
    bool isOpen = true;
  };
  // As far as there are buttons. OK hands on what is chosen then.
  void Offer(const std::vector<Choice>& all, int chosen, void (*onOk)(int));

 private:
  void OnCreate() override;
  void SelectType(int value);

  WIRED(ChoiceRow, choices);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(HidePagePopupButton, okButton);
  void (*tell)(int) = nullptr;
};

// The league's hours, by their numbers.
class GvgEventRankingTimeShiftPopupView : public GvgChoicePopup {
 public:
  struct InitialData {
    bool isSelfRanking{};  // the hours of the player's guild: its own, or all
    GvgEventRankingTimeShiftType defaultType{}, selfRankingTime{};
    std::vector<int> notEntryTimeType;
  };
  bool SetData(const BaseInitialData& data) override;
};

// The tournament's, a bit each. There is no ranking of all.
class GvgTournamentRankingTimeTypePopupView : public GvgChoicePopup {
 public:
  struct InitialData {
    int currentTimeType{};
    std::vector<int> notEntryTimeTypes;
  };
  bool SetData(const BaseInitialData& data) override;
};

// The leagues that are held this time can be chosen.
class GvgEventleagueSelectPopupView : public GvgChoicePopup {
 public:
  struct InitData {
    int gvgEventleagueType{};
    GvgLeagueOpenType gvgLeagueOpentType{};
  };
  bool SetData(const BaseInitialData& data) override;
};

}  // namespace Varek::View::GvgEvent
