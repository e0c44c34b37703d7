#pragma once
#include "engine/ui/Text.h"
#include "game/event_handler/common/FlagChoice.h"
#include "game/event_handler/voz_tournament_schedule/IVozTournamentScheduleEventHandler.h"
#include "game/view/common/button/InteractiveObjectButton.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/guild/GuildInformationButton.h"

namespace Varek::View::VozTournamentSchedule {

using EventHandler::VozTournamentSchedule::IVozTournamentScheduleEventHandler;
using Net::Http::VozTournamentSchedule::MatchList;
using Net::Http::VozTournamentSchedule::TournamentGuildData;

// "12/27 20:00 〜", or with its year and more room between both.
std::string StartLabel(DateTime start, bool isFull = false);
// The job that a guild's master appears as.
void ShowMaster(JobParts& jobParts, const TournamentGuildData& guild);

// Leads on from a match.
template <auto Operation>
class VozTournamentMatchButton : public BaseButton<IVozTournamentScheduleEventHandler> {
 public:
  void SetButtonInfo(const MatchList& match, int matchClassNo) {
    matchData = match;
    classNo = matchClassNo;
  }

 protected:
  MatchList matchData;

 private:
  void Execute(IVozTournamentScheduleEventHandler& controller) override { (controller.*Operation)(matchData, classNo); }

  int classNo{};
};

// While the match can't be watched it is covered, and a tap tells why.
class VozTournamentRealtimeButton
    : public VozTournamentMatchButton<&IVozTournamentScheduleEventHandler::OnRealtimeButtonClicked> {
 public:
  void SetButtonInfo(const MatchList& match, int matchClassNo) {
    VozTournamentMatchButton::SetButtonInfo(match, matchClassNo);
    disableMaskObj->GetObject().SetActive(!match.isEnable);
  }

 private:
  WIRED(Image, disableMaskObj);
};

class VozTournamentMvpButton
    : public VozTournamentMatchButton<&IVozTournamentScheduleEventHandler::OnMvpButtonClicked> {};

// A guild in a match. Its name and its picture lead to its page.
class VozTournamentScheduleGuildParts : public Component {
 public:
  // Without a winner no result is shown.
  void SetGuildInfo(const TournamentGuildData& guildInfo, const FlagDictionary& flagDict, bool isShowResult,
                    int winGuildDataId);

 private:
  void SetGuildButton(int guildDataId);
  void ShowResult(bool hasWon);

  WIRED(Text, qualifierRankingText);
  WIRED(Image, countryFlagImage);
  WIRED(JobParts, jobParts);
  WIRED(InteractiveObjectButton, interactiveObjectButton);
  WIRED(GuildInformationButton, guildNameButton);
  WIRED(Text, guildNameText);
  WIRED(Image, resultImage);
  WIRED_LIST(Image, result, 2);  // won, lost
};

// A match, with what it offers now.
class VozTournamentScheduleDateCellView : public Component {
 public:
  void SetScheduleDataInfo(const MatchList& data, const FlagDictionary& flagDict, int classNo);

 private:
  WIRED(Text, dateText);
  WIRED(VozTournamentScheduleGuildParts, leftGuildView);
  WIRED(VozTournamentScheduleGuildParts, rightGuildView);
  WIRED(Image, replayObj);
  WIRED(VozTournamentRealtimeButton, realtimePlayBtn);
  WIRED(VozTournamentMvpButton, mvpBtn);
};

}  // namespace Varek::View::VozTournamentSchedule
